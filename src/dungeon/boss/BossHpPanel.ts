/*
 * Shows the state of one boss and animates its changes. `setData` takes a snapshot of the record
 * and sets the bar at once, then leaves the shield and the lagging fill to two delayed steps that
 * read the snapshot when they run. Buffs come from the monster in the scene or from battle
 * messages, and both ways meet in `showBuffs`. When the lagging fill arrives and the snapshot has
 * no life left, the panel asks the loader to close it.
 */
import type { BuffList } from '@/battle/service/battleMessages';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';
import type { ShownBy } from '@/ui/windows/createView';
import { BuffStrip } from '../buffs/BuffStrip';
import { UNTIMED } from '../buffs/buffRules';
import { affixBuffs, bossTitle, shieldedBar } from './bossRules';
import { HudPanel } from './HudPanel';

const VIEW = view('guaiwuxuetiao_sg', 'guaiwuxuetiao4');
const STEP_DELAY = 30;
const SHIELD_TIME = 260;
const LAG_TIME = 300;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    SHOW_STATISTCSHURT: [shown: boolean];
  }
}

/** Name, life, shield, element and buffs of the monster that the player is fighting. */
export class BossHpPanel extends HudPanel<ShownBy<typeof VIEW>> {
  private readonly bar = this._viewComp.m_boss_hpprogress;
  private readonly strip = new BuffStrip(this._viewComp.m_buff_list);
  private boss: Info_SceneMonster | null = null;
  /** As of the last update; the record itself goes on changing. */
  private shown = { id: 0, hp: 0, overlay: 0 };
  /**
   * The element whose picture is loaded, so that the picture is set only when the element changes.
   */
  private element: number | null = null;
  /**
   * The type of the last buff message for this boss, back to 0 for another boss.
   */
  private messageType = 0;
  /**
   * Keeps `initEvent` from adding its handlers twice and makes the delayed steps do nothing after
   * `stopEvent`.
   */
  private isRunning = false;
  /** The lagging fill is on its way. */
  private mUpdate = false;

  constructor() {
    super(VIEW);
  }

  setData(record: object | null): void {
    if (!record) return;
    const boss = record as Info_SceneMonster;
    const isAnother = boss.id !== this.shown.id;
    const { value, overlay } = shieldedBar(boss.hp, boss.maxhp, boss.shield);
    this.boss = boss;
    this.shown = { id: boss.id, hp: boss.hp, overlay };
    if (boss.def_element !== this.element) this._viewComp.m_shuxing.url = this.getUIPng(`shuxing${boss.def_element}`);
    this.element = boss.def_element;
    this._viewComp.m_txt_name.text = bossTitle(boss);
    this.bar.max = boss.maxhp;
    this.bar.value = value;
    // Another boss must not inherit buffs or a sliding fill from the one before. As `shown.id`
    // starts at 0, the first boss with an id other than 0 comes through here too. `initBar` reads
    // `shown` and the width of the fill, so both are brought up to date before this.
    if (isAnother) {
      this.messageType = 0;
      this.strip.clear();
      this.initBar();
    }
    this.initBuff(boss);
    this.eL.after(STEP_DELAY, this.delayHd);
    this.eL.after(STEP_DELAY, this.delayHp);
    moduleLoader().loadStatisticsHurt();
  }

  /** Snaps the lagging fill and the shield to the current values. */
  initBar(): void {
    const { m_bar: fill, m_bar1: lagging, m_hdbar: shield } = this.bar;
    this.stopTweens();
    lagging.width = fill.width;
    shield.scale.x = this.shown.overlay;
  }

  override initEvent(): void {
    if (this.isRunning) return;
    super.initEvent();
    this.isRunning = true;
    const { eL } = this;
    const { m_buff_list: buffs, m_n8: toggle, m_shuxing: element } = this._viewComp;
    eL.addClick(buffs, () => this.strip.explain(this.shown.id, () => this.y + this.height));
    eL.addClick(toggle, this.toggleStatistics);
    eL.addClick(element, () => moduleLoader().showNewAttribute(this.boss?.def_element));
    eL.addServicCommand(Cmd[1641], this.updateBuff, GameService.battle);
    eL.addNotifyEvent(GEvent.SHOW_STATISTCSHURT, this.showStatiscsHurt);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.isRunning = false;
    this.stopTweens();
    this.strip.stop();
    this.showStatiscsHurt(false);
    moduleLoader().closeStatisticsHurtPanel();
  }

