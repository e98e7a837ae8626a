/*
 * Draws buildings and street furniture as SVG and returns each as a Thing. Every maker hands thing
 * a pair of sizes, a second pair, and a callback that receives the drawing, a ground point x, y
 * and a source of numbers. Heights are subtracted from y, since SVG counts downwards, and later
 * shapes cover earlier ones, so the order inside d.add is part of the picture. Calls to next are
 * consumed in sequence: adding or skipping one changes every later choice in that object. Brazier
 * and lamp pass their result through lit as well.
 */
import { blend } from '#content/art/moods';
import { circle, type Drawing, ellipse, g, n, path, rect } from '#content/art/svg';
import { STONE } from './nature';
import { type Dice, line, lit, shadow, shape, type Thing, thing } from './thing';

/** What people have put up: houses, columns, lamps, stalls. */

const glow = (d: Drawing, x: number, y: number, r: number, color: string, strength = 0.6): string =>
  circle(x, y, r, { fill: d.radial(`0 ${color} ${strength}, .4 ${color} ${strength * 0.4}, 1 ${color} 0`) });

/** Lines of masonry inside of an area. */
function bricks(next: Dice, x: number, y: number, w: number, h: number, row = 16): string {
  let lines = '';
  // Starts one row down and stops before h, so the outline of the area is never drawn over. With h
  // = 26 and row = 13 there is a single line at 13. The row has to be above zero, or the loop
  // would not end.
  for (let at = row; at < h; at += row) {
    lines += `M${n(x)} ${n(y + at)}h${n(w)}`;
    // Joints fill the course above the line, so the strip below the last line stays plain. The
    // first joint falls within 1.6 rows, and the others follow 1.4 to 2.4 rows apart: 22 to 38
    // pixels for a row of 16. Wider areas therefore use up more numbers.
    for (let bx = next() * row * 1.6; bx < w; bx += row * (1.4 + next()))
      lines += `M${n(x + bx)} ${n(y + at - row)}v${n(row)}`;
  }
  // A single path keeps the opacity even where joints meet the lines; separate strokes would
  // darken there.
  return path(lines, { fill: 'none', stroke: '#2a2140', 'stroke-width': 1.6, opacity: 0.3 });
}

/**
 * Just the two colours are required. house fills in the rest: 300 wide, two floors, seed 1, no
 * sign.
 */
export interface HouseLook {
  /**
   * Base colour; ridge, tiles and shading are blended from it.
   */
  roof: string;
  wall: string;
  /** Width of the front in pixels. */
  width?: number;
  /**
   * Each floor adds 92 pixels, and the ground floor always holds the door.
   */
  floors?: 1 | 2;
  /**
   * Sways which windows are lit, the flowers at ground level, the pale tiles and the place of the
   * chimney.
   */
  seed?: number;
  /** What hangs over the door. */
  sign?: 'sword' | 'potion' | 'bread' | '';
}

