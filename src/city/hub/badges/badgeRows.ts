/*
 * Ties red-point keys to dots on the hub, as a table with the helpers that its rows use. `Badges`
 * reads it in two steps: a changed key picks the rows that list it, and the place of each is then
 * drawn from the rows that share that place, lit if one of them is. A row passes its `applies`
 * gate first, then takes the answer of `isLit`, or else whether one of its keys is lit. No result
 * is kept here: gates, targets and answers are worked out anew at each drawing.
 */
import { DefConst as Key, type RedPoint } from '@/core/const/DefConst';
import { REALM_POINTS } from '@/core/const/realmPoints';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import { CheckHuoDong_2037, doorEvents } from '../entrances/ActivityDoors';
import { townOf } from '../hubView';
import type { NewMainCity } from '../NewMainCity';

/** Where a dot goes; an x below 0 counts from the right edge. */
export type Place = (hub: NewMainCity) => readonly [target: UIComponent | null, x: number, y: number];

export interface BadgeRow {
  /**
   * A change of one of these redraws the dot, so a row needs its keys even when its `isLit` pays
   * no heed to `anyKey`.
   */
  keys: readonly RedPoint[];
  place: Place;
  /** While this is false the row lights nothing. */
  applies?(): boolean;
  /** In place of "any of its keys is 1", which it is given. */
  isLit?(anyKey: boolean): boolean;
}

const WELFARE_LEVEL = 10;

/**
 * The button is looked up at drawing time; when the bar lacks it, the target is null and the dot
 * is skipped. With -20 on a button 100 wide, x becomes 80.
 */
const bottom =
  (name: string): Place =>
  (hub) => [hub.buttons.bottomItem(name), -20, 0];
const left =
  (id: number): Place =>
  (hub) => [hub.leftBar.item(id), -20, 0];
/**
 * Rows are grouped by the place function itself, and each call of `left` makes a new one, so rows
 * that share a dot must share this constant. With separate calls each would count as its own
 * place, and the row drawn last would overrule the others.
 */
const signIn = left(Key.SIGNIN_BTN);
const pass = left(Key.PASSCHECK_BTN);

const sells = () => !OtherUtil.isHidePay();
/**
 * A lit key shows nothing at level 9 and shows from level 10 on.
 */
const fromWelfareLevel = (anyKey: boolean) => anyKey && GameService.myDetail.myDetail.level >= WELFARE_LEVEL;
/**
 * Both ends count: 5 to 8 gives 5, 6, 7, 8. Every whole number between is taken in, so a key
 * numbered inside the range joins it unasked.
 */
const range = (first: RedPoint, last: RedPoint) =>
  Array.from({ length: last - first + 1 }, (_, i) => (first + i) as RedPoint);

/**
 * The row's keys cover several events, so a lit one is just a first sieve; the current event's own
 * points decide after it. Partner news counts for whichever known event is current, but the door
 * must be open too.
 */
function hasDoorNews(anyKey: boolean): boolean {
  const hasPartnerNews = use('ChatService').fris.hasNews('friMissRed', 'newMsgRed');
  if (!(anyKey || hasPartnerNews)) return false;
  const rules = use('huodongRule');
  const id = rules.I.getCurrentId();
  const event = doorEvents()[id];
  // Having no event is an ordinary state and stays silent; another id that `doorEvents` lacks is
  // logged.
  if (!event) {
    if (id !== rules.no_huodong) console.error('= > [NewMainCity] 处于一个未知活动中');
    return false;
  }
  // The lasting forms of other events are behind the gate of the secret realms.
  const isDue = hasPartnerNews || GameService.myDetail.redP.isAnyLit([Key.XINGHONG_WIN, ...event.points]);
  // A locked door leads to nothing yet.
  return isDue && rules.I.getState_door(id) === rules.STATE_HD_OPEN;
}

const OPEN = 1;
/**
 * Keys are judged realm by realm: a lit key counts for a realm when `unLock` answers 1 for it, so
 * the row's plain "any key" would light too much.
 */
const hasRealmNews = () =>
  Object.entries(REALM_POINTS).some(
    ([id, keys]) => use('MijingEvent').unLock(Number(id)) === OPEN && GameService.myDetail.redP.isAnyLit(keys),
  );

