/*
 * Paints the pictures of the dialogue as vector drawings: its frames, name plaque, speakers and
 * full-screen backdrops. They are collected in `plotSkins` under picture file names, which is
 * filled while the module loads: first the fixed names, then one speaker for each entry of
 * `CHARACTERS`. `continueMark`, `pill` and `hand` stay outside the table and are exported by
 * themselves; the page guide puts the first of them beside its text.
 */
import { box, dialog, gem, gilded } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { at, glint, halo, sigil } from '#content/art/light';
import { painting } from '#content/art/paintings';
import { INK, RAMPS } from '#content/art/palette';
import { placed } from '#content/art/portrait';
import { paintScene, scene } from '#content/art/scene';
import { type Art, circle, dice, draw, g, path, rect } from '#content/art/svg';
import type { Actor } from '#content/skeletons/kit/rig';
import portraits from '#content/skeletons/portraits';
import { aria } from '#content/skeletons/story';
import { CHARACTERS, portraitOf } from '#content/tables/kit/cast';

/** Pictures of the plot windows. */

export const [SLOT_W, SLOT_H] = [560, 700];

/** A speaker from the head to the knees. */
const speaker = (actor: Actor): Art => draw(SLOT_W, SLOT_H, (d) => d.add(placed(d, actor, 0, -800, 800)));

const frame = draw(1160, 184, (d) => {
  const edge = box(4, 4, 1152, 176, 18);
  d.add(
    path(edge, { fill: d.linear(`0 ${INK.raised} .98, .35 ${INK.deep} .98, 1 ${INK.night}`) }),
    gilded(d, edge, 3),
    path(box(13, 13, 1134, 158, 12), { fill: 'none', stroke: INK.light, 'stroke-width': 1, opacity: 0.7 }),
  );
});

/**
 * A bar that tapers to a point at both ends. At 300 by 54 the flat edges run from x 26 to 274 and
 * the tips sit at x 4 and 296, halfway down. The 4 px margin leaves room for the gilded line.
 */
const plaque = (w: number, h: number, fill: string): Art =>
  draw(w, h, (d) => {
    const shape = `M26 4H${w - 26}L${w - 4} ${h / 2}L${w - 26} ${h - 4}H26L4 ${h / 2}z`;
    d.add(path(shape, { fill: d.linear(fill) }), gilded(d, shape, 2.5), gem(d, 24, h / 2, 6), gem(d, w - 24, h / 2, 6));
  });

const ornament = (flipped: boolean): Art =>
  draw(72, 72, (d) => {
    const curl = 'M8 6V44Q8 64 28 64H66M18 26V42Q18 54 30 54H46';
    // Mirroring maps x to 72 - x, so the upright at x 8 lands on 64 and the pair can frame two
    // opposite corners.
    d.add(g({ transform: flipped ? 'translate(72 0) scale(-1 1)' : undefined }, gilded(d, curl, 3), gem(d, 14, 58, 7)));
  });

export const continueMark = draw(32, 26, (d) =>
  d.add(path('M3 3H29L16 23z', { fill: d.linear('0 #fff3c8, 1 #e0a030'), stroke: '#35200b', 'stroke-width': 2 })),
);

export const pill = (lit: boolean): Art =>
  draw(96, 60, (d) => {
    // The corner radius is half of the height, 22 of 44, which makes the ends full half circles.
    const edge = box(3, 8, 90, 44, 22);
    d.add(path(edge, { fill: lit ? d.linear('0 #c98f38, 1 #6a3d10') : INK.night, opacity: 0.85 }), gilded(d, edge, 2));
  });

export const hand = draw(150, 150, (d) => {
  // Later pieces cover earlier ones, so the glow comes first and the hand last. The gilded box has
  // radius 52 on a side of 104, which makes it the same circle as the blue disc.
  d.add(
    at(75, 75, halo(d, RAMPS.gold, 75, 75, 0.9)),
    circle(75, 75, 52, { fill: d.radial(`0 ${RAMPS.sapphire[2]}, 1 ${RAMPS.sapphire[3]}`) }),
    gilded(d, box(23, 23, 104, 104, 52), 4),
    paintedShape(d, 'hand', { main: RAMPS.gold }, 40, 38, 70),
  );
});

