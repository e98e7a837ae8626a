/*
 * Runs the queue of pop-ups that meet the player in the city. nextPopUp moves currentIndex on and
 * runs that step, which opens something, asks the server or passes over to the next. A bulletin
 * step sends req1425; get1425 judges the answer against bulletin_id and sends OPEN_MAIN_POPUP,
 * which comes back through open_win. The GConst flags and open_bulletin_id keep a bulletin from
 * opening twice in a run. initEvent must come first, or neither the answer nor the event is heard.
 */
import { toTime } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { UIRoot } from '@/engine/ui';
import { MainLayer } from '@/ui/loader/MainLayer';
import { ChatPopUpWin } from './ChatPopUpWin';
import { ChatPopUpWin_2 } from './ChatPopUpWin_2';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    OPEN_MAIN_POPUP: [kind: number, id: number];
  }
}

/** What `OPEN_MAIN_POPUP` can open: bulletins 1, 3 and 6, the sign-in, the gift push, and a bulletin by its id. */
export const MainPopUpEnum = { pop_up1: 1, pop_up2: 2, pop_up3: 3, pop_up4: 4, pop_up5: 5, pop_up6: 6 } as const;

// biome-ignore format: one block
export const enum_MainPopUp = {
  pop_jqyg: 1, pop_xhbx: 2, pop_qxlt: 3, pop_czqd: 4, pop_xhmt: 5, pop_gqbb: 6, pop_qiandao: 7, pop_lbts: 8, pop_kefu: 9,
  pop_kefu_oldPlayer: 10,
} as const;

/** Bulletins with a kind and a global flag of their own. */
const FLAGGED = [
  { id: 1, kind: MainPopUpEnum.pop_up1, flag: 'FIRST_OPEN_BULLETIN2' },
  { id: 3, kind: MainPopUpEnum.pop_up2, flag: 'FIRST_OPEN_BULLETIN1' },
  { id: 6, kind: MainPopUpEnum.pop_up3, flag: 'FIRST_OPEN_BULLETIN3' },
] as const;
const POPPING_GENRES = [401, 501];
const NoticeRequest = { states: 0, shown: 1 } as const;
const MAIN_GUIDE = 1;
/** How long a step that waits for the notice states can't be passed over. */
const ANSWER_WAIT = 3000;

function isHubOnTop(): boolean {
  const hub = MainLayer.getInstance().getMainUI();
  return !!hub?.visible && UIRoot.inst.topWindow() === hub;
}

function mayPop(id: number): boolean {
  const notices = LocalConfig.mGonggao;
  const row = notices.getNotice(id);
  if (!row || !POPPING_GENRES.includes(Number(row.genre))) return false;
  if (notices.banByPlatform(row) || notices.banByType2_judgePopup2(row)) return false;
  // A row that lacks either time has no time limit. Otherwise both ends count as inside, and the
  // wall clock is used as long as the server time is 0.
  if (!row.optime || !row.edtime) return true;
  const now = GameService.getServerTime() || clock.wall();
  return toTime(row.optime) <= now && now <= toTime(row.edtime);
}

/** The pop-ups that greet the player in the city, one at a time and once a run, while nothing covers the hub. */
export class MainPopUpMgr {
  private static made: MainPopUpMgr | null = null;
  readonly getTopId = 13;
  /**
   * The number of the step that ran last, 0 before the first.
   */
  currentIndex = 0;
  private readonly maxIndex = enum_MainPopUp.pop_kefu_oldPlayer;
  private bulletin_id = 1;
  /**
   * Ids opened in this run that have no entry in FLAGGED; those with one are remembered by their
   * GConst flag.
   */
  private readonly open_bulletin_id: number[] = [];
  private waitsUntil = 0;

  /**
   * Keyed by the values of enum_MainPopUp, so those numbers are the order of the queue. A step
   * whose condition fails calls nextPopUp itself: without isTuisong, step 8 runs step 9 within the
   * same call.
   */
  private readonly steps: Readonly<Record<number, () => void>> = {
    [enum_MainPopUp.pop_jqyg]: () => this.judgeBulletin(this.getTopId),
    [enum_MainPopUp.pop_xhbx]: () => this.judgeBulletin(1),
    [enum_MainPopUp.pop_qxlt]: () => this.judgeBulletin(3),
    [enum_MainPopUp.pop_czqd]: () => this.judgeBulletin(6),
    [enum_MainPopUp.pop_xhmt]: () => this.judgeBulletin(16),
    [enum_MainPopUp.pop_gqbb]: () => this.judgeBulletin(28),
    [enum_MainPopUp.pop_qiandao]: () => this.open_win(MainPopUpEnum.pop_up4),
    [enum_MainPopUp.pop_lbts]: () =>
      GameService.activity.isTuisong ? this.open_win(MainPopUpEnum.pop_up5) : this.nextPopUp(),
    [enum_MainPopUp.pop_kefu]: () =>
      use('EvaluateData').I.getChatPopUpState(1) ? this.showChatPopUpWin(1) : this.nextPopUp(),
    [enum_MainPopUp.pop_kefu_oldPlayer]: () =>
      use('EvaluateData').I.getChatPopUpState(2) ? this.showChatPopUpWin_2(2) : this.nextPopUp(),
  };

