import type { EventEmitter } from 'pixi.js';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { ListenerTable } from '@/core/events/ListenerTable';
import { BaseService } from '@/core/services/BaseService';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import { UIPackage } from '@/engine/ui/UIPackage';
import { UIRoot } from '@/engine/ui/UIRoot';
import { pass } from './scenes';

const SAMPLES = 8;
const SAMPLE_GAP = 260;

const sum = (numbers: readonly number[]): number => numbers.reduce((all, one) => all + one, 0);
const listenersOf = (object: object): number => {
  const emitter = object as EventEmitter;
  return sum(emitter.eventNames().map((name) => emitter.listenerCount(name)));
};
/** Callbacks in the tables that an object keeps. */
const callbacksOf = (holder: object): number =>
  sum(
    Object.values(holder).flatMap((one) =>
      one instanceof ListenerTable ? one.keys().map((key) => one.count(key)) : [],
    ),
  );

/** What windows could leave behind, by kind. Objects are counted in the packages that are named. */
export function leftovers(packages: readonly string[]): Record<string, number> {
  const { frames, timers } = clock.pending;
  const { cached, textures } = res.stats;
  const services = Object.values(GameService).filter((one) => one instanceof BaseService);
  return {
    frames,
    timers,
    tweens: Tween.running,
    files: cached,
    pictures: textures,
    windows: UIRoot.inst.windows.length,
    listeners: sum([stage, stage.root, UIRoot.inst, res].map(listenersOf)),
    callbacks: sum([GEvent.event, EventManager, ...services].map(callbacksOf)),
    ...Object.fromEntries(packages.map((name) => [`objects of ${name}`, UIPackage.get(name)?.liveObjects ?? 0])),
  };
}

/** The lowest counts of the next seconds: timers and tweens of the running game come and go. */
export async function lastingLeftovers(packages: readonly string[]): Promise<Record<string, number>> {
  const lowest = leftovers(packages);
  for (let sample = 0; sample < SAMPLES; sample++) {
    await pass(SAMPLE_GAP);
    for (const [kind, count] of Object.entries(leftovers(packages))) lowest[kind] = Math.min(lowest[kind]!, count);
  }
  return lowest;
}

/** The windows that open fifty times, in Node and in the browser; the audit of screens opens every window five times. */
export const OFTEN_OPENED = ['offline', 'tanchuang', 'timeLoading', 'newCreatRole'];
