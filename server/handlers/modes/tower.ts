/*
 * Answers the tower mode's messages, with nearly every handler reading or changing the one record
 * that `towerProgress` gives for a player. A difficulty has to be chosen before 12432 starts a
 * run; doors, room events and blessing picks then work on that run, while potions and resets are
 * refused as long as one exists. Changes are mostly answered by pushing a 12430 view built afresh
 * from the record. Checks come before payments and changes, because `refuse` ends the handler and
 * nothing here is rolled back.
 */
import { BLESSINGS } from '#content/tables/kit/blessings';
import { REVIVE_POTION, TOWER_FLOORS } from '#content/tables/kit/tower';
import { on, onNewDay } from '#server/api';
import { count, pay, refuse, row } from '#server/kit';
import { needFeature } from '#server/locks';
import type { Player } from '#server/Player';
import { lineUp } from '#server/roles/lineUp';
import { ownedRoles } from '#server/roles/roles';
import { startOf } from '#server/shop/Purchases';
import { grantBoon } from '#server/world/events/gifts';
import { answerRoom } from '#server/world/events/rooms';
import { dungeonRecord } from '#server/world/modes/dungeon';
import {
  carried,
  claimFloors,
  doorAt,
  drawBlessings,
  enterDoor,
  freshClimb,
  isBossAlive,
  roomAt,
  TOWER,
  tower,
  towerProgress,
} from '#server/world/modes/tower';
import type { Run } from '#server/world/Run';
import { activeRun, checkEntry, runOf, startRun } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';
import {
  Difficulty,
  DoorAct,
  NO_SAVED_FLOOR,
  PotionAct,
  TOWER_KEY,
  Topic,
  type TowerReply,
} from '@/modes/tower/towerMessages';
import { meetsCondition } from '@/modes/tower/towerRules';
import { EventKind } from '@/scene/world/eventKinds';
import { welfare } from '../shop/shop';
import { eventBeside } from './dungeonEvents';

/** The trial tower. */

const ORIGIN_STONE = 210002;
/**
 * Stands in for a role that has no entry in `progress.bars`. So an empty table means that the
 * whole team is at full strength, which the revive potion relies on.
 */
const UNHURT = { hp: 100, mp: 100 };
const ACCEPT = 1;
const CHOOSE = 1;

/**
 * Gives 1 or 0, since the client gets it as a number. The day of use is stored, not a flag, so the
 * privilege returns when `startOf('day')` moves on and nothing has to be cleared.
 */
const privilegesLeft = (player: Player): number =>
  Number(!!welfare(player).dawnBlessing && towerProgress(player).privilegeDay !== startOf('day'));

function overview(player: Player): TowerReply {
  // `seasonEnd` is divided by 1000 and rounded up, so 1,500 is sent as 2.
  const { level, claims, seasonEnd } = towerProgress(player);
  const time = Math.ceil(seasonEnd / 1000);
  return { id: Topic.overview, level, gift_list: claims, time, yueka: privilegesLeft(player) };
}

function bars(player: Player): TowerReply {
  const progress = towerProgress(player);
  const js = Object.fromEntries(ownedRoles(player).map(({ js_id }) => [js_id, progress.bars[js_id] ?? UNHURT]));
  return { id: Topic.bars, js, carry: carried(player), fhy_buff: progress.revivalBlessings };
}

function blessings(player: Player): TowerReply {
  const { blessings: picked, revivalBlessings, level } = towerProgress(player);
  // The debuff is that of the next floor to climb: a player at level 4 is shown the one of floor
  // 5.
  return { id: Topic.blessings, buff: [...picked, ...revivalBlessings], debuff: roomAt(player, level + 1).debuff };
}

/**
 * A floor without an entry in `claims` reports 0 as its gift. The room is spread last, so its
 * fields win over those above if the names ever meet.
 */
const floorReply = (player: Player, id: number): TowerReply => ({
  id,
  gift: towerProgress(player).claims[id] ?? 0,
  ...roomAt(player, id),
});

function difficulty(player: Player) {
  const { nandu, no_tips } = towerProgress(player);
  return { nandu, no_tips };
}

/**
 * Bundles the answers to several messages under their numbers. The inner key is what the request
 * itself would have carried, such as the topic of 12430 or `NO_SAVED_FLOOR` for 12438.
 */
