/*
 * Tracks achievement counters and pays their rewards. Counters grow in two ways: deeds add to them
 * as they happen, while values that follow from the player's state are measured again on request
 * or after certain deeds. Both ways end in `raise`, which stores the new value and pushes a
 * category when a goal is crossed. Claims read the stored progress, so a measured counter must
 * have been raised before its reward can be taken.
 */
import { on, onNewDay, perPlayer } from '#server/api';
import { award } from '#server/award';
import { goodsRow, isEquipment } from '#server/bag/goods';
import { onDeed } from '#server/deeds';
import { refuse, row } from '#server/kit';
import { endlessProgress } from '#server/modes/endless/progress';
import type { Player } from '#server/Player';
import { EVER } from '#server/past';
import { pets } from '#server/pets/pets';
import { battleSkills } from '#server/roles/lineUp';
import { ownedRoles } from '#server/roles/roles';
import { rows } from '#server/tables';
import { dungeonProgress } from '#server/world/modes/dungeon';
import { Cmd } from '@/core/net/messages';

const TABLE = 'mTask.parseAchieve';
const ALL = 0;
const RECENT = 5;
const GOLD = 210001;
const EPIC = 4;
const TRAINED_LEVEL = 20;

/** Counters that follow from the player's state; the others count deeds. */
const MEASURES: Readonly<Record<string, (player: Player) => number>> = {
  login: ({ detail }) => Number(detail.day_reg),
  level: ({ detail }) => detail.level,
  dxc: (player) => dungeonProgress(player).cleared,
  shenyuan: ({ detail }) => Number(detail.shenyuan_highest),
  wujin: (player) => endlessProgress(player).passed.size,
  // Adds up the levels of all battle skills, so raising any one of them by a level moves the
  // counter by one.
  skill: (player) => Object.values(battleSkills(player)).reduce((sum, level) => sum + level, 0),
  role: (player) => ownedRoles(player).length,
  role_lv: (player) => ownedRoles(player).filter(({ level }) => level >= TRAINED_LEVEL).length,
  pet: (player) => Object.keys(pets(player)).length,
  // The leading 0 covers a player without pets, for whom Math.max would otherwise return
  // -Infinity.
  pet_lv: (player) => Math.max(0, ...Object.values(pets(player)).map(({ level }) => level)),
};

/** The deeds that a player in mid-game has behind them. */
const MID_GAME_COUNTS = {
  gold: 1_260_000,
  equip_epic: 14,
  gem: EVER.inlay,
  chouka: EVER.draw,
  kill: EVER.kill,
  boss: 34,
  buy: EVER.purchase,
  salvage: EVER.salvage,
  equip: 8,
  win: 17,
  evolve: EVER.evolution,
  capture: EVER.capture,
};

/**
 * Counters start empty for a new account, and readers treat a missing key as 0. The spread gives
 * each mid-game player a copy, so their progress doesn't change the shared constant.
 */
const achievements = perPlayer(({ isMidGame }) => ({
  progress: (isMidGame ? { ...MID_GAME_COUNTS } : {}) as Record<string, number>,
  /** The latest first. */
  claimed: isMidGame ? [6021, 7011, 5031, 3021, 2001, 6001, 7001, 3001, 4011, 1011, 1001] : [],
  /** Progress is pushed once the client has asked for it. */
  isWatched: false,
}));

/**
 * Splits a goal such as 'kill;100' into the counter 'kill' and the target 100. A row without
 * `canshu` gets an empty key and the target NaN.
 */
function goalOf({ canshu = '' }: { canshu?: string }) {
  const [key = '', target] = canshu.split(';');
  return { key, target: Number(target) };
}

function recordOf(player: Player, category: number) {
  const { progress, claimed } = achievements(player);
  const chosen = rows(TABLE).filter(({ item }) => category === ALL || item === category);
  // Goals that share a counter collapse into one `jindu` entry, while `list` keeps a 0 or 1 for
  // each achievement id.
  return {
    type: category,
    jindu: Object.fromEntries(chosen.map(goalOf).map(({ key }) => [key, progress[key] ?? 0])),
    list: Object.fromEntries(chosen.map(({ id = 0 }) => [id, Number(claimed.includes(id))])),
  };
}

