import { isTimeStopped } from '@/dungeon/hud/BattlePause';
import { EventKind } from '@/scene/world/eventKinds';
import { moment, pass, tap, until } from '../kit/scenes';
import { find } from '../kit/screen';
import {
  BAR,
  canTap,
  enterPortal,
  fightOn,
  findFight,
  floorEvents,
  isFighting,
  isInPlay,
  isOnMap,
  isReady,
  leaveSettlement,
  livingMonsters,
  nearestDrop,
  nearestMonster,
  nextFloor,
  press,
  reach,
  setOut,
} from './moves';

const CHAPTER = 7;
const ULTIMATE = `${BAR}/skill2_1`;
const MOST_BALLS = 5;

/** Throws the most balls, which never miss; false when the target is none that can be caught. */
async function capture(): Promise<boolean> {
  await pass(1000);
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

async function castUltimate(): Promise<boolean> {
  await until(() => !isFighting() || isReady(ULTIMATE), 'the energy is full', 120_000);
  if (!isFighting()) return false;
  await tap(ULTIMATE);
  if (!isTimeStopped()) return false;
  moment('5_timeStop');
  await until(() => !isTimeStopped(), 'the time runs again');
  return true;
}

async function useAltar(): Promise<void> {
  const altar = () => Object.values(floorEvents()).find(({ sj_type }) => Number(sj_type) === EventKind.blessing);
  await reach(altar, () => find('DungeonsJitanTip'));
  while (find('DungeonsJitanTip')) {
    await pass(1500);
    await tap('DungeonsJitanTip/list/#0');
    moment('6_altar');
    await tap('DungeonsJitanTip/list/#0/btn_pick');
  }
  await until(isInPlay, 'the run goes on');
}

async function pickUp(): Promise<void> {
  await pass(2000);
  await reach(nearestDrop, () => !nearestDrop());
}

/** A whole run from the hub and back, by taps and joystick. Returns what could not be done on the way. */
export async function dungeonRun(): Promise<string[]> {
  const steps = { dungeons: '1_dungeons', lineUp: '2_lineUp', loading: '3_loading' } as Record<string, string>;
  await setOut(CHAPTER, (place) => moment(steps[place]!));
  const open = new Map([
    ['capture', capture],
    ['time stop', castUltimate],
  ]);
  const clearFloor = async (isLast = false) => {
    while (nearestMonster()) {
      await findFight();
      for (const [name, deed] of open) if (await deed()) open.delete(name);
      if (isLast && livingMonsters() === 1) moment('7_boss');
      await fightOn();
      await pickUp();
    }
  };
  await clearFloor();
  await press(`${BAR}/dj_1`);
  await useAltar();
  await nextFloor();
  await nextFloor();
  await clearFloor(true);
  await enterPortal();
  await pass(2500);
  moment('8_settlement');
  await leaveSettlement();
  return [...open.keys()];
}
