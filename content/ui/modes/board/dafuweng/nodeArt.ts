/*
 * Paints the pictures for the windows of the nodes: foes, blessings, curses, questions, the shop
 * and the end of a run. `nodePictures` makes the set for one board from its theme, a folder and a
 * seed, while `ratingPictures` is made once when the module loads and depends on no board. Grounds
 * with a landscape are painted in two steps: the scene becomes a drawing of its own, which is then
 * inlaid, clipped to the frame's outline and darkened. Several sizes must agree with the loaders
 * in the layouts, partly through shared constants and partly as repeated numbers.
 */
import { box, gem, gilded, panelBody, ribbonShape, scooped } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { paintedShape } from '#content/art/itemIcon';
import { LETTERS } from '#content/art/letters';
import { INK, QUALITY, RAMPS } from '#content/art/palette';
import { emblem, inlay, poster, rays, sparks } from '#content/art/posters';
import { paintScene, type SceneOptions } from '#content/art/scene';
import { offerCard, shopRoom, soldOutBand, speechBubble } from '#content/art/stores';
import { type Art, circle, draw, ellipse, g, path, rect } from '#content/art/svg';
import { boxPictures } from '#content/ui/modes/kit/boxes';
import { CARD, CURSE, GOODS, RESULT } from './sizes';

/** The pictures of what waits on the nodes, in the colours of each board. */
export interface NodeTheme {
  /**
   * Foes and the result ground are painted from this; the shop reads only its mood.
   */
  land: SceneOptions;
  tone: Material;
  /** Foes of an ordinary fight, of a boss and of the last one. */
  foes: readonly [string, string, string];
  /**
   * Shown large on the question's medallion and very faintly on the blessing card.
   */
  emblem: string;
  /** The sign of the shop. */
  shop: string;
}

/**
 * Matched to `foes` by index: ordinary, boss, last. Both must keep the same length.
 */
const FOE_TONES = ['steel', 'violet', 'ruby'] as const;
/**
 * Equals the `picture` loader of the fight window; change both together.
 */
const FOE = [350, 588] as const;

/**
 * The emblem is centred across (175 of 350) but sits above the middle, at 250 of 588, which leaves
 * the lower part free for the title that the fight window lays there.
 */
const foe = ({ land }: NodeTheme, shape: string, tone: Material, seed: number): Art =>
  poster(FOE, { ...land, seed, castle: undefined }, 'bottom', (d) => emblem(d, shape, RAMPS[tone], 175, 250, 270));

/** Soft light behind the cards. */
const light = ({ tone }: NodeTheme): Art =>
  draw(1000, 700, (d) => {
    // The first colour tints the sparks, the others the glow. The ellipse touches all four sides
    // of the canvas and is fully clear at its rim, so no hard edge shows.
    const [glow, bright, middle] = RAMPS[tone];
    d.add(
      ellipse(500, 350, 500, 350, { fill: d.radial(`0 ${bright} .5, .5 ${middle} .22, 1 ${middle} 0`) }),
      g({ opacity: 0.35 }, rays(d, 500, 60, 480, RAMPS.gold, 20)),
      sparks(d, 40, glow),
    );
  });

const blessingCard = ({ tone, emblem: shape }: NodeTheme): Art => {
  const [w, h] = CARD;
  return draw(w, h, (d) => {
    // This outline also clips what is painted inside. The clip is needed because the glow reaches
    // above the card: 74 - 90 = -16.
    const edge = scooped(3, 3, w - 6, h - 6, 14);
    const [, bright, middle, deep] = RAMPS[tone];
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        rect(0, 0, w, h, 0, { fill: d.linear(`0 ${deep}, .34 ${INK.base}, 1 ${INK.night}`) }),
        ellipse(w / 2, 74, 130, 90, { fill: d.radial(`0 ${bright} .6, 1 ${middle} 0`) }),
        g({ opacity: 0.07 }, paintedShape(d, shape, { main: RAMPS.paper }, w / 2 - 110, 220, 220)),
      ),
      gilded(d, edge, 4),
      gem(d, w / 2, 6, 7, RAMPS[tone]),
      gem(d, w / 2, h - 6, 7, RAMPS[tone]),
    );
  });
};

