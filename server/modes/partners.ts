import { perPlayer } from '#server/api';
import { eventOf, isUnlocked } from '#server/calendar';
import { refuse, renew } from '#server/kit';
import type { Player } from '#server/Player';
import { startOf } from '#server/shop/Purchases';
import { rows } from '#server/tables';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { StateRequest } from '@/modes/summon/codes';
import { type BoardEvent, clearsOn } from './board/progress';
import { onPoints, type PointsEvent, pointsOf, sharePoints } from './eventPoints';
import { pointsOfRival, rivalAt } from './eventRanks';
import { rival } from './ranks/ranks';
import { EVENTS } from './summon/rules';
import { summoningOf } from './summon/Summoning';

/** Bonded partners in the timed events: players of the server, and made-up ones who have ids, too. */

interface Pact {
  /** The midnight before it was made. */
  since: number;
  /** What the partner has passed on since then. */
  shared: number;
  /** Of a made-up partner's points, those that he has passed on his part of. */
  counted?: number;
}

interface Bonds {
  pacts: Map<number, Pact>;
  requests: Set<number>;
  isRefusing: boolean;
  received: number;
  /** Kinds of news that the player hasn't looked at. */
  readonly news: Set<number>;
}

const RULES = {
  diceBoard: 'FuWengData.parse_hd_xhmt_tqz01',
  sands: 'SandsData.parse_hd_xhmt_tqz01',
  lingJian: 'LingJianData.parse_tqz01',
  xingHong: 'XingHongData.parse_tqz01',
} as const;

const RIVAL_IDS = 700_000;
const RIVALS = 40;
const MOST_SHARED = 2000;
const DAY = 86_400_000;
const [NEWS, INVITATION] = [1, 2];

/** A partner of yesterday, one of today, and some who ask. */
function acquaintances(event: PointsEvent): Bonds {
  const today = startOf('day');
  const partner = (place: number, since: number, shared: number): [number, Pact] => [
    RIVAL_IDS + rivalAt(event, place),
    { since, shared },
  ];
  return {
    pacts: new Map([partner(1, today - DAY, 36), partner(6, today, 12)]),
    requests: new Set([3, 8, 11].map((place) => RIVAL_IDS + rivalAt(event, place))),
    isRefusing: false,
    received: 48,
    news: new Set([INVITATION]),
  };
}
const nobody = (): Bonds => ({
  pacts: new Map(),
  requests: new Set(),
  isRefusing: false,
  received: 0,
  news: new Set(),
});

const kept = perPlayer((): Partial<Record<PointsEvent, Bonds>> => ({}));
export const bondsOf = (player: Player, event: PointsEvent): Bonds =>
  (kept(player)[event] ??= player.isMidGame ? acquaintances(event) : nobody());

const isBoard = (event: PointsEvent): event is BoardEvent => event === 'diceBoard' || event === 'sands';

const rulesOf = (event: PointsEvent) => rows(RULES[event])[0]!;
/** The id of a made-up player. */
export const isRival = (id: number): boolean => id >= RIVAL_IDS && id < RIVAL_IDS + RIVALS;

interface Profile {
  name: string;
  level: number;
  /** Boards cleared, or bosses sealed. */
  deeds: number;
  partners: number;
}

function profileOf(player: Player, event: PointsEvent, id: number): Profile | undefined {
  if (isRival(id)) {
    const no = id - RIVAL_IDS;
    return { name: rival(player, no, 0).role_name, level: 40 + no, deeds: 3 + ((7 * no) % 31), partners: no % 4 };
  }
  const other = player.server.find(id);
  if (!other) return undefined;
  const deeds = isBoard(event) ? clearsOn(other, event) : summoningOf(other, event).seals;
  return { name: other.detail.name, level: other.detail.level, deeds, partners: bondsOf(other, event).pacts.size };
}

