/*
 * Presents the result of a run in two steps. The constructor clears the dungeon, puts up waiting
 * texts and starts a timer; mShow stores the record, works out the loot and shows the leader while
 * that timer runs. When it ends, fill writes the result with setData and then wires the taps with
 * initEvent, in that order, because the taps depend on which parts setData has made visible.
 * Shortcuts, closing taps and the buttons for the ways on meet in returnToCity, which sets the
 * return code before it asks for the city.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { AtlasRES } from '@/res/loaders/AtlasRES';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { DragonRES } from '@/res/loaders/DragonRES';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { DropItemFake } from '@/scene/world/DropItemFake';
import { BoundList } from '@/ui/widgets/BoundList';
import { keepTaps } from '@/ui/widgets/keepTaps';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { playSound } from '../../hud/hudView';
import { profileOf } from '../../hud/modes/mapProfiles';
import { showEndlessBag, showLoot } from './lootCells';
import {
  coinLines,
  demonCoinLines,
  endlessWays,
  isWon,
  type LootItem,
  lootOf,
  lootTitle,
  type Settlement,
  towerWays,
} from './settlementRules';

const VIEW = view('common', 'jiesuanmain');
const WAY = view('common', 'btn_gold_60');
/**
 * The wait between opening the window and filling it.
 */
const SETTLING = 2000;
/**
 * `figure` is a prefix for the name of the leader's picture, see showLeader. `caption` is a
 * function, so its text is looked up when the banner is filled and not when the module loads.
 */
const OUTCOMES = {
  won: {
    figure: 'gc_',
    voice: 13,
    sound: 'tanxian_1',
    banner: 'tx1',
    effect: 7070,
    caption: () => gettext('冒险胜利'),
  },
  lost: {
    figure: 'sb_',
    voice: 8,
    sound: 'tanxian_2',
    banner: 'tx2',
    effect: 7071,
    caption: () => gettext('冒险失败'),
  },
} as const;
/** Icon, caption and module: a tap beside both closes the result. */
const SHORTCUTS = [
  ['m_n35', 'm_n39', { name: 'chouka', param: 0 }],
  ['m_n47', 'm_n49', { name: 'jueseentry' }],
  ['m_n34', 'm_n38', { name: 'chongwuxt2', param: 0 }],
  ['m_n36', 'm_n40', { name: 'new_role', param: 0 }],
  ['m_n37', 'm_n41', { name: 'bdjn_re', param: 0 }],
] as const;
/**
 * Indexed by the way that was tapped, so the order has to match the captions in offerWays: city,
 * line-up, straight on. The same holds for the endless codes.
 */
const TOWER_CODES = [GConst.MAINCITY_JUMP_KEEP, GConst.MAINCITY_JUMP_YUESHEN1, GConst.MAINCITY_JUMP_YUESHEN2];
const ENDLESS_CODES = [GConst.MAINCITY_JUMP_KEEP, GConst.MAINCITY_JUMP_WUJIN1, GConst.MAINCITY_JUMP_WUJIN2];
const GO_ON = 2;
const DETAIL_OFFSET = { x: -45, y: -25 };

/**
 * Keeps a tap on a part of the window from also reaching the click handler of the whole window.
 */
const keepTap = (touch: TouchInfo) => touch.stopPropagation();