/** A half-timbered house seen from the front, its roof from above. */
export function house({ roof, wall, width = 300, floors = 2, seed = 1, sign = '' }: HouseLook): Thing {
  // Must hold a window, which reaches 74 pixels above the floor line, plus the beam over it.
  const storey = 92;
  const deep = 150;
  // The first pair grows with the house: the default of 300 and two floors gives 450 by 484. The
  // drawing rises 386 above y (184 wall, 150 roof, 52 chimney), and its ground shadow runs 60 past
  // the right wall.
  const made = thing(
    [width + 150, floors * storey + deep + 150],
    [width / 2 + 4, 46],
    (d, x, y, next) => {
      const [left, high] = [x - width / 2, floors * storey];
      const top = y - high;
      const beam = '#5a3424';
      // The sign chooses the direction and the size the strength: tile(0.28) goes 28 percent
      // towards white, tile(-0.5) halfway to dark.
      const tile = (by: number) => blend(roof, by > 0 ? '#ffffff' : '#1a1030', Math.abs(by));
      const eaves = 20;
      const ridge = top - deep;
      d.add(
        path(
          shape([
            [left + 10, y + 6],
            [left + width + 60, y + 6],
            [left + width + 36, y - 60],
            [left, y - 50],
          ]),
          { fill: '#1a1240', opacity: 0.3 },
        ),
        rect(left, top, width, high, 0, {
          fill: d.linear(`0 ${blend(wall, '#ffffff', 0.2)}, 1 ${blend(wall, '#5a3a6a', 0.35)}`, 25),
          ...line(3.6),
        }),
        rect(left, y - 26, width, 26, 0, { fill: d.linear(`0 ${STONE.grey[2]}, 1 ${STONE.grey[1]}`), ...line() }),
        bricks(next, left, y - 26, width, 26, 13),
      );
      // Number of bays, not of posts: 300 / 72 rounds to 4, and 220 to 3. Widths below 36 would
      // give zero, by which the lines below divide.
      const posts = Math.round(width / 72);
      let timber = '';
      // One more post than bays, inset by 6 at both ends: at 6, 78, 150, 222 and 294 for a width
      // of 300. They end on the stone footing, 26 above the ground.
      for (let i = 0; i <= posts; i++) timber += `M${n(left + 6 + (i * (width - 12)) / posts)} ${n(top)}V${n(y - 26)}`;
      for (let floor = 1; floor < floors; floor++) timber += `M${n(left)} ${n(y - floor * storey)}h${n(width)}`;
      // The same path twice: the dark one is 5 pixels wider and shows as an outline of 2.5 on each
      // side.
      d.add(
        path(timber, { fill: 'none', stroke: '#2a2140', 'stroke-width': 13 }),
        path(timber, { fill: 'none', stroke: beam, 'stroke-width': 8 }),
      );
      // Equals the distance between posts, so windows centred in a bay never touch the timber.
      const bay = (width - 12) / posts;
      // An odd number of bays puts the door in the middle; with 4 it goes in the third bay, right
      // of the middle.
      const doorAt = Math.floor(posts / 2);
      for (let floor = 0; floor < floors; floor++) {
        for (let i = 0; i < posts; i++) {
          const [cx, low] = [left + 6 + (i + 0.5) * bay, y - floor * storey];
          if (floor === 0 && i === doorAt) {
            d.add(
              path(`M${n(cx - 23)} ${n(y)}v-52a23 23 0 0 1 46 0v52z`, {
                fill: d.linear('0 #a8683c, 1 #6a3a22'),
                ...line(3.4),
              }),
              path(`M${n(cx - 8)} ${n(y)}v-70M${n(cx + 8)} ${n(y)}v-70`, { stroke: '#4a2818', 'stroke-width': 2 }),
              circle(cx + 14, y - 30, 3.4, { fill: '#ffd868', ...line(1.4) }),
              rect(cx - 32, y - 3, 64, 9, 3, { fill: STONE.grey[3], ...line(2.4) }),
            );
            // The door's bay gets no window and draws no numbers.
            continue;
          }
          // Hides the imported lit inside this loop. About 7 in 10 windows glow.
          const lit = next() < 0.7;
          // The glow comes first so that the pane covers its centre. Upper windows always have a
          // flower box, and the test stops there without calling next; those on the ground floor
          // spend a second number on it. Adding i to the flower's index shifts the colours from
          // bay to bay.
          d.add(
            lit ? glow(d, cx, low - 54, 44, '#ffd070', 0.5) : '',
            rect(cx - 17, low - 74, 34, 40, 5, {
              fill: lit ? d.linear('0 #fff0b0, 1 #ffb84a') : '#3a4a7a',
              ...line(3),
            }),
            path(`M${n(cx)} ${n(low - 74)}v40M${n(cx - 17)} ${n(low - 54)}h34`, {
              fill: 'none',
              stroke: beam,
              'stroke-width': 3,
            }),
            floor > 0 || next() < 0.4
              ? rect(cx - 21, low - 33, 42, 10, 3, { fill: '#8a5030', ...line(2) }) +
                  [-13, -4, 5, 14]
                    .map((dx, k) =>
                      circle(cx + dx, low - 36, 5.4, {
                        fill: ['#ff7a9a', '#ffd05a', '#f4f0ff', '#ff9a5a'][(k + i) % 4],
                        ...line(1.2),
                      }),
                    )
                    .join('')
              : '',
          );
        }
      }
      // The roof: a slope of tiles that hangs over the front.
      const slope = shape([
        [left - eaves, top + 14],
        [left + 20, ridge],
        [left + width - 20, ridge],
        [left + width + eaves, top + 14],
      ]);
      // The rows of tiles overshoot the slanted sides on purpose, and this clip trims them to the
      // roof.
      const inside = d.clip(path(slope));
      let scales = '';
      const rows = 8;
      for (let row = 0; row < rows; row++) {
        // Eight rows of 20.5 pixels; the last one lands exactly on the lower edge, at top + 14.
        const ty = ridge + ((row + 1) * (deep + 14)) / rows;
        // Tiles widen from 24 at the ridge to 32.4 at the eaves, which makes the lower rows seem
        // nearer.
        const step = 24 + row * 1.2;
        // Odd rows start half a tile further left, so that joints are staggered.
        for (let tx = left - eaves - (row % 2 ? step / 2 : 0); tx < left + width + eaves; tx += step) {
          scales += path(`M${n(tx)} ${n(ty - 14)}a${n(step / 2)} 13 0 0 0 ${n(step)} 0`, {
            fill: 'none',
            stroke: tile(-0.5),
            'stroke-width': 2.4,
          });
          // Closes the same arc to fill it, which gives about one tile in five a paler face.
          if (next() < 0.2)
            scales += path(`M${n(tx)} ${n(ty - 14)}a${n(step / 2)} 13 0 0 0 ${n(step)} 0z`, {
              fill: tile(0.22),
              opacity: 0.8,
            });
        }
      }
      // Between 22 and 72 percent of the width, so the chimney stays clear of both ends of the
      // ridge. For 300 that is 66 to 216 from the left.
      const cx = left + width * (0.22 + next() * 0.5);
      // The outline is drawn a second time because the tiles cover the inner half of the first
      // one.
      d.add(
        path(slope, { fill: d.linear(`0 ${tile(0.28)}, .5 ${roof}, 1 ${tile(-0.3)}`), ...line(4) }),
        g({ 'clip-path': inside }, scales),
        path(slope, { fill: 'none', ...line(4) }),
        rect(left + 12, ridge - 8, width - 24, 16, 7, { fill: tile(-0.2), ...line(3.2) }),
        rect(cx, ridge - 44, 34, 62, 3, {
          fill: d.linear(`0 ${STONE.brown[3]}, 1 ${STONE.brown[1]}`, 0),
          ...line(3.2),
        }),
        bricks(next, cx, ridge - 44, 34, 62, 11),
        rect(cx - 5, ridge - 52, 44, 12, 3, { fill: STONE.grey[2], ...line(3) }),
      );
      // An empty sign is skipped, and the check also narrows the type so that it can index marks.
      if (sign) {
        // Hangs from the post to the right of the door: 222 from the left for a width of 300.
        const sx = left + 6 + (doorAt + 1) * bay;
        // Each mark is drawn around 0, 0 and later moved to the centre of the board, at sx + 24
        // and y - 70.
        const marks = {
          sword: 'M0 -13L4 6H-4zM-8 6H8M0 6V13',
          potion: 'M-4 -12h8v7l7 12q0 6 -6 6h-10q-6 0 -6 -6l7 -12z',
          bread: 'M-13 3q0 -12 13 -12q13 0 13 12q-3 6 -13 6q-10 0 -13 -6z',
        };
        d.add(
          path(`M${n(sx)} ${n(y - 96)}h34`, { ...line(6) }),
          rect(sx + 4, y - 90, 40, 40, 8, { fill: '#e8c890', ...line(3) }),
          g({ transform: `translate(${n(sx + 24)} ${n(y - 70)})` }, path(marks[sign], { fill: '#8a3a4a', ...line(2) })),
        );
      }
    },
    seed,
  );
  // The copy keeps everything thing returned and sets deep. This 150 is a literal of its own, so
  // changing the constant above doesn't change it.
  return { ...made, deep: 150 };
}

