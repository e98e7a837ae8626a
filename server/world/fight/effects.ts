import type { Run } from '../Run';
import type { Unit } from '../units/Unit';

/** Layers of message 1647. */
export const Layer = { scene: 0, under: 1, over: 2 } as const;

/** Instructions of message 1652. */
export const Cue = { timeStop: 1, action: 2, effect: 5, highlight: 8, shake: 9, sound: 10 } as const;

/** Shows an effect on units: once, or for `time` milliseconds. */
export function showEffect(run: Run, effectid: number, layer: number, from: Unit, on: readonly Unit[], time = 0): void {
  const t = on.map(({ id, x, y }) => ({ id, x, y }));
  if (t.length) run.send(1647, { effectid, layer, time, type: 1, uid: run.nextEffectId(), attacker: from.id, t });
}

export function cue(run: Run, type: number, ...args: readonly (string | number)[]): void {
  run.send(1652, { type, args: args.map(String) });
}

/** Shows a skill's name over its caster. */
export function announceSkill(run: Run, caster: Unit, name: string): void {
  run.send(1646, { id: caster.id, type: 1, value: name });
}