function partnerList(player: Player, event: PointsEvent): AnswerOf<12700> {
  const { pacts, received } = bondsOf(player, event);
  const friends = [...pacts].map(([id, { since, shared }]) => {
    const { name = '', deeds = 0 } = profileOf(player, event, id) ?? {};
    const other = player.server.players.get(id);
    const totalNum = other ? pointsOf(other, event).total : pointsOfRival(player, event, id - RIVAL_IDS);
    return {
      ...{ name, uid: String(id), killTime: deeds, shareNum: shared },
      ...{ totalNum, delete: Number(since < startOf('day')) },
    };
  });
  return { getNum: received, getLimit: MOST_SHARED, friends: numbered(friends) };
}

/** Who looks at the list of partners sees it change. */
export function renewList(player: Player, event: PointsEvent): void {
  player.chat?.push(isBoard(event) ? Cmd.req12950 : Cmd.req12700, partnerList(player, event));
}

/** The player looks at the list of partners. */
export function readList(player: Player, event: PointsEvent): AnswerOf<12700> {
  bondsOf(player, event).news.delete(NEWS);
  return partnerList(player, event);
}

function requestList(player: Player, event: PointsEvent): AnswerOf<12702> {
  const { requests, isRefusing } = bondsOf(player, event);
  const list = [...requests].map((id) => {
    const { name = '', deeds = 0 } = profileOf(player, event, id) ?? {};
    return { name, uid: String(id), killTime: deeds, num: 0 };
  });
  return { invite: Number(isRefusing), list: numbered(list) };
}

/** The player looks at the invitations. */
export function readRequests(player: Player, event: PointsEvent): AnswerOf<12702> {
  bondsOf(player, event).news.delete(INVITATION);
  return requestList(player, event);
}

/** The client takes the entries by their keys, which count from 1. */
const numbered = <T>(all: readonly T[]): Record<number, T> => Object.fromEntries(all.map((one, i) => [i + 1, one]));

export function lookUp(player: Player, event: PointsEvent, id: number): AnswerOf<12703> {
  const found = profileOf(player, event, id) ?? refuse('玩家不存在');
  return { name: found.name, uid: String(id), level: found.level, killTime: found.deeds, friends: found.partners };
}

function bond(player: Player, event: PointsEvent, id: number): void {
  const { pacts, requests } = bondsOf(player, event);
  requests.delete(id);
  pacts.set(id, { since: startOf('day'), shared: 0 });
}

const isFull = (player: Player, event: PointsEvent): boolean =>
  bondsOf(player, event).pacts.size >= Number(rulesOf(event).tqlimit);

function tell(player: Player, event: PointsEvent, res: number): void {
  if (isUnlocked(player, event)) player.chat?.push(isBoard(event) ? 12959 : 12709, { res });
}

/**
 * Tells the player of news on the list of partners, or of an invitation, with the list for who looks at it. Who is away hears
 * of them later.
 */
function tellNews(player: Player, event: PointsEvent, res: number): void {
  bondsOf(player, event).news.add(res);
  tell(player, event, res);
  if (res === NEWS) renewList(player, event);
  // A pact may also answer an invitation.
  player.chat?.push(isBoard(event) ? Cmd.req12952 : Cmd.req12702, requestList(player, event));
}

/** Tells a player who comes back what he hasn't looked at. */
export function tellAgain(player: Player, event: PointsEvent): void {
  const { news, requests } = bondsOf(player, event);
  if (requests.size === 0) news.delete(INVITATION);
  for (const res of news) tell(player, event, res);
}

/** A made-up player accepts after a while. */
const THINKS = 3000;

/** Pacts are made while the event runs: they end with it. */
function needRun(player: Player, event: PointsEvent): void {
  if (!eventOf(player, event).isOpen) refuse('活动已经结束了');
}

