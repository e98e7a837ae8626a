/*
 * Warns of what is lost by leaving the current map, and picks the fitting way out. The warning is
 * drawn from the map type, the state of the boss and campaign, and the contents of the adventure
 * bag. It is drawn at once and again when the bag arrives from the server. On some maps a second
 * question comes before the exit.
 */
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { isBossBeaten, isNewcomerMap } from '../hud/hudView';
import { campaignProgress } from '../hud/tasks/CampaignTasks';
import { LeavePrompt } from './LeavePrompt';
import { leaveWarning } from './leaveWarning';
import { leaveByEndDoor, leaveClearedLayer, leaveEarly } from './leaving';

const VIEW = view('dixiacheng_fuben', 'huicheng');
const ADVENTURE_BAG = 9;
const SPARKLE = 'GoBackEff1';
const BOSS_MAPS: readonly number[] = [DungeonsRule.TYPE_MAP_BOSS, DungeonsRule.TYPE_MAP_WuGuang_BOSS];

/** Tells what leaving costs on this map, and leaves. */
export class GoBackPanel extends LeavePrompt<ShownBy<typeof VIEW>> {
  private _param = 0;

  constructor() {
    super(VIEW);
  }

  /** 1 after a passed layer of the endless mode. */
  setData(param = 0): void {
    this._param = param;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.stay);
    this.eL.addClick(this._viewComp.m_n5, this.onLeave);
    // Listens before the request is sent, so that the answer finds its handler.
    this.eL.addServicCommand(Cmd.reqBag, this.initData, GameService.bag);
    GameService.bag.reqBag(ADVENTURE_BAG);
    this.initData();
  }

  private initData(): void {
    const { m_n5: button, m_bx: chest, m_n4: message } = this._viewComp;
    const { bag, scene } = GameService;
    const warning = leaveWarning({
      mapType: scene.mySceneInfo ? scene.mapType : undefined,
      isNewcomerMap: isNewcomerMap(),
      isCampaignWon: campaignProgress() === 1,
      isPassed: this._param !== 0,
      hasHolyStone: bag.getItemcountByGoodsBaseid(ADVENTURE_BAG, GConst.STONE_SHENGJIE) > 0,
    });
    // With the last boss beaten the party leaves through the end door, and loses nothing.
    const isWon = takesEndDoor() && BOSS_MAPS.includes(scene.mapType);
    // A beaten last boss overrides the text and the safety of the warning, but the caption still
    // comes from the warning.
    const isSafe = isWon || warning.isSafe;
    message.text = isWon ? gettext('首领已被击败，可以带着所有战利品安全离开') : warning.text;
    // Both labels get the same caption, as just one of them is visible, depending on safety.
    button.m_n2.text = button.m_n3.text = warning.caption ?? gettext('离开地下城');
    button.m_n2.visible = button.m_safe.visible = isSafe;
    button.m_n3.visible = button.m_unsafe.visible = !isSafe;
    chest.url = this.getUIPng(isSafe ? 'bx1' : 'bx2');
    // The effect goes by a name, so that a later redraw can remove it when the bag's contents make
    // leaving unsafe.
    if (isSafe) this.eL.loopEffect(chest, 7048, 520, 230, SPARKLE, 1000);
    else this.eL.removeEffect(SPARKLE);
  }

  private onLeave(touch: TouchInfo): void {
    // The whole view listens for taps that mean staying; without this, a tap on the button would
    // count as that too.
    touch.stopPropagation();
    const question = [
      gettext('点击确认离开地下城，当前角色生命值清零，并无法获得本层奖励!'),
      gettext('确定'),
      gettext('取消'),
      () => this.levelBattle(),
    ] as const;
    // The tower asks every time, the endless mode only while its layer isn't passed. The exit then
    // waits for the confirmation.
    if (DungeonsRule.I.mapType_TrialTower()) use('TrialTowerCommon').I.showTrialTowerTip(...question);
    else if (DungeonsRule.I.mapType_Endless() && this._param === 0) use('EndlessCommon').I.showEndlessTip(...question);
    else this.levelBattle();
  }

  private levelBattle(): void {
    // A passed endless layer is checked first, so a beaten boss doesn't turn its exit into the end
    // door.
    if (DungeonsRule.I.mapType_Endless() && this._param === 1) leaveClearedLayer();
    else if (takesEndDoor()) leaveByEndDoor();
    else leaveEarly();
    this.clickCloseHandler();
  }
}

/**
 * On these two map types a beaten boss doesn't open the end door, so they are left by the early
 * exit.
 */
const takesEndDoor = (): boolean =>
  isBossBeaten() && !DungeonsRule.I.mapType_MiWu() && !DungeonsRule.I.mapType_RDomain();
