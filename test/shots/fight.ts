/*
 * Enters the dungeon, brings about a battle, an ornament or a drop, and hands back the way out to
 * the city as the undo. Real battles are started by walking up to a pack, while ornaments and
 * drops are pushed as messages with a command number and fields. The ultimate needs a running
 * battle first, and takes its named pictures at moments between its waits.
 */
import type { PointData } from 'pixi.js';
import { FX } from '#content/tables/kit/fx';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { walkTo } from '../kit/joystick';
import { given, moment, pass, type Scene, until } from '../kit/scenes';

const LEADER_SKILL = 2;
/** Items with the quality in which they drop. */
// biome-ignore format: one list
const LOOT = [[200002, 3], [320301, 4], [320401, 5], [320502, 6], [320503, 7], [GConst.ITEM_COIN_FN, 1]] as const;

/**
 * Needs the battle manager to exist, so ask only once a dungeon has been entered.
 */
const isStopped = () => use('SpaceTimeMgr').ins()!.battle_isPauseing();

/**
 * Boss fights use floor 2 and small ones floor 0. The party is strengthened before it walks to the
 * pack, and the walk ends when auto-fight sets in. The given time counts from that moment, not
 * from the entry.
 */
async function fight(rank: 'small' | 'boss', ms: number): Promise<void> {
  await enterDungeon({ floor: rank === 'boss' ? 2 : 0 });
  await given('dungeon.toughen', 50);
  await walkTo(await given<PointData>('fight.onlyPackOf', rank), () => GConst.isAutoFight);
  await until(() => GConst.isAutoFight, 'the fight begins');
  await pass(ms);
}

/**
 * Energy is filled before the skill is requested, and the promise resolves only once the battle is
 * paused, so the caller can time its pictures from there.
 */
async function castUltimate(): Promise<void> {
  await given('dungeon.fillEnergy');
  GameService.battle.useNewSkillGetCD(LEADER_SKILL, Number(GameService.battle.battleConfig!['2_skill']!.id));
  await until(isStopped, 'the time stops');
}

/** A scene that ends back in the city. */
const run =
  (steps: () => Promise<unknown>): Scene =>
  async () => {
    await steps();
    // Returns the function without calling it, so the dungeon stays on screen until the undo runs.
    return leaveDungeon;
  };

export default {
  melee: run(() => fight('small', 3000)),
  boss: run(() => fight('boss', 5000)),
  ultimate: run(async () => {
    await fight('small', 1000);
    await castUltimate();
    await pass(500);
    moment('portrait');
    await pass(1000);
    moment('timeStop');
    await until(() => !isStopped(), 'the time runs again');
    await pass(250);
    moment('hit');
  }),
  ornaments: run(async () => {
    await enterDungeon();
    await given('fight.push', [1513, { id: GConst.myId, titleid: FX.title, csid: 1 }]);
    await pass(3000);
  }),
  drops: run(async () => {
    await enterDungeon();
    const { x, y } = use('GameSceneManager').getPlayerLogicPoint();
    const drops = LOOT.map(([goodsid, quality], i) => {
      // Lays the six items out in two rows of three around the player. Item 4 has column 1 and
      // lands at x + 40, y + 20, while item 0 lands at x + 16, y - 4. The make_ fields keep the
      // player's own position.
      const place = { x: x + 16 + (i % 3) * 24, y: y + (i < 3 ? -4 : 20), make_x: x, make_y: y };
      return [1515, { id: 900 + i, goodsid, quality, num: 1, isShow: 1, is_drop: 1, is_num: 1, ...place }];
    });
    await given('fight.push', ...drops);
    await pass(1200);
  }),
} satisfies Record<string, Scene>;
