import { POTIONS } from '#content/tables/kit/drops';
import { FX } from '#content/tables/kit/fx';
import { RecoveryReason } from '@/battle/service/RecoveryReason';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { refuse } from '../../kit';
import { takeCarried } from '../loot/adventureBag';
import type { Run } from '../Run';
import { healLeader } from './damage';
import { Layer, showEffect } from './effects';

type Kind = 'life' | 'energy';

const COOLDOWN = 8000;
const KINDS: Readonly<Record<number, readonly [kind: Kind, share: number]>> = {
  [POTIONS.life]: ['life', 0.3],
  [POTIONS.greatLife]: ['life', 0.5],
  [POTIONS.energy]: ['energy', 0.3],
  [POTIONS.greatEnergy]: ['energy', 0.5],
};

/** The leader's potions. Their cooldowns run on through pauses. */
export class Potions {
  private readonly readyAt: Record<Kind, number> = { life: 0, energy: 0 };

  constructor(private readonly run: Run) {}

  /** Refuses a potion that would have no effect. */
  refuseWaste(entry: number): void {
    const [kind] = KINDS[entry] ?? refuse('请求无效');
    const { hp, maxhp, energy, maxEnergy } = this.run.party.leader;
    if (kind === 'life' && hp >= maxhp) refuse('生命值已满');
    if (kind === 'energy' && energy >= maxEnergy) refuse('能量已满');
  }

  /**
   * Drinks `num` potions at once, and answers message 12319. `replace` is an energy potion that is used up instead of
   * the life potion `entry`; the player needs the gift that lets energy potions heal.
   */
  drink(entry: number, replace = 0, num = 1) {
    const { run } = this;
    const { leader } = run.party;
    const [kind, share] = KINDS[entry] ?? refuse('请求无效');
    const heals =
      Number(run.player.detail['item_rec_mp_2_hp']) > 0 && kind === 'life' && KINDS[replace]?.[0] === 'energy';
    // No toast: the leader has just died, as the player sees.
    if (!leader.isAlive) refuse('');
    if (replace && !heals) refuse('请求无效');
    if (clock.now < this.readyAt[kind]) refuse('药水冷却中');
    if (!takeCarried(run.player, replace || entry, num)) refuse('道具不足');
    this.readyAt[kind] = clock.now + COOLDOWN;
    showEffect(run, kind === 'life' ? FX.heal : FX.powerUp, Layer.over, leader, [leader]);
    return { entry, cd: COOLDOWN, add: kind === 'life' ? healLeader(run, num * share) : this.energize(num * share) };
  }

  /** Sends the running cooldowns to a new skill bar, after a reload. */
  showCooldowns(): void {
    for (const entry of [POTIONS.life, POTIONS.energy]) {
      const cd = this.readyAt[KINDS[entry]![0]] - clock.now;
      if (cd > 0) this.run.send(Cmd.useGoodsGetCD, { entry, cd, add: 0 });
    }
  }

  private energize(share: number): number {
    const { leader } = this.run.party;
    const before = leader.energy;
    leader.gainEnergy(Math.round(leader.maxEnergy * share));
    leader.sendBars();
    const value = leader.energy - before;
    this.run.send(Cmd[11913], { value, reason: RecoveryReason.energy });
    return value;
  }
}