/** Which red-point keys light which dot of the hub. */
// biome-ignore format: one row a line
export const BADGE_ROWS: readonly BadgeRow[] = [
  { keys: [Key.RP_MAIL], place: ({ view }) => [view.m_btn_mail, -15, -10] },
  { keys: [Key.RP_YXFB], place: ({ view }) => [townOf(view).m_btn_rank, -60, 50] },
  {
    keys: Object.values(REALM_POINTS).flat(),
    place: ({ view }) => [townOf(view).m_btn_mijing, -45, 25],
    isLit: hasRealmNews,
  },
  {
    keys: [
      Key.RP_DAY_SIGN, Key.RP_ONLINE_GET, Key.RP_HISTORYPAY_GET, Key.RP_DAILYPAY, Key.RP_REWARD,
      Key.RP_SHOUCHONG, Key.RP_VIP, Key.RP_JSZ, Key.RP_XSL,
    ],
    place: ({ view }) => [view.m_btn_perks, -42, 0],
  },
  { keys: [Key.RP_JIAYUAN], place: ({ view }) => [townOf(view).m_btn_skill, 340, 110] },

  { keys: [Key.RP_XQD_JN, Key.RP_XQD_NEWROLE], place: bottom('role') },
  { keys: [Key.RP_ACHIEVE, Key.RP_ACHIEVE_BACK], place: bottom('achieve') },
  { keys: [Key.RP_ZJ_SKILL, Key.RP_YJ_JNUP], place: bottom('skill') },
  { keys: [Key.RP_ZB_EQUIPUP], place: bottom('equip') },
  { keys: [Key.RP_CK_NEWITEM], place: bottom('cangku') },
  { keys: [Key.RP_ZHS], place: bottom('pet') },
  { keys: [Key.RESIDENT_ACTIVE_TOUZI, Key.RESIDENT_ACTIVE_SECRET, Key.RP_THLB, Key.RP_XDLB], place: bottom('goods'), applies: sells },

  { keys: [Key.RP_MX, Key.RP_LESSONS], place: left(Key.TASK_BTN) },
  { keys: [Key.RP_GONGGAO], place: left(Key.ACTIVITY_BTN) },
  { keys: [Key.RP_YK], place: left(Key.MONTHLYCARD_BTN), applies: sells },
  { keys: [Key.RP_SC], place: pass },
  { keys: [Key.RP_ZHANLING_CICLE_JL], place: pass, applies: sells },
  { keys: [Key.RESIDENT_ACTIVE], place: signIn, isLit: fromWelfareLevel },
  { keys: [Key.RESIDENT_ACTIVE_KRMD], place: signIn, isLit: fromWelfareLevel, applies: () => OtherUtil.CheckActivityValidity_KRMD() },
  { keys: [Key.RESIDENT_ACTIVE_DLHD], place: signIn, applies: () => OtherUtil.CheckActivityValidity_DLHD() !== -1 },
  { keys: [Key.RES_ACTIVE_102, Key.RES_ACTIVE_103, Key.RES_ACTIVE_104, Key.RESIDENT_ACTIVE_HOMELANDZL], place: signIn },
  { keys: [Key.NEW_ACTIVE_YWH, Key.NEW_ACTIVE_WUWEI, Key.NEW_ACTIVE_FIRST_PAY], place: left(Key.NOVICE_BTN) },
  {
    keys: [
      Key.RP_BGACTIVITY_2, Key.RP_BGACTIVITY_6, Key.RP_BGACTIVITY_8, Key.RP_BGACTIVITY_9, Key.RP_BGACTIVITY_10,
      Key.RP_BGACTIVITY_12, Key.RP_BGACTIVITY_13, Key.RP_BGACTIVITY_14, ...range(Key.GQBB_FIRST, Key.GQBB_9_PAY),
    ],
    place: left(Key.BACKGROUND_ACTIVITY),
    isLit: () => use('BgActivityMainWin_TabPanel').hasNews(),
  },

  {
    keys: [
      Key.RP_XHMT_TASK, Key.RP_XHMT_ZHANGLING, Key.RP_LJZC_TASK, Key.RP_LJZC_ZHANGLING, Key.XINGHONG_WIN,
      Key.RP_FOGISLAND_1, Key.RP_FOGISLAND_2_ZZ, Key.RP_FOGISLAND_3_ZHANLING, Key.RP_FOGISLAND_4_ZHANLING_RENWU,
    ],
    place: ({ view }) => [townOf(view).m_n139, 130, 45],
    isLit: hasDoorNews,
  },
  {
    keys: [Key.RESIDENT_ACTIVE_XHBX, Key.RESIDENT_XHBX_TASK, Key.RESIDENT_XHBX_GIFT, Key.RESIDENT_XHBX_PAY, Key.RESIDENT_XHBX_REPAY, Key.CJHD_8_ASZM],
    place: ({ view }) => [view.m_n80, -42, 0],
    // The same test decides whether `ActivityDoors` shows this icon.
    applies: () => use('huodongRule').I.isOpen_baoxiang(),
  },
  {
    keys: [
      ...range(Key.CJHD_1_MRQF, Key.CJHD_8_ASZM), ...range(Key.RP_BGACTIVITY_BOX_1, Key.RP_BGACTIVITY_BOX_1_1),
      Key.RP_SVR_REFLOW, Key.RP_REFLOW, Key.RP_ANNIVERSARY,
    ],
    place: ({ view }) => [view.m_n86, -42, 0],
    applies: CheckHuoDong_2037,
    // Counts only the pages behind the door: a dot for any other page could never be cleared.
    isLit: () => use('HuoDongBoxWindow_BGA').hasNews(),
  },
  { keys: range(Key.GQBB_FIRST, Key.GQBB_9_PAY), place: ({ view }) => [view.m_n81, -42, 0] },
];
