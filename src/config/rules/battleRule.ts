import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CC_Socket } from '@/core/net/CC_Socket';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { type Cell, isPositive, isSame } from '../archive/cells';
import { BasicRule } from './BasicRule';

/** What the rules read of a scene object's record. */
export interface ObjectRecord {
  id: Cell;
  owner_id?: Cell;
  /** An `AVATAR_TYPE_` of GConst. */
  type?: Cell;
  /** "zhaohuan" a summon, "npc", "boss" and others. */
  type2?: string;
}

/** Where the player's own actor stands: in pixels, and its cell. */
interface Walker {
  readonly x: number;
  readonly y: number;
  readonly logicPoint: { readonly x: number; readonly y: number };
}

/** Shortest time between two requests to fight. */
const FIGHT_GAP = 300;
const NO_PLOT_OBJECT = -999;
/** How long the server may take to answer for a lost character. */
const ANSWER_TIME = 1000;
const DIGITS = 8;
const UNITS = 'ABCDEF';

/** What exploration and battle decide together: who is who, when a fight begins, which slots are open. */
export class battleRule {
  private static made: battleRule | null = null;

  static get I(): battleRule {
    return (battleRule.made ??= new battleRule());
  }

  /** No fight begins for this long after `peaceTime`. */
  peaceTimeKeep = 1000;
  peaceTime = 0;
  lastAtkTime = 0;
  private readonly cc_1601_sd = { x: 0, y: 0, tid: 0 };
  /** The connection was lost since the target was marked. */
  _mark_reconnet = false;
  _atkMonster: ObjectRecord | null = null;
  /** The last object with a plot that was near, as a negative id. */
  private debug_atkLst = NO_PLOT_OBJECT;
  /** When the server was asked for the lost character, 0 when it wasn't; and how often it didn't answer, 0 or 1. */
  private debugThrow_time = 0;
  private debugThrow_able: 0 | 1 = 0;
  /** The last bans on skills of the player and of the followers. */
  private skill_no = 0;
  private skill_no_suicong = 0;

  isLeadRole(record: ObjectRecord): boolean {
    return this.isLeadRole_byID(record.id);
  }

  isLeadRole2(object: { readonly id: Cell }): boolean {
    return this.isLeadRole_byID(object.id);
  }

  noLeadRole(record: ObjectRecord): boolean {
    return !this.isLeadRole(record);
  }

  isLeadRole_byID(id: Cell): boolean {
    return isSame(id, GConst.myId);
  }

  noLeadRole_byID(id: Cell): boolean {
    return !this.isLeadRole_byID(id);
  }

  /** It belongs to the player's party. */
  atQueue(record: ObjectRecord): boolean {
    return isSame(record.owner_id, GConst.myId);
  }

  atQueue_error(record: ObjectRecord): boolean {
    return !this.atQueue(record);
  }

  is_zhaohuanshou(record: ObjectRecord): boolean {
    return record.type2 === 'zhaohuan';
  }

  is_suicong(record: ObjectRecord): boolean {
    return this.is_suicong_byID(record.id);
  }

  /** One of the player's two follower characters. */
  is_suicong_byID(id: Cell): boolean {
    const player = GameService.myDetail.myDetail;
    return !!player && (isSame(id, player.zhiyuan_robot_id_2) || isSame(id, player.zhiyuan_robot_id_3));
  }

  typeHuman(record: ObjectRecord | null | undefined): boolean {
    return isSame(record?.type, GConst.AVATAR_TYPE_PLAYER);
  }

  typeMonster(record: ObjectRecord | null | undefined): boolean {
    return isSame(record?.type, GConst.AVATAR_TYPE_MONSTER);
  }

  /** The client moves it along the server's tracks. */
  canRan(record: ObjectRecord): boolean {
    return !this.typeHuman(record) && !this.atQueue(record) && !this.is_zhaohuanshou(record);
  }

  /** It has the body of a person. */
  human(object: { getStyle(): Cell }): boolean {
    const style = Number(object.getStyle());
    return Math.floor(style / 1000) === 70 || Math.floor(style / 10_000) === 700;
  }

  isLing(style: Cell): boolean {
    return String(style) === '70023' || String(style) === '70009';
  }

  isDragon(style: Cell): boolean {
    return String(style) === '52001';
  }

