/*
 * Paints the pictures of one event from a theme: a scene, a tone that picks a colour ramp, and an
 * emblem shape. `summonPictures` runs a small painter for each picture, gathers the results under
 * bare names and then turns those names into file paths. Sizes that the main window also lays out
 * come from `./lobby`, so plates and buttons match the boxes there. The element signs take nothing
 * from the theme, so two events get equal copies in their own folders.
 */
import { type ButtonLook, box, gilded, panelBody, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { sigil } from '#content/art/light';
import { INK, RAMPS } from '#content/art/palette';
import { emblem, inlay, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { ACTION, BAR, INFO } from './lobby';

/** What a boss-summon event looks like. */
export interface SummonTheme {
  /**
   * Used for the full ground and again for the banner, each with its own overrides.
   */
  land: SceneOptions;
  tone: Material;
  /** The event's emblem. */
  shape: string;
}

/**
 * The position is the key: entry i is painted as `nd${i + 1}`, so 'flame' is nd1 and 'moon' is
 * nd8. Inserting or moving an entry renames the pictures after it.
 */
const ELEMENTS = [
  ['flame', 'ruby'],
  ['water-drop', 'sapphire'],
  ['focused-lightning', 'amber'],
  ['whirlwind', 'aqua'],
  ['stone-pile', 'bronze'],
  ['three-leaves', 'jade'],
  ['sun', 'gold'],
  ['moon', 'violet'],
] as const;

/** The place where bosses appear: a circle of signs on the ground. */
const stageGround = ({ land, tone }: SummonTheme): Art =>
  draw(1280, 720, (d) => {
    // The theme is spread last, so a `vignette` of its own replaces the 0.35.
    paintScene(d, { vignette: 0.35, ...land });
    // Painted back to front. The sign is squeezed to 27% of its height, which makes a flat circle
    // look as if it lay on the ground.
    d.add(
      rect(0, 0, 1280, 720, 0, {
        fill: d.linear(`0 ${INK.night} .5, .25 ${INK.night} 0, .6 ${INK.night} .1, 1 ${INK.night} .85`),
      }),
      ellipse(640, 512, 300, 78, { fill: INK.night, opacity: 0.5 }),
      g({ transform: 'translate(640 510) scale(1 0.27)' }, sigil(d, RAMPS[tone], 270, 0.04)),
      ellipse(640, 500, 230, 130, { fill: d.radial(`0 ${RAMPS[tone][1]} .4, 1 ${RAMPS[tone][2]} 0`) }),
      sparks(d, 34),
    );
  });

const plate = (w: number, h: number): Art => draw(w, h, (d) => d.add(panelBody(d, 'tooltip', [4, 4, w - 8, h - 8])));

/**
 * `plaque` accepts just the button looks listed here; another look needs an entry first.
 */
const PLATES: Readonly<Record<'gold' | 'red' | 'dark', Material>> = { gold: 'amber', red: 'ruby', dark: 'steel' };

/** A wide plaque with a sign at its left. */
function plaque([w, h]: readonly [number, number], look: ButtonLook & keyof typeof PLATES, sign = ''): Art {
  // The sign is 52 high and centred: at a height of 84 it starts at 84 / 2 - 26 = 16 and ends at
  // 68. An empty `sign` adds nothing.
  return draw(w, h, (d) => {
    // The corner shrinks on low plaques: a height of 84 gives 14, a height of 50 gives 12.5.
    const edge = scooped(3, 3, w - 6, h - 6, Math.min(14, h / 4));
    const [, bright, middle, deep] = RAMPS[PLATES[look]];
    d.add(
      path(edge, { fill: d.linear(`0 ${bright}, .5 ${middle}, 1 ${deep}`) }),
      path(box(8, 6, w - 16, h * 0.4, 8), { fill: '#ffffff', opacity: 0.14 }),
      gilded(d, edge, 4),
      sign ? paintedShape(d, sign, { main: RAMPS.paper, trim: RAMPS.gold }, 16, h / 2 - 26, 52) : '',
    );
  });
}

/** Behind the boss's name. */
const namePlate = ({ tone }: SummonTheme): Art =>
  draw(340, 60, (d) => {
    // In a mask black hides and white shows, so the strip and both gold lines fade out together at
    // the two ends.
    const fade = d.mask(rect(0, 0, 340, 60, 0, { fill: d.linear('0 #000, .2 #fff, .8 #fff, 1 #000', 0) }));
    d.add(
      g(
        { mask: fade },
        rect(0, 6, 340, 48, 0, { fill: d.linear(`0 ${RAMPS[tone][3]}, 1 ${INK.night}`) }),
        gilded(d, box(0, 6, 340, 1, 0), 2),
        gilded(d, box(0, 53, 340, 1, 0), 2),
      ),
    );
  });

const elementSign = ([shape, tone]: (typeof ELEMENTS)[number]): Art =>
  draw(72, 72, (d) => d.add(paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.gold }, 6, 6, 60)));