const opening = (player: Player): TowerReply => ({
  id: Topic.opening,
  all: {
    12430: { [Topic.overview]: overview(player), [Topic.bars]: bars(player) },
    12438: { [NO_SAVED_FLOOR]: { ret: towerProgress(player).savedFloor } },
    12439: { 0: difficulty(player) },
  },
});

/** Rewards that still wait are handed out first. */
function reset(player: Player, id: number): TowerReply {
  // Both refusals come before the key is paid or the privilege is marked as used, so a refused
  // reset costs nothing.
  const progress = towerProgress(player);
  if (runOf(player)) refuse('正在冒险中');
  if (progress.blessedFloor === 0) refuse('当前没有可重置的进度');
  if (id === Topic.keyReset) pay(player, [[TOWER_KEY, 1]]);
  else if (privilegesLeft(player)) progress.privilegeDay = startOf('day');
  else refuse('曙光祝福特权已使用!');
  // Has to run before the next line, which overwrites the climb's fields in the same record and
  // with them what the rewards are worked out from.
  claimFloors(player, progress);
  Object.assign(progress, freshClimb());
  return { id };
}

/**
 * Topics and floor numbers share the `id` of 12430, and this table is asked first. A topic with a
 * number between 1 and `TOWER_FLOORS` would hide that floor.
 */
const TOPICS: Readonly<Record<number, (player: Player, id: number) => TowerReply>> = {
  [Topic.overview]: overview,
  [Topic.blessings]: blessings,
  [Topic.bars]: bars,
  [Topic.keyReset]: reset,
  [Topic.privilegeReset]: reset,
  [Topic.opening]: opening,
};

/**
 * For handlers that make sense only inside the tower: a run in another mode is refused as well.
 */
function towerRun(player: Player): Run {
  const run = activeRun(player);
  return run.mode.code === TOWER ? run : refuse('请求无效');
}

// An id that is no topic is read as a floor, with `TOWER_FLOORS` as the limit that `count` gets.
on(Cmd[12430], ({ player }, { id }) => TOPICS[id]?.(player, id) ?? floorReply(player, count(id, TOWER_FLOORS)));

// The month card's reset comes back, and a season may have ended.
onNewDay((player) => player.push(Cmd[12430], overview(player)));

on(Cmd[12431], ({ player }, request) => {
  // With 0 no single floor is meant, so the overview with the whole claims table goes back; with
  // another id just that floor's view does. A claim that yields nothing is refused.
  const id = Number(request.id);
  if (!claimFloors(player, towerProgress(player), id)) refuse('请求无效');
  player.push(Cmd[12430], id === 0 ? overview(player) : floorReply(player, id));
});

on(Cmd[12432], ({ player }) => {
  needFeature(player, 'trialtower');
  const progress = towerProgress(player);
  checkEntry(player);
  if (progress.nandu === Difficulty.notChosen) refuse('请选择难度后进行挑战！');
  if (progress.level >= TOWER_FLOORS) refuse('当前梦境已完成！');
  // Only a stored hp of exactly 0 keeps a role out. A role without bars gives undefined here and
  // may enter.
  if (Object.values(lineUp(player).js).some((id) => progress.bars[id]?.hp === 0))
    refuse('当前角色已阵亡，请复活后在上阵！');
  startRun(player, tower(player));
});

// Serves both steps of a door: opening it for energy, then walking through. Each needs its own
// request, and a refusal carries `failure` so that the client can tell which door and step it was
// about.
on(Cmd[12433], ({ player }, { type, sjid }) => {
  const failure = { type, sjid, success: 0 };
  const run = runOf(player);
  const door = run?.isActive && run.mode.code === TOWER && !run.fight ? doorAt(run, sjid) : null;
  const opens = type === DoorAct.open;
  // `arg_2` is 0 on a closed door and 1 on an open one. Opening therefore needs 0 and entering
  // needs 1, so a door can't be paid for twice or entered while closed.
  if (!run || !door || door.arg_2 !== Number(!opens)) refuse('请求无效', failure);
  if (opens) {
    const left = Number(player.detail.shilianta_energy) - row('mSLD.parsePortalanta', door.arg_1).consume;
    if (isBossAlive(run)) refuse('请先击败首领', failure);
    if (left < 0) refuse('梦境点数量不足', failure);
    player.set({ shilianta_energy: left });
    // Marked before `sendEvents` runs, so that the call finds the door in its new state.
    door.arg_2 = 1;
    run.floor.sendEvents();
  }
  // The success goes out before `enterDoor`, so the client has its answer ahead of anything that
  // entering sends.
  player.push(Cmd[12433], { type, sjid, success: 1 });
  if (!opens) enterDoor(run, door);
});