/** A column; a broken one has a jagged top. */
export function column(stone: readonly string[] = STONE.grey, height = 210, broken = false, seed = 1): Thing {
  return thing(
    [130, height + 70],
    [34, 15],
    (d, x, y, next) => {
      // The cast checks nothing at run time: a palette needs four shades, dark to light, or
      // undefined ends up in the gradient.
      const [deep, dark, light, shine] = stone as [string, string, string, string];
      const round = d.linear(`0 ${light}, .28 ${shine}, .62 ${dark}, 1 ${deep}`, 0);
      const top = y - height;
      // Grooves begin at 26 on a broken column, the lowest point of the break, so none sticks out
      // above the stone. On a whole one, 18 starts them just under the capital.
      const flutes = [-12, -4, 5, 13].map((dx) => `M${x + dx} ${n(top + (broken ? 26 : 18))}V${n(y - 20)}`).join('');
      // A broken top spends two numbers on its peaks before the crack below takes one, so the same
      // seed puts the crack elsewhere on a whole column.
      const crown = broken
        ? `M${x - 22} ${n(y - 18)}V${n(top + 22)}L${x - 12} ${n(top + 6 + next() * 12)}L${x - 2} ${n(top + 20)}L${x + 10} ${n(top - 2 + next() * 8)}L${x + 22} ${n(top + 26)}V${n(y - 18)}z`
        : `M${x - 22} ${n(y - 18)}V${n(top + 14)}H${x + 22}V${n(y - 18)}z`;
      d.add(
        shadow(d, x, y, 40),
        rect(x - 34, y - 12, 68, 18, 5, { fill: round, ...line() }),
        rect(x - 28, y - 24, 56, 14, 5, { fill: round, ...line() }),
        path(crown, { fill: round, ...line() }),
        path(flutes, { stroke: deep, 'stroke-width': 2.4, opacity: 0.55 }),
        path(`M${x - 20} ${n(y - 60 - next() * 60)}l14 12l-4 12l12 10`, { fill: 'none', ...line(2), opacity: 0.6 }),
      );
      // The capital reaches 14 above top, so a column of 210 stands 224 high.
      if (!broken)
        d.add(
          rect(x - 30, top, 60, 16, 4, { fill: round, ...line() }),
          rect(x - 36, top - 14, 72, 16, 3, { fill: round, ...line() }),
        );
    },
    seed,
  );
}