/** A frame for a blessing's icon in the colour of its quality. */
const blessingFrame = (quality: number): Art =>
  draw(104, 104, (d) => {
    // The argument indexes `QUALITY` directly. `nodePictures` passes the file's number plus one,
    // so `d1` uses entry 2 and `d5` entry 6; all of these must exist.
    const [, bright, middle, deep] = RAMPS[QUALITY[quality]!];
    d.add(
      circle(52, 52, 46, { fill: d.radial(`0 ${middle}, .7 ${deep}, 1 ${INK.night}`) }),
      circle(52, 52, 40, { fill: 'none', stroke: bright, 'stroke-width': 2, opacity: 0.8 }),
      gilded(d, box(6, 6, 92, 92, 46), 5),
      ...[0, 1, 2, 3].map((i) => {
        // Top, right, bottom and left of the gilded ring, each 46 from the centre at 52.
        const at = [
          [52, 6],
          [98, 52],
          [52, 98],
          [6, 52],
        ][i]!;
        return gem(d, at[0]!, at[1]!, 6, RAMPS[QUALITY[quality]!]);
      }),
    );
  });

const curseRow = (): Art =>
  draw(...CURSE, (d) => {
    const [w, h] = CURSE;
    // The red glow added below has a radius of 42, exactly half the row's height of 84, so it
    // fades out right at the upper and lower edges. A lower row would cut it.
    const edge = scooped(2, 2, w - 4, h - 4, 12);
    d.add(
      path(edge, { fill: d.linear('0 #3c1230 .95, .5 #1c1436 .95, 1 #0e1226 .95', 0) }),
      circle(52, h / 2, 42, { fill: d.radial('0 #d0281f .5, 1 #d0281f 0') }),
      gilded(d, edge, 2, 0.7),
    );
  });

/** Marks the curse of the day. */
const today = (): Art =>
  draw(88, 72, (d) => d.add(paintedShape(d, 'death-skull', { main: RAMPS.ruby, trim: RAMPS.gold }, 14, 4, 62)));

const resultGround = ({ land, tone }: NodeTheme): Art => {
  const [w, h] = RESULT;
  // Here the vignette stands before the spread, so .3 is only a default and a theme that sets its
  // own keeps it.
  const landscape = draw(w, h, (d) => paintScene(d, { vignette: 0.3, ...land }));
  return draw(w, h, (d) => {
    // Landscape, veil, rays and sparks are clipped to this outline, while the gilding and gems
    // come after the clipped group so that they can lie across the border.
    const edge = scooped(5, 5, w - 10, h - 10, 20);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        inlay(landscape, 0, 0),
        rect(0, 0, w, h, 0, { fill: d.linear(`0 ${INK.night} .35, .3 ${INK.night} .72, 1 ${INK.night} .94`) }),
        g({ opacity: 0.4 }, rays(d, w / 2, 60, 420, RAMPS.gold, 22)),
        sparks(d, 30),
      ),
      gilded(d, edge, 6),
      gem(d, w / 2, 8, 10, RAMPS[tone]),
      gem(d, w / 2, h - 8, 10, RAMPS[tone]),
    );
  });
};

/**
 * The size repeats that of the `ty_08_1` loader in the result window, so both have to change
 * together.
 */
const bonusGround = ({ tone }: NodeTheme): Art =>
  draw(912, 158, (d) => {
    const edge = scooped(2, 2, 908, 154, 12);
    const [, , middle, deep] = RAMPS[tone];
    d.add(
      path(edge, { fill: d.linear(`0 ${middle} .55, .5 ${deep} .75, 1 ${deep} .35`, 0) }),
      gilded(d, edge, 3),
      paintedShape(d, 'angel-wings', { main: RAMPS.gold }, 836, 6, 52),
    );
  });

const shopGround = ({ land, tone }: NodeTheme, seed: number): Art => {
  // The seed is passed on to the room, so the same seed and tone ask for the same shop. The veil
  // over it is only half as strong in the mood `sands`, .1 against .2.
  const room = shopRoom(RAMPS[tone], seed);
  return draw(1280, 720, (d) => {
    d.add(inlay(room, 0, 0), rect(0, 0, 1280, 720, 0, { fill: INK.night, opacity: land.mood === 'sands' ? 0.1 : 0.2 }));
  });
};

/**
 * The ribbon starts at 30 and the shape covers 2 to 68, so the shape has to be added last to lie
 * over the ribbon's end.
 */
