/*
 * Builds the 'mijing' package, a lobby with a row of gates, and paints the archways for them. The
 * list in `main` shows `cell`, which holds a `gate` button and, next to it rather than inside it,
 * a help button. GATE sizes the button, the cell and the painted archway, so the three match.
 */
import { mark, topBar } from '#content/art/controls';
import { gem, gilded } from '#content/art/frames';
import type { Mood } from '#content/art/moods';
import { RAMPS, type Ramp } from '#content/art/palette';
import { emblem, inlay, sparks } from '#content/art/posters';
import { scene } from '#content/art/scene';
import { type Art, draw, g, path, rect } from '#content/art/svg';
import { label, picture, roundButton, screen } from '#content/ui/kit';
import { component, definePackage, image, list, loader, nest } from '@/engine/ui/author';

/**
 * Four gates with gaps of 14 take 4 * 276 + 3 * 14 = 1146 of the 1220 that the list has between
 * its margins; a fifth runs past the edge. The list is 564 high, so a gate taller than that would
 * not fit either.
 */
const GATE = [276, 560] as const;
/**
 * `caption` sets `wrap: false` after spreading this; written before the spread, it would be lost.
 */
const centred = { align: 'center', wrap: true, autoSize: 'shrink' } as const;

/**
 * The lock is centred at 98 + 40 = 138, half of the gate's width. The three texts below it follow
 * each other with gaps of 2, so one can't grow without moving the next.
 */
const gate = component(
  GATE,
  {
    picture: loader([0, 0, ...GATE], { fit: 'scaleFree' }),
    lock: loader([98, 286, 80, 80]),
    condition: label([26, 366, 224, 52], '', 'name', { ...centred, size: 20 }),
    caption: label([22, 420, 232, 48], '', 'headline', { ...centred, size: 30, wrap: false }),
    motto: label([30, 470, 216, 58], '', 'body', { ...centred, size: 19, valign: 'top' }),
  },
  { extension: 'button', button: { downScale: 0.97 } },
);

/** The lobby of the challenge modes. */
const realms = definePackage('mijing', {
  gate,
  cell: component(GATE, { gate: nest([0, 0, ...GATE], 'gate', gate), btn_explain: roundButton(212, 52, 'help') }),
  main: screen({
    bg_1: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    top: image([0, 0, 1280, 84], picture(topBar()), {}, { relate: ['width'] }),
    title: label([36, 10, 400, 56], '秘境', 'headline', {}, { relate: ['left'] }),
    list: list(
      [0, 116, 1280, 564],
      { item: 'cell', layout: 'row', columnGap: 14, selection: 'none', margin: [0, 30, 0, 30] },
      { relate: ['width', 'middle'] },
    ),
    btn_close: roundButton(1196, 8, 'back', { relate: ['right'] }),
  }),
});
export default realms;

declare module '@/engine/ui/view' {
  interface UIPackages {
    mijing: typeof realms;
  }
}

/** A pointed archway that looks into a realm. */
function archway(mood: Mood, seed: number, shape: string, tones: Ramp): Art {
  const [w, h] = GATE;
  // For 276 by 560 the line climbs the left side at x 10 to y 170, curves to the point at 138, 14
  // and comes down the same way at x 266. The same path serves as glow, clip and gilded frame, so
  // the three stay in line. The 10 at the sides leaves room for the glow.
  const arch = `M10 ${h - 10}V170Q10 60 ${w / 2} 14Q${w - 10} 60 ${w - 10} 170V${h - 10}Z`;
  // Painted 760 wide and then shifted by (276 - 760) / 2 = -242, so the arch shows the middle of a
  // wide landscape. The castle at 0.5 lies at 380 - 242 = 138, right in the centre.
  const land = scene({ mood, seed, size: [760, h], castle: [0.5, 0.74, 0.24], vignette: 0.2 });
  return draw(w, h, (d) => {
    // The darkness begins at .58 of the height, about y 325, and is nearly full at .76, about 426.
    // The caption at 420 and the motto at 470 thus stand on dark ground. It comes last in the
    // clipped group, so it covers landscape, sparks and emblem alike.
    const dark = rect(0, 0, w, h, 0, { fill: d.linear('.58 #070b18 0, .76 #070b18 .88, 1 #070b18 .96') });
    d.add(
      path(arch, { fill: 'none', stroke: tones[2], 'stroke-width': 12, filter: d.blur(3) }),
      g(
        { 'clip-path': d.clip(path(arch)) },
        inlay(land, (w - 760) / 2, 0),
        sparks(d, 14),
        emblem(d, shape, tones, w / 2, 196, 160),
        dark,
      ),
      gilded(d, arch, 6),
      gem(d, w / 2, 18, 12, tones),
      gem(d, w / 2, h - 11, 8, tones),
    );
  });
}

/**
 * The numbers in the `dt_` names have gaps and don't follow the position, so a new archway needs
 * its own name. The padlock is painted at 80, the size of the `lock` loader.
 */
export const skins = {
  'bg_1.png': scene({ mood: 'abyss', seed: 47, moon: [0.8, 0.2, 0.07], water: 0.8, vignette: 0.8 }),
  'img_suo.png': mark('padlock', 80, RAMPS.steel, RAMPS.gold),
  'dt_1.png': archway('abyss', 30, 'portal', RAMPS.violet),
  'dt_2.png': archway('ember', 8, 'daemon-skull', RAMPS.ruby),
  'dt_4.png': archway('frost', 21, 'moon', RAMPS.frost),
  'dt_5.png': archway('dusk', 11, 'vampire-dracula', RAMPS.rose),
  'dt_6.png': archway('dawn', 26, 'winged-sword', RAMPS.aqua),
  'dt_7.png': archway('sands', 18, 'rolling-dices', RAMPS.gold),
  'dt_13.png': archway('forest', 52, 'lighthouse', RAMPS.jade),
  'dt_14.png': archway('night', 63, 'ancient-ruins', RAMPS.bone),
};
