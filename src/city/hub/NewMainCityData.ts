/*
 * Keeps the listeners and data that the city needs even while it is off screen, and carries out
 * the steps around a return to it. The single instance is made on first use of `I`, and `onLoad`
 * then adds the listeners once. On a return, `SceneSwitch` calls `cleanBeforeMainShow`, shows the
 * hub and then calls `main_afterJump`, which uses up the code in `GConst.BACK_TO_MAINCITY`.
 * Pop-ups requested through `checkPop` wait until the city has been entered once without such a
 * code.
 */
import { battleRule } from '@/config/rules/battleRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { eventLister } from '@/core/events/eventLister';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { GEvent } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';
import { TimeBattle } from '@/core/time/TimeBattle';
import { clock } from '@/engine/clock';
import { UIRoot } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { SystemAlert2 } from '@/ui/dialogs/SystemAlert2';
import { SystemRollAlert } from '@/ui/dialogs/SystemRollAlert';
import { watchGains } from '../panels/notices/watchGains';
import { MainPopUpMgr } from '../popups/MainPopUpMgr';
import { JudgeRedPoint_Win } from '../redpoint/JudgeRedPoint_Win';
import { hearNotice, loseLine, RETURNS } from './returns';

const POP_DELAY = 300;
/** What shows a system message, by its type. */
const SYSTEM_MESSAGES: Readonly<Record<number, { showTip(text: string): void }>> = {
  10: SystemAlert,
  11: SystemRollAlert,
  12: SystemAlert2,
};
// biome-ignore format: one block
const LARGE_GROUPS = [
  'juese', 'jueseentry', 'juqing', 'chouka', 'kaizhanxitong', 'xinghongmingtan', 'xinghongbaoxiang', 'huanghunbaoxiang',
  'a_zhucheng', 'common', 'icon', 'smallIcon', 'icon_110', 'zhuangbeichuandai',
];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    BGACTIVITY_UPDATE: [list: unknown];
    UPDATE_ZXRW: [task: unknown];
  }
}

/** The hub's companion: listens for what the city must know at all times, and decides what follows a return to it. */
export class NewMainCityData {
  private static made: NewMainCityData | null = null;
  data2037: unknown = null;
  data1801: AnswerOf<1801> | null = null;
  private time_id = -1;
  /** The city was entered at least once without a return code. */
  private checkInFlag = false;

  static get I(): NewMainCityData {
    if (!NewMainCityData.made) {
      // Assigned first: the listeners that `onLoad` starts may ask for the instance.
      NewMainCityData.made = new NewMainCityData();
      NewMainCityData.made.onLoad();
    }
    return NewMainCityData.made;
  }

  static cleanShowUI_cdnCache(): void {
    for (const name of LARGE_GROUPS) cacheCDN.getGroup(name).cleanRes();
  }

  /**
   * Called when the hub is built and again on each `open`, so it must stay repeatable. It puts
   * back the global flags that a run may have left set.
   */
  initForCity(): void {
    GConst.BIG_CITY = 0;
    GConst.BLACK_FOG_CLEAR = false;
    GConst.ENDLESS_CLEAR = false;
    GConst.BATTLE_TIMEOUT = false;
    GameService.battle.isDead = false;
    GConst.DISABLE_JOYSTICK = false;
    for (const group of [TimeBattle.ROLE_ACTION, TimeBattle.ROLE_WEAPON]) TimeBattle.I.removeUpdateGroup(group);
    use('RoundFly2').cleanEmptyBitMap();
    use('phoneReg').I.resettoMail();
  }

  cleanBeforeMainShow(): void {
    battleRule.I.resetAtkMonster();
    moduleLoader().hideZhanyiSuccessWin();
    moduleLoader().hideSettlement();
    for (const windows of ['FuWengCom', 'SandsCom'] as const) use(windows).I.hideSettlement();
    for (const windows of ['XingHongCom', 'LingJianCom'] as const) use(windows).I.hideSettlement();
    NewMainCityData.cleanShowUI_cdnCache();
    cacheCDN.battle_Group_clean();
    // Closes windows without exception, and the hub is a window too. This method therefore has to
    // run before `hub.show()`, not after it.
    UIRoot.inst.closeAllWindows();
  }

