/*
 * Plays a newcomer through the tutorial on a page that can be reloaded, and checks what they end
 * up with on the server's own record. begin has to come first; play then runs its steps inside
 * whichever page is current, with that page's own kit. The newcomer is plain data kept out here,
 * so what they have met outlasts a reload. One test reloads at nearly every new step, the other
 * turns back at the questions and then skips.
 */
import { afterEach, expect, test } from 'vitest';
import { Device, type Page } from '../kit/reload';
import type { Newcomer, Step } from './newPlayer';

/** The new player's journey off its straight way. The audit plays that one, as the scenes of `test/shots/journeys`. */

const loadKit = async () => ({
  ...(await import('../kit/scenes')),
  ...(await import('./moves')),
  ...(await import('./newPlayer')),
});
type Kit = Awaited<ReturnType<typeof loadKit>>;

const SLOW = { timeout: 900_000 };
const WORN = 0;
const [WEAPON, ARMOUR, HANDBOOK_GIFT] = [320001, 320002, 100101];
/** A scene starts again at its first line, and the longest has this many steps. */
const LONGEST_SCENE = 5;
/** What a player meets anywhere on the maps. */
const RECURRING: readonly Step['kind'][] = ['loading', 'task', 'fight'];

let device: Device<Kit>;
let page: Page<Kit>;
afterEach(() => {
  device.close();
  expect([...device.remote.server.unanswered]).toEqual([]);
});

const play = <T>(steps: (kit: Kit) => T) => page.game.play(() => steps(page.kit));
const player = () => device.remote.server.accounts.get('newcomer')!.roles[0]!;

async function begin(sex: Newcomer['sex']): Promise<Newcomer> {
  device = await Device.of('newcomer', loadKit);
  page = await device.load();
  return page.kit.newcomer('小星', sex);
}

test('a reload at any step goes on from there, and nothing is lost or granted twice', SLOW, async () => {
  const who = await begin('woman');
  const setbacks = new Set<string>();
  // The known step is the very object held in met, so indexOf finds it. With 12 steps met and the
  // known one at index 4, back is 12 - 1 - 4 = 7, which is at least 5 and is noted unless its kind
  // recurs. The newest step gives 0 when it is acted on.
  const noteSetback = (known: Step) => {
    const back = who.met.length - 1 - who.met.indexOf(known);
    if (back >= LONGEST_SCENE && !RECURRING.includes(known.kind))
      setbacks.add(`from ${who.met.at(-1)!.text} back to ${known.text}`);
  };
  for (;;) {
    // nextStep hands over a new step before acting on it, so the reload below strikes while it is
    // still unanswered.
    const step = await play((kit) => kit.nextStep(who, noteSetback));
    if (page.kit.isEnd(step)) break;
    if (step.kind === 'talk') expect(page.game.find('SkipTheNoviceButton'), step.text).not.toBeNull();
    if (!page.kit.continuesScene(who) && step.kind !== 'loading') page = await device.load();
  }

  // Only this step may come again: a reload closes the line-up, which opens by way of the gate.
  expect([...setbacks].filter((one) => !/地下城的入口/.test(one))).toEqual([]);
  // met holds no two steps of the same kind and text, and a finger's text is its rounded x, so
  // three entries mean three different places.
  expect(who.met.filter(({ kind }) => kind === 'skillFinger')).toHaveLength(3);
  expect(player().name).toBe('小星');
  expect(player().detail).toMatchObject({ sex: 0, zhanyi_win_1: 1 });
  // toMatchObject also compares the length of an array, so a second worn piece would fail here.
  expect(Object.values(player().page(WORN))).toMatchObject([{ entry: WEAPON, is_dxc: 0 }]);
  expect([ARMOUR, HANDBOOK_GIFT].map((item) => player().count(item))).toEqual([1, 1]);
});

test('who has second thoughts can turn back, and a skip over a pop-up forfeits the loot', SLOW, async () => {
  const who = await begin('man');
  // Stops only at a step not met before and leaves it unanswered, so its window is still open for
  // the taps that follow.
  const reach = (kind: Step['kind']) => play((kit) => kit.playUntil(who, (step) => step.kind === kind));
  const tap = async (...paths: string[]) => {
    for (const path of paths) await play((kit) => kit.press(path));
  };
  // Walks off first and then back. walk ends as soon as the party is no longer free to move, so a
  // pop-up may cut the second leg short.
  const comeBack = (from: { x: number; y: number }, to: { x: number; y: number }) =>
    play(async (kit) => {
      await kit.walk(from);
      await kit.walk(to);
    });

  device.remote.lost = 'ui/xinshouyindao_1';
  await reach('alert');
  device.remote.lost = '';
  await tap('AlertTip/"重试"');
  await reach('skipQuestion');
  await tap('SkipTheNoviceWindow/n2/#1', 'SkipTheNoviceWindow/n3', 'AlertTip/"取消"');
  await reach('spring');
  await tap('"离开"');
  expect(page.game.sees('饮下路上的泉水')).toBe(true);
  await comeBack({ x: 246, y: 142 }, { x: 276, y: 140 });
  await tap('"饮下"');
  expect(page.game.sees('饮下路上的泉水')).toBe(false);
  await reach('choice');
  await tap('StorySelectUI/btn_close');
  await comeBack({ x: 300, y: 132 }, { x: 328, y: 120 });
  expect(page.game.find('StorySelectUI')).not.toBeNull();

  await tap('SkipTheNoviceButton/btn_skip');
  expect(page.game.sees('跳过新手将不获得局内奖励')).toBe(true);
  await reach('guideTalk');
  expect(['StorySelectUI', 'SkipTheNoviceButton', 'BattleMainUI'].filter((name) => page.game.find(name))).toEqual([]);
  expect([player().count(WEAPON), Object.values(player().page(WORN))]).toEqual([0, []]);

  // The guide's last step lets a tap beside the button pass; the line-up's own finger then points at it.
  await play((kit) => kit.playUntil(who, ({ text }) => text.includes('准备好了就出发吧')));
  // playUntil returned without acting on the step, so this touch is the first answer to it.
  await play((kit) => kit.touch({ x: 640, y: 8 }));
  await reach('lineUpFinger');
  await play((kit) => kit.playUntil(who, kit.isEnd));
});
