/*
 * Builds the layout of the dungeon window and the pictures it needs. The map places one chapter
 * button for each entry of REGIONS, and the side panel has room for the chosen chapter with five
 * stages, an affix, a multiplier and a cost. Position in REGIONS ties things together: entry 0
 * becomes btn1, d1.png, d1_1.png and zj1.png, so reordering the table moves buttons and pictures
 * alike. Texts, pictures and the swapping of hidden nodes are left to the code that drives the
 * window.
 */
import type { Art } from '#content/art/svg';
import { button, divider, label, panel, picture, richLabel, roundButton, screen } from '#content/ui/kit';
import { component, definePackage, graph, image, loader, nest } from '@/engine/ui/author';
import type { NodeDef, TransitionStep } from '@/engine/ui/schema';
import { board, keyArt, land, medallion, REGIONS, sea, sign, stageDisc } from './dixiacheng/atlas';

/** The dungeon window: a map of the chapters, and the chosen one at its side. */

const hidden = { visible: false } as const;
const passive = { touchable: false } as const;
const padlock = picture(sign('padlock', 'silver', 44));
const star = picture(sign('round-star', 'gold', 32));
const stamina = picture(sign('power-lightning', 'amber', 40));

/**
 * The box is 130 wide but both picture loaders start at y -8, which puts the middle of a 130 by
 * 130 medallion at (65, 57) of the button. The placing of chapterButtons depends on that point.
 */
const chapter = component(
  [130, 146],
  {
    up: loader([0, -8, 130, 130]),
    chosen: loader([0, -8, 130, 130], {}, hidden),
    plate: panel([-18, 106, 166, 46], 'plain'),
    name: label([-12, 106, 154, 46], '', 'name', {
      size: 22,
      align: 'center',
      autoSize: 'shrink',
      wrap: true,
      strokeWidth: 3,
    }),
    lock: image([84, 66, 44, 44], padlock, {}, hidden),
    done: image([92, 76, 32, 32], star, {}, hidden),
  },
  { extension: 'button' },
);

/**
 * Empty and without size: a mount to which other code can add children at map or panel
 * coordinates. Its uses are not touchable, so that what is mounted doesn't take clicks from the
 * buttons.
 */
const layer = component([0, 0], {});
/**
 * Subtracting 65 and 57 puts the medallion's middle on the region's point: region (110, 590) gives
 * a box at (45, 533), and 45 + 65 = 110, 533 - 8 + 65 = 590. The type names just btn1 and btn2;
 * the further buttons exist at run time only.
 */
const chapterButtons = Object.fromEntries(
  REGIONS.map(({ x, y }, i) => [`btn${i + 1}`, nest([x - 65, y - 57, 130, 146], 'chapter', chapter)]),
) as Record<`btn${1 | 2}`, NodeDef<'component', typeof chapter>>;

/**
 * The chapters appear one after another. The step at 0 hides them all first, or the later ones
 * would be seen until their own fade begins. Button i starts at 30 + 35 · i ms and takes 200 ms,
 * so the tenth runs from 345 to 545.
 */
const map = component(
  [840, 720],
  {
    land: loader([0, 0, 900, 800]),
    ambient: nest([0, 0, 0, 0], 'layer', layer, passive),
    mark: nest([0, 0, 0, 0], 'layer', layer, passive),
    ...chapterButtons,
  },
  {
    transitions: {
      t0: {
        autoPlay: true,
        steps: Object.keys(chapterButtons).flatMap((target, i): TransitionStep[] => [
          { target, at: 0, ms: 0, prop: 'alpha', to: 0 },
          { target, at: 30 + i * 35, ms: 200, prop: 'alpha', from: 0, to: 1 },
        ]),
      },
    },
  },
);

const stage = component(
  [68, 68],
  {
    disc: image([0, 0, 68, 68], picture(stageDisc('sapphire'))),
    chosen: image([0, 0, 68, 68], picture(stageDisc('amber')), {}, hidden),
    title: label([0, 0, 68, 66], '', 'title', { size: 30, align: 'center' }),
    lock: image([16, 15, 36, 36], padlock, {}, hidden),
    done: image([44, 44, 26, 26], star, {}, hidden),
  },
  { extension: 'button' },
);
/**
 * Numbers start at 1. Discs of 68 stand every 80, which leaves 12 between them; the fifth starts
 * at 346 and ends at 414, inside the panel's 440. Their middles run from x 60 to 380 at y 350,
 * just where the trail of the side panel lies, so move both together.
 */
const stageButton = (no: number) => nest([26 + (no - 1) * 80, 316, 68, 68], 'stage', stage, { title: String(no) });