  override destroy(): void {
    this.strip.destroy();
    super.destroy();
  }

  showStatiscsHurt(isSelected: boolean): void {
    this._viewComp.m_n8.selected = isSelected;
  }

  private toggleStatistics(): void {
    const loader = moduleLoader();
    if (!this._viewComp.m_n8.selected) {
      loader.closeStatisticsHurtPanel();
      return;
    }
    // Returns the record to the loader, which drops it when it shows this bar and would have none until the next hit.
    loader.hpRankBossInfo = this.boss;
    loader.showStatisticsHurtPanel();
  }

  /**
   * Prefers the buffs that the monster in the scene holds. Without that monster it draws again
   * what the strip already has, together with the boss's affixes, and hides the list if there is
   * neither.
   */
  private initBuff(boss: Info_SceneMonster): void {
    const monster = GameSceneManager.getMonster(boss.id);
    if (monster) this.showBuffs(boss, monster.oldBuffList.map(Number), (monster.oldAllBuff ?? {}) as BuffList);
    else if (this.strip.buffs || affixBuffs(boss).length) this.showBuffs(boss, this.strip.ids, this.strip.buffs ?? {});
    else this._viewComp.m_buff_list.visible = false;
  }

  /**
   * Ignores messages about other monsters. Buffs that stay keep their places and new ones follow:
   * with 7, 3 on the strip and a message holding 3, 5 and 7, the list is 7, 3, 3, 5, 7, which
   * `showBuffs` reduces to 7, 3, 5.
   */
  private updateBuff(id: number, buffs: BuffList, type: number): void {
    if (id !== this.boss?.id) return;
    this.messageType = type;
    this.showBuffs(
      this.boss,
      [...this.strip.ids.filter((one) => one in buffs), ...Object.keys(buffs).map(Number)],
      buffs,
    );
  }

  /** The map is copied: the monster and the battle service hold the same one. */
  private showBuffs(boss: Info_SceneMonster, live: readonly number[], buffs: BuffList): void {
    // Affixes come first and are spread last into the map, so their untimed entry wins over a live
    // buff with the same id.
    const affixes = affixBuffs(boss);
    const ids = [...new Set([...affixes, ...live])];
    const added = Object.fromEntries(affixes.map((id) => [id, { time: UNTIMED, num: 1 }]));
    this.strip.show(ids, { ...buffs, ...added }, this.messageType);
    this._viewComp.m_buff_list.visible = ids.length > 0;
  }

  private delayHd(): void {
    if (!this.isRunning) return;
    const shield = this.bar.m_hdbar;
    Tween.removeTweens(shield);
    // A shield that was at nothing appears at its size at once; only a change of a visible one
    // slides.
    if (shield.scale.x === 0) shield.scale.x = this.shown.overlay;
    else Tween.get(shield).to({ 'scale.x': this.shown.overlay }, SHIELD_TIME, 'sineIn');
  }

  private delayHp(): void {
    // A run under way is not restarted by further hits, so the fill keeps moving while they come
    // in quick succession.
    if (!this.isRunning || this.mUpdate) return;
    this.mUpdate = true;
    const { m_bar: fill, m_bar1: lagging } = this.bar;
    Tween.get(lagging, { override: true }).to({ width: fill.width }, LAG_TIME, 'sineIn').call(this.shutPanel, this);
  }

  private shutPanel(): void {
    this.mUpdate = false;
    // Looks at the life of the latest update, which may be newer than the one that started the
    // slide.
    if (this.shown.hp > 0) return;
    moduleLoader().hpRankBossInfo = null;
    moduleLoader().closeBossHpBuffPanel(this.shown.id);
  }

  private stopTweens(): void {
    Tween.removeTweens(this.bar.m_bar1);
    Tween.removeTweens(this.bar.m_hdbar);
    // A removed tween never reaches `shutPanel`, so the flag is reset here; otherwise `delayHp`
    // would return early from then on.
    this.mUpdate = false;
  }
}