/** A bowl of fire on a stand. */
export function brazier(flame: readonly string[] = ['#ff5a1a', '#ffa62a', '#fff2a0'], seed = 1): Thing {
  const made = thing(
    [170, 230],
    [22, 10],
    (d, x, y) => {
      const top = y - 78;
      // A closed flame with three tips, w to each side at the base and h at its highest. The
      // largest, 62 high, ends 140 above y.
      const tongue = (w: number, h: number, fill: string) =>
        path(
          `M${n(x - w)} ${n(top)}Q${n(x - w * 1.15)} ${n(top - h * 0.45)} ${n(x - w * 0.35)} ${n(top - h * 0.72)}Q${n(x - w * 0.3)} ${n(top - h * 0.5)} ${n(x)} ${n(top - h)}Q${n(x + w * 0.3)} ${n(top - h * 0.62)} ${n(x + w * 0.6)} ${n(top - h * 0.74)}Q${n(x + w * 1.2)} ${n(top - h * 0.4)} ${n(x + w)} ${n(top)}z`,
          { fill },
        );
      // Flames go from large to small, so the brightest is in front, and the bowl comes last to
      // hide their flat bases. The legs are stroked twice, wide and then narrow, for an outline.
      d.add(
        glow(d, x, top - 22, 82, flame[1]!, 0.7),
        shadow(d, x, y, 26),
        path(
          `M${x - 20} ${y + 3}L${x - 6} ${n(top + 12)}M${x + 20} ${y + 3}L${x + 6} ${n(top + 12)}M${x} ${y + 6}V${n(top + 12)}`,
          line(9),
        ),
        path(
          `M${x - 20} ${y + 3}L${x - 6} ${n(top + 12)}M${x + 20} ${y + 3}L${x + 6} ${n(top + 12)}M${x} ${y + 6}V${n(top + 12)}`,
          { stroke: '#7a6a88', 'stroke-width': 4 },
        ),
        tongue(25, 62, flame[0]!),
        tongue(17, 46, flame[1]!),
        tongue(9, 28, flame[2]!),
        path(
          `M${x - 34} ${n(top - 4)}H${x + 34}Q${x + 28} ${n(top + 24)} ${x} ${n(top + 24)}Q${x - 28} ${n(top + 24)} ${x - 34} ${n(top - 4)}z`,
          { fill: d.linear('0 #a89ab8, .5 #6a5a7c, 1 #3a2e50', 0), ...line() },
        ),
      );
    },
    seed,
  );
  // Uses the same middle colour as the painted glow, so flame needs three entries, outermost
  // first.
  return lit(made, flame[1]!, 330, 70);
}

