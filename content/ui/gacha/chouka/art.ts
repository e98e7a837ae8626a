/*
 * Paints the pictures of the prayer screens: characters and pets, wide backgrounds, text plates,
 * banners, tabs and button frames. The small helpers return SVG text for a drawing they are given,
 * while the builders of type Art open their own drawing with a fixed or passed size. Several
 * builders take a callback for the subject, so one frame serves many pictures. Within a drawing,
 * later pieces cover earlier ones, which makes the order of the arguments to d.add matter.
 */
import { starField, starRow } from '#content/art/cards';
import { box, gem, gilded, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { at, halo, sigil } from '#content/art/light';
import { INK, RAMPS, type Ramp } from '#content/art/palette';
import { placed, standing } from '#content/art/portrait';
import { inlay, rays } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { outline } from '#content/art/shapes';
import { type Art, circle, type Drawing, draw, g, path, rect } from '#content/art/svg';
import heroes from '#content/skeletons/heroes';
import pets from '#content/skeletons/pets';
import portraits from '#content/skeletons/portraits';
import { bodyOf, type Character, clothOf, portraitOf } from '#content/tables/kit/cast';
import { toneOf } from '#content/ui/roles/juese/art';

export const STANDEE = [176, 380] as const;
export const TAB = [244, 76] as const;
/**
 * Height in figure pixels at which `figure` puts the upper edge of the picture. Up is negative.
 */
const HEAD_TOP = -1270;

/** A character from the head down, `span` figure pixels across the picture. */
export function figure(d: Drawing, one: { id: number }, span: number): string {
  // The `!` only satisfies the type checker; a character without a portrait skeleton ending in
  // `_1` would pass undefined on to `placed`.
  const actor = portraits.find(({ name }) => name === `${portraitOf(one)}_1`)!;
  // The picture shows span × h / w figure pixels in height, and half of that below HEAD_TOP is its
  // middle. For a 176 × 380 standee with span 470 that is about 1015 high, so the middle lies near
  // -763.
  return placed(d, actor, 0, HEAD_TOP + (span * d.h) / d.w / 2, span);
}

/** For the right end of a tab. The small figure, since the painter fails on a portrait that is cropped so closely. */
export function tabFace(one: { id: number }): string {
  const actor = heroes.find(({ name }) => name === String(bodyOf(one)))!;
  return inlay(standing(actor, 200, 200), 88, -14);
}

/**
 * Pets are looked up by clothOf, unlike the characters above, which go through portraitOf or
 * bodyOf.
 */
export const beast = (d: Drawing, pet: { id: number }, span: number, y = -70): string =>
  placed(d, pets.find(({ name }) => name === String(clothOf(pet)))!, 6, y, span);

/** A landscape with a wheel of light at `x`. */
export const vista = (land: SceneOptions, tones: Ramp, x: number, more: (d: Drawing) => string = () => ''): Art =>
  draw(1280, 720, (d) => {
    // Paints straight into the drawing, so it has to run before d.add for the tint, the wheel and
    // the stars to lie on top. `land` is spread last and can override the trees and the vignette.
    paintScene(d, { trees: false, vignette: 0.5, ...land });
    d.add(
      rect(0, 0, 1280, 720, 0, { fill: d.linear(`0 ${INK.night} .6, .5 ${tones[3]} .25, 1 ${tones[3]} .1`, 0) }),
      g({ opacity: 0.55 }, rays(d, x, 330, 640, tones, 22), at(x, 330, sigil(d, tones, 300, 15))),
      starField(1280, 720, 70, tones[0], 9),
      more(d),
    );
  });

/** The night sky behind cards and reveals. */
export const nebula = (tones: Ramp, more: (d: Drawing) => string = () => ''): Art =>
  draw(1280, 720, (d) =>
    d.add(
      rect(0, 0, 1280, 720, 0, { fill: d.radial(`0 ${tones[3]}, .6 ${INK.deep}, 1 ${INK.night}`, 0.5, 0.5, 0.75) }),
      at(240, 560, halo(d, tones, 520, 260, 0.2)),
      at(1080, 140, halo(d, tones, 480, 240, 0.2)),
      starField(1280, 720, 220, tones[0], 7),
      more(d),
    ),
  );

/** The plate that carries a page's texts, 450 × 400. */
export const tablet = (tones: Ramp, sign: string): Art =>
  draw(450, 400, (d) => {
    // Serves as both fill and gilded border. Its lower edge is at 8 + 384 = 392, and the gem at
    // (225, 390) sits on the middle of it.
    const edge = scooped(8, 8, 434, 384, 22);
    d.add(
      path(edge, { fill: d.linear(`0 ${tones[3]} .92, 1 ${INK.night} .86`) }),
      path(outline(sign), { transform: 'translate(97 100) scale(.5)', fill: tones[1], opacity: 0.08 }),
      gilded(d, edge, 3),
      gem(d, 225, 390, 8, tones),
    );
  });

/** The winged banner of a page's name, 450 × 150. */
export const heading = (tones: Ramp, stars: number): Art =>
  draw(450, 150, (d) => {
    // Its top edge at y 48 meets the bottom of the tag. It is drawn after the wings and hides
    // their inner ends.
    const banner = 'M44 48H406L432 89L406 130H44L18 89z';
    // Painted once at x 372 to 448; the mirrored copy maps x to 450 - x and so covers 2 to 78.
    const wing = paintedShape(d, 'feathered-wing', { main: RAMPS.gold }, 372, 0, 76);
    // Drawn just when there are stars; with 0 the banner stands without it.
    const tag = 'M96 6H354L368 48H82z';
    d.add(
      wing,
      g({ transform: 'translate(450 0) scale(-1 1)' }, wing),
      stars ? path(tag, { fill: tones[3] }) + gilded(d, tag, 2) : '',
      path(banner, { fill: d.linear(`0 ${tones[2]}, 1 ${tones[3]}`) }),
      gilded(d, banner, 4),
      starRow(225, 133, stars, 30),
    );
  });

export const standee = (one: Character, [w, h]: readonly [number, number] = STANDEE): Art =>
  draw(w, h, (d) => {
    const tones = toneOf(one.element);
    // Clips the background, the figure and the shade. The border is drawn outside the clipped
    // group, which would otherwise cut off the outer half of its line.
    const edge = scooped(4, 4, w - 8, h - 8, 14);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, w, h, 0, { fill: d.linear(`0 ${tones[3]}, .6 ${tones[2]}`) }),
        rays(d, w / 2, 90, 240, tones),
        figure(d, one, 470),
        rect(0, h - 130, w, 130, 0, { fill: d.linear(`0 ${tones[3]} 0, .5 ${tones[3]} .9, 1 ${INK.night}`) }),
      ),
      gilded(d, edge, 4),
      starRow(w / 2, h - 68, one.star),
    );
  });

