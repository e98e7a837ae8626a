/*
 * Builds the 'juewang' package, a single window with a level figure between a minus and a plus
 * button, and paints a set of pictures for five levels. Ground and sign are separate loaders on
 * one dialog frame, so a level needs two pictures, and `skins` makes both from one entry of
 * LEVELS.
 */
import { dialog } from '#content/art/frames';
import type { Mood } from '#content/art/moods';
import { RAMPS, type Ramp } from '#content/art/palette';
import { emblem, poster } from '#content/art/posters';
import { draw } from '#content/art/svg';
import { floor, label, roundButton, screen, shade } from '#content/ui/kit';
import { definePackage, loader } from '@/engine/ui/author';

const GROUND = [620, 440] as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;

/** The despair echo of the dungeon. */
const despair = definePackage('juewang', {
  main: screen({
    mask: shade(),
    floor: floor([300, 120, 680, 510]),
    bg1: loader([300, 86, 680, 544], { fit: 'scaleFree' }),
    title: label([500, 92, 280, 48], '绝望回响', 'title', centred),
    ground: loader([330, 162, ...GROUND], { fit: 'scaleFree' }),
    sign: loader([510, 180, 260, 260]),
    btn_minus: roundButton(490, 450, 'minus'),
    level: label([570, 445, 140, 70], '', 'headline', { ...centred, size: 52 }),
    btn_plus: roundButton(730, 450, 'plus'),
    txt: label([360, 518, 560, 64], '', 'body', { ...centred, wrap: true }),
    btn_close: roundButton(936, 102, 'close'),
  }),
});
export default despair;

declare module '@/engine/ui/view' {
  interface UIPackages {
    juewang: typeof despair;
  }
}

/**
 * The position gives the file names: the first entry becomes `bg01.png` and `1.png`, the fifth
 * `bg05.png` and `5.png`.
 */
const LEVELS: readonly (readonly [Mood, shape: string, Ramp])[] = [
  ['forest', 'ghost', RAMPS.jade],
  ['night', 'floating-ghost', RAMPS.sapphire],
  ['dusk', 'screaming', RAMPS.amber],
  ['abyss', 'spectre', RAMPS.violet],
  ['ember', 'grim-reaper', RAMPS.ruby],
];

/**
 * `flatMap` turns each level into two entries. The seeds run from 70 to 74 by position, so moving
 * a level also changes its ground. The poster's callback adds nothing, because the emblem is a
 * picture of its own, 260 square like the `sign` loader.
 */
export const skins = {
  'bg1.png': dialog(680, 544, 'ink', 400),
  ...Object.fromEntries(
    LEVELS.flatMap(([mood, shape, tones], i) => [
      [`bg0${i + 1}.png`, poster(GROUND, { mood, seed: 70 + i }, 'bottom', () => '')],
      [`${i + 1}.png`, draw(260, 260, (d) => d.add(emblem(d, shape, tones, 130, 130, 150)))],
    ]),
  ),
};
