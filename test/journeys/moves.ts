import type { PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { isTimeStopped } from '@/dungeon/hud/BattlePause';
import { UIInput } from '@/engine/ui/UIInput';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { DragonMonster } from '@/scene/objects/DragonMonster';
import { LAST_FLOOR } from '@/scene/world/dungeonEvents';
import { hud } from '../kit/dungeonHud';
import { walkTo } from '../kit/joystick';
import { inLanguage, pass, tap, touch, until } from '../kit/scenes';
import { find, reachable, texts } from '../kit/screen';
import { thumb } from './thumb';

/** What a player sees and does. Nothing here calls into the client or the server: it only reads, taps and steers. */

export const BAR = 'BattleMainUI/com_skill';
export const DUNGEON_DOOR = 'NewMainCity/bglist/com_function/btn_dxc';
const BESIDE_POP_UP = { x: 640, y: 8 };
const LONG = 60_000;
/** The cross of each pop-up that a map event opens. */
const EVENT_CLOSERS = [
  'DungeonsRoutineTip/btn_close',
  'DungeonsEventSelectWin/btn_close',
  'DungeonsJitanTip/btn_close',
];

export const canTap = (path: string): boolean => !!reachable(path);

/** Taps as soon as the object is there, free, and stands still: a tap on what still scrolls only stops it. */
export async function press(path: string, ms = 10_000): Promise<void> {
  let last: PointData | null = null;
  const isCalm = () => {
    const before = last;
    last = reachable(path);
    return last && before && last.x === before.x && last.y === before.y;
  };
  await until(isCalm, `"${path}" can be tapped`, ms).catch(() => {});
  await tap(path);
}

/** Taps cards, reveals and gain panels away until the button is free. */
export async function dismissUpTo(path: string): Promise<void> {
  for (let taps = 0, calm = 0; calm < 2 && taps < 60; taps++) {
    calm = canTap(path) ? calm + 1 : 0;
    if (!calm) await touch(BESIDE_POP_UP);
    await pass(1000);
  }
  await press(path);
  await pass(700);
}

export async function write(path: string, text: string): Promise<void> {
  await press(path);
  const input = find(path);
  if (!(input instanceof UIInput && input.isFocused)) throw new Error(`"${path}" takes no text`);
  input.enter(text);
}

export const confirm = (): Promise<void> => press(`"${inLanguage('确定', 'OK')}"`);

export const mapId = (): number => Number(GameService.scene.mySceneInfo?.sceneid);
export const isFighting = (): boolean => GConst.isAutoFight;
export const isPaused = (): boolean => !GConst.CC_1423_FLAG;
export const isAtHub = (): boolean => mapId() === GConst.ID_MAP_CITY && canTap(DUNGEON_DOOR);
export const isOnMap = (): boolean => !!hud()?.visible && !isPaused();
/** The party is free to walk. */
export const isInPlay = (): boolean => isOnMap() && canTap('BattleMainUI/test_joy');
export const floorEvents = () => GameService.copy.dungeonsEventInfo!.sjInfo;

/** The cells of the scene's objects of a kind, the nearest first. */
function cellsOf(kind: number, counts: (thing: object) => boolean): PointData[] {
  const own = GameSceneManager.getPlayerLogicPoint();
  return [...GameSceneManager.assets.getObjList()]
    .filter(([key, thing]) => Number.parseInt(key, 10) === kind && counts(thing))
    .map(([, thing]) => (thing as { logicPoint?: PointData }).logicPoint!)
    .sort((a, b) => MapUtil.getDistance(own, a) - MapUtil.getDistance(own, b));
}

const monsters = () =>
  cellsOf(
    ObjTypeCons.OBJTYPE_SERVER,
    (unit) => unit instanceof DragonMonster && unit.isMonster && !unit.isPlayerHas && !unit.isDead,
  );
export const livingMonsters = (): number => monsters().length;
export const nearestMonster = () => monsters().at(0);
export const nearestDrop = () => cellsOf(ObjTypeCons.OBJTYPE_DROPITEMEVENT, () => true).at(0);

/** From the hub through the dungeon window and the line-up onto the first floor. */
export async function setOut(chapter: number, onTheWay: (place: string) => void = () => {}): Promise<void> {
  await press(DUNGEON_DOOR);
  await press(`DungeonsWindow/map/btn${chapter}`);
  onTheWay('dungeons');
  // Who taps before the window knows his progress is told so.
  await pass(500);
  await press('DungeonsWindow/panel/btn_start');
  await until(() => find('PrepareForBattleWindow'), 'the line-up opens');
  await pass(1000);
  onTheWay('lineUp');
  await press('PrepareForBattleWindow/n0/n3');
  await until(() => find('DxcLoading'), 'the loading screen shows');
  await pass(500);
  onTheWay('loading');
  await until(isInPlay, 'the HUD shows over a running map', LONG);
}

/** Walks until the goal is reached, a fight begins or something pauses the map. */
export const walk = (goal: PointData, stop: () => unknown = () => false): Promise<void> =>
  walkTo(goal, () => stop() || isFighting() || !isInPlay(), thumb);

/** Closes the pop-up of an event that lay on the way. */
async function passEventBy(isWanted: () => unknown = () => false): Promise<void> {
  await pass(1000);
  if (isWanted()) return;
  const closer = EVENT_CLOSERS.find(canTap);
  if (closer) await tap(closer);
  else if (find('PortalTip')) await press(`"${inLanguage('取消', 'Cancel')}"`);
  else if (find('DungeonsYuyanTip')) await touch(BESIDE_POP_UP);
}

export async function findFight(): Promise<void> {
  for (let tries = 0; !isFighting(); tries++) {
    const monster = nearestMonster();
    if (!monster || tries > 20) throw new Error('No fight began');
    await walk(monster);
    await (isPaused() ? passEventBy() : pass(400));
  }
}

/** Casts whatever is ready until the fight is over. */
export async function fightOn(): Promise<void> {
  for (let round = 0; isFighting(); round++) {
    if (round > 300) throw new Error(`The fight never ends; in view: ${texts().join(' | ')}`);
    const ready = ['skill1_1', 'skill1_2', 'skill1_3'].map((name) => `${BAR}/${name}`).find(isReady);
    // A creature on the way may ask something meanwhile.
    await (ready ? tap(ready) : isPaused() ? passEventBy() : pass(500));
  }
}

export const isReady = (path: string): boolean => canTap(path) && !(find(path) as { grayed?: boolean }).grayed;

/** Walks to a place, and fights whoever is in the way. */
export async function reach(goal: () => PointData | undefined, isThere: () => unknown): Promise<void> {
  let last: PointData | undefined;
  for (let tries = 0; !isThere(); tries++) {
    const cell = goal();
    // Count the tries anew for each goal: what a boss leaves takes long to pick up.
    if (cell?.x !== last?.x || cell?.y !== last?.y) tries = 0;
    last = cell;
    if (tries > 60) {
      const own = GameSceneManager.getPlayerLogicPoint();
      throw new Error(
        `${cell?.x}, ${cell?.y} was never reached from ${own.x}, ${own.y}; in view: ${texts().join(' | ')}`,
      );
    }
    if (cell) await walk(cell, isThere);
    await pass(400);
    if (isFighting()) await fightOn();
    else if (isPaused() && !isThere()) await passEventBy(isThere);
  }
}

export async function pickUp(): Promise<void> {
  await pass(2000);
  await reach(nearestDrop, () => !nearestDrop());
}

/** Casts the leader's ultimate once it is ready; false when the fight ends before that. */
export async function castUltimate(): Promise<boolean> {
  const ultimate = `${BAR}/skill2_1`;
  await until(() => !isFighting() || isReady(ultimate), 'the energy is full', 120_000);
  if (isFighting()) await tap(ultimate);
  return isTimeStopped();
}

/** Walks into the portal, up to the answer to its question. */
export async function enterPortal(): Promise<void> {
  await reach(
    () => floorEvents()[0],
    () => find('PortalTip') || find('SettlementWindow'),
  );
  if (find('PortalTip')) await confirm();
}

export async function nextFloor(): Promise<void> {
  const from = mapId();
  await enterPortal();
  await until(() => mapId() !== from && isInPlay(), 'the next floor is reached', LONG);
  await until(() => !use('_ActionCollecter').is_porialing(), 'the party has arrived', LONG);
}

/** Goes straight through all floors and beats the boss, up to the settlement. */
export async function winRun(): Promise<void> {
  const floor = () => GameService.copy.dungeonsEventInfo!;
  while (Number(floor().door) < LAST_FLOOR) await nextFloor();
  await reach(nearestMonster, () => Number(floor().boss));
  await enterPortal();
}

export async function leaveSettlement(): Promise<void> {
  await until(() => find('SettlementWindow'), 'the settlement opens');
  await pass(2500);
  await press('SettlementWindow/n0/n26');
  await until(isAtHub, 'the hub is back', LONG);
}

/** Leaves the run early, up to its settlement. */
export async function giveUp(): Promise<void> {
  for (let tries = 0; !find('GoBackPanel') && tries < 10; tries++) {
    await fightOn();
    await (isPaused() ? passEventBy() : press('BattleMainUI/btn_huicheng'));
  }
  await press('GoBackPanel/n5');
}