  /** There is an elite quality. */
  checkjingying(quality: Cell | null | undefined): boolean {
    return !!quality && !['0', 'null', 'undefined'].includes(String(quality));
  }

  /** Nothing moves on the map: a pop-up, a campaign scene, a plot or a loading screen holds it. */
  isMapPausing(): boolean {
    return !GConst.CC_1423_FLAG || GConst.ZHANYI_FLAG || GConst.IS_JUQING || GConst.IS_JUQINGCG || GConst.IS_LOADING;
  }

  resetMapPeaceTime(passed = 0): void {
    this.peaceTime = clock.now - passed;
  }

  isMapPeace(): boolean {
    return clock.now - this.peaceTime < this.peaceTimeKeep;
  }

  /** Runs while the player walks: begins a fight with what is near, or the plot that it carries. */
  checkToFight(player: Walker): number | undefined {
    if (this.isMapPausing() || this.isMapPeace()) return 0;
    const near = use('monsterMove').I().nearAtk(player.x, player.y);
    if (near === this.debug_atkLst) return undefined;
    if (near < 0) {
      if (!WebParamInfo.VERTYPE_XINSHOU && !this.checkForName()) GameService.zhanyi.req12399(-near);
      this.debug_atkLst = near;
    } else if (near > 0) {
      this.toFight(near, player.logicPoint.x, player.logicPoint.y);
    }
    return near;
  }

  /** Asks the server for a fight from a cell. */
  toFight(targetId: number, x: number, y: number): boolean {
    if (clock.now - this.lastAtkTime <= FIGHT_GAP) return false;
    this.lastAtkTime = clock.now;
    if (this.isMapPeace() || !this.mark_atkInfo(targetId)) return false;
    Object.assign(this.cc_1601_sd, { x, y, tid: targetId });
    CSSocket.getInstance().sendData(CC_Socket.cc_1601, CSSocket.DATATYPE_JSON, this.cc_1601_sd);
    return true;
  }

  mark_reconnet(lost: boolean): void {
    // Forget the last object: its report may have been lost, and its plot would never come.
    if (lost) this.debug_atkLst = NO_PLOT_OBJECT;
    console.log('= > [battleRule] mark_reconnet ', lost);
    this._mark_reconnet = lost;
  }

  resetAtkMonster(): void {
    console.log('= > [battleRule] resetAtkMonster ');
    this._atkMonster = null;
    this._mark_reconnet = false;
  }

  mark_atkInfo(targetId: number): boolean {
    const target = use('GameSceneManager').getMonster(targetId);
    const record = target?.getInfo();
    if (!record) return false;
    this._mark_reconnet = false;
    this._atkMonster = record;
    console.log('= > [battleRule] 标记攻击对象 ', record.x, record.y, target!.logicPoint);
    return true;
  }

  /** Runs whenever the player wants to move while the scene has lost his character. */
  throw_toCity(): void {
    const again = this.debugThrow_able === 1;
    if (!this.debugThrow_time) {
      this.debugThrow_time = clock.now;
      if (!again) console.error('= > [battleRule] ');
      projUtils.showTip(
        again ? GetTextUtil.gettext('再次进行修正 , 可能需要重新登录') : GetTextUtil.gettext('即将进行紧急修正'),
      );
      GameService.battle.req1602();
    } else if (clock.now - this.debugThrow_time <= ANSWER_TIME) {
      this.debug_msg_idle(again ? GetTextUtil.gettext('修正中') : GetTextUtil.gettext('正在进行修正'));
    } else {
      this.debugThrow_time = 0;
      this.debugThrow_able = again ? 0 : 1;
      if (again) OtherUtil.restartMiniProgram();
    }
  }

  /** The server has answered for the character. */
  reset_throw_toCity(): void {
    if (this.debugThrow_time) console.error('= > [battleRule] reset_throw_toCity ');
    this.debugThrow_time = 0;
  }

  /** The main city is there again. */
  reset_throw_toCity_done(): void {
    if (this.debugThrow_able !== 1) return;
    this.debugThrow_able = 0;
    projUtils.showTip(GetTextUtil.gettext('完成流程修正'));
  }

  isUnlock_MoWangEquie(): boolean {
    return isPositive(GameService.myDetail.myDetail.mowang_equip_open);
  }

