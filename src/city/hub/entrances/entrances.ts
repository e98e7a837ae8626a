/*
 * Says where the buttons, buildings and doors of the hub lead, as tables of rows, and carries out
 * a tap. The two bars draw their rows, and `HubButtons` listens on the targets of the spots; the
 * tap handlers then hand the row to `follow`. That opens the row's module, or lets the row's `act`
 * decide, with `open` given to it as the plain opening. The acts add what plain opening lacks:
 * refusals with a guiding finger, requests to the server, and steps on the hub before or after a
 * window opens.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { type ModuleKey, moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIObject, UIRoot } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import { type HubView, type TownView, townOf } from '../hubView';
import type { NewMainCity } from '../NewMainCity';
import { isShowDuiHuan } from './residentActivities';
import { sndJzClick, sndLeftClick } from './sounds';

/** What a tap on something of the hub does. */
export interface Entrance {
  /** The module that it leads to. */
  key?: ModuleKey;
  params?: unknown;
  /** In place of plainly opening the module; `open` does that. */
  act?(hub: NewMainCity, open: () => number | undefined): unknown;
}

/**
 * The left bar finds its buttons by `id`, the bottom bar by `name`.
 */
export interface BarEntrance extends Entrance {
  id: number;
  /** Also the name of its picture. */
  name: string;
  /**
   * A function, so that the text is fetched when the button is drawn and not when the table is
   * built.
   */
  label(): string;
}

/**
 * A row may have neither `key` nor `act`, like `head`: its tap then just puts away the tips and
 * the finger.
 */
export interface Spot extends Entrance {
  /**
   * Asked once, when `HubButtons` starts to listen, so the object must exist by then and stay the
   * one that is tapped.
   */
  target(view: HubView, town: TownView): UIObject;
  /**
   * Left out where a tap makes no sound or, as at the centre door, where the action plays it.
   */
  sound?(): void;
  /** Open tips and the guiding finger stay. */
  keepsTips?: true;
}

const PET_GUIDE_ROW = 12;
/**
 * This and the next are answers of the opening call that `openDungeons` singles out.
 */
const LOCKED = -1;
const NO_PET = -2;
const RECHARGE_TAB = 3;
/** `type_rank_wg` and `back_rank_normal` of `Rank_Const`. */
const ABYSS_RANKING = { tap: 0, back: 0 };

/**
 * The guide row is both the lock and the source of the refusal text. While it is closed nothing
 * opens: the player gets the text, empty if the row is missing, and a finger from the pet button
 * to the dungeon building.
 */
function openPets(hub: NewMainCity, open: () => unknown): void {
  if (OtherUtil.isExplainiconOpen(PET_GUIDE_ROW)) {
    open();
    return;
  }
  SystemAlert.showTip(LocalConfig.mInitGuide.getGuideById(PET_GUIDE_ROW)?.zhihuitxt ?? '');
  hub.fingers.showFingerTips(hub.buttons.bottomItem('pet'), townOf(hub.view).m_btn_dxc);
}

/**
 * Opens first and explains a refusal afterwards: -1 points from the building to the equipment
 * button, -2 to the pet button, with a message. Another answer, undefined included, brings no
 * finger.
 */
function openDungeons(hub: NewMainCity, open: () => number | undefined): void {
  const answer = open();
  const { m_btn_dxc: building } = townOf(hub.view);
  if (answer === LOCKED) hub.fingers.showFingerTips(building, hub.buttons.bottomItem('equip'));
  if (answer !== NO_PET) return;
  hub.fingers.showFingerTips(building, hub.buttons.bottomItem('pet'));
  SystemAlert.showTip(gettext('前往激活召唤兽！'));
}

/**
 * A tap without the 12403 data just sends the request; `isShowDuiHuan` runs on a tap made once the
 * data is there. `open` isn't called, so the row's `key` opens nothing by this way.
 */
function openWelfare(): void {
  if (!GameService.xshd.get12403) GameService.xshd.req12403(0);
  else if (!WebParamInfo.isIosTishen) isShowDuiHuan();
}

/**
 * The key is set to 0 on opening, which counts the notices as seen.
 */
function openNotices(_: NewMainCity, open: () => unknown): void {
  open();
  GameService.myDetail.redP.redPChange(DefConst.RP_GONGGAO, 0);
}

function openFloatingCity(_: NewMainCity, open: () => unknown): void {
  if (WebParamInfo.APP_VERTYPE >= 0) open();
  else SystemAlert.showTip(gettext('浮空城正在建设中'));
}

/**
 * Compared after the opening: if the hub is still the top window, nothing came up over it and it
 * is left as it is.
 */
function buyStamina(hub: NewMainCity): void {
  moduleLoader().openTiliPanel();
  if (UIRoot.inst.topWindow() !== hub) tipBase_blurMsg.I.HideMain(hub);
}

/**
 * Calls `openModule` directly, since `open` passes just key and params, without the two flags. The
 * hub is marked before the window opens.
 */
function openSettings(hub: NewMainCity): void {
  tipBase_blurMsg.I.markMain(hub);
  openModule('tanchuang', null, true, false);
}

function openChest({ chest }: NewMainCity): void {
  chest.initComp();
  chest.change();
  GameService.xshd.req12414(0);
}