// With id 0 this only shows the current offer, drawing one if picks are left; this works without a
// run. Another id takes that blessing, and the answer already holds the next offer.
on(Cmd[12434], ({ player }, request) => {
  const progress = towerProgress(player);
  const id = Number(request.id);
  if (id !== 0) {
    const run = towerRun(player);
    if (!progress.offer.includes(id)) refuse('请求无效');
    // Blessing ids start at 1 and the table at 0, so id 1 is `BLESSINGS[0]`. The check against the
    // offer above also guarantees that the entry exists.
    grantBoon(run, BLESSINGS[id - 1]!);
    progress.blessings.push(id);
    progress.picks--;
    // Emptying the offer prevents a second pick from it and lets the next line draw a new one.
    progress.offer = [];
  }
  // An offer that hasn't been answered stays in the record, so asking again shows the same
  // blessings instead of drawing better ones.
  if (progress.picks > 0 && !progress.offer.length) progress.offer = drawBlessings();
  // `num` leaves out the pick that the current offer stands for: with three picks left it is 2.
  return { ret: progress.offer, num: progress.picks - 1 };
});

on(Cmd[12435], ({ player }, { sjid }) => {
  // Called only to refuse requests from outside the tower; the run that is used comes from
  // `eventBeside`.
  towerRun(player);
  const [run, event, slot] = eventBeside(player, sjid, EventKind.routine);
  answerRoom(run, event, ACCEPT);
  run.floor.finishEvent(slot);
});

on(Cmd[12436], ({ player }, { type, entry, num }) => {
  const progress = towerProgress(player);
  // Potions are bought and used one at a time and only between runs.
  if (entry !== REVIVE_POTION || num !== 1 || runOf(player)) refuse('请求无效');
  if (type === PotionAct.buy) {
    pay(player, [[ORIGIN_STONE, row('mSLD.parseZoData', 1).jiage]]);
    progress.revivePotions++;
  } else {
    if (progress.revivePotions < 1) refuse('道具不足');
    // `every` is true for an empty table, so a team without stored bars is refused too and keeps
    // its potion.
    if (Object.values(progress.bars).every(({ hp }) => hp > 0)) refuse('当前没有已阵亡角色，无法使用复活药');
    progress.revivePotions--;
    // Dropping all bars restores hp and mp of the whole team, the wounded as well as the fallen.
    // Each potion also adds one drawn blessing, kept apart from the picked ones.
    progress.bars = {};
    progress.revivalBlessings.push(...drawBlessings(1));
  }
  player.push(Cmd[12430], bars(player));
});

on(Cmd[12438], ({ player }, request) => {
  const progress = towerProgress(player);
  const id = Number(request.id);
  // `NO_SAVED_FLOOR` asks for the stored floor and changes nothing. Otherwise 0 clears it, and
  // another floor is stored with the player's level as its limit.
  if (id === NO_SAVED_FLOOR) return { ret: progress.savedFloor };
  progress.savedFloor = id === 0 ? 0 : count(id, progress.level);
});

on(Cmd[12439], ({ player }, { type, nandu, no_tips }) => {
  const progress = towerProgress(player);
  if (type === CHOOSE) {
    // The client counts difficulties from 0 and the table from 1: a `nandu` of 0 reads row 1 and
    // is stored as 0 again. A missing one counts as 0.
    const { id, tiaojian } = row('mSLD.parseNanduData', (nandu ?? 0) + 1);
    const isUnlocked = meetsCondition(tiaojian, dungeonRecord(player), Number(player.detail.shenyuan_highest));
    // A difficulty can't be changed once chosen. The refusal carries the stored choice, so the
    // client can show what really applies.
    if (progress.nandu !== Difficulty.notChosen || !isUnlocked) refuse('请求无效', difficulty(player));
    progress.nandu = id - 1;
    progress.no_tips = Number(no_tips === 1);
  }
  return difficulty(player);
});
