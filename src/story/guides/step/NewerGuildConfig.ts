import { NO_ROWS, type Table } from '@/config/archive/store';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { whenDone } from '@/core/services/requests';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { type GuideRow, L_Newer } from './L_Newer';
import { L_NewStep } from './L_NewStep';
import { NewerGuildDialog } from './NewerGuildDialog';
import { ShowGuildArrow } from './ShowGuildArrow';

const DEBUG_TRIGGER = -1;
/** The row type that starts on triggers of every kind. */
const ANY_TRIGGER = 8;
/** The type of a request 1412 that starts a row; without it the request ends one. */
const START = 1;
/** How long new features wait for a side-line task that was asked for. */
const SIDE_LINE_WAIT = 5000;

const isCurrentTask = (id: number): boolean => Number(GameService.treasure.taskInfo?.task_id) === id;

/** By row type; a type without a rule never starts. */
const START_RULES: Readonly<Record<number, { holds?(row: L_Newer): boolean; keepsWindows?: true } | undefined>> = {
  1: {},
  2: { holds: ({ parameter }) => GameService.treasure.isCompleteTask(parameter) },
  4: { holds: (row) => row.parameter < row.id, keepsWindows: true },
  5: { holds: ({ parameter }) => isCurrentTask(parameter) && GameService.treasure.isCompleteTask(parameter) },
  [ANY_TRIGGER]: {},
  9: {},
  10: { keepsWindows: true },
};

declare module '@/core/events/GEvent' {
  interface BusEvents {
    NEWER_CHECK1: [type: number];
    NEWER_CHECK_AFTER: [];
    NEWER_CHECK_NEXT_GUILD: [type: number];
    NEWER_SKIP_GUILD: [];
    TEST_NEWER_GUILD: [step: number | string];
  }
}

/** The step guide's table and its runner: plays the row that follows the player's guide progress. */
export class NewerGuildConfig {
  static readonly TYPE_INIT = 0;
  static readonly TYPE1 = 1;
  static readonly TYPE_TASK2 = 2;
  static readonly TYPE_ZZ3 = 3;
  static readonly TYPE_HOUXU4 = 4;
  static readonly TYPE_TASK5 = 5;
  static readonly TYPE_MUTI_TASK = 6;

  /** True for the newcomer guide, false for the side-line guide. */
  xinshou = false;
  readonly _zxNewerDic = new Map<number, L_Newer>();
  private readonly _newerDic = new Map<number, L_Newer>();
  private _newerData: Table<GuideRow> = NO_ROWS;
  private _isguilding = false;
  /** The row of the side-line task that was asked for and has not begun; 0 for none. */
  private awaitedRow = 0;
  private awaitedUntil = 0;
  private _afterList: string[] = [];
  private currentNewer: L_Newer | undefined;
  private currentDetail: L_NewStep | null = null;
  private dialog: NewerGuildDialog | null = null;

  constructor() {
    const { event } = GEvent;
    event.regist(GEvent.NEWER_CHECK1, this.checkStep, this);
    event.regist(GEvent.NEWER_CHECK_AFTER, this.guildOther, this);
    event.regist(GEvent.NEWER_CHECK_NEXT_GUILD, this.guildNext, this);
    event.regist(GEvent.NEWER_SKIP_GUILD, this.skipGuild, this);
    event.regist(GEvent.TEST_NEWER_GUILD, this.testStep, this);
  }

  parseNewer(table: Table<GuideRow>): void {
    this._newerData = table;
  }

  getNewer(id: number): L_Newer | undefined {
    const cache = this.xinshou ? this._newerDic : this._zxNewerDic;
    const row = this._newerData[id];
    if (row && !cache.has(id)) cache.set(id, new L_Newer(row));
    return cache.get(id);
  }

  getIsNewer(): boolean {
    return this._isguilding;
  }

  /** Whether a side-line task is about to begin: what is presented now would cover it. */
  get isAwaited(): boolean {
    return clock.now < this.awaitedUntil;
  }

  /** Asks the server to start a side-line task at one of its rows; its answer triggers that row. */
  startSideLine(task: number, rowId: number): void {
    const { myDetail } = GameService;
    this.xinshou = false;
    this.awaitedRow = Number(rowId);
    this.awaitedUntil = clock.now + SIDE_LINE_WAIT;
    clock.once(SIDE_LINE_WAIT, OtherUtil.calcSuo);
    myDetail.guideTast = task;
    myDetail.removeRegistOf(Cmd.reqZhixianJindu, this.get1412, this);
    myDetail.registCommand(Cmd.reqZhixianJindu, this.get1412, this);
    myDetail.reqZhixianJindu(rowId, START);
    // A refusal names no row.
    whenDone(() => {
      if (this.awaitedRow === Number(rowId)) this.awaitedRow = 0;
    });
  }

  showDialog(text: string, side: string, portrait: string, name: string): void {
    this._isguilding = true;
    needUIPackage('xinshouyindao');
    if (text) (this.dialog ??= new NewerGuildDialog()).showGuild(text, side, portrait, name);
    else this.guildOther();
  }

  private get1412(answer: { id: number | string } | undefined): void {
    if (Number(answer?.id) !== this.awaitedRow - 1) return;
    this.awaitedRow = 0;
    this.checkStep(NewerGuildConfig.TYPE_INIT);
    if (this._isguilding) this.awaitedUntil = 0;
  }

  private checkStep(kind: number): void {
    const { guideInfo } = GameService.myDetail;
    if (guideInfo) this.checkNewer(this.getNewer(Number(guideInfo.id) + 1), kind);
  }

  private testStep(id: number | string): void {
    this.checkNewer(this.getNewer(Number(id)), DEBUG_TRIGGER);
  }

  private checkNewer(row: L_Newer | undefined, kind: number): void {
    if (!row || this._isguilding) return;
    const isAccepted = [NewerGuildConfig.TYPE_INIT, DEBUG_TRIGGER, row.type].includes(kind) || row.type === ANY_TRIGGER;
    const rule = START_RULES[row.type];
    if (!isAccepted || !rule || rule.holds?.(row) === false) return;
    // Set first: closing windows may raise the next trigger.
    this._isguilding = true;
    if (!rule.keepsWindows) {
      moduleLoader().closeAllWindow();
      GEvent.event.notifyEvent(GEvent.CHAT_PANEL_CLOSE);
    }
    this.currentNewer = row;
    this._afterList = [...(row.guildList ?? [])];
    this.showDialog(row.txt, row.type2, row.icon, row.m_name);
  }

  private guildOther(): void {
    const text = this._afterList.shift();
    if (text === undefined) {
      this.endRow();
      return;
    }
    const step = (this.currentDetail ??= new L_NewStep());
    step.parseCurrent(text);
    ShowGuildArrow.getInstance().showGuild(step.txt, step.arrowAction, step.px, step.py, step, this.currentNewer?.bgm);
  }

  private guildNext(type: number): void {
    if (this.currentDetail && Object.is(this.currentDetail.type, type)) this.guildOther();
  }

  private skipGuild(): void {
    this._afterList = [];
    this.dialog?.close();
    this.endRow();
  }

  private endRow(): void {
    const { currentNewer: row } = this;
    ShowGuildArrow.getInstance().hideGuild();
    this.currentNewer = undefined;
    this.currentDetail = null;
    this._isguilding = false;
    if (!row) return;
    OtherUtil.calcSuo();
    if (this.xinshou) GameService.myDetail.reqXinShou(row.id);
    else GameService.myDetail.reqZhixianJindu(row.id);
  }
}
