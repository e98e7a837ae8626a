/*
 * Plays a dungeon run by taps and moves, and reports which of three deeds never succeeded: a
 * capture, a potion and a time stop. Each deed returns whether it worked, and one that did not is
 * tried again in the next fight. The first and the last floor are cleared, with the altar and two
 * changes of floor in between, and named moments are marked along the way.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import { isTimeStopped } from '@/dungeon/hud/BattlePause';
import { Potion } from '@/dungeon/map/iconRules';
import { EventKind } from '@/scene/world/eventKinds';
import { loader, moment, pass, tap, until } from '../kit/scenes';
import { find } from '../kit/screen';
import {
  BAR,
  canTap,
  castUltimate,
  enterPortal,
  fightOn,
  findFight,
  floorEvents,
  isFighting,
  isInPlay,
  isOnMap,
  leaveSettlement,
  nearestMonster,
  nextFloor,
  pickUp,
  press,
  reach,
  setOut,
} from './moves';

const CHAPTER = 7;
/**
 * The share of full life below which the leader counts as hurt: with 1000 at most, 949 is hurt and
 * 950 is not.
 */
const HURT = 0.95;
const MOST_BALLS = 5;

const facesBoss = (): boolean => (loader().hpRankBossInfo as { type2?: string } | null)?.type2 === 'boss';

/** Throws the most balls, which never miss; false when the target is none that can be caught. */
async function capture(): Promise<boolean> {
  // Gives the fight time to settle before it is checked whether a ball can be thrown at all.
  await pass(400);
  if (!isFighting() || !canTap(`${BAR}/dj_3`)) return false;
  await tap(`${BAR}/dj_3`);
  if (!find('NewBuhuoqiuTip')) return false;
  for (let balls = 1; balls < MOST_BALLS; balls++) await tap('NewBuhuoqiuTip/n25');
  await tap('NewBuhuoqiuTip/n8');
  await until(() => find('BuhuoSuccess'), 'the monster is caught');
  await pass(4500);
  moment('4_capture');
  await press('BuhuoSuccess/banner');
  await until(isOnMap, 'the battle goes on');
  return true;
}

async function stopTime(): Promise<boolean> {
  if (!(await castUltimate())) return false;
  moment('5_timeStop');
  await until(() => !isTimeStopped(), 'the time runs again');
  return true;
}

/** Only when hurt, so that the potion is seen to heal. */
async function drink(): Promise<boolean> {
  const life = () => Number(GameService.myDetail.myDetail.hp);
  const isHurt = () => life() < Number(GameService.myDetail.myDetail.maxhp) * HURT;
  const stock = () => GameService.bag.getItemcountByGoodsBaseid(BasicRule.equip_bag_maoxian, Potion.life);
  // Also ends when the fight does, or an easy fight would hold up the run until the time is out. A
  // leader who is still unhurt then leaves the potion for a later fight.
  await until(() => !isFighting() || isHurt(), 'the leader is hurt', 120_000);
  if (!isHurt()) return false;
  const before = { life: life(), stock: stock() };
  await press(`${BAR}/dj_1`);
  // Success needs both signs: exactly one potion less, and more life than before the tap.
  return stock() === before.stock - 1 && life() > before.life;
}

async function useAltar(): Promise<void> {
  // Looked up anew at each call, since the altar is gone from the floor's events once it is used
  // up, which the last wait relies on.
  const altar = () => Object.values(floorEvents()).find(({ sj_type }) => Number(sj_type) === EventKind.blessing);
  await reach(altar, () => find('DungeonsJitanTip'));
  // The altar may offer more than one choice in a row, so the first option is picked until the
  // window stays away.
  while (find('DungeonsJitanTip')) {
    await pass(1500);
    await tap('DungeonsJitanTip/list/#0');
    moment('6_altar');
    await tap('DungeonsJitanTip/list/#0/btn_pick');
  }
  await until(() => isInPlay() && !altar(), 'the altar is used up');
}

/** A whole run from the hub and back, by taps and joystick. Returns what could not be done on the way. */
export async function dungeonRun(): Promise<string[]> {
  const steps = { dungeons: '1_dungeons', lineUp: '2_lineUp', loading: '3_loading' } as Record<string, string>;
  await setOut(CHAPTER, (place) => moment(steps[place]!));
  // Shared by both clearings, so a deed that fails on the first floor gets further chances on the
  // last.
  const open = new Map([
    ['capture', capture],
    ['potion', drink],
    ['time stop', stopTime],
  ]);
  const clearFloor = async () => {
    while (nearestMonster()) {
      await findFight();
      // Taking the current entry out of a Map during the loop is allowed and skips none of the
      // others.
      for (const [name, deed] of open) if (await deed()) open.delete(name);
      if (facesBoss()) moment('7_boss');
      await fightOn();
      await pickUp();
    }
  };
  await clearFloor();
  await useAltar();
  await nextFloor();
  await nextFloor();
  await clearFloor();
  await enterPortal();
  await pass(2500);
  moment('8_settlement');
  await leaveSettlement();
  // What is left was never done, so an empty list means full success.
  return [...open.keys()];
}
