/*
 * Plays scenes on the battle HUD, from walking to captures and a boss fight. `run` wraps them all:
 * it enters a dungeon, waits for the HUD, does the steps and answers one shared clean-up. The
 * capture scenes build on each other, with `result` calling `offer` and `offer` calling `fight`,
 * so a change to `fight` reaches nearly all of them.
 */
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { stage } from '@/engine/stage';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { given, pass, type Scene, tap, until } from '../kit/scenes';
import { find, sees, tapPoint } from '../kit/screen';

const BAR = 'BattleMainUI/com_skill';
const THUMB = 2;

const run =
  (steps: () => Promise<void>, floor = 0): Scene =>
  async () => {
    await enterDungeon({ floor });
    await until(() => sees(GameService.myDetail.myDetail.name) && find(BAR), 'the HUD shows');
    await steps();
    return async () => {
      // Some scenes leave this touch pressed so that the held state can be seen. It is ended here
      // for every scene, before the dungeon is left.
      stage.touch('end', THUMB, 0, 0);
      // Only one scene raises this flag, but it is lowered for all, so that it cannot carry over
      // into the next one.
      GConst.IS_HIDEN_SKILL = false;
      await leaveDungeon();
    };
  };

async function fight(rank: 'small' | 'boss', toughness = 50): Promise<void> {
  // Toughness is set before the fight is started; 50 is the default and the boss fight passes 4.
  await given('dungeon.toughen', toughness);
  await given('dungeon.fight', rank);
  await pass(1500);
}

async function offer(catches: boolean): Promise<void> {
  // The balls and whether they catch are settled before the fight, as the taps below already use
  // them.
  await given('skillBar.balls', 12, catches);
  await fight('small');
  await tap(`${BAR}/dj_3`);
  await tap('NewBuhuoqiuTip/n25');
}

async function result(catches: boolean, window: string, ms: number): Promise<void> {
  await offer(catches);
  await tap('NewBuhuoqiuTip/n8');
  await until(() => find(window), 'the result shows');
  await pass(ms);
}

async function bossFight(): Promise<void> {
  await fight('boss', 4);
  await given('skillBar.heat');
  await tap('BossHpPanel/n8');
  // Waits for the panel itself, since the moment of the cast is not fixed by the tap.
  await until(() => find('BossSkillPanel'), 'the boss casts');
  await pass(400);
}

export default {
  walking: run(async () => {
    const { x, y } = tapPoint('BattleMainUI/test_joy');
    stage.touch('begin', THUMB, x, y);
    stage.touch('move', THUMB, x + 70, y - 30);
    await pass(400);
  }),
  casting: run(async () => {
    await fight('small');
    await given('skillBar.heat');
    await given('dungeon.fillEnergy');
    await tap(`${BAR}/skill1_1`);
    await tap(`${BAR}/dj_2`);
  }),
  skillTip: run(async () => {
    // The touch begins and is not ended here, because the tip belongs to a long press.
    const { x, y } = tapPoint(`${BAR}/skill2_1`);
    stage.touch('begin', THUMB, x, y);
    await pass(1000);
  }),
  captureOffer: run(() => offer(true)),
  captured: run(() => result(true, 'BuhuoSuccess', 1700)),
  escaped: run(() => result(false, 'BuhuoFail', 1600)),
  capturedInScene: run(() => {
    // Raised once the HUD has shown, as `run` calls the steps after that wait, and before the
    // capture whose result it affects.
    GConst.IS_HIDEN_SKILL = true;
    return result(true, 'BuhuoResult_Tip', 500);
  }),
  bossHp: run(bossFight, 2),
} satisfies Record<string, Scene>;
