import { box, gem, gilded, panelBody } from '#content/art/frames';
import { paintedShape } from '#content/art/itemIcon';
import { at, halo, sigil } from '#content/art/light';
import { PAPER, RAMPS } from '#content/art/palette';
import { type Art, draw, g, path, rect } from '#content/art/svg';
import { platform } from '#content/ui/kit/growth/feeding';

export const SLOT = 96;
/** The slots of the side panel, in the pixels of its picture. */
export const PANEL_SLOTS = [66, 206].flatMap((y) => [0, 1, 2, 3].map((i) => [44 + 112 * i, y] as const));

export const socket = (size: number): Art =>
  draw(size, size, (d) => {
    const edge = box(3, 3, size - 6, size - 6, 12);
    d.add(path(edge, { fill: d.linear('0 #0b1230 .92, 1 #26346a .92') }), gilded(d, edge, 2.5, 0.8));
  });

/** Slots that are not unlocked yet are hidden, and show the padlocks painted here. */
export const slotPanel = (): Art =>
  draw(518, 340, (d) => {
    d.add(panelBody(d, 'ink', [8, 8, 502, 324]), at(259, 114, halo(d, RAMPS.violet, 236, 84, 0.4)));
    for (const [x, y] of PANEL_SLOTS) {
      d.add(
        rect(x + 4, y + 4, SLOT - 8, SLOT - 8, 12, { fill: '#070b18', opacity: 0.6, stroke: '#38437a' }),
        paintedShape(d, 'padlock', { main: RAMPS.ink }, x + 30, y + 30, 36),
      );
    }
  });

/** The light and the circle behind the portrait. */
export const nimbus = (): Art =>
  draw(560, 560, (d) =>
    d.add(at(280, 280, halo(d, RAMPS.amber, 280, 280, 0.4), g({ opacity: 0.35 }, sigil(d, RAMPS.gold, 240, 0)))),
  );

export const dais = (): Art => draw(280, 280, (d) => d.add(platform(d, 140, 226, 100, RAMPS.sapphire, 210)));

/** An open book in a leather cover. */
export const book = (): Art =>
  draw(1240, 630, (d) => {
    const cover = box(6, 8, 1228, 614, 22);
    d.add(path(cover, { fill: d.linear('0 #5a2a22, 1 #2a100e') }), gilded(d, cover, 5));
    for (const [x, angle] of [
      [26, 0],
      [620, 180],
    ] as const) {
      d.add(
        rect(x, 30, 594, 578, 8, { fill: PAPER.edge }),
        rect(x, 22, 594, 578, 8, {
          fill: d.linear(`0 ${PAPER.shade}, .06 ${PAPER.light}, .86 ${PAPER.base}, 1 #a98a58`, angle),
        }),
      );
    }
    d.add(rect(618, 22, 4, 586, 0, { fill: '#5e3f1c' }), gem(d, 620, 14, 10, RAMPS.ruby));
  });

/** The lit alcove in which the chosen character stands. */
export const showcase = (): Art =>
  draw(260, 330, (d) => {
    const edge = 'M6 324V130a124 124 0 0 1 248 0V324z';
    const inside = [
      rect(0, 0, 260, 330, 0, { fill: d.linear('0 #0b1230, 1 #2c3f86') }),
      platform(d, 130, 272, 96, RAMPS.sapphire, 250),
    ];
    d.add(g({ 'clip-path': d.clip(path(edge)) }, ...inside), gilded(d, edge, 5), gem(d, 130, 9, 8));
  });
