/*
 * Collects the pages of the passes and paints their pictures. One layout serves several names: the
 * tasks and offer parts are each registered twice, once for the pass of three tracks and once for
 * that of two, so a change to either shows in both. The art is built from a few painters fed with
 * tones; the passes of two tracks get their whole set from a single call each.
 */
import { box, dialog, gilded, panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import type { Mood } from '#content/art/moods';
import { INK, RAMPS } from '#content/art/palette';
import { inlay, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, draw, g, path, rect } from '#content/art/svg';
import { column, grandColumn, headColumn, raised, sign, TRACK_TONES } from '#content/ui/kit/pass/art';
import { passOffer, passPage, passParts, passTasks, threeTracks, twoTracks } from '#content/ui/kit/pass/trackPass';

/** The generic passes: that of the home has three tracks, those of pilgrimage, expedition and starry night have two. */

export const passes = {
  ...passParts,
  ...threeTracks,
  ...twoTracks,
  UI_huodong8: passPage(3),
  UI_huodong8_ty_1: passTasks,
  UI_huodong8_ty_2: passOffer,
  UI_huodong9: passPage(2),
  UI_huodong8_ty_1_1: passTasks,
  UI_huodong8_ty_2_1: passOffer,
};

/** A landscape in a frame, darkened where the ladder lies. */
function ground(mood: Mood, seed: number, shape: string, tone: Material, land: Partial<SceneOptions> = {}): Art {
  // The scene is painted in a drawing of its own and then laid in whole. Options in land are
  // spread last, so they could also replace the mood or the seed.
  const landscape = draw(1036, 616, (d) => paintScene(d, { mood, seed, ...land }));
  return draw(1036, 616, (d) => {
    // One outline serves both the clip and the gilded border, so the picture ends exactly where
    // the gold runs.
    const edge = box(3, 3, 1030, 610, 14);
    // Darkest between 20% and 82%, lighter towards both ends. The shade is the last thing in the
    // clipped group and so dims scene, rays and sparks alike; the sign and the border are added
    // after the group and keep their full brightness.
    const dark = d.linear(`0 ${INK.night} .35, .2 ${INK.night} .55, .82 ${INK.night} .6, 1 ${INK.night} .3`);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        inlay(landscape, 0, 0),
        rays(d, 690, 570, 190, RAMPS[tone]),
        sparks(d, 30),
        rect(0, 0, 1036, 616, 0, { fill: dark }),
      ),
      raised(d, shape, tone, 666, 530, 76),
      gilded(d, edge, 4),
    );
  });
}

/**
 * Painted once and used three ways: as two skins, and as the ground of every offer.
 */
const board = dialog(920, 560, 'ink');
const row = draw(852, 108, (d) => d.add(panelBody(d, 'plain', [8, 8, 836, 92])));

/** The board of an offer, with the track's sign in a light of its own. */
const offer = (tone: Material): Art =>
  draw(936, 576, (d) => d.add(inlay(board, 0, 0), rays(d, 158, 188, 128, RAMPS[tone])));

/** What a pass of two tracks looks like: `k` is its place in the table, less one. */
const look = (k: number, tones: readonly Material[], land: Art): Record<string, Art> => ({
  [`jj_bg${k}.png`]: land,
  [`nbg1_${k}.png`]: headColumn(tones),
  [k === 1 ? 'nbg8.png' : `nbg8_${k}.png`]: grandColumn(tones),
  [`nbg3_${k}.png`]: column(tones),
  [`nbg5_${k}.png`]: offer(tones[1]!),
});

/**
 * The calls of look at the end add five pictures each. The grand column breaks the pattern of
 * names: look 1 yields nbg8.png without a number, look 2 yields nbg8_2.png. The offer is lit in
 * the second tone, ruby for look 2, so the list of tones needs at least two entries; the
 * exclamation mark only quiets the type checker.
 */
export const passSkins: Record<string, Art> = {
  'bgm9.png': ground('dusk', 21, 'village', 'amber', { castle: [0.5, 0.6, 0.3] }),
  'nbg1.png': headColumn(TRACK_TONES),
  'nbg2.png': grandColumn(TRACK_TONES),
  'nbg3.png': column(TRACK_TONES),
  'nbg4.png': board,
  'nbg4_1.png': board,
  'nbg5.png': offer('amber'),
  'nbg6.png': row,
  'nbg6_1.png': row,
  'level0.png': sign('padlock', 'gold', 52),
  'level1.png': sign('hammer-nails', 'silver', 120),
  'level2.png': sign('village', 'amber', 120),
  'level3.png': sign('castle', 'rose', 120),
  'xunli1.png': sign('candles', 'silver', 120),
  'xunli2.png': sign('temple-gate', 'gold', 120),
  'yuanzheng1.png': sign('bordered-shield', 'steel', 120),
  'yuanzheng2.png': sign('knight-banner', 'ruby', 120),
  'xingye1.png': sign('moon', 'silver', 120),
  'xingye2.png': sign('star-formation', 'violet', 120),
  ...look(1, ['jade', 'amber'], ground('forest', 4, 'temple-gate', 'jade')),
  ...look(2, ['steel', 'ruby'], ground('ember', 9, 'knight-banner', 'ruby')),
  ...look(3, ['sapphire', 'violet'], ground('night', 14, 'star-formation', 'violet')),
};