const shopSign = ({ shop, tone }: NodeTheme): Art =>
  draw(330, 72, (d) =>
    d.add(ribbonShape(d, 30, 6, 300), paintedShape(d, shop, { main: RAMPS[tone], trim: RAMPS.gold }, 2, 2, 66)),
  );

/**
 * Circle and gilded ring coincide: centre 66, 54 and radius 40 give the box 26, 14, 80, 80. The
 * canvas matches the `ty_05` loader of the question window.
 */
const question = ({ emblem: shape, tone }: NodeTheme): Art =>
  draw(132, 96, (d) =>
    d.add(
      circle(66, 54, 40, { fill: d.radial(`0 ${RAMPS[tone][2]}, 1 ${INK.night}`) }),
      gilded(d, box(26, 14, 80, 80, 40), 4),
      paintedShape(d, shape, { main: RAMPS[tone], trim: RAMPS.gold }, 39, 27, 54),
    ),
  );

/**
 * With goods 186 wide the plate's canvas is 162, and the panel's 154 leave 4 free at each side.
 */
const buy = (): Art => draw(GOODS[0] - 24, 46, (d) => d.add(panelBody(d, 'plain', [4, 3, GOODS[0] - 32, 38])));

/**
 * One offer card for each tone, numbered in this order: `shop_1` is sapphire, `shop_4` jade.
 */
const GOODS_TONES = ['sapphire', 'violet', 'amber', 'jade'] as const;

/** All of them for one board, in its folder of skins. */
export function nodePictures(folder: string, theme: NodeTheme, seed: number): Record<string, Art> {
  // The foes use consecutive seeds, so seed 41 gives 41, 42 and 43 and each foe has a different
  // landscape.
  const pictures: Record<string, Art> = {
    ...Object.fromEntries(theme.foes.map((shape, i) => [`zd_${i + 1}`, foe(theme, shape, FOE_TONES[i]!, seed + i)])),
    ...Object.fromEntries([1, 2, 3, 4, 5].map((quality) => [`d${quality}`, blessingFrame(quality + 1)])),
    ...Object.fromEntries(
      GOODS_TONES.map((tone, i) => [`shop_${i + 1}`, offerCard(...GOODS, GOODS[1] - 62, RAMPS[tone], 0)]),
    ),
    dx0: blessingCard(theme),
    light: light(theme),
    zz: curseRow(),
    xz1: today(),
    ty_05: question(theme),
    ty_08: resultGround(theme),
    ty_08_1: bonusGround(theme),
    ty_09: shopGround(theme, seed),
    img_30: shopSign(theme),
    duihua: speechBubble(),
    buy: buy(),
    soldOut: soldOutBand(),
  };
  // Only the pictures above need folder and ending added. `boxPictures` is given its folder and
  // its keys are taken as they come; it stands last, so it would win over an equal key.
  return {
    ...Object.fromEntries(Object.entries(pictures).map(([name, art]) => [`${folder}/${name}.png`, art])),
    ...boxPictures(`${folder}/tongqizhe`, theme.tone),
  };
}

/** The ratings of a final fight, the best first. */
export const ratingPictures = Object.fromEntries(
  (
    [
      ['S', 'amber'],
      ['A', 'violet'],
      ['B', 'sapphire'],
      ['C', 'steel'],
    ] as const
  ).map(([letter, tone], i) => [
    `dixiacheng_fuben/fw_pj${i + 1}.png`,
    draw(104, 104, (d) => {
      // The shift centres the letter: at scale .84 its half width is width × .42. A width of 60
      // starts at 52 - 25.2 = 26.8 and ends at 77.2, with its middle at 52.
      const [width, outline] = LETTERS[letter]!;
      const at = { transform: `translate(${52 - width * 0.42} 80) scale(.84)` };
      // The letter is drawn twice. The darkest colour goes below with a stroke of 14 to make a
      // thick outline; the other three form the gradient of the face on top.
      const [light, bright, middle, deep] = RAMPS[tone];
      d.add(
        paintedShape(d, 'laurels', { main: RAMPS[tone], trim: RAMPS.gold }, 2, 2, 100),
        path(outline, { ...at, fill: deep, stroke: deep, 'stroke-width': 14, 'stroke-linejoin': 'round' }),
        path(outline, { ...at, fill: d.linear(`0 ${light}, .5 ${bright}, 1 ${middle}`) }),
      );
    }),
  ]),
);
