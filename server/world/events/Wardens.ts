import { WARDENS } from '#content/tables/kit/monsters';
import { Cmd } from '@/core/net/messages';
import type { Cell } from '../map/cells';
import type { Run } from '../Run';
import { Buff } from '../units/buffs';
import type { Monster, MonsterPlan } from '../units/Monster';

const RETURN = 60_000;
const POWER = 0.35;
/** Below this share of its life a warden rages. */
const RAGE = 0.4;

interface Post {
  readonly at: Cell;
  warden: Monster;
  /** On the run's clock; it counts only once the warden is beaten. */
  returnsAt: number;
}

/** The lesser bosses of a floor. They come back a minute after a defeat, and the client lists them. */
export class Wardens {
  private readonly posts: Post[];

  constructor(
    private readonly run: Run,
    places: readonly Cell[],
    private readonly plan: Pick<MonsterPlan, 'level' | 'power' | 'affixes' | 'look'>,
  ) {
    this.posts = places.map((at, i) => ({ at, warden: this.summon(WARDENS[i]!, at), returnsAt: 0 }));
  }

  killed(monster: Monster): void {
    const post = this.posts.find(({ warden }) => warden === monster);
    if (!post) return;
    post.returnsAt = this.run.now + RETURN;
    this.run.after(RETURN, () => {
      post.warden = this.summon(Number(monster.row.id), post.at);
      this.send();
    });
    this.send();
  }

  step(): void {
    for (const { warden } of this.posts) {
      if (!warden.isAlive || warden.look.petkb || warden.hp >= warden.maxhp * RAGE) continue;
      warden.change({ petkb: 1 });
      warden.addBuff(Buff.frenzy, Infinity);
    }
  }

  /** The client's countdowns run on through pauses, so the list is sent anew after each. */
  send(): void {
    const { now, floor } = this.run;
    const entries = this.posts.map(({ warden: { row, isAlive }, returnsAt }) => {
      return [row.id, { baseid: row.id, name: row.name, state: isAlive ? 0 : returnsAt - now }] as const;
    });
    this.run.send(Cmd[1685], { mapid: floor.plan.map, list: Object.fromEntries(entries) });
  }

  private summon(row: number, at: Cell): Monster {
    const { power = 1 } = this.plan;
    return this.run.floor.addPack(at, [{ ...this.plan, row, power: power * POWER, worth: 6, isExtra: true }])[0]!;
  }
}