/**
 * The outer stroke reaches 42 + 2 = 44 from the centre, which leaves 2 free inside the 92 square.
 */
const ring = ({ tone }: SummonTheme): Art =>
  draw(92, 92, (d) =>
    d.add(
      circle(46, 46, 42, { fill: d.radial(`0 ${RAMPS[tone][2]}, .7 ${RAMPS[tone][3]}, 1 ${INK.night}`) }),
      circle(46, 46, 42, { fill: 'none', stroke: RAMPS.gold[1], 'stroke-width': 4 }),
      circle(46, 46, 36, { fill: 'none', stroke: RAMPS.gold[3], 'stroke-width': 1.5 }),
    ),
  );

/** Says in the line-up what awaits. */
const challenge = ({ land, tone, shape }: SummonTheme): Art => {
  // Drawn as a picture of its own, so that the scooped edge can clip it. `size` and `trees` follow
  // the spread and win over the theme's values.
  const landscape = draw(420, 120, (d) => paintScene(d, { ...land, size: [420, 120], trees: false }));
  return draw(420, 120, (d) => {
    const edge = scooped(4, 4, 412, 112, 14);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        inlay(landscape, 0, 0),
        rect(0, 0, 420, 120, 0, { fill: INK.night, opacity: 0.4 }),
        emblem(d, shape, RAMPS[tone], 210, 60, 92),
      ),
      gilded(d, edge, 4),
    );
  });
};

/** All pictures of an event, in its folder of skins, and its banner in the line-up window. */
export function summonPictures(folder: string, theme: SummonTheme): Record<string, Art> {
  const pictures: Record<string, Art> = {
    bg_1: stageGround(theme),
    btn_zh1: plaque(ACTION, 'gold', theme.shape),
    btn_tz1: plaque(ACTION, 'red', 'crossed-swords'),
    btn_lq1: plaque([156, 50], 'gold'),
    btn_lq2: plaque([156, 50], 'dark'),
    js_ty: plate(...INFO),
    purse: plate(...BAR),
    name1: namePlate(theme),
    ring: ring(theme),
    img_pbjq: draw(140, 140, (d) => d.add(emblem(d, theme.shape, RAMPS[theme.tone], 70, 70, 100))),
    emblem: draw(72, 72, (d) => d.add(emblem(d, theme.shape, RAMPS[theme.tone], 36, 36, 50))),
    ...Object.fromEntries(ELEMENTS.map((element, i) => [`nd${i + 1}`, elementSign(element)])),
  };
  // With the folder `x`, `ring` becomes `x/ring.png`. The banner lies outside that folder and
  // carries the folder's name in its file name instead.
  return {
    ...Object.fromEntries(Object.entries(pictures).map(([name, art]) => [`${folder}/${name}.png`, art])),
    [`kaizhanxitong/challenge_${folder}.png`]: challenge(theme),
  };
}
