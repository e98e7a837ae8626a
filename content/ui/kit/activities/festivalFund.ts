/*
 * Builds the packages of a festival's fund from the parts of the two-track pass, and paints their
 * pictures. The packages are plain objects keyed by component name, while `fundPictures` returns
 * art keyed by file name, so the same layout can be used with any pair of colours and any land.
 * The second tone alone colours what is drawn directly here; the columns get both.
 */
import { dialog, panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { RAMPS } from '#content/art/palette';
import { inlay, rays } from '#content/art/posters';
import type { SceneOptions } from '#content/art/scene';
import { type Art, draw } from '#content/art/svg';
import { column, grandColumn, headColumn, raised, sign } from '#content/ui/kit/pass/art';
import { passOffer, passPage, passParts, passTasks, twoTracks } from '#content/ui/kit/pass/trackPass';
import { framed } from './festivalStallArt';

/** The fund of the festivals (`src/activities/festival/stalls/fund`). */

const page = { ...passParts, ...twoTracks, huodong8: passPage(2) };

/** A package with the page alone, and one with its two windows too. */
export const fundPage = page;
export const fundParts = { ...page, huodong8_ty_1: passTasks, huodong8_ty_2: passOffer };

/**
 * It takes no tone, so one drawing serves as `nbg4.png` and again under the rays of `nbg5.png`.
 */
const board = dialog(920, 560, 'ink');

export const fundPictures = (tones: readonly [Material, Material], land: SceneOptions): Record<string, Art> => ({
  'bgm9.png': draw(1036, 616, (d) =>
    d.add(inlay(framed(1036, 616, land, 0.5, tones[1]), 0, 0), raised(d, 'book-cover', tones[1], 666, 530, 76)),
  ),
  'nbg1_1.png': headColumn(tones),
  'nbg2.png': grandColumn(tones),
  'nbg3.png': column(tones),
  'nbg4.png': board,
  'nbg5.png': draw(936, 576, (d) => d.add(inlay(board, 0, 0), rays(d, 158, 188, 128, RAMPS[tones[1]]))),
  'nbg6.png': draw(852, 108, (d) => d.add(panelBody(d, 'plain', [8, 8, 836, 92]))),
  'level0.png': sign('padlock', 'gold', 52),
  'level1.png': sign('scroll-unfurled', 'silver', 120),
  'level2.png': sign('book-cover', 'gold', 120),
});
