/*
 * Gives the launch page a function that prepares the stage, sound, clock and loading and then puts
 * the entry component on the stage. The entry class is found by its registered name, so its module
 * has to be imported above.
 */
import type { Container } from 'pixi.js';
import { lookup } from '@/core/registry';
import { clock } from '@/engine/clock';
import { Ev, listen } from '@/engine/events';
import { res } from '@/engine/res';
import { setMuted } from '@/engine/sound';
import { type ScaleMode, stage } from '@/engine/stage';
import './game/GameLoad';
import { watchPicture } from './lostPicture';
import { fetchVersion } from './page/fetchVersion';
import { page } from './page/values';

/** The engine bundle: everything up to the login screen. The launch page starts it with its player element's settings. */
page.runEngine = async () => {
  const player = document.querySelector<HTMLElement>('.player')!;
  const { entryClass, frameRate, orientation, scaleMode, touches } = player.dataset;
  const canvas = player.appendChild(document.createElement('canvas'));
  await stage.init({
    canvas,
    scaleMode: scaleMode as ScaleMode,
    orientation: orientation as 'auto' | 'landscape',
    maxTouches: Number(touches),
  });
  watchPicture(player);
  listen(stage, Ev.DEACTIVATE, () => setMuted(true));
  listen(stage, Ev.ACTIVATE, () => setMuted(false));
  // Anything but 60, also a missing value, means 30.
  clock.frameRate = Number(frameRate) === 60 ? 60 : 30;
  clock.start();
  // Set before the entry is created, so that what it loads already goes through fetchVersion.
  res.fetch = fetchVersion;
  page.stage = stage;
  const Entry = lookup(entryClass!) as new () => Container;
  stage.root.addChild(new Entry());
};