  /** How many of the further demon-king slots are open. */
  num_MoWangEquie2(): number {
    return BasicRule.DEBUG_BAN_MWZB ? 0 : Math.max(0, Number(GameService.myDetail.myDetail.mowang_equip_2_open));
  }

  /** How many slots for guard stones are open. */
  num_EquieOpenRock(): number {
    return Math.max(0, Number(GameService.myDetail.myDetail.ronglu_equip_open));
  }

  /** A slot is still closed; tells the player so. */
  islock_openEquiePos(slot: Cell): boolean {
    const tip = this.lockOf(Number(slot));
    if (tip) projUtils.showTip(tip);
    return tip !== '';
  }

  /** True when the ban differs from the last one, which it replaces. */
  skill_change_my(value: number): boolean {
    const changed = value !== this.skill_no;
    this.skill_no = value;
    return changed;
  }

  skill_change_suicong(value: number): boolean {
    const changed = value !== this.skill_no_suicong;
    this.skill_no_suicong = value;
    return changed;
  }

  /** Opens the naming of a newcomer who has none yet; true when he has to choose one now. */
  checkForName(): boolean {
    const player = GameService.myDetail.myDetail;
    if (!use('ZYEvent').IS_XINSHOU || !player) return false;
    const story = use('StoryEvent');
    if (Number(player.zhanyi_juben2_id) >= story.ID_END_ZHANYI) {
      console.log('= > [battleRule] mydetail.zhanyi_juben2_id', player.zhanyi_juben2_id);
      return use('DxcLoading').checkSkipNoviceWin();
    }
    if (!GameService.zhanyi.getPlot) {
      console.log('= > [battleRule] 没有剧情数据');
      return false;
    }
    const { mySceneInfo, mapType } = GameService.scene;
    if (!mySceneInfo || mapType !== story.isXinShouMap) return false;
    const loading = use('DxcLoading');
    if (loading.VER_SKIP_NAME) {
      loading.finish_name();
      return false;
    }
    console.log('= > [battleRule] 需要进行新手起名');
    loading.checkXinshou();
    return true;
  }

  curMapName(): string {
    const scene = GameService.scene.mySceneInfo;
    return scene ? use('LocalConfig').getMapData_name(scene.sceneid) : GetTextUtil.gettext('未知地图');
  }

  /** Only developers see it. */
  debug_msg(text: string): void {
    if (!GConst.DEBUG_VER_RELEASE) projUtils.showTip(text);
  }

  debug_msg_idle(text: string): void {
    if (!GConst.DEBUG_VER_RELEASE) projUtils.showTipByEmpty(text);
  }

  /** The first digits of a large number, with a P for the point; `FlyTextSimplifyGetBit` is its unit. */
  FlyTextSimplify(digits: Cell): string {
    const { sign, number, units } = split(digits);
    const head = number.length - DIGITS * units;
    return sign + (units ? `${number.slice(0, head)}P${number.slice(head, head + 2)}` : number);
  }

  FlyTextSimplifyGetBit(digits: Cell): string {
    const { units } = split(digits);
    return units ? (units - 1).toString(UNITS.length).replace(/\d/g, (digit) => UNITS[Number(digit)]!) : '';
  }

  private lockOf(slot: number): string {
    if (slot === 1011 || slot === 1012) return this.isUnlock_MoWangEquie() ? '' : GetTextUtil.gettext('未开启魔王装备');
    if (slot === 1013 && this.num_MoWangEquie2() < 1) return GetTextUtil.gettext('未开启魔王装备格子1');
    if (slot === 1014 && this.num_MoWangEquie2() < 2) return GetTextUtil.gettext('未开启魔王装备格子2');
    if (slot === 1017 && this.num_EquieOpenRock() < 1) return GetTextUtil.gettext('未开启护石装备格子1');
    if (slot === 1018 && this.num_EquieOpenRock() < 2) return GetTextUtil.gettext('未开启护石装备格子2');
    return '';
  }
}

/** A number's sign, its digits, and how many full groups of eight stand behind the first digits. */
function split(digits: Cell): { sign: string; number: string; units: number } {
  const [, sign, number] = /^(\D?)(.*)$/.exec(String(digits))!;
  return { sign: sign!, number: number!, units: Math.floor((number!.length - 1) / DIGITS) };
}

const classes = provide({ battleRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
