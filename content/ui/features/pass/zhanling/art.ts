/*
 * Paints the art of the battle pass as vector drawings: backdrops, the heads of the tracks,
 * crests, name plates and the tall banners of the purchase window. Small builders take a shape and
 * a tone and stack their layers from back to front, and the skins map at the end calls them to
 * give a picture to each file name. The sizes drawn here match the rectangles in the layouts, so
 * the two must change together.
 */
import { box, dialog, gilded, panelBody, ribbonShape } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { at, rays } from '#content/art/light';
import type { Mood } from '#content/art/moods';
import { INK, RAMPS } from '#content/art/palette';
import { paintScene } from '#content/art/scene';
import { type Art, circle, draw, ellipse, g, rect } from '#content/art/svg';
import { bands, column, grandColumn, medallion, raised, TRACK_TONES } from '#content/ui/kit/pass/art';
import { RUNG, RUNG_HEAD } from '#content/ui/kit/pass/ladder';

export { sign } from '#content/ui/kit/pass/art';

/** The pictures of the battle pass. */

/** A landscape that darkens behind the rewards and glows behind the figure. */
const backdrop = (mood: Mood, seed: number, tone: Material, glowAt: number): Art =>
  draw(1280, 720, (d) => {
    // `glowAt` is in pixels, while the moon's place is a fraction of the width: 1130 / 1280 is
    // about 0.88. The moon thus stands in the same column as the glow below.
    paintScene(d, { mood, seed, moon: [glowAt / 1280, 0.26, 0.13], castle: [0.42, 0.6, 0.24] });
    // These lie over the painted scene. The night tint falls from .7 at the left to nothing at the
    // right, which keeps the rewards readable and leaves the figure's side bright.
    d.add(
      rect(0, 0, 1280, 720, 0, { fill: d.linear(`0 ${INK.night} .7, .62 ${INK.night} .45, 1 ${INK.night} 0`, 0) }),
      circle(glowAt, 380, 330, { fill: d.radial(`0 ${RAMPS[tone][1]} .5, 1 ${RAMPS[tone][2]} 0`) }),
    );
  });

const TWO = TRACK_TONES.slice(0, 2);
/**
 * Read by the same index as the tones and `TRACK_TONES`, so the three lists must keep one order
 * and hold at least three entries.
 */
const TRACK_SIGNS = ['rosa-shield', 'queen-crown', 'cut-diamond'] as const;
const SIGN_TONES: readonly Material[] = ['silver', 'gold', 'rose'];

/** The heads of the tracks, at the ladder's left. */
export const trackHeads = (tracks: 2 | 3, strength = 0.9): Art =>
  draw(144, RUNG[1], (d) => {
    // The space under the heading is divided evenly among the tracks.
    const height = (d.h - RUNG_HEAD) / tracks;
    // Three tracks have less height apiece, so their signs shrink to leave room for the names: 6 +
    // 56 = 62 ends above the free name at 70, and 6 + 92 = 98 above the one at 112.
    const size = tracks === 2 ? 92 : 56;
    d.add(bands(d, TRACK_TONES.slice(0, tracks), strength));
    for (let i = 0; i < tracks; i++) {
      const top = RUNG_HEAD + i * height + 6;
      d.add(
        circle(72, top + size / 2, size * 0.7, { fill: d.radial(`0 ${RAMPS[TRACK_TONES[i]!][1]} .6, 1 #000 0`) }),
        raised(d, TRACK_SIGNS[i]!, SIGN_TONES[i]!, 72 - size / 2, top, size),
      );
    }
    d.add(gilded(d, box(2, 2, d.w - 4, d.h - 4, 8), 3));
  });

/** A crest between two wings. */
const crest = (shape: string, tone: Material): Art =>
  draw(300, 120, (d) => {
    // Drawn once for the right side, x 162 to 266. The mirrored copy maps x to 300 - x and so
    // covers 34 to 138.
    const wing = raised(d, 'feathered-wing', 'gold', 162, 8, 104);
    d.add(
      ellipse(150, 60, 150, 60, { fill: d.radial(`0 ${RAMPS[tone][1]} .55, 1 ${RAMPS[tone][2]} 0`) }),
      wing,
      g({ transform: 'translate(300 0) scale(-1 1)' }, wing),
      raised(d, shape, tone, 100, 10, 100),
    );
  });

export const namePlate = (): Art => draw(300, 72, (d) => d.add(ribbonShape(d, 0, 4, 300)));

const banner = (shape: string, tone: Material): Art =>
  draw(320, 500, (d) => {
    const tones = RAMPS[tone];
    // The clip holds the rays, which reach 230 from x 160 and would cross the edges, inside the
    // rounded frame. The emblem shares their centre, as 55 + 210 / 2 = 160 and 35 + 105 = 140. The
    // dark lower part begins at 270, behind the list of privileges, and the rim comes last to
    // cover the clipped edge.
    d.add(
      g(
        { 'clip-path': d.clip(rect(3, 3, 314, 494, 12)) },
        rect(0, 0, 320, 500, 0, { fill: d.radial(`0 ${tones[2]}, .6 ${tones[3]}, 1 ${INK.night}`, 0.5, 0.28, 0.8) }),
        at(160, 140, rays(0.3, tones, 18, 230, 12, 3)),
        rect(0, 270, 320, 230, 0, { fill: d.linear(`0 ${INK.night} 0, .25 ${INK.night} .8, 1 ${INK.night} .9`) }),
      ),
      raised(d, shape, tone === 'amber' ? 'gold' : 'rose', 55, 35, 210),
      gilded(d, box(3, 3, 314, 494, 12), 4),
    );
  });

export const levelMedal = medallion('laurel-crown', 'ruby');

/**
 * Several names share one look but are drawn separately, so one can change alone. The crest p1.png
 * is 300 by 120 and shows at 360 by 144, the same proportions.
 */
export const skins: Record<string, Art> = {
  'bj_1.png': backdrop('ember', 8, 'amber', 1130),
  'rc_bj_1.png': backdrop('abyss', 30, 'violet', 1130),
  'nbg_1.png': backdrop('dusk', 11, 'amber', 760),
  'p1.png': crest('rosa-shield', 'ruby'),
  'p2.png': medallion('queen-crown', 'ruby'),
  'p3.png': medallion('open-treasure-chest', 'sapphire'),
  'slogan_1.png': crest('rosa-shield', 'ruby'),
  'rc_slogan_1.png': crest('moon', 'violet'),
  'feiyue.png': namePlate(),
  'xiaoye.png': namePlate(),
  'bg1_x.png': column(TWO),
  'n_bg1_x.png': column(TWO),
  'qm2.png': column(TRACK_TONES),
  'lanmu2.png': grandColumn(TWO),
  'n_lanmu2.png': grandColumn(TWO),
  'qm3.png': grandColumn(TRACK_TONES),
  'n24_x.png': trackHeads(2),
  'n_n24_x.png': trackHeads(2),
  'n_n24_x-1.png': trackHeads(2, 0.5),
  'lanmu_x.png': draw(876, 116, (d) => d.add(panelBody(d, 'plain', [8, 8, 860, 100]))),
  'new_ty.png': dialog(816, 536, 'ink'),
  'zhanlinggoumai.png': banner('queen-crown', 'amber'),
  'zhanlinggoumai2.png': banner('queen-crown', 'amber'),
  'zhanlinggoumai3.png': banner('queen-crown', 'amber'),
  'zhanlinggoumai4.png': banner('cut-diamond', 'violet'),
};
