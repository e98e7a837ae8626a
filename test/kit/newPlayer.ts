import type { PointData } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import type { UIInput } from '@/engine/ui/UIInput';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { VtyAstar } from '@/scene/map/VtyAstar';
import { pass, tap, touch, until } from './scenes';
import { find, reachable, tapPoint, texts } from './screen';

/** What a new player does, with a finger only. The steps look at the client's state as a player looks at the screen. */

export { pass, reachable, tap, until };

const STICK = 'BattleMainUI/test_joy';
const THUMB = 2;
const PULL = 80;
const LOOK_AHEAD = 5;
const STALL_FRAMES = 8;
/** Half turns. */
const SWERVES = [0, 0.25, -0.25, 0.5, -0.5];
const LONG = 120_000;

export async function tapWhenThere(path: string): Promise<void> {
  await until(() => reachable(path), `${path} can be tapped`, 30_000);
  await pass(300);
  await tap(path);
}

export const mapId = (): number => Number(GameService.scene.mySceneInfo?.sceneid);
export const hasControl = (): boolean => !!reachable(STICK);
export const isInCity = (): boolean => mapId() === GConst.ID_MAP_CITY && !!find('NewMainCity');
export const isPlaced = (object: number): boolean => !!GameSceneManager.getObj(object, ObjTypeCons.OBJTYPE_SPLACE);

/** Taps through the opening plot until the naming, or until `stop` holds. */
export async function readPlot(stop: () => unknown = () => false): Promise<void> {
  for (let taps = 0; !find('NewCreatRoleWin') && !stop(); taps++) {
    if (taps > 200) throw new Error(`The plot doesn't go on: ${texts().join(' | ')}`);
    const point = ['ZhanYiTalk/list/#0', 'ZhanYiPlot/btn_next', 'ZhanYiPlot/btn_click'].map(reachable).find(Boolean);
    await (point ? touch(point) : pass(500));
  }
}

export async function chooseName(name: string, sex: 'man' | 'woman'): Promise<void> {
  await pass(1200);
  await tap(`NewCreatRoleWin/${sex === 'man' ? 'n18' : 'n19'}`);
  await tap('NewCreatRoleWin/txt_input');
  (find('NewCreatRoleWin/txt_input') as UIInput).enter(name);
  await tap('NewCreatRoleWin/btn_sure');
  await tapWhenThere('NominateWin/btn_sure');
}

export async function answerSkipQuestion(answer: 'story' | 'skip'): Promise<void> {
  await tapWhenThere(`SkipTheNoviceWindow/n2/#${answer === 'story' ? 0 : 1}`);
  await tap('SkipTheNoviceWindow/n3');
}

/** Casts whatever is ready until the fight is over, and takes the free revival when it comes to that. */
async function fight(): Promise<void> {
  const buttons = ['skill2_1', 'skill1_1', 'skill1_2'].map((name) => `BattleMainUI/com_skill/${name}`);
  for (let turn = 0; GConst.isAutoFight; turn++) {
    const point = reachable(buttons[turn % buttons.length]!);
    await (point ? touch(point) : pass(500));
    await pass(500);
  }
}

/** Steers to a cell with the joystick, through fights and cut scenes, until the hero is there or `stop` holds. */
export async function steerTo(goal: PointData, stop: () => unknown = () => false): Promise<void> {
  const isThere = () => stop() || MapUtil.getDistance(GameSceneManager.getPlayerLogicPoint(), goal) <= LOOK_AHEAD;
  while (!isThere()) {
    await until(() => stop() || GConst.isAutoFight || hasControl(), 'the player has the controls', LONG);
    if (GConst.isAutoFight) await fight();
    else if (!stop()) await holdStick(goal, () => isThere() || GConst.isAutoFight || !hasControl());
  }
}

async function holdStick(goal: PointData, letGo: () => unknown): Promise<void> {
  const centre = tapPoint(STICK);
  let path: PointData[] = [];
  let last: PointData = goal;
  let stalled = 0;
  const pull = () => {
    if (letGo()) return true;
    const from = GameSceneManager.getPlayerLogicPoint();
    const reached = path.findLastIndex((cell) => MapUtil.getDistance(from, cell) <= 3);
    path = reached < 0 ? VtyAstar.getPath(from, goal, 2) : path.slice(reached);
    const ahead = path[2] ?? goal;
    stalled = MapUtil.getDistance(from, last) > 0 ? 0 : stalled + 1;
    last = from;
    // Against a corner, the thumb feels its way to either side.
    const swerve = SWERVES[Math.floor(stalled / STALL_FRAMES) % SWERVES.length]! * Math.PI;
    const turn = Math.atan2(ahead.y - from.y, ahead.x - from.x) + swerve;
    stage.touch('move', THUMB, centre.x + PULL * Math.cos(turn), centre.y + PULL * Math.sin(turn));
    return false;
  };
  stage.touch('begin', THUMB, centre.x, centre.y);
  await until(pull, `the hero is at ${goal.x}, ${goal.y}`, 40_000);
  stage.touch('end', THUMB, centre.x, centre.y);
  await pass(100);
}

/** Walks up to a monster's lair and fights until none is left there. */
export async function clearLair(lair: PointData): Promise<void> {
  const lurks = ({ logicPoint }: { logicPoint: PointData }) => MapUtil.getDistance(logicPoint, lair) < 50;
  const isClear = () => !GConst.isAutoFight && !GameSceneManager.assets.showAroundMonList().some(lurks);
  while (!isClear()) {
    await steerTo(lair, isClear);
    await pass(500);
    await fight();
  }
}

export async function pickBlessing(card: number): Promise<void> {
  await until(() => find('StoryCifuUI'), 'the altar opens');
  await pass(1000);
  await tap(`StoryCifuUI/list/#${card}`);
  await tap(`StoryCifuUI/list/#${card}/btn_pick`);
}

export { find, GameSceneManager, GameService };