  /** Follows the return code that the mode left behind, once, unless the player has chosen where to go. */
  main_afterJump(): void {
    const code = GConst.BACK_TO_MAINCITY;
    const hasChosen = moduleLoader().takeChoice();
    // Reset before the handler runs: the next return won't repeat this code, and a new code set by
    // the handler isn't overwritten.
    GConst.BACK_TO_MAINCITY = GConst.MAINCITY_JUMP_KEEP;
    // A return with a code leaves `checkInFlag` alone, and a code without a handler does nothing.
    // If the first return has a code and the second has none, the second starts the pop-up queue,
    // and a third without a code does nothing here.
    if (code !== GConst.MAINCITY_JUMP_KEEP) {
      if (!hasChosen) RETURNS[code]?.();
    } else if (!this.checkInFlag) {
      this.checkInFlag = true;
      MainPopUpMgr.I.nextPopUp();
    }
  }

  /** Many calls in a row give one step of the pop-up queue. */
  checkPop(): void {
    if (!this.checkInFlag) return;
    // Each call replaces the waiting timer: calls at 0, 100 and 200 ms lead to a single
    // `nextPopUp` at 500 ms.
    clock.clear(this.time_id);
    this.time_id = clock.once(POP_DELAY, () => {
      this.time_id = -1;
      MainPopUpMgr.I.nextPopUp();
    });
  }

  /** Offers the pushed gifts that can still be bought. Without the gift list it waits for the next call. */
  libaotuisong(): void {
    const { activity, xshd } = GameService;
    const offer = activity.tuisongLibao.filter((id) => xshd.getBuyIDNum(id) > 0);
    // A count of -1 means that it isn't known yet. Counts of 0 and -1 keep `isTuisong` set for
    // another try; 0 and 0 clear it without a window; 2 and -1 clear it and offer the first gift
    // only.
    if (offer.length === 0 && activity.tuisongLibao.some((id) => xshd.getBuyIDNum(id) === -1)) return;
    activity.isTuisong = false;
    if (offer.length > 0) moduleLoader().showLibaoTuisongWin(offer);
  }

  getSystemMsg(type: number, text: unknown): void {
    // Types without an entry in the table show nothing. A null text becomes an empty string here,
    // not the word "null".
    SYSTEM_MESSAGES[type]?.showTip(StringUtil.replaceAll(String(text ?? '')));
  }

  private onLoad(): void {
    const eL = eventLister.create(this);
    eL.addNotifyEvent(GEvent.VIEWMODULE_JSON_LOAD_COMPLETE, () => GameService.battle.req1602());
    eL.addNotifyEvent(GEvent.UPDATE_XUNLUO, () => DungeonsRule.I.updateXunluo());
    eL.addServicCommand(Cmd.reqMyDetail, this.get1400, GameService.myDetail);
    eL.addServicCommand(Cmd.getTaskReward, this.get1801, GameService.treasure);
    eL.addServicCommand(Cmd.req2037, this.get2037, GameService.BGA);
    eL.addServicCommand(Cmd[1930], this.getSystemMsg, GameService.myDetail);
    eL.addServicCommand(Cmd[1930], hearNotice, GameService.myDetail);
    eL.addServicCommand(Cmd.req12403, () => eventLister.notify(GEvent.UPDATE_OPEN_SIGN), GameService.xshd);
    JudgeRedPoint_Win.getInstance().initEvent();
    watchGains();
    use('NGManager').I.initEvent();
    MainPopUpMgr.I.initEvent();
    use('GameSoundManager').I.regLifeCycle();
    if (use('GqbbConst').STATE_ACTIV) use('GqbbData').I.reset();
    CSSocket.getInstance().regist(Cmd[1301], this.get1301, this);
    GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, loseLine);
    // The loader reads the module table as it is made.
    moduleLoader();
  }

  private get1400(): void {
    // A new player record starts the queue only while it stands at index 0; once it has moved on,
    // later records don't push it.
    if (MainPopUpMgr.I.currentIndex === 0) this.checkPop();
  }

  private get1801(task: AnswerOf<1801>): void {
    // Stored before the notification, so that listeners which read `data1801` find the new task.
    // `get2037` keeps the same order.
    this.data1801 = task;
    eventLister.notify(GEvent.UPDATE_ZXRW, task);
  }

  private get2037(list: unknown): void {
    this.data2037 = list;
    eventLister.notify(GEvent.BGACTIVITY_UPDATE, list);
  }

  private get1301(): void {
    GConst.SHOW_ACTIVITYWIN = false;
  }
}