/** A street lamp. */
export function lamp(light = '#ffd874'): Thing {
  const made = thing([170, 300], [12, 7], (d, x, y) => {
    // Height of the lantern's glow. The post starts 26 below it and ends at y - 10, hidden in the
    // foot. Nothing here varies, so no seed is passed.
    const top = y - 168;
    d.add(
      glow(d, x, top, 78, light, 0.75),
      shadow(d, x, y, 20),
      path(`M${x - 13} ${y + 3}h26l-6 -16h-14z`, { fill: '#4a4468', ...line() }),
      rect(x - 4.5, top + 26, 9, y - top - 36, 2, { fill: d.linear('0 #8a84ac, 1 #3a3458', 0), ...line(2.6) }),
      path(`M${x - 17} ${n(top - 18)}h34l-6 44h-22z`, { fill: d.linear(`0 #fffbe0, 1 ${light}`), ...line() }),
      path(`M${x} ${n(top - 18)}v44`, line(2)),
      path(`M${x - 24} ${n(top - 16)}Q${x} ${n(top - 50)} ${x + 24} ${n(top - 16)}z`, { fill: '#4a4468', ...line() }),
      circle(x, top - 36, 4, { fill: '#8a84ac', ...line(2) }),
    );
  });
  return lit(made, light, 320, 160);
}

/** A market stall under a striped awning. */
export function stall(color: string, goods: readonly string[], seed = 1): Thing {
  return thing(
    [230, 230],
    [88, 26],
    (d, x, y, next) => {
      const [w, top] = [88, y - 126];
      const stripes = Array.from({ length: 6 }, (_, i) => {
        // Both edges are computed from the index, so neighbours meet without gaps: six stripes of
        // 33.3 over 200 pixels.
        const [a, b] = [x - w - 12 + (i * (2 * w + 24)) / 6, x - w - 12 + ((i + 1) * (2 * w + 24)) / 6];
        // Pulls the back edge 18 percent towards the middle, so x - 100 becomes x - 82 and the
        // awning seems to slope away.
        const lean = (at: number) => x + (at - x) * 0.82;
        return path(
          `M${n(lean(a))} ${n(top - 34)}H${n(lean(b))}L${n(b)} ${n(top + 20)}a${n((b - a) / 2)} 12 0 0 1 ${n(a - b)} 0z`,
          { fill: i % 2 ? '#fff4e0' : color, ...line(2.8) },
        );
      });
      // Two rows of eight, 21 apart. The first eight lie 8 higher and are drawn first, so the
      // front row overlaps them. Every fruit takes two numbers, one for its height and one for its
      // colour; goods needs at least one entry.
      const fruit = Array.from({ length: 16 }, (_, i) =>
        circle(x - w + 16 + (i % 8) * 21, y - 54 - (i < 8 ? 8 : 0) + next() * 3, 9, {
          fill: goods[Math.floor(next() * goods.length)],
          ...line(2),
        }),
      );
      // The counter is painted after the fruit and hides its lower half, as if it lay in a tray;
      // the awning covers the tops of the poles.
      d.add(
        shadow(d, x, y, 84),
        rect(x - w + 4, top, 9, 124, 0, { fill: '#8a5a38', ...line(2.6) }),
        rect(x + w - 13, top, 9, 124, 0, { fill: '#6a4028', ...line(2.6) }),
        ...fruit,
        path(`M${x - w} ${y - 52}H${x + w}L${x + w - 6} ${y + 2}H${x - w + 6}z`, {
          fill: d.linear('0 #c48a54, 1 #7a4a2c'),
          ...line(3.2),
        }),
        path(`M${x - w + 3} ${y - 34}H${x + w - 3}M${x - w + 5} ${y - 16}H${x + w - 5}`, { ...line(2), opacity: 0.5 }),
        ...stripes,
      );
    },
    seed,
  );
}