export function invite(player: Player, event: PointsEvent, id: number): void {
  needRun(player, event);
  const own = bondsOf(player, event);
  if (id === player.id || !profileOf(player, event, id)) refuse('玩家不存在');
  if (own.pacts.has(id)) refuse('你们已经是同契者');
  if (isFull(player, event)) refuse('同契者数量已达上限');
  if (isRival(id)) {
    player.chat?.after(THINKS, () => {
      if (isFull(player, event)) return;
      bond(player, event, id);
      tellNews(player, event, NEWS);
    });
    return;
  }
  const other = player.server.players.get(id)!;
  const theirs = bondsOf(other, event);
  if (theirs.isRefusing) refuse('对方暂不接受结契邀请');
  // Tell the other player only once.
  if (theirs.requests.has(player.id)) return;
  theirs.requests.add(player.id);
  tellNews(other, event, INVITATION);
}

export function accept(player: Player, event: PointsEvent, id: number): void {
  needRun(player, event);
  const { pacts, requests } = bondsOf(player, event);
  // Both had asked, and the other player has accepted already.
  if (pacts.has(id)) return;
  if (!requests.has(id)) refuse('请求无效');
  const other = player.server.players.get(id);
  if (isFull(player, event)) refuse('同契者数量已达上限');
  if (other && isFull(other, event)) refuse('对方的同契者数量已达上限');
  bond(player, event, id);
  if (!other) return;
  bond(other, event, player.id);
  tellNews(other, event, NEWS);
}

export function remove(player: Player, event: PointsEvent, id: number): void {
  const { pacts } = bondsOf(player, event);
  const pact = pacts.get(id);
  // The other player has ended the pact already.
  if (!pact) return;
  if (pact.since >= startOf('day')) refuse('次日才可删除！');
  pacts.delete(id);
  const other = player.server.players.get(id);
  if (!other) return;
  bondsOf(other, event).pacts.delete(player.id);
  renewList(other, event);
}

/** Somebody new asks the player for a pact. */
export function askForPact(player: Player, event: PointsEvent): void {
  const { pacts, requests, isRefusing } = bondsOf(player, event);
  const id = Array.from({ length: RIVALS }, (_, i) => RIVAL_IDS + i).find(
    (one) => !pacts.has(one) && !requests.has(one),
  );
  if (isRefusing || !id) return;
  requests.add(id);
  tellNews(player, event, INVITATION);
}

/** Passes points on, up to the most that a player can receive. */
function share(player: Player, event: PointsEvent, from: number, amount: number): void {
  const bonds = bondsOf(player, event);
  const pact = bonds.pacts.get(from)!;
  const part = Math.min(Math.floor((amount * Number(rulesOf(event).bili)) / 100), MOST_SHARED - bonds.received);
  if (part <= 0) return;
  pact.shared += part;
  bonds.received += part;
  sharePoints(player, event, part);
}

/** An open lobby shows the points. */
function tellPoints(player: Player, event: PointsEvent): void {
  if (!eventOf(player, event).isThere || !isUnlocked(player, event)) return;
  if (isBoard(event)) renew(player, Cmd.req12900, {});
  else renew(player, EVENTS[event].state, { type: StateRequest.ask });
}

onPoints((player, event, amount) => {
  if (!eventOf(player, event).isOpen) return;
  for (const id of bondsOf(player, event).pacts.keys()) {
    const other = player.server.players.get(id);
    if (!other) continue;
    share(other, event, player.id, amount);
    tellPoints(other, event);
    renewList(other, event);
  }
});

/** Made-up partners play at hours of their own: passes on what they have gathered since the last time. */
export function gatherFromRivals(player: Player, event: PointsEvent): void {
  const { pacts } = bondsOf(player, event);
  let isNew = false;
  for (const [id, pact] of pacts) {
    if (!isRival(id)) continue;
    const points = pointsOfRival(player, event, id - RIVAL_IDS);
    const amount = points - (pact.counted ?? points);
    pact.counted = points;
    if (amount <= 0) continue;
    share(player, event, id, amount);
    isNew = true;
  }
  if (!isNew) return;
  tellPoints(player, event);
  renewList(player, event);
}