/** The place between the worlds, where the star-fire burns. */
const starFire = draw(1280, 720, (d) => {
  // One generator feeds the whole picture, so the order of the calls matters: an extra `next()`
  // shifts everything drawn after it.
  const next = dice(7);
  d.add(rect(0, 0, 1280, 720, 0, { fill: d.radial('0 #33408f, .45 #171a4d, 1 #04040f', 0.5, 0.36, 0.75) }));
  for (let i = 0; i < 9; i++) {
    const tones = [RAMPS.violet, RAMPS.sapphire, RAMPS.aqua][i % 3]!;
    d.add(at(next() * 1280, next() * 620, halo(d, tones, 260 + next() * 200, 120 + next() * 90, 0.14)));
  }
  for (let i = 0; i < 260; i++) {
    // The fourth power keeps the stars small with a few large ones: a draw of 0.5 gives a radius
    // of 0.625, and only draws near 1 come close to 2.5.
    d.add(circle(next() * 1280, next() * 720, 0.5 + next() ** 4 * 2, { fill: '#fff', opacity: 0.3 + next() * 0.7 }));
  }
  for (let i = 0; i < 14; i++) d.add(glint(next() * 1280, next() * 520, 5 + next() * 9, RAMPS.frost, 0.9));
  d.add(
    at(640, 270, g({ opacity: 0.45 }, sigil(d, RAMPS.gold, 300, 15)), halo(d, RAMPS.gold, 190, 190, 0.6)),
    glint(640, 270, 64, RAMPS.gold),
  );
});

const fallingStars = draw(1280, 720, (d) => {
  const next = dice(3);
  // The scene has to be painted before the stars, or it would cover them.
  paintScene(d, { mood: 'ember', seed: 8, castle: [0.5, 0.66, 0.23] });
  for (let i = 0; i < 7; i++) {
    // Slots 160 px apart with a shift below 60 keep neighbouring stars at least 100 px apart.
    const [x, y, length] = [130 + i * 160 + next() * 60, 130 + next() * 170, 150 + next() * 130];
    // The tail leads up and to the right. It may leave the picture: y 130 with length 280 ends at
    // -150.
    const [fromX, fromY] = [x + length * 0.7, y - length];
    const fill = d.along('0 #fff3c8 .95, 1 #ff8a3c 0', x, y, fromX, fromY);
    // The streak is about 8 px wide at the head and narrows to a point; the glint hides its blunt
    // end.
    d.add(path(`M${x - 4} ${y - 3}L${fromX} ${fromY}L${x + 4} ${y + 3}z`, { fill }), glint(x, y, 15, RAMPS.amber));
  }
});

export const plotSkins: Record<string, Art> = {
  'duihuakuang.png': frame,
  'xian.png': plaque(300, 54, '0 #9c2f3a, 1 #4a0f1c'),
  'n35.png': ornament(false),
  'n36.png': ornament(true),
  'tc.png': dialog(760, 400, 'paper'),
  'n2.png': draw(640, 250, (d) => d.add(rect(0, 0, 640, 250, 0, { fill: d.radial('0 #04060f .85, 1 #04060f 0') }))),
  'butten2.png': plaque(640, 72, `0 ${INK.light}, 1 ${INK.deep}`),
  'lh_aria.png': speaker(aria),
  'cg_starfire.jpg': starFire,
  'cg_fall.jpg': fallingStars,
  'cg_kingdom.jpg': painting('login'),
  'cg_throne.jpg': painting('violetAbyss'),
  'cg_valley.jpg': painting('greenValley'),
  'cg_city.jpg': painting('city'),
  'cg_cave.jpg': scene({ mood: 'abyss', seed: 44, trees: false }),
  'cg_lake.jpg': scene({ mood: 'frost', seed: 12, moon: [0.5, 0.2, 0.06], water: 0.62, trees: false }),
  'cg_sands.jpg': painting('goldenSands'),
};
for (const one of CHARACTERS) {
  // Needs a portrait named after the character with `_1` at the end. The `!` checks nothing at run
  // time, so a new character must get its portrait first.
  plotSkins[`lh_${one.id}.png`] = speaker(portraits.find(({ name }) => name === `${portraitOf(one)}_1`)!);
}
