/*
 * Enters each mode under `onSlowLine` and mostly leaves it again, so that what arrives late gets a
 * chance to show. Most scenes are wrapped whole, while the login and prologue scenes first reach
 * the start button and wrap only what follows. The pattern in `intended` matches every message
 * except those that begin with one of its two error texts, so only these two still count here.
 */
import { isCovered } from '@/ui/windows/cover';
import { reachStartButton } from '../journeys/loginScreen';
import { isAtHub, isInPlay, mapId } from '../journeys/moves';
import { enterCampaign } from '../kit/campaign';
import { enterDungeon, leaveDungeon } from '../kit/dungeon';
import { goHome, hudShows } from '../kit/dungeonHud';
import { given, loader, pass, type Scene, touch, until } from '../kit/scenes';
import { find } from '../kit/screen';
import { onSlowLine } from '../kit/slowLine';
import { playAbyss, playBoard, playEndless, playStage } from '../kit/slowModes';
import { drag, openHome } from '../kit/street';
import { enterTowerFloor } from '../kit/tower';

/** Each mode as it is entered on a slow line. */

const LOADING = 30_000;
/**
 * Each drag below starts from this same point.
 */
const MIDDLE = [640, 600] as const;

/**
 * These are the two scenes that go through the login screen with `reachStartButton`.
 */
export const fromLogin = ['login', 'prologue'];

export default {
  home: onSlowLine(async () => {
    await openHome();
    // The drags add up to -1800: three of -900 one way, then one of 900 back.
    for (const way of [-900, -900, -900, 900]) await drag(MIDDLE, way);
    loader().closeAllWindow();
    await pass(1000);
    await openHome();
  }),
  board: onSlowLine(() => playBoard(7002)),
  dungeon: onSlowLine(async () => {
    await enterDungeon();
    await hudShows();
    await leaveDungeon();
  }),
  tower: onSlowLine(async () => {
    await enterTowerFloor(3);
    await goHome();
  }),
  endless: onSlowLine(playEndless),
  abyss: onSlowLine(playAbyss),
  fogIsland: onSlowLine(() => playStage('fogIsland', 'miwuqundao')),
  ruinedDomain: onSlowLine(() => playStage('ruinedDomain', 'RDomain')),
  campaign: onSlowLine(async () => {
    await enterCampaign();
    await goHome();
  }),
  tutorial: onSlowLine(async () => {
    await given('tutorial.begin', true);
    // The map id alone is not enough: the scene moves on only when that map is also in play, or
    // the next floor would be asked for too early.
    await until(() => mapId() === 9012 && isInPlay(), 'the first map is entered', LOADING);
    await given('dungeon.floor', 1);
    await until(() => mapId() === 9013 && isInPlay(), 'the second map is entered', LOADING);
    await given('tutorial.leave');
    await until(isAtHub, 'the city shows', LOADING);
  }),
  login: async () => {
    const start = await reachStartButton('test');
    // The wrapper answers a scene, so it is called at once with the trailing parentheses; reaching
    // the button stays outside it.
    await onSlowLine(async () => {
      await touch(start);
      // Waits up to 10 * 30,000 = 300,000, ten times the limit for a single map.
      await until(() => isAtHub() && !isCovered(), 'the city shows', 10 * LOADING);
      await pass(1000);
    }, 1500)();
  },
  prologue: async () => {
    const start = await reachStartButton('newslow');
    await onSlowLine(async () => {
      await touch(start);
      await until(() => find('ZhanYiPlot'), 'the prologue begins', 10 * LOADING);
      await pass(5000);
    })();
  },
} satisfies Record<string, Scene>;

/** These scenes are about what comes late; the screens themselves are inspected elsewhere. */
export const intended = { '*': [/^(?!Error: On a slow line|Error: Waited in vain)/] };