/** A round basin with water that falls from a bowl. */
export function fountain(stone: readonly string[] = STONE.grey): Thing {
  return thing([460, 350], [166, 72], (d, x, y) => {
    const [deep, dark, light, shine] = stone as [string, string, string, string];
    const wall = d.linear(`0 ${light}, .3 ${shine}, .7 ${dark}, 1 ${deep}`, 0);
    const water = d.radial('0 #d8fbff, .5 #6ad0ec, 1 #2a86c0');
    // cy is the rim, r half the width and h the depth. The ellipse of water goes on last to cover
    // the flat upper edge.
    const bowl = (cy: number, r: number, h: number) =>
      path(
        `M${x - r} ${n(cy)}Q${n(x - r * 0.8)} ${n(cy + h)} ${x - 12} ${n(cy + h)}H${x + 12}Q${n(x + r * 0.8)} ${n(cy + h)} ${x + r} ${n(cy)}z`,
        { fill: wall, ...line(3.4) },
      ) + ellipse(x, cy, r, r * 0.3, { fill: water, ...line(3.4) });
    // Five strands start along the front of the rim: for r = 70 the middle one begins 19.6 lower
    // than the outer two. Strands drift outwards by up to 18 as they drop by low.
    const fall = (cy: number, r: number, low: number) =>
      [-1, -0.5, 0, 0.5, 1]
        .map((part) =>
          path(
            `M${n(x + part * r * 0.94)} ${n(cy + (1 - Math.abs(part)) * r * 0.28)}q${n(part * 16)} 12 ${n(part * 18)} ${n(low)}`,
            { fill: 'none', stroke: '#e8fdff', 'stroke-width': 6, opacity: 0.75, 'stroke-linecap': 'round' },
          ),
        )
        .join('');
    const cy = y - 30;
    // Built from the ground up, so each bowl covers the pillar below it. The drops fit the gaps:
    // 64 from the lower bowl reaches the basin, and 60 from the upper one ends at the lower bowl's
    // water. Move a bowl and its fall must follow.
    d.add(
      ellipse(x + 26, cy + 34, 184, 76, { fill: '#1a1240', opacity: 0.28 }),
      path(`M${x - 166} ${cy}v26a166 70 0 0 0 332 0v-26z`, { fill: wall, ...line(4) }),
      ellipse(x, cy, 166, 70, { fill: shine, ...line(4) }),
      ellipse(x, cy + 4, 142, 57, { fill: water, ...line(3.2) }),
      ...[60, 92, 122].map((r) =>
        ellipse(x, cy + 6, r, r * 0.4, { fill: 'none', stroke: '#fff', 'stroke-width': 2, opacity: 0.5 }),
      ),
      rect(x - 15, cy - 92, 30, 100, 4, { fill: wall, ...line(3.4) }),
      bowl(cy - 74, 70, 30),
      fall(cy - 72, 70, 64),
      rect(x - 9, cy - 150, 18, 74, 4, { fill: wall, ...line(3.2) }),
      bowl(cy - 146, 36, 20),
      fall(cy - 146, 36, 60),
      path(`M${x} ${cy - 214}q10 24 26 32q-22 6 -26 34q-4 -28 -26 -34q16 -8 26 -32z`, {
        fill: d.radial('0 #fff, 1 #8ae8ff'),
        ...line(3),
      }),
    );
  });
}