/** Progress never falls. Only a goal that is reached is pushed; the window asks for the rest. */
function raise(player: Player, key: string, value: number): void {
  const { progress, isWatched } = achievements(player);
  const before = progress[key] ?? 0;
  // Written as a negation so that NaN is turned away too; `value <= before` would let it through
  // and spoil the stored counter.
  if (!(value > before)) return;
  progress[key] = value;
  // A goal counts as reached just when this step crosses it. Going from 8 to 12 reaches a target
  // of 10; going on from 12 to 15 doesn't, so the same goal isn't pushed twice.
  const reached = rows(TABLE).find((one) => {
    const goal = goalOf(one);
    return goal.key === key && before < goal.target && goal.target <= value;
  });
  if (reached && isWatched) player.push(Cmd.reqAchieve, recordOf(player, Number(reached.item)));
}

/**
 * Adds to the stored value and goes through `raise`, so deed counters get the same goal check as
 * measured ones.
 */
const add = (player: Player, key: string, count = 1) =>
  raise(player, key, (achievements(player).progress[key] ?? 0) + count);

function measure(player: Player): void {
  for (const [key, value] of Object.entries(MEASURES)) raise(player, key, value(player));
}

/**
 * Measuring can wait until the client has opened the window, because that request measures
 * everything itself. Deeds below are counted regardless, since they couldn't be recovered later.
 */
const remeasure = (player: Player) => achievements(player).isWatched && measure(player);
for (const deed of ['grown', 'skillRaised', 'runEnded'] as const) onDeed(deed, remeasure);
onNewDay(remeasure);
onDeed('inlaid', (player) => add(player, 'gem'));
onDeed('equipped', (player) => add(player, 'equip'));
onDeed('petEvolved', (player) => add(player, 'evolve'));
onDeed('capture', (player) => add(player, 'capture'));
onDeed('runEnded', (player, { won }) => won && add(player, 'win'));
onDeed('purchase', (player, { count }) => add(player, 'buy', count));
onDeed('decomposed', (player, { count }) => add(player, 'salvage', count));
onDeed('draw', (player, { count }) => add(player, 'chouka', count));
// A boss counts towards both counters, 'kill' and 'boss'.
onDeed('kill', (player, { isBoss }) => {
  add(player, 'kill');
  if (isBoss) add(player, 'boss');
});
onDeed('gained', (player, { entry, count }) => {
  // Gold adds its amount; equipment of quality 4 or higher adds the number of pieces. Other goods
  // are ignored.
  if (entry === GOLD) add(player, 'gold', count);
  else if (isEquipment(entry) && Number(goodsRow(entry)?.quality) >= EPIC) add(player, 'equip_epic', count);
});

on(Cmd.reqAchieve, ({ player }, { type }) => {
  // Measured before `isWatched` is set, so on the first request the raises push nothing and the
  // answer alone carries the result.
  measure(player);
  achievements(player).isWatched = true;
  return recordOf(player, type || ALL);
});

on(Cmd.getAchieveReward, ({ player }, { id }) => {
  const achievement = row(TABLE, id);
  const { progress, claimed } = achievements(player);
  const { key, target } = goalOf(achievement);
  if (claimed.includes(achievement.id)) refuse('已领取奖励');
  // `show` names an achievement that must be claimed first, which forces a chain to be claimed in
  // order; 0 means there is none.
  if ((progress[key] ?? 0) < target || (achievement.show > 0 && !claimed.includes(achievement.show)))
    refuse('请求无效');
  // Put in front to keep the latest first, which Cmd.lastFinish relies on when it takes the first
  // five. It also precedes the award, so the claim is on record before anything is given.
  claimed.unshift(achievement.id);
  award(player, row('mGift.parseData', achievement.gift).item);
  player.push(Cmd.reqAchieve, recordOf(player, achievement.item));
});

on(Cmd.lastFinish, ({ player }) => ({ list: achievements(player).claimed.slice(0, RECENT) }));
