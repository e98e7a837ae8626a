/*
 * Registers four classes for one festival: a front that opens windows, a store for server answers
 * and table rows, a tabbed main window and a pop-up. `EgyptCom` names the pop-up by its registry
 * key, so the `provide` call at the end has to run before one is opened. The store and the front
 * are singletons made on the first read of `I`.
 */
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openModule } from '@/core/openModule';
import { provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { destroys, holding, opens } from '@/ui/loader/shortcuts/shortcut';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { AUTUMN } from './GqbbCom';
import { AutumnWindow } from './GqbbMainWin';

/** What a further festival begins with: its registry, data, window and a first pop-up, on the looks of the autumn festival. */

const order = App.FUI_LAYER_TIPS;
const PAGE = view('guoqinghuodong', 'lanmu1');

/**
 * Each `close_` entry names the same slot as its `show_` entry; the slot ties the pair together,
 * so change both at once.
 */
const Windows = holding({
  show_xxPop: opens({ window: 'Egypt1_Com', slot: 'xxPop', order }),
  close_xxPop: destroys('xxPop'),
  show_xxWin: opens({ window: 'Egypt1_Com', slot: 'xxWin', order, calls: ['initEvent', 'show', 'setData'] }),
  close_xxWin: destroys('xxWin'),
  showQuestion: opens({
    window: 'Egypt1_Com',
    slot: 'gqbbOARTips',
    order: App.FUI_LAYER_ALERT,
    calls: ['initEvent', 'setData', 'show'],
  }),
});

export class EgyptCom extends Windows {
  private static made: EgyptCom | null = null;

  static get I(): EgyptCom {
    return (this.made ??= new EgyptCom());
  }

  openEgypt(page = 0): void {
    openModule(AUTUMN, page);
  }

  /**
   * Asks the rule for the end of the activity first; once that is reached, the player gets a tip
   * and no window is opened.
   */
  showGqbbOARTipsWin(value: unknown): void {
    if (use('huodongRule').I.isEnd_bq()) SystemAlert.showTip(gettext('活动已结束'));
    else this.showQuestion(value);
  }

  show_xxxExplan(id: number): void {
    moduleLoader().showExplaint(id);
  }

  num_xxxItem(item: number): number {
    return OtherUtil.getShiZiHuoBi(item);
  }
}

/** A row of the festival's first table. */
export interface L_xxx {
  id: number;
}

export class EgyptData {
  static DEBUG_LOG = WebParamInfo.APP_VERTYPE >= 2;
  static DEBUG_LOG_DATA = WebParamInfo.APP_VERTYPE >= 2;
  private static made: EgyptData | null = null;
  private data12850: AnswerOf<12850> | null = null;
  private data12851: AnswerOf<12851> | null = null;
  private _xls_xxx: Record<string, L_xxx> = {};

  static get I(): EgyptData {
    return (this.made ??= new EgyptData());
  }

  /**
   * Registers for 12850 on creation, so answers that come before the first read of `I` don't reach
   * this store.
   */
  constructor() {
    console.log('= > [GqbbData] 初始化埃及活动');
    GameService.party.registCommand(Cmd.req_12850, this.parse_data_12850, this);
  }

  parse_data_12850(record: AnswerOf<12850>): void {
    // A shallow copy: fields later reassigned on the record leave the stored one alone, but a
    // nested object would still be shared.
    this.data12850 = { ...record };
  }

  parse_data_12851(record: AnswerOf<12851>): void {
    this.data12851 = { ...record };
  }

  /**
   * Gives null, with a warning in the console, until the first 12850 has been stored; callers have
   * to handle that.
   */
  get12850(): AnswerOf<12850> | null {
    if (!this.data12850) console.warn('data12850 is null');
    return this.data12850;
  }

  get12851(): AnswerOf<12851> | null {
    if (!this.data12851) console.warn('data12851 is null');
    return this.data12851;
  }

  parse_xls<R extends object>(rows: Readonly<Record<string, R>>, store: Record<string, R>): void {
    // Keeps only rows under numeric keys: '12' is copied, 'name' turns into NaN and is skipped.
    // Rows merge into the store, so an equal key is overwritten and older keys stay.
    for (const [key, row] of Object.entries(rows)) if (!Number.isNaN(Number(key))) store[key] = { ...row };
  }

  parse_xxx(rows: Readonly<Record<string, L_xxx>>): void {
    this.parse_xls(rows, this._xls_xxx);
  }

  get_xxx(): Readonly<Record<string, L_xxx>> {
    return this._xls_xxx;
  }

  get_xxx_ById(id: number | string): L_xxx | null {
    return this.xls_hd_Egypt(this._xls_xxx, id);
  }

  /**
   * Object keys are strings, so the ids 7 and '7' find the same row. A missing row gives null in
   * any case; the flags decide only whether it is logged, and how.
   */
  xls_hd_Egypt<R>(store: Readonly<Record<string, R>>, id: number | string): R | null {
    const row = store[id] ?? null;
    if (row || !EgyptData.DEBUG_LOG) return row;
    if (EgyptData.DEBUG_LOG_DATA) console.error(`表格没有id为${id}的数据`);
    else console.log(`没有id为${id}的数据`);
    return null;
  }

  reset(): void {}
}

/**
 * The length also sets the number of tabs: five entries, five tabs.
 */
const RED_POINTS = [
  DefConst.GQBB_2_OAR,
  DefConst.GQBB_3_WEAPON,
  DefConst.GQBB_4_DICE,
  DefConst.GQBB_6_TILI_GIVE,
  DefConst.GQBB_5_TILI_USE,
];

export class EgyptMainWin_Com extends AutumnWindow {
  constructor() {
    super(RED_POINTS);
    this._viewComp.m_tabs.numItems = RED_POINTS.length;
  }

  protected override leave(): void {
    this.destroy();
  }

  /**
   * `as const` keeps the literal codes in the type, where a plain array would widen to `number[]`.
   */
  protected override currenciesOf() {
    return [3, 2, 1] as const;
  }
}

const ASK = 0;

export class Egypt1_Com extends PopUpWin<ShownBy<typeof PAGE>> {
  constructor() {
    super(PAGE);
    const { m_bg, m_frame, m_note } = this._viewComp;
    m_bg.url = this.loadUI(AUTUMN, 'bg_8.png');
    m_frame.url = this.loadUI(AUTUMN, 'dk_pintu.png');
    m_note.url = this.loadUI(AUTUMN, 'bg_9.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { party } = GameService;
    // Listens before asking, so that the handler is in place when the answer comes. `setData` then
    // runs for a 12845 that arrives while the listener is on, not just for this request.
    this.eL.addServicCommand(Cmd.req_12845, this.setData, party);
    party.req_12845(ASK, ASK);
  }

  setData(_value: unknown): void {}
}

// Declared by name: the type of a registry's base class is made from this one, so `Provided` would be circular.
provide({ EgyptCom, EgyptData, EgyptMainWin_Com, Egypt1_Com });
/**
 * A class added to `provide` above needs its own line here too, or the registry's type won't know
 * its name.
 */
declare module '@/core/registry' {
  interface Registry {
    EgyptCom: typeof EgyptCom;
    EgyptData: typeof EgyptData;
    EgyptMainWin_Com: typeof EgyptMainWin_Com;
    Egypt1_Com: typeof Egypt1_Com;
  }
}