/** Crates and barrels. */
export function cargo(seed = 1): Thing {
  return thing(
    [180, 150],
    [62, 20],
    (d, x, y, next) => {
      // cx is the middle and cy the bottom edge, so crates can be stacked by height.
      const crate = (cx: number, cy: number, s: number) =>
        rect(cx - s / 2, cy - s, s, s, 3, { fill: d.linear('0 #d0985c, 1 #8a5834'), ...line(3) }) +
        path(
          `M${n(cx - s / 2)} ${n(cy - s * 0.78)}h${s}M${n(cx - s / 2)} ${n(cy - s * 0.22)}h${s}M${n(cx - s / 2 + 5)} ${n(cy - s * 0.24)}L${n(cx + s / 2 - 5)} ${n(cy - s * 0.76)}`,
          { fill: 'none', ...line(2.4), opacity: 0.7 },
        );
      // Also measured from its bottom, and 52 high; the lid is drawn last, over the staves.
      const barrel = (cx: number, cy: number) =>
        path(`M${cx - 18} ${cy}q-9 -26 0 -52h36q9 26 0 52q-18 7 -36 0z`, {
          fill: d.linear('0 #c08a54, .4 #a06a3c, 1 #5c3420', 0),
          ...line(3),
        }) +
        path(`M${cx - 22} ${cy - 16}q22 8 44 0M${cx - 22} ${cy - 38}q22 8 44 0`, {
          fill: 'none',
          stroke: '#8a84a4',
          'stroke-width': 5,
        }) +
        ellipse(cx, cy - 52, 18, 6, { fill: '#d8a870', ...line(2.4) });
      // From back to front. The second crate sits at y - 57, one pixel into the top of the first
      // at y - 58, so no gap shows; it appears about 6 times in 10.
      d.add(
        shadow(d, x, y, 62),
        crate(x - 24, y - 8, 50),
        next() < 0.6 ? crate(x - 16, y - 57, 38) : '',
        barrel(x + 36, y + 2),
        crate(x + 2, y + 5, 34),
      );
    },
    seed,
  );
}

/** A banner on a pole. */
export function banner(color: string, mark = '#ffd868'): Thing {
  return thing([110, 270], [10, 6], (d, x, y) => {
    // The pole runs 216 down to just below the ground point, and the cloth's tip hangs 68 above
    // it.
    const top = y - 214;
    d.add(
      shadow(d, x, y, 18),
      rect(x - 4, top, 8, 216, 3, { fill: d.linear('0 #c8a070, 1 #6a4428', 0), ...line(2.8) }),
      path(`M${x - 38} ${n(top + 16)}h76v104l-38 26l-38 -26z`, {
        fill: d.linear(`0 ${blend(color, '#ffffff', 0.25)}, 1 ${blend(color, '#1a1030', 0.35)}`, 70),
        ...line(3.2),
      }),
      path(`M${x} ${n(top + 40)}l9 20l21 3l-16 15l4 22l-18 -11l-18 11l4 -22l-16 -15l21 -3z`, {
        fill: mark,
        ...line(2.4),
      }),
      rect(x - 44, top + 10, 88, 9, 4, { fill: '#8a5a38', ...line(2.6) }),
      circle(x, top, 7, { fill: mark, ...line(2.4) }),
    );
  });
}