/** A pool's tab with a picture at its right; the selected one is longer, brighter and gilded. */
export const tab = (tones: Ramp, isSelected: boolean, subject: (d: Drawing) => string): Art =>
  draw(...TAB, (d) => {
    // The selected outline runs to a point at x 241, the plain box ends at 222. A dark gradient
    // over the subject fades out at 0.8 of the width, so the texts at the left stay readable and
    // the picture shows at the right.
    const edge = isSelected ? 'M3 4H226L241 38L226 72H3z' : box(3, 5, 219, 66, 6);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, ...TAB, 0, { fill: d.linear(`0 ${tones[3]}, 1 ${tones[isSelected ? 1 : 2]}`, 0) }),
        subject(d),
        rect(0, 0, ...TAB, 0, {
          fill: d.linear(`0 ${tones[isSelected ? 2 : 3]} .8, .6 ${tones[3]} .6, .8 ${tones[3]} 0`, 0),
        }),
        isSelected ? '' : rect(0, 0, ...TAB, 0, { fill: INK.night, opacity: 0.35 }),
      ),
      isSelected ? gilded(d, edge, 4) : path(edge, { fill: 'none', stroke: tones[2], 'stroke-width': 1.5 }),
    );
  });

/**
 * Two crossing lines of length 2r whose thickness follows the size: r 13 gives arms 26 long and 5
 * thick.
 */
export const plus = (d: Drawing, x: number, y: number, r: number): string =>
  gilded(d, `M${x - r} ${y}h${2 * r}M${x} ${y - r}v${2 * r}`, r / 2.6);

/** The frame of the buttons at the foot of a page, 300 × 104: a socket and a plate for the caption. */
export const socketPlate = (content: (d: Drawing) => string): Art =>
  draw(300, 104, (d) => {
    // Begins at x 70, under the socket. The content is added last, so a disc reaching from 8 to 96
    // covers this end.
    const plate = 'M70 24H274L294 52L274 80H70z';
    d.add(path(plate, { fill: d.linear(`0 ${INK.raised}, 1 ${INK.deep}`) }), gilded(d, plate, 2.5), content(d));
  });

/**
 * The arc stops 0.1 above its start because SVG drops an arc whose two ends coincide; `z` closes
 * the remaining gap.
 */
export const disc = (d: Drawing, tones: Ramp): string =>
  circle(52, 52, 44, { fill: d.radial(`0 ${tones[2]}, 1 ${tones[3]}`) }) + gilded(d, 'M8 52a44 44 0 1 0 0 -.1z', 4);

/**
 * The 60 px sign at (22, 22) has its middle at (52, 52), the same as the disc.
 */
export const signPlate = (sign: string, tones: Ramp): Art =>
  socketPlate((d) => disc(d, tones) + paintedShape(d, sign, { main: RAMPS.gold }, 22, 22, 60));
