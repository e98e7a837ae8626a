import { ELEMENT_SOUNDS, FRAMES_A_SECOND } from '#content/tables/kit/fx';
import { Cmd } from '@/core/net/messages';
import type { Run } from '../Run';
import type { Unit } from '../units/Unit';

/** Layers of message 1647. */
export const Layer = { ground: -1, scene: 0, under: 1, over: 2 } as const;

/** Instructions of message 1652. */
// biome-ignore format: one list
export const Cue = {
  timeStop: 1, action: 2, weaponOff: 3, effect: 5, attackMode: 6, attackIdle: 7, highlight: 8, shake: 9, sound: 10, petSkill: 11,
} as const;

/** How message 1652 names the monster that the leader last hit. */
export const VICTIM = 4;

/** Layers of skeletal effects. */
export const Depth = { front: 0, behindActor: 1, screen: 6 } as const;

const ONCE = 0;
/** Plays beside other sounds. */
const MIXED = 1;

export const msOf = (frames: number): number => Math.round((1000 * frames) / FRAMES_A_SECOND);

/** Shows an effect on units: once, or for `time` milliseconds. */
export function showEffect(run: Run, effectid: number, layer: number, from: Unit, on: readonly Unit[], time = 0): void {
  const t = on.map(({ id, x, y }) => ({ id, x, y }));
  if (t.length) run.send(Cmd[1647], { effectid, layer, time, type: 1, uid: run.nextEffectId(), attacker: from.id, t });
}

export function cue(run: Run, type: number, ...args: readonly (string | number)[]): void {
  run.send(Cmd[1652], { type, args: args.map(String) });
}

/** Plays a motion of an effect skeleton once, at the actor of that code. */
export function playMotion(run: Run, code: string | number, style: number, motion: string, depth: number): void {
  cue(run, Cue.effect, code, style, motion, depth, ONCE);
}

export const playSound = (run: Run, id: string): void => cue(run, Cue.sound, id, 1, 0, MIXED);

export const playMagic = (run: Run, element: number): void => playSound(run, `magic_${ELEMENT_SOUNDS[element]}`);

/** Stops the time. Send it last: the client reads nothing more until the time runs again. */
export function stopTime(run: Run, ms: number): void {
  cue(run, Cue.timeStop, ms);
  run.stopTime(ms);
}

/** Shows a skill's name over its caster. */
export function announceSkill(run: Run, caster: Unit, name: string): void {
  run.send(Cmd[1646], { id: caster.id, type: 1, value: name });
}
