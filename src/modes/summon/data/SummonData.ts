import { type Cell, isSame, toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { isValid, list, NO_ROWS, type Table } from '@/config/archive/store';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { raise } from '@/core/events/GEvent';
import { CSSocket } from '@/core/net/CSSocket';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import { projUtils } from '@/core/util/projUtils';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { PartnerRules, type PartnerRulesRow } from '../../shared/partners/PartnerRules';
import { timeLeft } from '../../shared/pass/data/DatedPassData';
import { withShopTables } from '../../shared/shop/withShopTables';
import { StateRequest } from '../codes';
import type { SummonProfile } from '../profiles';
import { SummonConst } from '../SummonConst';
import type { SummonResult, SummonState } from '../summonMessages';
import { hardestUnlocked } from './difficulties';
import { Rotation, type RotationDay, type RotationRow } from './Rotation';
import type { SummonRecord } from './records';
import {
  type ChallengeRow,
  type ConstantsRow,
  type DifficultyRow,
  type RatingRow,
  SummonChallenge,
  SummonDifficulty,
  type TablePrefix,
} from './rows';

/** Points that unlock the rewards of a ranking. */
export interface RankingRow {
  id: number;
  /** The second of two numbers joined by ";". */
  score: string;
}

export interface Boss {
  /** Number of the element; "0" or empty for none. */
  element: string;
  name: string;
}

const FULL = 10_000;
/** Who has been through the whole dungeon counts as having come this far. */
const ALL_CLEARED = { chapter: 10, stage: 6 };

/** What a boss event has told, its tables, and its rules. Windows read it and keep no copies. */
export abstract class SummonData extends withShopTables(Object) {
  /** The result of the last fight; null while a new one is awaited. */
  protected result: SummonResult | null = null;
  /** The connection over which a summon or new affixes are on their way. */
  private asking: number | null = null;
  /** They were answered. The next state tells whether they were granted. */
  private isAnswered = false;
  /** What such a request changes, as it was when the last one was sent. */
  private before = '';
  /** A summon was sent, and the new boss hasn't come. */
  private isBossAwaited = false;
  readonly rotation: Rotation;
  private constants: ConstantsRow | null = null;
  private challenge: SummonChallenge | null = null;
  private partners: PartnerRules | null = null;
  private difficulties: readonly SummonDifficulty[] = [];
  private ratings: Table<RatingRow> = NO_ROWS;
  private rankings: readonly RankingRow[] = [];
  private _isInit_send = false;
  /** The awaited state has come. */
  private _isWaitBack = false;
  private ticket = 0;
  private _id_maxCall_nandu = -1;
  private _id_nextCall_nandu = -1;
  private _state_isCalling = false;
  private progress = '';

  constructor(
    protected readonly profile: SummonProfile,
    private readonly prefix: TablePrefix,
    protected readonly state: SummonRecord,
  ) {
    super();
    this.rotation = new Rotation(profile.name);
  }

  // Tables

  parse_changliang(table: Table<ConstantsRow>): void {
    const row = list(table, isValid)[0];
    if (!row) return;
    this.constants = row;
    const { hddj_id1, hddj_id2, hddj_id3, hddj_id4, hddj_id5 } = row;
    for (const [i, item] of [hddj_id1, hddj_id2, hddj_id3, hddj_id4, hddj_id5].entries()) {
      if (item) use('huodongRule').I.registHuobiUpdate(item, this.profile.events.counts[i]!);
    }
  }

  parse_tiaozhan(table: Table<ChallengeRow>): void {
    const row = list(table, isValid)[0];
    if (!row) return;
    this.challenge = new SummonChallenge(this.prefix);
    this.challenge.parse(row);
  }

  parse_tqz01(table: Table<PartnerRulesRow>): void {
    const row = list(table, isValid)[0];
    if (!row) return;
    this.partners = new PartnerRules(`hd_${this.prefix}_tqz01`);
    this.partners.parse(row);
  }

  parse_zd(table: Table<DifficultyRow>): void {
    this.difficulties = list(table, isValid).map((row) => {
      const difficulty = new SummonDifficulty(this.prefix);
      difficulty.parse(row);
      return difficulty;
    });
  }

  parse_zdpj2(table: Table<RatingRow>): void {
    this.ratings = table;
  }

  parse_lunhuan(table: Table<RotationRow>): void {
    this.rotation.parse(table);
  }

  parse_hd_phb(table: Table<RankingRow>): void {
    this.rankings = list(table, isValid);
  }

  changliang(): ConstantsRow | null {
    return this.constants;
  }

  /** What the player is told before the first boss is sealed. */
  tiaozhan(): SummonChallenge | null {
    return this.challenge;
  }

  tqz01(): PartnerRules | null {
    return this.partners;
  }

  zd(id: Cell): SummonDifficulty | null {
    return this.difficulties.find((row) => isSame(row.id, id)) ?? null;
  }

  /** The easiest first. */
  difficultyIds(): number[] {
    return this.difficulties.map(({ id }) => id);
  }

  get_xls_hd_phb_by_id(id: Cell): RankingRow | null {
    return this.rankings.find((row) => isSame(row.id, id)) ?? null;
  }

  /** The level at which the event opens. */
  get xls_cl_openLv(): number {
    const [isOpen, level] = toParts(this.constants?.open, '|');
    return isOpen === '1' ? Number(level) : 9999;
  }

  // The state

  /** Called whenever the city or a fight's screen begins; asks once, as soon as the event runs. */
  toInit(): void {
    if (this._isInit_send || !use('huodongRule').I.getHdOpen(this.profile.id)) return;
    this._isInit_send = true;
    this.flashMsg();
  }

  flashMsg(): void {
    this.profile.ask.state(StateRequest.ask);
  }

  keepState(state: SummonState): void {
    const { events } = this.profile;
    this.state.parse(state);
    if (Number(state.type) === StateRequest.claimGift) {
      // The gift changes the tickets as well, which mustn't pass for the answer to a summon.
      this.before = this.changeable();
    }
    this.judgeRequest();
    this._isWaitBack = true;
    this.search_curMonsterLv();
    this.chooseNext();
    for (const event of [events.view, events.cost, events.times, events.monster]) raise(event);
  }

  keepAnswer(): void {
    this.isAnswered = true;
    this.flashMsg();
  }

  /** Ends the wait when a state shows a change. One without a change may be older than the request. */
  private judgeRequest(): void {
    if (this.changeable() !== this.before) this.isBossAwaited = false;
    else if (this.isAsking && !this.isAnswered) return;
    else this.giveUpBoss();
    this.asking = null;
  }

  /** A summon or new affixes, or the state that tells of them, are on their way. Until then there is no other. */
  get isAsking(): boolean {
    return this.asking === CSSocket.getInstance().socketHex;
  }

  /** What a summon and new affixes change. */
  private changeable(): string {
    const tickets = this.numT_Gaoji() + this.numT_Putong();
    const boss = [this.hpPecent(), this.lunhuan_id_last(), this.nandu_id(), this.star(), this.citiao()];
    return [tickets, ...boss, this.numFlash()].join();
  }

  private ask(send: () => void): void {
    const socket = CSSocket.getInstance();
    this.giveUpBoss();
    this.before = this.changeable();
    this.asking = socket.socketHex;
    this.isAnswered = false;
    send();
    // A refusal may come without an answer.
    socket.whenDone(() => this.isAsking && this.keepAnswer());
  }

  /** The last summon was refused or got lost: the boss that is there isn't new. */
  private giveUpBoss(): void {
    if (this.isBossAwaited) this._state_isCalling = false;
    this.isBossAwaited = false;
  }

  keepResult(result: SummonResult): void {
    this.result = result;
    raise(this.profile.events.result);
  }

  /** Begins to wait for the result of a fight; the last one is of no use any more. */
  toWaitMsg(): void {
    this._isWaitBack = false;
    this.result = null;
  }

  /** Both the state after the fight and its result have come. */
  isWaitingMsg(): boolean {
    return this._isWaitBack && this.result !== null;
  }

  /** Asks again for what hasn't come yet. */
  askMissing(): void {
    if (!this._isWaitBack) this.flashMsg();
    if (!this.result) this.profile.ask.result();
  }

  click(): number {
    return Number(this.state.click);
  }

  diaoluo_daily(): number {
    return Number(this.state.diaoluo_daily);
  }

  /** 0 while today's gift is unclaimed. */
  jinfu_duihuan(): number {
    return Number(this.state.jinfu_duihuan);
  }

  hasMonster(): boolean {
    return Number(this.state.of('boss_hp')) > 0;
  }

  /** The boss's health in hundredths of a percent. */
  hpPecent(): number {
    return Math.min(FULL, Math.max(0, Number(this.state.of('boss_hp'))));
  }

  star(): number {
    return Number(this.state.of('xingji'));
  }

  star_last(): number {
    return this.state.last('xingji_last');
  }

  nandu_id(): number {
    return Number(this.state.of('nandu'));
  }

  nandu_last(): number {
    return this.state.last('nandu_id_last');
  }

  lunhuan_id_last(): number {
    return this.state.last('lunhuan_id_last');
  }

  citiao(): readonly number[] | null {
    return this.state.of('citiao');
  }

  /** How often the affixes were drawn anew today. */
  numFlash(): number {
    return Number(this.state.of('citiao_daily'));
  }

  // Summons

  /** The kind of the next ticket; 0 until one was chosen. */
  type_sel_fu(): number {
    return this.ticket;
  }

  type_sel_fu_set(kind: number): void {
    this.ticket = kind;
  }

  /** Above 0 when the chosen ticket is lacking. */
  fu_can_call(): number {
    const held = this.ticket === SummonConst.TYPE_FU_JIN ? this.numT_Gaoji() : this.numT_Putong();
    return Number(held < 1);
  }

  /** Summoning has to wait a moment. */
  get isCooling(): boolean {
    return false;
  }

  fu_toCall(): void {
    if (this.isAsking) return;
    const kind = this.ticket === SummonConst.TYPE_FU_JIN ? SummonConst.TYPE_FU_JIN : SummonConst.TYPE_FU_NORMAL;
    this.ask(() => this.profile.ask.summon(kind, this._id_nextCall_nandu));
    this._state_isCalling = this.isBossAwaited = true;
  }

  /** Summons a new boss in place of the one that is there. */
  fu_toCall_again(): void {
    this.fu_toCall();
  }

  /** Draws the boss's affixes anew. */
  falshBuff(): void {
    if (!this.isAsking) this.ask(() => this.profile.ask.refresh());
  }

  claimGift(): void {
    this.profile.ask.state(StateRequest.claimGift);
  }

  /** What the last state tells of is the boss that is to be replaced. */
  get isOutdated(): boolean {
    return this.isBossAwaited;
  }

  state_wasCall(): number {
    return this.hasMonster() ? SummonConst.STATE_WAS_CALL : SummonConst.STATE_NOT_CALL;
  }

  /** A boss was summoned here, and its appearance hasn't been played. */
  state_isCalling(): boolean {
    return this._state_isCalling;
  }

  state_playCalling(): void {
    this._state_isCalling = false;
  }

  state_nandu_nextCall(): number {
    return this._id_nextCall_nandu;
  }

  get id_nextCall_nandu(): number {
    return this._id_nextCall_nandu;
  }

  set id_nextCall_nandu(id: number) {
    this._id_nextCall_nandu = id;
  }

  get id_maxCall_nandu(): number {
    return this._id_maxCall_nandu;
  }

  /** The affixes of the boss that is there. */
  dat_view_citiao(): readonly number[] {
    return this.hasMonster() ? Object.values(this.citiao() ?? []) : [];
  }

  /** Finds the hardest difficulty that the player has unlocked. */
  search_curMonsterLv(): void {
    const progress = dungeonProgress();
    const key = Object.values(progress).join();
    if (this._id_maxCall_nandu > 0 && this.progress === key) return;
    const id = hardestUnlocked(this.difficulties, progress);
    if (!this.zd(id)) {
      console.error(`= > [${this.profile.name}Data] 不可以对玩家开放 , 筛选出一个不存在的难度 `, id);
      return;
    }
    this.progress = key;
    this._id_maxCall_nandu = id;
    raise(this.profile.events.degree);
  }

  // Counts and texts

  numT_Gaoji(): number {
    return held(this.constants?.hddj_id1);
  }

  numT_Putong(): number {
    return held(this.constants?.hddj_id2);
  }

  numT_Huobi(): number {
    return held(this.constants?.hddj_id4);
  }

  /** Bosses sealed in all. */
  msgR_3_soul_total(): number {
    return Number(this.state.of('kill'));
  }

  msgR_4_xygp_today(): number {
    return Number(this.state.of('gp_daily'));
  }

  msgR_5_xygp_total(): number {
    return Number(this.state.of('gp'));
  }

  msgR_9_fuJinDu(): string {
    return `${this.diaoluo_daily()}/${this.constants?.diaoluo ?? 0}`;
  }

  msgT_4_TL(): string {
    return String(GameService.myDetail.myDetail.dxc_tili);
  }

  msgT_4_TL_less(): boolean {
    return GameService.myDetail.myDetail.dxc_tili < Number(this.constants?.tili ?? 0);
  }

  /** The picture of the fight's rating. */
  pingjia(): string {
    const { img } = this.ratings[this.result?.pingjia ?? ''] ?? {};
    return img ? cacheCDN.battle().markUrl(`${img}.png`) : '';
  }

  killType(): number {
    return toInt(this.result?.kill ?? SummonConst.STATE_END_counting);
  }

  allHurt(): number {
    return Number(this.result?.hurt ?? 0);
  }

  timeUse(): number {
    return Number(this.result?.time ?? 0);
  }

  jiangli(): SummonResult['jiangli'] {
    return Object.values(this.result?.jiangli ?? []);
  }

  /** All rewards of the fight but those for a first seal. */
  rewards(): SummonResult['jiangli'] {
    return this.jiangli();
  }

  /** The rewards for the first seal of a difficulty. */
  jiangli_tz(): SummonResult['jiangli'] {
    return Object.values(this.result?.jiangli_tz ?? []);
  }

  // Times, in milliseconds of the server's clock

  get time_Start_play(): number {
    return use('huodongRule').I.timeStamp_start(this.profile.id);
  }

  get time_End_play(): number {
    return use('huodongRule').I.timeStamp_end(this.profile.id);
  }

  get time_rank_close(): number {
    return use('huodongRule').I.timeStamp_rank(this.profile.id);
  }

  /** The shop closes with the ranking, so that earnings can be spent until then. */
  get time_shop_close(): number {
    return this.time_rank_close;
  }

  msgR_2_leaveSecond(): number {
    return ActivityTimes.timeLeaveSecond(this.time_End_play);
  }

  msgR_2_leaveTimeStr(): string {
    return timeUntil(this.time_End_play);
  }

  msgCity_leaveTimeStr1(): string {
    return timeLeft(this.time_shop_close);
  }

  isShopClose(): boolean {
    return ActivityTimes.timeLeaveSecond(this.time_shop_close) <= 0;
  }

  msgR_14_shopCloseStr(): string {
    return timeUntil(this.time_shop_close);
  }

  isRankClose(): boolean {
    return ActivityTimes.timeLeaveSecond(this.time_rank_close) <= 0;
  }

  msgR_15_rankCloseStr(): string {
    return ActivityTimes.timeLeaveStr(this.time_rank_close);
  }

  canFriAd(): boolean {
    return !this.isOver;
  }

  /** No more bosses are summoned or fought. */
  get isOver(): boolean {
    return this.msgR_2_leaveSecond() <= 0;
  }

  /** Whether the event is over; tells the player when it is. */
  checkEnd(): boolean {
    if (this.isOver) projUtils.showTip(gettext('活动已结束'));
    return this.isOver;
  }

  // Bosses

  bossToday(): Boss | null {
    return describe(this.rotation.today());
  }

  /** The one that was summoned last; it keeps its element when a new day brings another. */
  bossSummoned(): Boss | null {
    return describe(this.rotation.row(this.lunhuan_id_last()));
  }

  style_mosnter_lunhuan(id: Cell): string {
    return styleOf(this.rotation.row(id));
  }

  styleToday(): string {
    return styleOf(this.rotation.today());
  }

  /** The player's choice while it is allowed, else the last boss's difficulty, else the hardest. */
  private chooseNext(): void {
    const { _id_maxCall_nandu: hardest } = this;
    if (this._id_nextCall_nandu < 0 || this._id_nextCall_nandu > hardest) this._id_nextCall_nandu = this.nandu_id();
    if (!this.zd(this._id_nextCall_nandu)) this._id_nextCall_nandu = hardest;
  }
}

const styleOf = (day: RotationDay | null | undefined): string =>
  String(LocalConfig.mBoss.getMonsterByid(day?.monster ?? '')?.clothtid ?? '');

function describe(day: RotationDay | null): Boss | null {
  if (!day) return null;
  return {
    element: String(day.shuxing),
    name: LocalConfig.mBoss.getMonsterByid(day.monster)?.name ?? '',
  };
}

const timeUntil = (end: number): string => ActivityTimes.timeLeaveStr2(end) || gettext('已结束');

const held = (item: Cell | undefined): number => (item ? OtherUtil.getShiZiHuoBi(item) : 0);

function dungeonProgress() {
  const record = GameService.copy.dungeonsInfo;
  const { chapter, stage } = DungeonsRule.I.dungeons_allPass()
    ? ALL_CLEARED
    : { chapter: toInt(record?.dxc_highest_zhangjie) || 0, stage: toInt(record?.dxc_highest_guanqia) || 0 };
  return { floor: DungeonsRule.I.highest_wuguang() || 0, chapter, stage };
}
