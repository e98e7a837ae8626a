/*
 * Shows how a fight on the board ended. `mShow` keeps the record and opens the window with the
 * party and either the leader or the boss; after two seconds `showOutcome` reveals victory or
 * defeat and allows taps. Gains and rating follow only for a won fight. Every way out goes through
 * `goBack`, by a tap or, after a victory, by itself.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import type { ItemRow } from '@/core/widgets/ItemCells';
import { type UIComponent, view } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { keepTaps } from '@/ui/widgets/keepTaps';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { freeFight } from '../../shared/freeFight';
import { PartyList } from '../../shared/PartyList';
import { fightingParty } from '../../shared/party';
import { BoardPopUp } from '../nodes/BoardPopUp';
import type { BoardProfile } from '../profiles';
import { type FightRecord, lootOf } from './fightLoot';

const VIEW = view('common', 'jiesuan_minghong_11');

/**
 * Any other status counts as won, including a record that isn't there yet.
 */
const LOST = 1;
/**
 * Types other than these two show the boss when won, but get no rating.
 */
const Fight = { ordinary: 3, final: 5 } as const;
/** Milliseconds. */
const SETTLING = 2000;
/**
 * Counted from the moment the outcome shows, not from the opening of the window.
 */
const STAYS = 10_000;
/** The room that the rating of a final fight takes. */
const RATING_HEIGHT = 122;
const BOSS = { x: 0, y: 300, scale: 1.5 } as const;
/**
 * The captions are functions, so that the text is looked up when it is shown and not when the
 * module loads. `figure` is the start of a picture's name, which the skin or the id of the leader
 * completes.
 */
const OUTCOMES = {
  won: { figure: 'gc_', voice: 13, banner: 'tx1', caption: () => gettext('冒险胜利') },
  lost: { figure: 'sb_', voice: 8, banner: 'tx2', caption: () => gettext('冒险失败') },
} as const;

class LootList extends CommonNewItemList {
  /**
   * Only the wording of the count changes; the cell is otherwise filled as in the base list.
   */
  protected override fill(cell: UIComponent, row: ItemRow, count: string): void {
    super.fill(cell, row, StringUtil.getWanFont_Fixed(Number(count)));
  }
}

/** The result of a fight that was met on a board. It frees the map as it opens, and leads back to the board. */
export class FightResult extends BoardPopUp<ShownBy<typeof VIEW>> {
  private readonly party: PartyList;
  /**
   * Field initialisers run after `super`, so the view already exists here.
   */
  private readonly loot = new LootList(this._viewComp.m_loot.m_list);
  private readonly boss = new ModelHolder(this._viewComp.m_monster);
  private saveData: FightRecord | null = null;

  constructor(board: BoardProfile) {
    super(VIEW, board, App.FUI_LAYER_TIPS);
    this.packageName = 'dixiacheng_fuben';
    freeFight();
    const { m_bj_z, m_bj_y, m_light, m_party, m_loading, m_won, m_lost, m_speech } = this._viewComp;
    m_bj_z.url = this.getUIPng('bj_z');
    m_bj_y.url = this.getUIPng('bj_y');
    m_light.url = this.loadUIPng('common', 'guang');
    m_loading.visible = m_won.visible = m_lost.visible = m_speech.visible = false;
    this.party = new PartyList(m_party, this);
  }

  private get isLost(): boolean {
    return Number(this.saveData?.status) === LOST;
  }

  /** Does nothing while a result shows. */
  mShow(record: FightRecord | null): void {
    if (!record || this.isShowing) return;
    this.saveData = record;
    this.initEvent();
    this.show();
    this.settle(record);
  }

  /**
   * The model and a voice line still to come would otherwise outlast the window.
   */
  override stopEvent(): void {
    super.stopEvent();
    this.boss.release();
    use('GameSoundManager').I.dropLateNpcSound();
  }

