/*
 * Paints the pictures of one board from a single theme: lobby ground, plates, tile frame, entry
 * ground, banner, difficulty posters, node tokens and event signs. `boardPictures` is the way in;
 * it calls one painter for each picture and turns the short names into file paths under the
 * board's folder. The painters share no state: each takes the theme or plain sizes and returns a
 * new drawing. Sizes come from the constants that the lobby's layout also uses, so a picture and
 * the place it fills change together.
 */
import { box, gem, gilded, panelBody, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { INK, RAMPS } from '#content/art/palette';
import { emblem, inlay, poster, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { featureButton } from '#content/art/signIcon';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { HEADER, INFO, STRIP, TILE, TOKEN, TOKEN_FOOT } from './boardSizes';

/** The pictures of a board, of its lobby and of its difficulties, in the colours of each board. */
export interface BoardTheme {
  /**
   * The landscape behind several pictures. Painters copy it and override single options, such as
   * the seed and castle for difficulties or the trees for the banner.
   */
  land: SceneOptions;
  /**
   * A key into `RAMPS`; it colours the gems, the glow and the banner's shape.
   */
  tone: Material;
  /**
   * Name of the shape painted in the middle of the banner.
   */
  emblem: string;
  /** What stands for each difficulty. */
  foes: readonly [shape: string, tone: Material][];
  /** The rim of the tokens. */
  rim: Material;
}

/** Signs of the nodes by kind; those without a sign are steps of the way. */
const SIGNS: Readonly<Record<number, readonly [shape: string, main: Material, ground: Material]>> = {
  3: ['crossed-swords', 'steel', 'ruby'],
  4: ['horned-skull', 'paper', 'violet'],
  5: ['crowned-skull', 'gold', 'ink'],
  7: ['present', 'ruby', 'amber'],
  8: ['shop', 'amber', 'jade'],
  9: ['angel-wings', 'frost', 'sapphire'],
};

/** A round stone that lies on the ground; what it stands for rises from it. */
function token(rim: Material, kind: number, isDoubled = false): Art {
  // The canvas must be at least 94 wide, because the shadow below has a radius of 42 + 5 to either
  // side.
  const [w, h] = TOKEN;
  // A kind without a sign gets a null shape and steel colours, so kind 1 becomes a bare stone with
  // nothing rising from it.
  const [shape, main, ground] = SIGNS[kind] ?? [null, 'steel' as const, 'steel' as const];
  return draw(w, h, (d) => {
    // The stone's centre lies `TOKEN_FOOT` above the lower edge. The shadow reaches 11 + 28 = 39
    // below that centre and the glow of a doubled token 60 above it, so a smaller foot or height
    // would cut them off.
    const [x, y, rx, ry] = [w / 2, h - TOKEN_FOOT, 42, 25];
    const [light, bright, middle, deep] = RAMPS[ground];
    // A doubled token has a golden rim in place of the board's own.
    const [edge, , , dark] = RAMPS[isDoubled ? 'gold' : rim];
    // Painted from back to front: shadow, side, top, inlay, shine. The side is the same ellipse as
    // the top but 7 lower, and that offset is what gives the stone its thickness.
    d.add(
      ellipse(x, y + 11, rx + 5, ry + 3, { fill: INK.night, opacity: 0.45 }),
      ellipse(x, y + 7, rx, ry, { fill: dark, stroke: INK.night, 'stroke-width': 2 }),
      ellipse(x, y, rx, ry, { fill: edge, stroke: INK.night, 'stroke-width': 2 }),
      ellipse(x, y, rx - 6, ry - 4, {
        fill: d.radial(`0 ${bright}, .6 ${middle}, 1 ${deep}`),
        stroke: dark,
        'stroke-width': 1.5,
      }),
      ellipse(x, y - 5, rx - 16, ry - 14, { fill: light, opacity: 0.25 }),
    );
    // The glow goes in after the stone and before the sign, so it lights the stone without veiling
    // the sign.
    if (isDoubled) d.add(ellipse(x, y - 20, 46, 40, { fill: d.radial('0 #ffd35a .75, 1 #ff8a2a 0') }));
    if (shape) d.add(paintedShape(d, shape, { main: RAMPS[main], trim: RAMPS.gold }, x - 27, y - 50, 54));
  });
}

/**
 * The kind must be a key of `SIGNS`, since there is no fallback here as there is in `token`.
 */
const eventSign = (kind: number): Art => {
  const [shape, main, ground] = SIGNS[kind]!;
  const look = { main: RAMPS[main], trim: RAMPS.gold };
  return featureButton((d, x, y, side) => paintedShape(d, shape, look, x, y, side), RAMPS[ground], 72);
};

const lobbyGround = ({ land }: BoardTheme): Art =>
  draw(1280, 720, (d) => {
    // The scene has to be painted first, so that the veil and the sparks lie over it. The veil is
    // dark at both ends (.55 and .8) and almost clear between, which keeps titles and doors
    // readable while the landscape stays visible.
    paintScene(d, land);
    d.add(
      rect(0, 0, 1280, 720, 0, {
        fill: d.linear(`0 ${INK.night} .55, .2 ${INK.night} .05, .62 ${INK.night} .1, 1 ${INK.night} .8`),
      }),
      sparks(d, 40),
    );
  });

/**
 * Adding the index to the seed gives each difficulty its own landscape: seed 17 yields 17, 18, 19,
 * and a missing seed counts as 1. The castle is cleared after the spread, so the theme's castle
 * never stands behind the foe. The size equals that of the `nd` loader in the lobby's tile.
 */
const difficulty = ({ land }: BoardTheme, i: number, [shape, tone]: readonly [string, Material]): Art =>
  poster([TILE[0] - 24, 250], { ...land, seed: (land.seed ?? 1) + i, castle: undefined }, 'bottom', (d) =>
    emblem(d, shape, RAMPS[tone], (TILE[0] - 24) / 2, 112, 138),
  );

const tileFrame = ({ tone }: BoardTheme): Art => {
  const [w, h] = TILE;
  return draw(w, h, (d) => {
    // One outline serves both the filling and the gilding, so the gold runs exactly along the
    // border. The inset of 4 leaves room for the line's width.
    const edge = scooped(4, 4, w - 8, h - 8, 16);
    const [, , middle, deep] = RAMPS[tone];
    d.add(
      path(edge, { fill: d.linear(`0 ${deep}, .35 ${INK.base}, 1 ${INK.night}`) }),
      g({ opacity: 0.5 }, ellipse(w / 2, h - 40, w * 0.45, 60, { fill: d.radial(`0 ${middle} .7, 1 ${middle} 0`) })),
      gilded(d, edge, 5),
      gem(d, w / 2, 8, 8, RAMPS[tone]),
      gem(d, w / 2, h - 8, 8, RAMPS[tone]),
    );
  });
};

const entryGround = ({ land, tone }: BoardTheme): Art => {
  // The vignette stands after the spread and so wins over one set in the theme. The landscape is a
  // drawing of its own because it is inlaid below and clipped to the scooped outline.
  const landscape = draw(1100, 640, (d) => paintScene(d, { ...land, vignette: 0.4 }));
  return draw(1100, 640, (d) => {
    const edge = scooped(5, 5, 1090, 630, 22);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        inlay(landscape, 0, 0),
        rect(0, 0, 1100, 640, 0, { fill: d.linear(`0 ${INK.night} .72, .5 ${INK.night} .86, 1 ${INK.night} .95`, 0) }),
      ),
      gilded(d, edge, 6),
      gem(d, 550, 8, 10, RAMPS[tone]),
      gem(d, 550, 632, 10, RAMPS[tone]),
    );
  });
};