  static get I(): MainPopUpMgr {
    return (MainPopUpMgr.made ??= new MainPopUpMgr());
  }

  initEvent(): void {
    GameService.copy.registCommand(Cmd.req1425, this.get1425, this);
    GEvent.event.regist(GEvent.OPEN_MAIN_POPUP, this.open_win, this);
  }

  /** Bulletins are judged by the player's record, which comes after the first arrival in the city. */
  nextPopUp(): void {
    // These refusals come before the increment, so a refused call skips nothing and the same step
    // is next when the queue is called again.
    if (!isHubOnTop() || !GameService.myDetail.myDetail.hasRecord || clock.now < this.waitsUntil) return;
    // After step 10 the lookup finds nothing and the call does nothing.
    this.steps[++this.currentIndex]?.();
  }

  setBulletinId(id: number): void {
    this.bulletin_id = id;
  }

  getBulletinId(): number {
    return this.bulletin_id;
  }

  /** Follows the top bulletin. The guide service advances the queue when no guide step is due. */
  checkGuide(): void {
    GConst.XINSHOU_FIRST_REQ = true;
    GameService.guild.req1001(0, MAIN_GUIDE);
  }

  showChatPopUpWin(id: number): void {
    showServicePopUp(new ChatPopUpWin(), id);
  }

  showChatPopUpWin_2(id: number): void {
    showServicePopUp(new ChatPopUpWin_2(), id);
  }

  private wasOpened(id: number): boolean {
    const flagged = FLAGGED.find((one) => one.id === id);
    return flagged ? GConst[flagged.flag] : this.open_bulletin_id.includes(id);
  }

  private judgeBulletin(id: number): void {
    // The id is stored before the request because get1425 takes the bulletin from bulletin_id. One
    // already opened leaves bulletin_id as it was.
    const isNew = !this.wasOpened(id);
    if (isNew) this.setBulletinId(id);
    if (!isNew || !mayPop(id)) {
      this.passOver(id);
      return;
    }
    // Holds the queue while the answer is out: asked at 5000, nextPopUp refuses until 8000 unless
    // get1425 clears the wait sooner. If no answer comes, a later call can move on.
    this.waitsUntil = clock.now + ANSWER_WAIT;
    GameService.copy.req1425(NoticeRequest.states, 0);
  }

  private passOver(id: number): void {
    // Bulletin 13 hands over to the guide request instead of going straight to step 2.
    if (id === this.getTopId) this.checkGuide();
    else this.nextPopUp();
  }

  private get1425(answer: AnswerOf<1425>): void {
    if (!answer?.list) return;
    // Must be cleared before passOver, since nextPopUp would still refuse during the wait.
    this.waitsUntil = 0;
    const id = this.bulletin_id;
    const state = answer.list[id];
    if (mayPop(id) && state && Number(state.log) === 0 && Number(state.reward) === 0) {
      // Bulletin 3 has its own kind, 2; bulletin 16 has none and goes out as kind 6 with its id.
      const kind = FLAGGED.find((one) => one.id === id)?.kind ?? MainPopUpEnum.pop_up6;
      GEvent.event.notifyEvent(GEvent.OPEN_MAIN_POPUP, kind, id);
    } else if (this.currentIndex <= this.maxIndex) {
      this.passOver(id);
    }
  }

  private open_win(kind: number, id = 0): void {
    // The hub may have been covered since the request went out. Returning here sets no flag and
    // stores no id, so the bulletin still counts as unopened.
    if (!isHubOnTop()) return;
    const flagged = FLAGGED.find((one) => one.kind === kind);
    if (kind === MainPopUpEnum.pop_up4) {
      GameService.xshd.req12403(0);
    } else if (kind === MainPopUpEnum.pop_up5) {
      GEvent.event.notifyEvent(GEvent.UPDATE_OPEN_LIBAOTUISONG);
    } else if (flagged && !GConst[flagged.flag]) {
      GConst[flagged.flag] = true;
      run_pop(flagged.id);
    } else if (kind === MainPopUpEnum.pop_up6 && id > 0 && !this.open_bulletin_id.includes(id)) {
      this.open_bulletin_id.push(id);
      run_pop(id);
    }
  }
}

function run_pop(id: number): void {
  // Reports the bulletin as shown, with its id; the question about the states is sent with 0 for
  // both.
  GameService.copy.req1425(NoticeRequest.shown, id);
  moduleLoader().showHomeBulletin(id);
}

/** Shows a pop-up that destroys itself when it is closed. */
function showServicePopUp(popUp: ChatPopUpWin | ChatPopUpWin_2, id: number): void {
  popUp.sortingOrder = App.FUI_LAYER_ALERT;
  popUp.show();
  popUp.setData(id);
  popUp.initEvent();
}

/**
 * ServicePopUp gets the manager through use('MainPopUpMgr') and so needs no import of this module.
 */
const classes = provide({ MainPopUpMgr });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
