/*
 * Paints the banquet's pictures. `board` makes the two large grounds from one shared hall: `menu`
 * adds nothing to it, `counter` adds the lady. `counter` and `token` are exported for direct use
 * in the page definitions, while the rest goes out through `skins` under file names.
 */
import { box, gem, gilded, scooped } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { INK, PAPER, RAMPS } from '#content/art/palette';
import { presenter } from '#content/art/perks';
import { inlay, rays, sparks } from '#content/art/posters';
import { paintScene } from '#content/art/scene';
import { type Art, type Drawing, draw, ellipse, g, path, rect } from '#content/art/svg';
import { boxGround, boxSkins } from '#content/ui/kit/activities/festivalBox';

/** The pictures of the banquet that opens once more: candles, velvet, and a long table. */

const hall = draw(1036, 616, (d) => paintScene(d, { mood: 'ember', seed: 171, castle: [0.7, 0.5, 0.3] }));
/**
 * `more` gets the same drawing and returns SVG text, which is painted above hall, veil and sparks
 * but still inside the clip.
 */
const board = (more: (d: Drawing) => string): Art =>
  draw(1036, 616, (d) => {
    // Inset by 5 on each side (5 + 1026 + 5 = 1036). The same outline clips the scene and carries
    // the gilding, which is drawn outside the clipped group so that its outer half is not cut off.
    const edge = box(5, 5, 1026, 606, 18);
    const veil = d.linear(`0 ${INK.night} .8, .3 #2a0a14 .74, 1 ${INK.night} .86`, 0);
    d.add(
      g(
        { 'clip-path': d.clip(path(edge)) },
        inlay(hall, 0, 0),
        rect(0, 0, 1036, 616, 0, { fill: veil }),
        sparks(d, 40, '#ffb9a0'),
        more(d),
      ),
      gilded(d, edge, 3.6),
    );
  });
const menu = board(() => '');

/** The lady of the house beside the counter of her shop. */
const LADY = 35;
export const counter = board((d) => presenter(d, LADY, RAMPS.ruby, 216, 40, 620));

/** What the shop takes, in its light. */
export const token = (shape: string): Art =>
  draw(150, 150, (d) =>
    d.add(
      rays(d, 75, 75, 73, RAMPS.ruby, 18),
      paintedShape(d, shape, { main: RAMPS.ruby, trim: RAMPS.gold }, 23, 23, 104),
    ),
  );

/**
 * As large as the `board` loader of the task page, so the frame keeps its proportions there.
 */
const velvet = draw(260, 560, (d) => {
  const edge = box(4, 4, 252, 552, 14);
  d.add(
    path(edge, { fill: d.linear(`0 ${RAMPS.ruby[3]} .95, .6 #2a0a14 .95, 1 ${INK.night} .95`) }),
    gilded(d, edge, 2.6),
    gem(d, 130, 5, 8, RAMPS.ruby),
  );
});

const feast = draw(220, 120, (d) =>
  d.add(
    rays(d, 110, 60, 56, RAMPS.amber, 16),
    paintedShape(d, 'open-treasure-chest', { main: RAMPS.ruby, trim: RAMPS.gold }, 62, 12, 96),
  ),
);

/**
 * The shadow comes before the figure, so the figure stands over it. The figure is 152 wide from
 * 34, which centres it on 110 like the rays.
 */
const host = draw(220, 220, (d) =>
  d.add(
    rays(d, 110, 104, 100, RAMPS.ruby, 20),
    ellipse(110, 204, 76, 10, { fill: '#000', opacity: 0.5 }),
    paintedShape(d, 'vampire-dracula', { main: RAMPS.bone, trim: RAMPS.ruby }, 34, 30, 152),
  ),
);

/**
 * Matches the `ground` of a task row, 740 by 112. Another size would be stretched, as that loader
 * scales freely.
 */
const card = draw(740, 112, (d) => {
  const edge = scooped(4, 4, 732, 104, 10);
  d.add(path(edge, { fill: d.linear(`0 ${PAPER.light}, 1 ${PAPER.shade}`) }), gilded(d, edge, 2.6));
});

/**
 * The two backgrounds share the ember mood but differ in seed, moon and castle.
 */
export const skins: Record<string, Art> = {
  ...boxSkins('ruby', 'bone', 'vampire-dracula'),
  'bg1.png': boxGround({ mood: 'ember', seed: 33, moon: [0.62, 0.2, 0.07], castle: [0.5, 0.6, 0.3] }, 0.4),
  'b1.png': boxGround({ mood: 'ember', seed: 37, moon: [0.3, 0.2, 0.1], castle: [0.7, 0.6, 0.22] }, 0.4),
  'bg_fc.png': menu,
  'fc_dk.png': velvet,
  'fa_jl.png': feast,
  'fc_wa.png': host,
  'fc_lm.png': card,
};
