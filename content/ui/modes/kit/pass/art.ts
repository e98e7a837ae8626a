/*
 * Paints the pictures of a mode's pass from a landscape, an emblem and a colour, and returns them
 * keyed by their path in a skin folder. The free track and the task card take the theme's colour,
 * while the golden track has the fixed `GOLDEN`, so a theme in that same colour would make the
 * tracks look alike. `card` and `rung` are shared painters, called with different sizes and
 * colours. The column ends come from `./sizes`, where the layout reads them as well.
 */
import { box, gem, gilded, panelBody, ribbonShape, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { INK, RAMPS } from '#content/art/palette';
import { emblem, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, type Drawing, draw, ellipse, g, path, rect } from '#content/art/svg';
import { raised } from '#content/ui/kit/pass/art';
import { CARD, HEAD, LEVEL, PLATE, ROW, TASK } from './sizes';

/** What the passes of the modes look like, each in the colours of its event. */
export interface PassTheme {
  land: SceneOptions;
  /** The mode's emblem, and its colour on cards and the free track. */
  shape: string;
  tone: Material;
}

/** The colour of the golden track. */
const GOLDEN = 'amber';

/**
 * Used for both the clip and the rim of a card, so the two coincide. The inset of 2 turns 212 by
 * 398 into 208 by 394.
 */
const whole = ([w, h]: readonly [number, number]) => scooped(2, 2, w - 4, h - 4, 10);

/** Dark behind the lists, light behind the figure. */
const ground = ({ land, tone }: PassTheme): Art =>
  draw(1280, 720, (d) => {
    paintScene(d, { vignette: 0.4, ...land });
    // The veil thins from left to right, .78 to .1, because the lists stand at the left; the glow
    // is centred at 1070, where the figure stands.
    d.add(
      rect(0, 0, 1280, 720, 0, { fill: d.linear(`0 ${INK.night} .78, .6 ${INK.night} .55, .85 ${INK.night} .1`, 0) }),
      circle(1070, 390, 320, { fill: d.radial(`0 ${RAMPS[tone][1]} .5, 1 ${RAMPS[tone][2]} 0`) }),
      sparks(d, 26),
    );
  });

/** A framed field with the light of a colour in it. */
const card = (size: readonly [number, number], tone: Material, paint: (d: Drawing) => string = () => ''): Art =>
  draw(...size, (d) =>
    d.add(
      g(
        { 'clip-path': d.clip(path(whole(size))) },
        rect(0, 0, ...size, 0, { fill: d.linear(`0 ${RAMPS[tone][3]}, .55 ${INK.base}, 1 ${INK.night}`) }),
        paint(d),
      ),
      gilded(d, whole(size), 3),
    ),
  );

const levelCard = ({ tone }: PassTheme): Art =>
  card(HEAD, tone, (d) =>
    ellipse(HEAD[0] / 2, 58, 110, 80, { fill: d.radial(`0 ${RAMPS[tone][1]} .55, 1 ${RAMPS[tone][2]} 0`) }),
  );

/**
 * The emblem ends at 215 (140 + 150 / 2), just above the advertised reward, which the layout
 * starts at 226.
 */
const trackCard = ({ shape }: PassTheme): Art =>
  card(CARD, GOLDEN, (d) => emblem(d, shape, RAMPS.gold, CARD[0] / 2, 140, 150));

const taskCard = ({ tone }: PassTheme): Art =>
  card(CARD, tone, (d) => emblem(d, 'scroll-unfurled', RAMPS.paper, CARD[0] / 2, 130, 140));

/**
 * Both states fill the same square, as the layout puts the two loaders in one place.
 */
const padlock = (isOpen: boolean): Art =>
  draw(64, 64, (d) => d.add(raised(d, isOpen ? 'padlock-open' : 'padlock', isOpen ? 'jade' : 'gold', 4, 4, 56)));

/** A level: its number on a tag, then the fields of the two tracks. */
function rung({ tone }: PassTheme, height: number, isGrand: boolean): Art {
  const width = ROW[0];
  // Opacity at the left end of a track's light; at the right end it is 0.6 of this, so 0.95 falls
  // to 0.57 and 0.6 to 0.36.
  const strength = isGrand ? 0.95 : 0.6;
  // A tag pointing right: with `LEVEL` at 92 its edges run straight to 76 and meet at 92, halfway
  // down.
  const tag = `M0 0H${LEVEL - 16}L${LEVEL} ${height / 2}L${LEVEL - 16} ${height}H0Z`;
  return draw(width, height, (d) => {
    const edge = box(2, 2, width - 4, height - 4, 9);
    const light = (material: Material) =>
      d.linear(`0 ${RAMPS[material][3]} ${strength}, 1 ${RAMPS[material][2]} ${strength * 0.6}`, 0);
    // Both tracks are painted before the tag, which lies over the free one up to `LEVEL`. Rim and
    // gem follow outside the clip; the gem sits on the seam between the tracks, and the empty
    // string adds nothing to ordinary levels.
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, width, height, 0, { fill: INK.deep, opacity: 0.9 }),
        rect(0, 0, PLATE, height, 0, { fill: light(tone) }),
        rect(PLATE, 0, width - PLATE, height, 0, { fill: light(GOLDEN) }),
        path(tag, { fill: d.linear(`0 ${INK.light}, 1 ${INK.base}`), stroke: RAMPS.gold[2], 'stroke-width': 1.5 }),
      ),
      gilded(d, edge, isGrand ? 4 : 1.4, isGrand ? 1 : 0.6),
      isGrand ? gem(d, PLATE, 5, 6, RAMPS.ruby) : '',
    );
  });
}