/** The result of a run. It frees the map as it opens, and every way of closing it leads back to the city. */
export class SettlementWindow extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly panel = this.viewComp().m_n0;
  /**
   * Read once at the start, because the city may already be the current scene when the result is
   * filled in.
   */
  private readonly mapType = GameService.scene.mapType;
  /**
   * Field initialisers run before the constructor's call of freeDungeon, so the player is asked
   * before the map is recycled. Without a player this is false.
   */
  private readonly hasFallen = !!GameSceneManager.getPlayer()?.isDead;
  /**
   * Null until the first record arrives; from then on it isn't replaced.
   */
  private _saveData: Settlement | null = null;
  private _arr: LootItem[] = [];
  private _acting = false;

  constructor() {
    super(VIEW);
    this.packageName = 'dixiacheng_fuben';
    // Comes before the pictures below are requested, so the clean-up isn't run over them.
    freeDungeon();
    GEvent.event.notifyEvent(GEvent.JIEAUAN_TICK);
    const { m_bj_z, m_bj_y, m_n25: light, m_tstj_db1, m_n26: banner, m_n27: rewards } = this.panel;
    m_bj_z.url = this.getUIPng('bj_z');
    m_bj_y.url = this.getUIPng('bj_y');
    m_tstj_db1.url = this.getUIPng('tstj_db1');
    light.url = this.loadUIPng('common', 'guang');
    banner.m_jiesuan.url = this.getUIPng('tx3');
    const { m_txt_gold, m_txt_sec, m_txt_exp, m_txt_sec1 } = rewards;
    for (const line of [m_txt_gold, m_txt_sec, m_txt_exp, m_txt_sec1]) line.text = gettext('正在结算...');
    // Doesn't wait for a record: if none has come, setData returns at once and initEvent still
    // wires the taps.
    this.eL.after(SETTLING, this.fill);
  }

  /** Filled, and taking taps. */
  get acting(): boolean {
    return this._acting;
  }

  mShow(record: Settlement): void {
    const loader = moduleLoader();
    loader.hideOfflineTip();
    loader.hideDieRevive();
    loader.hideGoBack();
    // A reconnect brings the same record again.
    if (!this._saveData) {
      const { bag } = GameService;
      this._saveData = record;
      // Worked out once, from the two bags as they are when the record arrives. setData later
      // needs just the number of items.
      this._arr = lootOf(record, bag.records(BasicRule.equip_bag_maoxian), bag.records(BasicRule.equip_bag_wear));
      this.showLeader(record);
      // Fills the list while it is hidden, so that its pictures load while the result is counted up.
      if (this.mapType !== DungeonsRule.TYPE_MAP_Endless) showLoot(this.panel.m_goodList, this._arr);
    }
    // Outside the guard, so a repeated record shows the window again without rebuilding it.
    this.show();
  }

  setData(record: Settlement | null): void {
    if (!record) return;
    const { m_n26: banner, m_advice, m_none } = this.panel;
    const result = isWon(record) ? 'won' : 'lost';
    const outcome = OUTCOMES[result];
    const sounds = use('GameSoundManager').I;
    sounds.cleanBG();
    sounds.closeMusic();
    playSound(outcome.sound, 'RENWUS');
    banner.m_jiesuan.url = this.getUIPng(outcome.banner);
    // A player who withdrew gets a neutral caption, while the sound, banner picture, effect and
    // page remain those of a lost run.
    banner.m_caption.text = this.hasWithdrawn(record) ? gettext('冒险结算') : outcome.caption();
    banner.m_t0.play();
    EffectManager.playOneUIEffect(banner, outcome.effect, 50, -80, 1500);
    m_advice.visible = !isWon(record);
    this.panel.m_outcome.selectedPage = result;
    this.showRewards(record);
    if (this.mapType === DungeonsRule.TYPE_MAP_Endless) {
      // Leaves early because the endless mode has a list of its own: its notice for an empty list
      // depends on the endless bag and not on _arr.
      this.showEndless(record);
      return;
    }
    m_none.visible = this._arr.length === 0;
    if (this.mapType === DungeonsRule.TYPE_MAP_TrialTower) {
      // Showing the ways also makes m_n31 visible, and with that initEvent leaves out the tap that
      // closes the window.
      this.offerWays(towerWays(record, LocalConfig.mSLD.lastLevel()), (way) => this.takeWay(way, TOWER_CODES));
    }
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, panel } = this;
    this._acting = true;
    // With the ways on offer, a tap beside them must not choose the city for the player.
    if (!panel.m_n31.visible) eL.addClick(this._viewComp, this.closeByTap);
    eL.addClick(panel.m_goodList, keepTaps(panel.m_goodList));
    for (const [icon, caption, module] of SHORTCUTS) {
      const follow = (touch: TouchInfo) => {
        // Without this, the same tap could also reach the window's handler and ask for the return
        // to the city twice.
        keepTap(touch);
        moduleLoader().openInCity(module);
        this.closeByTap();
      };
      for (const part of [panel[icon], panel[caption]]) eL.addClick(part, follow);
    }
    // The coin panel is made visible by showEndless, which also fills the three lines that
    // explainCoins reads.
    if (this._saveData && panel.m_n45.visible) eL.addClick(panel.m_n45.m_n17, this.explainCoins);
    TimeBattle.I.removeUpdate(TimeBattle.BLACK_FOG_COUNT);
    GEvent.event.notifyEvent(GEvent.COPY_JOYSTICK_CANCEL);
    // Locks the joystick, but not when the city already shows: it would stay locked in the next run.
    if (GameService.scene.mySceneInfo?.sceneid !== GConst.ID_MAP_CITY) GConst.DISABLE_JOYSTICK = true;
    moduleLoader().getBattleView()?.showOrhideJoystrick(1);
  }

  override stopEvent(): void {
    super.stopEvent();
    this._acting = false;
    const sounds = use('GameSoundManager').I;
    sounds.closeMusic();
    sounds.cleanNpcSound();
    sounds.cleanPlayersSound();
  }

  override destroy(): void {
    cacheCDN.icon_Group_clean();
    super.destroy();
  }

  /** Lost alive, with all loot. */
  private hasWithdrawn(record: Settlement): boolean {
    // All three conditions count. With get 0 and get2 1, a living player has withdrawn; one who
    // has fallen has not, though the loot is kept in both cases.
    return !isWon(record) && !!Number(record.get2) && !this.hasFallen;
  }

  /**
   * setData has to run before initEvent, which looks at the visibility of m_n31 and m_n45.
   */
  private fill(): void {
    this.panel.m_n42.visible = true;
    this.setData(this._saveData);
    this.initEvent();
  }

  private showLeader(record: Settlement): void {
    const { m_role: figure, m_n24: words, m_speech } = this.panel;
    const outcome = isWon(record) ? OUTCOMES.won : OUTCOMES.lost;
    const id = use('DEALINFO').battleRoleId();
    const skins = use('RoleSkin');
    // The role's id stands in when there is no picture for a skin: role 7 after a lost run gives
    // `sb_7`.
    const picture = skins.JudgeRoleSkinUrl(LocalConfig.mRole.getRoleById(id), skins.ZDJS) ?? id;
    figure.url = this.getUIPng(outcome.figure + picture);
    const { txt, music } = use('JueseManager').getJueseMusic(id, outcome.voice);
    words.text = txt;
    // Words and voice are handled apart: without words the bubble is hidden, yet a voice line can
    // still play.
    m_speech.visible = !!txt;
    if (music) playSound(music, 'RENWU');
  }

  private showRewards(record: Settlement): void {
    const { m_txt_exp, m_txt_gold: coins, m_txt_sec: title, m_txt_sec1: workshop, m_n5, m_n6 } = this.panel.m_n27;
    // A missing or unreadable amount is shown as 0.
    m_txt_exp.text = gettext('经验增加:[color=#82fb85]+ {0}[/color]', Number(record.exp) || 0);
    title.text = lootTitle(record);
    if (this.mapType !== DungeonsRule.TYPE_MAP_MiWu && this.mapType !== DungeonsRule.TYPE_MAP_RDomain) {
      [coins.text, workshop.text] = coinLines(record);
      return;
    }
    coins.text = gettext('挑战积分:[color=#efcb7d]+ {0}[/color]', Number(record.jifen) || 0);
    // A player who gives up alive keeps the loot without a holy stone, so the plain heading is enough.
    workshop.text = this.hasWithdrawn(record) ? gettext('战利品') : title.text;
    // The heading is hidden only after its text has been copied to the workshop's line, which
    // serves as the heading on these two maps.
    for (const part of [title, m_n5, m_n6]) part.visible = false;
  }

  private showEndless(record: Settlement): void {
    const { m_n27: rewards, m_n45: coins, m_goodList, m_goodList1, m_none } = this.panel;
    const { mEndless } = LocalConfig;
    rewards.visible = m_goodList.visible = false;
    coins.visible = m_goodList1.visible = true;
    // The order is kills, base, interest, as demonCoinLines expects. A lost run with 30, 20 and 5
    // reads -30, -20 and +0.
    const figures = [mEndless.getCfdMonster(), mEndless.getCfdBase2(), mEndless.getCfdExtra()] as const;
    [coins.m_txt_exp2.text, coins.m_txt_exp3.text, coins.m_txt_exp4.text] = demonCoinLines(isWon(record), ...figures);
    coins.m_missed.visible = !isWon(record);
    // Setting get2 to 0 keeps the holy stone out of the title: a lost layer reads as lost loot.
    // For a won one it makes no difference.
    coins.m_txt_sec2.text = lootTitle({ ...record, get2: 0 });
    m_none.visible = showEndlessBag(m_goodList1) === 0;
    this.offerWays(endlessWays(record, mEndless.lastLevel(), mEndless.lastPoint()), this.chooseEndlessWay);
  }

  /**
   * `count` cuts the captions from the end: 1 leaves the city, 2 adds the line-up, 3 adds going
   * straight on. The positions don't shift, so the tapped index fits the code tables.
   */
  private offerWays(count: number, choose: (way: number) => void): void {
    const { m_n31: row, m_hint } = this.panel;
    row.visible = true;
    m_hint.visible = false;
    new BoundList<string, ShownBy<typeof WAY>>(row, WAY, this, {
      draw: (title, button) => (button.text = title),
      // chooseEndlessWay is handed over as a bare method, so it has to be called with this window.
      tap: (_title, _button, way) => choose.call(this, way),
    }).show([gettext('返回主城'), gettext('返回备战'), gettext('继续挑战')].slice(0, count));
  }

  private chooseEndlessWay(way: number): void {
    const goOn = () => this.takeWay(way, ENDLESS_CODES);
    if (way !== GO_ON || !LocalConfig.mEndless.lastPoint()) {
      goOn();
      return;
    }
    const next = LocalConfig.mEndless.nextPoint()?.name ?? '';
    const text = gettext('继续挑战将进入{0}，本关卡获得的赐福与道具将无法携带进去，是否继续挑战？', next);
    use('EndlessCommon').I.showEndlessTip(text, gettext('确认'), gettext('取消'), goOn);
  }

  private explainCoins(touch: TouchInfo): void {
    keepTap(touch);
    const { m_n45: coins } = this.panel;
    // The offset is added to the panel's place on the stage: a panel at 300, 200 puts the tip at
    // 255, 175.
    const { x, y } = coins.getGlobalPosition();
    const lines = [coins.m_txt_exp2.text, coins.m_txt_exp3.text, coins.m_txt_exp4.text] as const;
    use('EndlessCommon').I.showEMBTipEnd(x + DETAIL_OFFSET.x, y + DETAIL_OFFSET.y, ...lines);
  }

  private takeWay(way: number, codes: readonly number[]): void {
    // The index is in range, since offerWays lists at most three captions and each table has three
    // codes.
    this.returnToCity(codes[way]!);
  }

  private closeByTap(): void {
    // Without an explicit choice, the profile of the run's map decides where in the city the
    // player arrives.
    this.returnToCity(profileOf(this.mapType).returnCode);
  }

  private returnToCity(code: number): void {
    moduleLoader().hideZhanyiSuccessWin();
    moduleLoader().hideSettlement();
    // Set before the request, so the code is in place by the time the city is entered.
    GConst.BACK_TO_MAINCITY = code;
    GameService.copy.reqBackCity();
  }
}

function freeDungeon(): void {
  cacheCDN.battle_Group_clean();
  GameSceneManager.I.recycle_map();
  DropItemFake.cleanFakeDrapItem();
  DragonRES.poolCleanFree();
  AtlasRES.I.cleanAllAtlasRes();
  use('DungeonsJitanTip').cleanJitanTip();
}