/** A stone figure on a block: a knight with a sword or a robed one with a lamp. */
export function statue(stone: readonly string[] = STONE.grey, light = '', seed = 1): Thing {
  return thing(
    [190, 330],
    [50, 20],
    (d, x, y, next) => {
      const [deep, dark, bright, shine] = stone as [string, string, string, string];
      const fill = d.linear(`0 ${shine}, .4 ${bright}, .75 ${dark}, 1 ${deep}`, 20);
      // Without a light, both the glow behind the figure and the gleam under the hood are left
      // out. Only the joints in the block depend on next. The sword is stroked at 11 and then at
      // 5, which leaves a dark rim of 3.
      d.add(
        light ? glow(d, x, y - 190, 90, light, 0.5) : '',
        shadow(d, x, y, 56),
        rect(x - 50, y - 16, 100, 22, 4, { fill, ...line(3.4) }),
        rect(x - 40, y - 64, 80, 50, 3, { fill, ...line(3.4) }),
        bricks(next, x - 40, y - 64, 80, 50, 17),
        path(
          `M${x - 34} ${y - 64}Q${x - 30} ${y - 150} ${x - 20} ${y - 184}H${x + 20}Q${x + 30} ${y - 150} ${x + 34} ${y - 64}z`,
          { fill, ...line(3.4) },
        ),
        path(`M${x - 10} ${y - 66}L${x - 5} ${y - 140}M${x + 12} ${y - 66}L${x + 7} ${y - 140}`, {
          ...line(2.2),
          opacity: 0.55,
        }),
        path(`M${x - 30} ${y - 170}q30 -26 60 0l6 22q-36 14 -72 0z`, { fill, ...line(3.2) }),
        path(`M${x - 21} ${y - 182}q-2 -44 21 -48q23 4 21 48q-21 10 -42 0z`, { fill, ...line(3.2) }),
        path(`M${x - 12} ${y - 188}q12 6 24 0q0 -22 -12 -26q-12 4 -12 26z`, { fill: deep }),
        light ? ellipse(x, y - 196, 6, 3, { fill: light }) : '',
        path(`M${x} ${y - 66}V${y - 146}M${x - 14} ${y - 138}h28`, line(11)),
        path(`M${x} ${y - 68}V${y - 146}M${x - 12} ${y - 138}h24`, {
          stroke: shine,
          'stroke-width': 5,
          'stroke-linecap': 'round',
        }),
      );
    },
    seed,
  );
}

/** A tent of travellers. */
export function tent(color: string, seed = 1): Thing {
  return thing(
    [290, 246],
    [96, 34],
    (d, x, y) => {
      const pale = blend(color, '#ffffff', 0.35);
      // The canvas shades from pale at the left to dark at the right. Seams come before the
      // opening, which covers what lies between them, and the poles and pennant go on top. The
      // callback takes no numbers, so its shapes are the same for every seed.
      d.add(
        shadow(d, x, y, 96),
        path(
          `M${x - 104} ${y}L${x - 16} ${y - 136}L${x + 16} ${y - 136}L${x + 104} ${y}Q${x} ${y + 16} ${x - 104} ${y}z`,
          { fill: d.linear(`0 ${pale}, .45 ${color}, 1 ${blend(color, '#1a1030', 0.45)}`, 0), ...line(3.6) },
        ),
        path(`M${x - 62} ${y + 5}L${x - 9} ${y - 136}M${x + 62} ${y + 5}L${x + 9} ${y - 136}`, {
          ...line(2.4),
          opacity: 0.6,
        }),
        path(`M${x - 30} ${y + 7}Q${x - 10} ${y - 50} ${x} ${y - 92}Q${x + 10} ${y - 50} ${x + 30} ${y + 7}z`, {
          fill: d.linear('0 #1a1030, 1 #7a4a3a'),
          ...line(3),
        }),
        path(`M${x - 7} ${y - 136}L${x - 16} ${y - 158}M${x + 7} ${y - 136}L${x + 16} ${y - 158}`, line(6)),
        path(`M${x} ${y - 150}v-22l26 8l-26 8`, { fill: '#ffd868', ...line(2.4) }),
      );
    },
    seed,
  );
}
