/*
 * Turns a theme of one landscape, one colour and two character numbers into the drawings of a
 * partners window, keyed by their path in a skin folder. The painters build strings of markup that
 * are laid down in order, so a later string covers an earlier one. `framed` gives the cards, the
 * board and the community picture their clipped edge and rim. Three sizes come from `./sizes`,
 * which the layout reads too, so a change there moves pictures and controls together.
 */
import { box, gem, gilded, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { GOLD, INK, RAMPS } from '#content/art/palette';
import { emblem, inlay, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { characterFigures } from '#content/art/series';
import { type Art, circle, type Drawing, draw, ellipse, g, path, rect } from '#content/art/svg';
import { raised } from '#content/ui/kit/pass/art';
import { BOARD, CARD, ROW } from './sizes';

/** What the partners of a mode look like. */
export interface PartnerTheme {
  /**
   * Spread after a painter's own defaults: a `vignette` set here replaces the 0.5 of the ground
   * and the 0.3 of the community picture.
   */
  land: SceneOptions;
  tone: Material;
  /** Two characters who have made a pact. */
  couple: readonly [number, number];
}

/**
 * Built once when the module loads and shared by all themes; `couple` looks a figure up by its
 * bare number.
 */
const figures = characterFigures('{}', 300, 420);

/**
 * The second figure is shifted by half the drawn width of 300, so the two overlap, and it is added
 * last and stands in front. At scale 0.52 the shift is 78. Both numbers must exist in `figures`,
 * as `!` checks nothing at run time.
 */
const couple = ({ couple: [one, other] }: PartnerTheme, x: number, y: number, scale: number) =>
  inlay(figures[one]!, x, y, scale) + inlay(figures[other]!, x + 150 * scale, y, scale);

const framed = (size: readonly [number, number], paint: (d: Drawing) => string): Art =>
  draw(...size, (d) => {
    // The rim is added after the clipped group, so it covers the cut edge and is not cut itself.
    const edge = scooped(3, 3, size[0] - 6, size[1] - 6, 14);
    d.add(g({ 'clip-path': d.clip(path(edge)) }, paint(d)), gilded(d, edge, 4));
  });

const ground = (theme: PartnerTheme): Art =>
  draw(1280, 720, (d) => {
    paintScene(d, { vignette: 0.5, ...theme.land });
    // The veil darkens the scene only; the sparks come after it and keep their brightness.
    d.add(rect(0, 0, 1280, 720, 0, { fill: INK.night, opacity: 0.35 }), sparks(d, 34, RAMPS[theme.tone][0]));
  });

/** The card of one's own pact, dark below `foot`. */
const card = (theme: PartnerTheme, foot: number): Art =>
  framed(CARD, (d) => {
    const [w, h] = CARD;
    const [, bright, middle, deep] = RAMPS[theme.tone];
    // The fade reaches its full dark exactly at `foot`: for 222 it runs from 162 to 222. Its
    // rectangle is as high as the card and so overshoots the bottom, where the clip of `framed`
    // cuts it.
    return [
      rect(0, 0, w, h, 0, { fill: d.linear(`0 ${middle}, .45 ${deep}, 1 ${INK.night}`) }),
      g({ opacity: 0.6 }, rays(d, w / 2, 120, w * 0.7, RAMPS[theme.tone])),
      couple(theme, 32, 14, 0.52),
      rect(0, foot - 60, w, h, 0, { fill: d.along(`0 ${INK.night} 0, 1 ${INK.night} .9`, 0, foot - 60, 0, foot) }),
      rect(20, foot + 2, w - 40, 2, 0, { fill: bright, opacity: 0.7 }),
    ].join('');
  });

const board = ({ tone }: PartnerTheme): Art =>
  framed(BOARD, (d) => {
    const [w, h] = BOARD;
    return (
      rect(0, 0, w, h, 0, { fill: d.linear(`0 ${INK.base} .94, 1 ${INK.night} .94`) }) +
      g({ opacity: 0.13 }, emblem(d, 'linked-rings', RAMPS[tone], w / 2, 350, 420)) +
      rect(0, 0, w, 62, 0, { fill: d.linear(`0 ${RAMPS[tone][2]} .85, 1 ${RAMPS[tone][3]} .9`) }) +
      rect(0, 61, w, 2, 0, { fill: GOLD.middle })
    );
  });

const row = ({ tone }: PartnerTheme): Art =>
  draw(...ROW, (d) => {
    const [w, h] = ROW;
    // The medallion has its centre at 44, 42 and a radius of 32, so it ends at 76 and leaves the
    // text of the layout, which starts at 96, free.
    const edge = box(2, 2, w - 4, h - 4, 10);
    d.add(
      path(edge, { fill: d.linear(`0 ${RAMPS[tone][3]} .9, .5 ${INK.base} .9, 1 ${INK.deep} .9`, 0) }),
      gilded(d, edge, 1.6, 0.7),
      circle(h / 2 + 2, h / 2, 32, { fill: d.radial(`0 ${RAMPS[tone][2]}, 1 ${INK.deep}`), stroke: GOLD.middle }),
      raised(d, 'linked-rings', 'gold', h / 2 - 20, h / 2 - 22, 44),
    );
  });

const nobody = ({ tone }: PartnerTheme): Art =>
  draw(240, 240, (d) =>
    d.add(
      ellipse(120, 210, 90, 14, { fill: d.radial('0 #000 .5, 1 #000 0') }),
      g({ opacity: 0.85 }, emblem(d, 'linked-rings', RAMPS[tone], 120, 120, 170)),
    ),
  );

const community = (theme: PartnerTheme): Art =>
  framed([1000, 610], (d) => {
    // `moon` stands after the spread so that it removes a moon the theme asks for, while the
    // theme's `vignette` still wins over 0.3.
    const inside = draw(1000, 610, (scene) => paintScene(scene, { vignette: 0.3, ...theme.land, moon: undefined }));
    return [
      inlay(inside, 0, 0),
      g({ opacity: 0.7 }, rays(d, 230, 300, 380, RAMPS[theme.tone])),
      couple(theme, 10, 90, 1.1),
      rect(430, 110, 550, 390, 18, { fill: INK.night, opacity: 0.72 }),
      gilded(d, box(430, 110, 550, 390, 18), 2.5),
      gem(d, 705, 110, 8, RAMPS[theme.tone]),
    ].join('');
  });

/** The pictures of a mode's partners in a folder of skins. */
export const partnerPictures = (folder: string, theme: PartnerTheme): Record<string, Art> =>
  Object.fromEntries(
    Object.entries({
      tz_ty: ground(theme),
      img_kd2: card(theme, 222),
      img_lj: card(theme, 206),
      img_kd4: board(theme),
      img_tsd2: row(theme),
      img_tck: nobody(theme),
      img_yhjs: community(theme),
    }).map(([name, art]) => [`${folder}/${name}.png`, art]),
  );