/** The names of the tracks stand on it. */
const heads = ({ tone }: PassTheme): Art =>
  draw(ROW[0], 40, (d) =>
    d.add(
      g(
        { 'clip-path': d.clip(path(box(1, 1, ROW[0] - 2, 38, 8))) },
        rect(0, 0, ROW[0], 40, 0, { fill: INK.base }),
        rect(LEVEL, 0, PLATE - LEVEL, 40, 0, { fill: RAMPS[tone][2], opacity: 0.8 }),
        rect(PLATE, 0, ROW[0] - PLATE, 40, 0, { fill: RAMPS[GOLDEN][2], opacity: 0.8 }),
      ),
      gilded(d, box(1, 1, ROW[0] - 2, 38, 8), 2),
    ),
  );

const taskRow = (tone: Material | undefined): Art =>
  draw(...TASK, (d) => {
    // The margin of 8 on each side lies outside the row: the layout makes the row 16 smaller and
    // shifts the picture by -8.
    d.add(panelBody(d, 'plain', [8, 8, TASK[0] - 16, TASK[1] - 16]));
    // Without a tone the plain panel is the whole picture; with one, a coloured light and a rim
    // are laid over it.
    if (!tone) return;
    const edge = box(9, 9, TASK[0] - 18, TASK[1] - 18, 9);
    d.add(
      path(edge, { fill: d.linear(`0 ${RAMPS[tone][2]} .65, .6 ${RAMPS[tone][3]} .25, 1 ${RAMPS[tone][3]} 0`, 0) }),
      gilded(d, edge, 2),
    );
  });

/** The emblem between two wings: the title of the pass. */
const crest = ({ shape, tone }: PassTheme): Art =>
  draw(390, 110, (d) => {
    // Drawn once and used twice. The mirroring maps x to 390 - x, so the wing from 218 to 318
    // appears again from 72 to 172. The emblem, 145 to 245, is added last and covers the inner
    // ends of both.
    const wing = raised(d, 'feathered-wing', 'gold', 218, 4, 100);
    d.add(
      ellipse(195, 55, 180, 55, { fill: d.radial(`0 ${RAMPS[tone][1]} .6, 1 ${RAMPS[tone][2]} 0`) }),
      wing,
      g({ transform: 'translate(390 0) scale(-1 1)' }, wing),
      raised(d, shape, tone, 145, 5, 100),
    );
  });

const banner = ({ land, shape, tone }: PassTheme): Art =>
  draw(320, 500, (d) => {
    // `castle` comes after the spread so that it drops a castle the theme sets; `vignette` comes
    // before it and can be overridden.
    paintScene(d, { vignette: 0.5, ...land, castle: undefined });
    d.add(
      emblem(d, shape, RAMPS[tone], 160, 150, 200),
      rect(0, 250, 320, 250, 0, { fill: d.linear(`0 ${INK.night} 0, .3 ${INK.night} .85, 1 ${INK.night} .95`) }),
      gilded(d, box(3, 3, 314, 494, 12), 5),
    );
  });

/** The pictures of a mode's pass in a folder of skins. */
export function passPictures(folder: string, theme: PassTheme): Record<string, Art> {
  // The keys become file names. The two heights given to `rung`, `ROW[1]` and 100, must equal
  // those of the ordinary and the grand level in the layout.
  const pictures = {
    bg: ground(theme),
    dengji_x: levelCard(theme),
    n25_x: trackCard(theme),
    n26_x: padlock(true),
    'n26_x-1': padlock(false),
    bg_9: heads(theme),
    bg1_x: rung(theme, ROW[1], false),
    n4: rung(theme, 100, true),
    a: taskCard(theme),
    lanmu_x: taskRow(undefined),
    lanmu_x1: taskRow(GOLDEN),
    zl1: draw(44, 44, (d) => d.add(raised(d, theme.shape, theme.tone, 2, 2, 40))),
    zl2: draw(44, 44, (d) => d.add(raised(d, 'scroll-unfurled', 'paper', 2, 2, 40))),
    crest: crest(theme),
    plate: draw(300, 72, (d) => d.add(ribbonShape(d, 0, 4, 300))),
    zhanlinggoumai: banner(theme),
  };
  return Object.fromEntries(Object.entries(pictures).map(([name, art]) => [`${folder}/${name}.png`, art]));
}