// biome-ignore format: one row a line
export const BOTTOM_BAR: readonly BarEntrance[] = [
  { id: DefConst.ROLE_BTN, name: 'role', label: () => gettext('先遣队'), key: 'jueseentry' },
  { id: DefConst.PET_BTN, name: 'pet', label: () => gettext('召唤兽'), key: 'chongwuxt2', params: 0, act: openPets },
  { id: DefConst.EQUIP_BTN, name: 'equip', label: () => gettext('装备'), key: 'new_role', params: 0 },
  { id: DefConst.CANGKU_BTN, name: 'cangku', label: () => gettext('仓库'), key: 'cangku', params: 0 },
  { id: DefConst.ACTIVE_BTN, name: 'skill', label: () => gettext('战技'), key: 'bdjn_re', params: 0 },
  { id: DefConst.ACHIEVEMENT_BTN, name: 'achieve', label: () => gettext('纪行'), key: 'chengjiu' },
  { id: DefConst.MATERIAL_BTN, name: 'goods', label: () => gettext('物资'), key: 'giftbaglaunch', params: 0 },
];

// biome-ignore format: one row a line
export const LEFT_BAR: readonly BarEntrance[] = [
  { id: DefConst.TASK_BTN, name: 'task', label: () => gettext('任务'), key: 'maoxianshouce' },
  { id: DefConst.SIGNIN_BTN, name: 'welfare', label: () => gettext('福利'), key: 'residentActive', act: openWelfare },
  { id: DefConst.ACTIVITY_BTN, name: 'notice', label: () => gettext('公告'), key: 'gonggao', params: 0, act: openNotices },
  { id: DefConst.MONTHLYCARD_BTN, name: 'card', label: () => gettext('月卡'), key: 'yueka' },
  { id: DefConst.PASSCHECK_BTN, name: 'pass', label: () => gettext('战令'), key: 'zhanling' },
  { id: DefConst.NOVICE_BTN, name: 'novice', label: () => gettext('新手'), key: 'newActive', params: 0 },
  { id: DefConst.BACKGROUND_ACTIVITY, name: 'events', label: () => gettext('活动'), key: 'bgActivity', params: 0 },
];

/** Buildings, doors and single buttons. */
// biome-ignore format: one row a line
export const SPOTS = {
  forge: { target: (_, town) => town.m_btn_equip, sound: sndJzClick, key: 'zhuangbei', params: 0 },
  drawHall: { target: (_, town) => town.m_btn_mysc, sound: sndJzClick, key: 'chouka', params: 0 },
  exchange: { target: (_, town) => town.m_btn_duihuan.m_n7, sound: sndJzClick, key: 'duihuan', params: 0 },
  shop: { target: (_, town) => town.m_btn_shop, sound: sndJzClick, key: 'shop', params: 0 },
  dungeon: { target: (_, town) => town.m_btn_dxc, sound: sndJzClick, key: 'dungeons', act: openDungeons },
  secretRealm: { target: (_, town) => town.m_btn_mijing, sound: sndJzClick, key: 'mijing', params: 0 },
  campaign: { target: (_, town) => town.m_btn_zhanyi, sound: sndJzClick, key: 'zhanyi' },
  ranking: { target: (_, town) => town.m_btn_rank.m_n4, sound: sndJzClick, key: 'rank', params: ABYSS_RANKING },
  floatingCity: { target: (_, town) => town.m_btn_skill, sound: sndJzClick, key: 'fukongcheng', params: 0, act: openFloatingCity },
  centreDoor: { target: (_, town) => town.m_n139, act: (hub) => hub.doors.enterCurrent() },
  chat: { target: (view) => view.m_btn_chat, sound: sndLeftClick, act: () => moduleLoader().showChatPanel() },
  stamina: { target: (view) => view.m_huobi.m_btn_add, sound: sndLeftClick, act: buyStamina },
  recharge: { target: (view) => view.m_huobi.m_btn_pay, sound: sndLeftClick, key: 'giftbaglaunch', params: RECHARGE_TAB },
  coins: { target: (view) => view.m_huobi.m_btn_shop, sound: sndLeftClick, key: 'shop', params: 0 },
  mail: { target: (view) => view.m_btn_mail, sound: sndLeftClick, key: 'mail' },
  settings: { target: (view) => view.m_btn_set, sound: sndLeftClick, key: 'tanchuang', act: openSettings, keepsTips: true },
  chest: { target: (view) => view.m_n76, act: openChest },
  activityBox: { target: (view) => view.m_n80, key: 'huodongbox', params: 0 },
  autumnFestival: { target: (view) => view.m_n81, key: 'guoqinghuodong', params: 0 },
  festivalBox: { target: (view) => view.m_n86, key: 'yuandanhuodong', params: 0 },
  perks: { target: (view) => view.m_btn_perks, sound: sndLeftClick, key: 'fuli', params: 0 },
  hostGift: { target: (view) => view.m_n85, act: () => moduleLoader().showWxGift(App.FUI_LAYER_TIPS) },
  leftBarToggle: { target: (view) => view.m_leftlist.m_n1, act: (hub) => hub.leftBar.toggle() },
  head: { target: (view) => view.m_n58.m_img_tx },
} satisfies Record<string, Spot>;

/**
 * `act` takes the place of opening: unless it opens something itself, nothing opens. What either
 * returns is dropped here, so an act that depends on the answer, like `openDungeons`, must read it
 * from `open`.
 */
export function follow({ key, params, act }: Entrance, hub: NewMainCity): void {
  const open = () => (key ? openModule(key, params) : undefined);
  if (act) act(hub, open);
  else open();
}
