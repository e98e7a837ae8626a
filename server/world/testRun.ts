import { POTIONS } from '#content/tables/kit/drops';
import { clock, ManualClock, setClock } from '@/engine/clock';
import { setRandom } from '@/engine/random';
import { type PlayerState, type TestPlayer, testPlayer } from '../testPlayer';
import { type Cell, distance } from './map/cells';
import type { Run } from './Run';
import { runOf } from './runs';

/** Cells between two position reports, and the time that they take. */
const STRIDE = 8;
const STRIDE_TIME = 300;

/** The same numbers for the same seed. */
export function seeded(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return state / 2 ** 32;
  };
}

/** A scripted client for tests of runs on the server alone. */
export class TestRun {
  constructor(
    readonly client: TestPlayer,
    readonly clock: ManualClock,
  ) {}

  get run(): Run {
    return runOf(this.client.player)!;
  }

  /** Enters the map that the server has last sent the player to. */
  arrive(): void {
    this.client.ask(1500, { sceneid: Number(this.client.last(1505)!.mapid), continue: 0 });
    this.client.ask(12321, { type: 4, num: 0 });
  }

  /** Enters a stage of the dungeon and its first floor. */
  enter(zhangjie = 7, guanqia = 2, beishu = 1): void {
    this.client.ask(12310, { zhangjie, guanqia, beishu });
    this.arrive();
  }

  /** The messages that arrive while the action runs and that long after. */
  during(ms: number, action: () => unknown = () => {}): { cmd: number; data: unknown }[] {
    const before = this.client.messages.length;
    action();
    this.clock.advance(ms);
    return this.client.messages.slice(before);
  }

  until(condition: () => unknown, ms = 300_000): void {
    for (const last = this.clock.now + ms; !condition(); this.clock.advance(100)) {
      if (this.clock.now > last) throw new Error(`Waited in vain for ${condition}`);
    }
  }

  /** Walks to a cell and fights what is in the way; `inFight` is called twice a second. Stops at a death. */
  walkTo(goal: Cell, inFight: () => void = () => {}): void {
    const { run } = this;
    const { leader } = run.party;
    while (leader.isAlive && (run.fight || distance(leader, goal) > 0)) {
      if (run.fight) {
        inFight();
        this.clock.advance(500);
        continue;
      }
      const { x, y } = run.floor.grid.ahead(leader, goal, STRIDE);
      this.client.ask(1503, { x, y, type: 2 });
      const near = run.floor.monsters.find((monster) => distance(monster, leader) <= monster.range);
      if (near) this.client.ask(1601, { x, y, tid: near.id });
      this.clock.advance(STRIDE_TIME);
    }
  }

  /** Uses what is ready and affordable; the server drops the rest. */
  castAndDrink(): void {
    const { client, run } = this;
    const { leader } = run.party;
    if (leader.hp < leader.maxhp / 2) client.ask(12319, { entry: POTIONS.life, replace: 0 });
    if (leader.energy < leader.maxEnergy / 3) client.ask(12319, { entry: POTIONS.energy, replace: 0 });
    const bar = client.ask(1940, { playing: 0 })!;
    for (const [type, button] of [
      [2, bar['2_skill']],
      [3, bar['3_skill']],
      [32, bar['4_skill']],
    ] as const) {
      client.ask(1632, { type, skillid: button!.id });
    }
    for (const skillid of Object.values(bar['1_skill'])) client.ask(1632, { type: 1, skillid });
  }

  /** Beats every monster of the floor, picks up the drops, and ends at the exit. */
  clearFloor(inFight?: () => void): void {
    const { floor, party } = this.run;
    while (party.leader.isAlive && (floor.drops.lying.length || floor.monsters.length)) {
      const { x, y } = floor.drops.lying[0] ?? floor.monsters[0]!;
      this.walkTo({ x, y }, inFight);
      this.clock.advance(STRIDE_TIME);
    }
    this.walkTo(floor.exit);
  }
}

export async function testRun(state: PlayerState = {}, account = 'test', seed = 1): Promise<TestRun> {
  const manual = clock instanceof ManualClock ? clock : setClock(new ManualClock());
  setRandom(seeded(seed));
  return new TestRun(await testPlayer(state, account), manual);
}