/**
 * The panel keeps 4 free on every side, within the size given.
 */
const plate = (w: number, h: number): Art => draw(w, h, (d) => d.add(panelBody(d, 'tooltip', [4, 4, w - 8, h - 8])));

/** Says that the journey begins. */
const banner = ({ tone, emblem: shape, land }: BoardTheme): Art => {
  const landscape = draw(1280, 260, (d) => paintScene(d, { ...land, trees: false, vignette: 0.2 }));
  return draw(1280, 260, (d) => {
    // Black hides and white shows, so the landscape and its dark cover fade out towards both ends
    // of the gradient and are full from .22 to .78. Rays, glow and shape are added outside the
    // masked group and keep their strength.
    const fade = d.mask(rect(0, 0, 1280, 260, 0, { fill: d.linear('0 #000, .22 #fff, .78 #fff, 1 #000', 0) }));
    d.add(
      g({ mask: fade }, inlay(landscape, 0, 0), rect(0, 0, 1280, 260, 0, { fill: INK.night, opacity: 0.45 })),
      g({ opacity: 0.6 }, rays(d, 640, 120, 300, RAMPS.gold, 22)),
      circle(640, 118, 92, { fill: d.radial(`0 ${RAMPS[tone][1]} .8, 1 ${RAMPS[tone][2]} 0`) }),
      paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.gold }, 570, 40, 140),
      gilded(d, box(160, 6, 960, 1, 0), 3, 0.8),
      gilded(d, box(160, 252, 960, 1, 0), 3, 0.8),
    );
  });
};

/** All of them for one board, in its folder of skins. */
export function boardPictures(folder: string, theme: BoardTheme): Record<string, Art> {
  // Kind 1 has no sign and must be added by hand to get a token. The keys of `SIGNS` come back as
  // strings, hence the conversion; the list is 1, 3, 4, 5, 7, 8, 9.
  const kinds = [1, ...Object.keys(SIGNS).map(Number)];
  // Foes are counted from 1, so the first becomes `nd_1`. Kind 7 has a token but no event sign,
  // and kind 3 has a second, doubled token. A new kind in `SIGNS` gets its token by itself, but an
  // event sign only if it is added to the list here.
  const pictures: Record<string, Art> = {
    bg_01: lobbyGround(theme),
    ty_01: plate(...INFO),
    ty_02: plate(...STRIP),
    ty_03: tileFrame(theme),
    ty_04: entryGround(theme),
    tilik: plate(...HEADER),
    ks1: banner(theme),
    ...Object.fromEntries(theme.foes.map((foe, i) => [`nd_${i + 1}`, difficulty(theme, i, foe)])),
    ...Object.fromEntries(kinds.map((kind) => [`gz_${kind}`, token(theme.rim, kind)])),
    gz_3_1: token(theme.rim, 3, true),
    ...Object.fromEntries([3, 4, 5, 8, 9].map((kind) => [`sj_${kind}`, eventSign(kind)])),
  };
  // The short names get folder and ending here, so `bg_01` in folder `sands` becomes
  // `sands/bg_01.png`. Boards need different folders, or their pictures would replace each other
  // when merged.
  return Object.fromEntries(Object.entries(pictures).map(([name, art]) => [`${folder}/${name}.png`, art]));
}