  override destroy(): void {
    // Has to come before the base class disposes of the view that holds the list, and must not run
    // a second time.
    if (!this.disposed) this.loot.destroy();
    super.destroy();
  }

  private settle(record: FightRecord): void {
    const { m_loading, m_level } = this._viewComp;
    m_loading.visible = true;
    m_level.text = gettext('难度{0}', StringUtil.toChinesNum(record.nandu));
    this.party.show(fightingParty());
    // A lost fight shows the leader even against the final boss.
    if (this.isLost || Number(record.type) === Fight.ordinary) this.showLeader();
    else this.showBoss(record.bossid);
    this.eL.after(SETTLING, this.showOutcome);
  }

  private showLeader(): void {
    const { figure, voice } = OUTCOMES[this.isLost ? 'lost' : 'won'];
    const id = use('DEALINFO').battleRoleId();
    const skins = use('RoleSkin');
    const { m_figure, m_words, m_speech } = this._viewComp;
    // Without a picture for the skin, the id itself completes the name.
    const picture = skins.JudgeRoleSkinUrl(LocalConfig.mRole.getRoleById(id), skins.ZDJS) ?? id;
    m_figure.url = this.getUIPng(figure + picture);
    const { txt, music } = use('JueseManager').getJueseMusic(id, voice);
    m_words.text = txt;
    m_speech.visible = !!txt;
    const sounds = use('GameSoundManager');
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
  }

  private showBoss(id: number): void {
    const row = LocalConfig.mBoss.getMonsterByid(id);
    // A boss whose row is missing leaves its place empty; the outcome still follows.
    if (row) this.boss.show(row.clothtid, BOSS);
  }

  private showOutcome(): void {
    const { m_loading, m_won, m_lost, m_banner, m_caption, m_advice, m_loot } = this._viewComp;
    const outcome = OUTCOMES[this.isLost ? 'lost' : 'won'];
    m_loading.visible = false;
    m_won.visible = !this.isLost;
    m_lost.visible = this.isLost;
    m_banner.url = this.getUIPng(outcome.banner);
    m_caption.text = outcome.caption();
    // Added only now, so that a tap can't skip the settling.
    this.eL.addClick(this._viewComp, this.goBack);
    // Keeps taps on the loot from reaching the view behind, where they would close the result.
    this.eL.addClick(m_loot.m_list, keepTaps(m_loot.m_list));
    if (this.isLost) {
      m_advice.text = gettext('本次战斗未能完成探险任务，\n请返回地图继续努力~');
      // Returns before the timer is set: a defeat stays until it is tapped.
      return;
    }
    this.showGains(this.saveData!);
    this.eL.after(STAYS, this.goBack);
  }

  private showGains(record: FightRecord): void {
    const { m_rating: rating, m_loot: loot } = this._viewComp;
    rating.visible = Number(record.type) === Fight.final;
    if (rating.visible) this.rate(record);
    else loot.y -= RATING_HEIGHT;
    const items = lootOf(record);
    loot.m_none.visible = items.length === 0;
    this.loot.setArray(items);
  }

  private rate({ pingjia, time }: FightRecord): void {
    const { m_head, m_grade, m_time } = this._viewComp.m_rating;
    const picture = this.state.rating(pingjia)?.result;
    m_head.text = gettext('本次战斗评级:');
    m_grade.url = picture ? this.getUIPng(picture) : '';
    // The time comes in milliseconds and is rounded up, so 61200 shows as 62 seconds.
    const duration = StringUtil.Sec2Timehhss(Math.ceil(Number(time) / 1000));
    m_time.text = gettext('本次挑战终极首领耗时：[color=#c34a28]{0}[/color]', duration);
  }

  private goBack(): void {
    // Set before the request to leave, so that the destination is known by the time the city is
    // reached.
    GConst.BACK_TO_MAINCITY = GConst.MAINCITY_JUMP_FUWENG;
    this.board.com().hideSettlement();
    GameService.copy.reqBackCity();
  }
}