const affix = component([392, 108], {
  bg: panel([0, 0, 392, 108], 'inset'),
  sign: loader([10, 18, 72, 72]),
  caption: label([250, 8, 130, 30], '精英词条', 'hint', { align: 'right', autoSize: 'shrink' }),
  name: label([92, 8, 156, 30], '', 'gold', { autoSize: 'shrink' }),
  explain: richLabel([92, 42, 290, 58], '', 'body', { size: 19, valign: 'top', autoSize: 'shrink', wrap: true }),
});

/**
 * The look of a button that can't be used now. Plus and minus exist twice in the same spot, the
 * live one hidden and this one shown at first; switching has to set both, or they overlap.
 */
const inactive = { grayed: true, alpha: 0.55 } as const;
/**
 * The background is 8 larger on all sides because the board picture keeps an 8 wide margin around
 * its body. The art loader has the 408 by 200 of keyArt, and the name lies over its darkened foot.
 */
const side = component([440, 696], {
  bg: loader([-8, -8, 456, 712]),
  art: loader([16, 16, 408, 200]),
  number: label([28, 22, 90, 56], '', 'headline', { size: 46 }),
  name: richLabel([26, 136, 388, 80], '', 'headline', { size: 41, autoSize: 'shrink', wrap: false }),
  explain: label([28, 218, 384, 76], '', 'hint', { size: 20, autoSize: 'shrink', wrap: true }),
  line: divider([40, 294, 360]),
  trail: graph([60, 348, 320, 4], { shape: 'rect', color: '#9c7440' }, passive),
  btn_gq1: stageButton(1),
  btn_gq2: stageButton(2),
  btn_gq3: stageButton(3),
  btn_gq4: stageButton(4),
  btn_gq5: stageButton(5),
  mark: nest([0, 0, 0, 0], 'layer', layer, passive),
  affix: nest([24, 400, 392, 108], 'affix', affix),
  beishu_bg: panel([80, 529, 280, 46], 'inset'),
  txt_beishu: richLabel([106, 529, 228, 46], '', 'body', { size: 24, align: 'center', autoSize: 'shrink' }),
  btn_minus: roundButton(42, 522, 'minus', hidden),
  btn_minus_off: roundButton(42, 522, 'minus', inactive),
  btn_plus: roundButton(338, 522, 'plus', hidden),
  btn_plus_off: roundButton(338, 522, 'plus', inactive),
  cost_sign: image([34, 612, 40, 40], stamina),
  txt_cost: label([76, 612, 70, 40], '', 'gold', { size: 28 }),
  btn_start: button([152, 596, 256, 72], '开始冒险'),
  btn_close: roundButton(384, -6, 'close'),
});

const corner = { relate: ['left', 'top'] } as const;
const dixiacheng = definePackage('dixiacheng', {
  chapter,
  layer,
  map,
  stage,
  affix,
  side,
  mainui: screen(
    {
      bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      map: nest([0, 0, 840, 720], 'map', map),
      btn_rule: roundButton(16, 12, 'help', corner),
      heading: label([86, 14, 200, 56], '地下城', 'headline', { autoSize: 'shrink' }, corner),
      btn_echo: button([606, 648, 212, 60], '绝望回响', 'blue'),
      cishu_bg: panel([400, 20, 210, 44], 'plain'),
      txt_cishu: label([410, 20, 190, 44], '', 'body', { align: 'center', autoSize: 'shrink' }),
      tili_bg: panel([626, 20, 184, 44], 'plain'),
      tili_sign: image([632, 22, 40, 40], stamina),
      txt_tili: richLabel([674, 20, 126, 44], '', 'name', { align: 'center', autoSize: 'shrink' }),
      panel: nest([828, 14, 440, 696], 'side', side),
    },
    { opaque: true },
  ),
});
export default dixiacheng;

export const skins: Record<string, Art> = { 'bg1.png': land, 'bg_sp.png': sea, 'bg2.png': board };
// Indices count from 0 and file names from 1. The pair for a chapter differs by the suffix _1,
// which marks the chosen look.
for (const index of REGIONS.keys()) {
  skins[`d${index + 1}.png`] = medallion(index, false);
  skins[`d${index + 1}_1.png`] = medallion(index, true);
  skins[`zj${index + 1}.png`] = keyArt(index);
}

declare module '@/engine/ui/view' {
  // Merges the package into the engine's interface, so that the name 'dixiacheng' leads to these
  // node types.
  interface UIPackages {
    dixiacheng: typeof dixiacheng;
  }
}
