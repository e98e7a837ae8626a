import { FX, SHOW } from '#content/tables/kit/fx';
import type { Run } from '../Run';
import { Buff } from '../units/buffs';
import { Cue, cue, Depth, msOf, playMagic, playMotion, stopTime } from './effects';

/** The two characters who, when they lead, fill a bar of their own with plain attacks. */

const ANGRY_HERO = 35;
const STAR_HERO = 38;
const FULL = 100;
const GAIN_A_BLOW = 5;
const DUSK_TIME = 10_000;
const SPENT_TIME = 6000;

/** By character: its gauge, and the buff during which that stays empty. */
const GAUGES: Readonly<Record<number, readonly [gauge: number, pause: number]>> = {
  [ANGRY_HERO]: [Buff.anger, Buff.duskForm],
  [STAR_HERO]: [Buff.starlight, Buff.starlightSpent],
};

export function fillGauge({ party: { leader } }: Run): void {
  const [gauge, pause] = GAUGES[leader.js_id] ?? [];
  if (!gauge || leader.hasBuff(pause!)) return;
  leader.setStacks(gauge, Math.min(FULL, leader.stacksOf(gauge) + GAIN_A_BLOW));
}

/** The ultimate skill uses all starlight up. */
export function spendStarlight({ party: { leader } }: Run): void {
  if (leader.js_id !== STAR_HERO) return;
  leader.setStacks(Buff.starlight, 0);
  leader.addBuff(Buff.starlightSpent, SPENT_TIME);
}

/** Full anger turns into the dusk form; answers whether it did. The changes of the figure need a time stop to begin. */
export function enterDuskForm(run: Run): boolean {
  const { leader } = run.party;
  if (leader.stacksOf(Buff.anger) < FULL) return false;
  const { actorCode, js_id, strength } = leader;
  const ms = msOf(SHOW.cutIn.frames);
  leader.setStacks(Buff.anger, 0);
  leader.addBuff(Buff.duskForm, DUSK_TIME);
  cue(run, Cue.highlight, actorCode, ms);
  cue(run, Cue.action, actorCode, 'skill');
  playMotion(run, actorCode, FX.show(js_id), 'cutIn', Depth.screen);
  playMagic(run, strength.element);
  cue(run, Cue.attackMode, actorCode, 'skill2', DUSK_TIME);
  cue(run, Cue.attackIdle, actorCode, 0, DUSK_TIME);
  cue(run, Cue.weaponOff, actorCode, 0, DUSK_TIME);
  stopTime(run, ms);
  return true;
}
