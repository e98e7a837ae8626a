/*
 * Checks the tap cooldown of battle buttons on a hand-driven clock, and the tap targets of
 * `AutoTest` on a headless stage, with chat and console replaced by spies.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '@/core/player';
import { LayerManager } from '@/core/launch/LayerManager';
import { GameService } from '@/core/services/GameService';
import { ManualClock, setClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { AutoTest } from './AutoTest';
import { BattleButtonCd } from './BattleButtonCd';

let clock: ManualClock;
beforeEach(() => {
  clock = setClock(new ManualClock());
});

test('a button acts once in 160 ms, counted from the last accepted tap', () => {
  const cd = BattleButtonCd.I;
  const [skill, portal] = [{}, {}];
  const at = (ms: number, button: object) => {
    clock.advance(ms - clock.now);
    return cd.canTouch(button);
  };
  // The skill tap at 0 makes 100 too early, but 170 passes because the refused tap didn't restart
  // the count. From 170 on, 329 is 159 ms later and refused, 330 is exactly 160 and accepted. The
  // portal passes at 10 since each button is counted separately.
  expect([at(0, skill), at(10, portal), at(100, skill), at(170, skill), at(329, skill), at(330, skill)]).toEqual([
    true,
    true,
    false,
    true,
    false,
    true,
  ]);
  cd.reset();
  expect(cd.canTouch(skill)).toBe(true);
});

test('tap targets send orders and do what a screen has set', async () => {
  const logs = vi.spyOn(console, 'log').mockImplementation(() => {});
  const orders = vi.spyOn(GameService.myDetail, 'sendPublicChat').mockImplementation(() => {});
  await stage.init({ headless: true });
  LayerManager.init(stage);
  const root = new AutoTest();
  const tap = (x: number) => {
    stage.touch('begin', 1, x + 10, 10);
    stage.touch('end', 1, x + 10, 10);
  };
  const done: string[] = [];
  AutoTest.setMainEvent(() => done.push('main'), '点击进入副本');
  AutoTest.setSkill2Event(() => done.push('2'));
  // Drops what the setup logged, so that the comparison below sees only the taps.
  logs.mockClear();
  for (const x of [10, 50, 90, 130, 170, 170, 210, 250, 250]) tap(x);
  expect(orders.mock.calls).toEqual(
    ['.heiwu -600', '.zymp 1', '.makemon 99996', '.setrole dxc_tili 100'].map((order) => [1, '', order, false]),
  );
  expect(done).toEqual(['main', '2', '2']);
  expect(logs.mock.calls.flat()).toEqual(['点击进入副本', '点击skill2', '点击skill2']);
  root.destroy({ children: true });
});
