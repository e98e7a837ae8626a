/*
 * Builds two pop-up notices of one design: a card picture, a headline, one item with a line of
 * text, and buttons to confirm or close. One function takes the card's corner and the heading, so
 * both screens offer the same element names and differ only in place and heading. The card
 * pictures are drawn at 560 by 400, the size of the area they fill.
 */
import { panelBody } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { emblem, inlay, sparks } from '#content/art/posters';
import { paintScene } from '#content/art/scene';
import { type Art, draw, g, rect } from '#content/art/svg';
import { button, cell, floor, label, roundButton, screen, shade } from '#content/ui/kit';
import { definePackage, loader } from '@/engine/ui/author';

/** Announcements of luck. */

const card = (mood: 'forest' | 'dawn', tone: 'jade' | 'gold'): Art =>
  draw(560, 400, (d) => {
    const scene = draw(520, 210, (part) => paintScene(part, { mood, seed: 37 }));
    // The mask is white for the first 60% of its gradient and then runs to black, so the scene
    // fades into the panel instead of ending in a hard edge.
    d.add(
      panelBody(d, 'ink', [8, 8, 544, 384]),
      g(
        { mask: d.mask(rect(20, 20, 520, 210, 0, { fill: d.linear('0 #fff, .6 #fff, 1 #000') })) },
        inlay(scene, 20, 20),
      ),
      emblem(d, 'shamrock', RAMPS[tone], 280, 112, 104),
      sparks(d, 16),
    );
  });

/**
 * Positions are offsets from the card's corner: with x 360 the confirm button runs from 540 to
 * 740, centred on the card at 640.
 */
const content = (x: number, y: number, heading: string) => ({
  ground: floor([x, y, 560, 400]),
  picture: loader([x, y, 560, 400]),
  title: label([x + 40, y + 196, 480, 50], heading, 'headline', { align: 'center', autoSize: 'shrink' }),
  txt: label([x + 20, y + 250, 300, 60], '这件宝物更容易掉落', 'name', {
    size: 20,
    align: 'right',
    wrap: true,
    autoSize: 'shrink',
  }),
  cell: cell([x + 336, y + 238, 84, 84], 'itemNew'),
  btn_sure: button([x + 180, y + 326, 200, 48], '确定', 'gold'),
  btn_close: roundButton(x + 516, y - 12, 'close'),
});

const baolv = definePackage('baolv', {
  baolv: screen({ veil: shade(), ...content(360, 150, '幸运爆率') }),
  /** The loader places it below the top of the screen. */
  chaojibaolv: screen({ veil: shade(), ...content(360, 80, '超级幸运爆率') }),
});
export default baolv;
export const skins = { 'baolv_1.png': card('forest', 'jade'), 'baolv_2.png': card('dawn', 'gold') };

declare module '@/engine/ui/view' {
  interface UIPackages {
    baolv: typeof baolv;
  }
}
