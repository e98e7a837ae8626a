/*
 * Lays out the window for preparing a fight: three hero cards, two pet cards, a third pet place,
 * the skills, and the bars and buttons around them. Small components are built first, nested into
 * the cards, and the cards are placed in lineUp, which mainui shows over a darkened background.
 * Cards and skills enter one after another through a computed transition. Several parts start
 * hidden and share space with others, either as single nodes or tied to a group.
 */
import { band } from '#content/art/controls';
import { RAMPS } from '#content/art/palette';
import { BEHIND, button, label, panel, picture, richLabel, roundButton, screen } from '#content/ui/kit';
import { component, graph, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, TransitionStep } from '@/engine/ui/schema';
import { cardFrame, emblem, fade, HERO, niche, PET, tileGround, vacancy } from './art';
import { BUTTON, CENTRED, FILLS, gauge, glow, HIDDEN, ONE_LINE, PASSIVE, smallButton, stretched, TRACK } from './parts';

const [HW, HH] = HERO;
const [PW, PH] = PET;
/**
 * Ties a child's width and height to its parent, for parts that are used at another size than they
 * were drawn for.
 */
const FILL = { relate: ['width', 'height'] } as const;
const BAND = picture(band(400, 40));
const GROUND = picture(tileGround);

/**
 * Drawn at 200 × 44 but nested at HW - 26 in heroCard and PW - 12 in petCard. FILL lets the band
 * and the text follow those widths.
 */
const plate = component([200, 44], {
  bg: image([0, 0, 200, 44], BAND, {}, FILL),
  n4: label([6, 2, 188, 40], '', 'title', { ...CENTRED, size: 24 }, FILL),
});

/**
 * Fades the target in while it rises by 12. The y given here has to equal the y of the node in its
 * card, 8 for renwu1 and 32 for s1, or the picture would come to rest in the wrong place.
 */
const arrive = (target: string, y: number): TransitionStep[] => [
  { target, at: 0, ms: 260, prop: 'alpha', from: 0, to: 1 },
  { target, at: 0, ms: 260, prop: 'y', from: y + 12, to: y, ease: 'quadOut' },
];

/**
 * Bars start full. The title is off because boardHealth shows its number in a label of its own.
 */
const PROGRESS = { extension: 'progress', progress: { value: 100, max: 100, title: 'none' } } as const;
/**
 * Has no track: it is placed on exactly the same rect as boardLimit, whose track and faint bar
 * show wherever this bar is shorter.
 */
const boardHealth = component(
  [186, 24],
  { bar: image([2, 2, 182, 20], FILLS.hp), n2: label([0, -1, 186, 26], '', 'number', { size: 18, align: 'center' }) },
  PROGRESS,
);
/**
 * Lies beneath boardHealth and uses the same fill at an alpha of 0.3, so the two bars can be told
 * apart. Its track serves both.
 */
const boardLimit = component(
  [186, 24],
  { track: image([0, 0, 186, 24], TRACK), bar: image([2, 2, 182, 20], FILLS.hp, {}, { alpha: 0.3 }) },
  PROGRESS,
);

/**
 * The place of the vacancy sign lies behind the portrait, and the dark foot lies over the portrait
 * so that the plate and gauges stay readable. The tab starts at y -18 and so sticks out above the
 * card. The group n28 starts hidden because its bars, from HH - 92 to HH - 68, cross both gauges
 * n22 and n23; shown together they would cover each other.
 */
const heroCard = component(
  HERO,
  {
    ground: image([0, 0, HW, HH], picture(niche(HW, HH, RAMPS.ink))),
    n5: image([HW / 2 - 80, 110, 160, 160], picture(vacancy('cowled', 160))),
    renwu1: stretched([8, 8, HW - 16, HH - 16]),
    foot: image([8, HH - 128, HW - 16, 120], picture(fade('0 #070b18 0, 1 #070b18 .9'))),
    zw_2: loader([HW / 2 - 60, 130, 120, 120], {}, HIDDEN),
    kuang1: stretched([0, 0, HW, HH]),
    tab: panel([HW / 2 - 64, -18, 128, 38], 'plain'),
    title: richLabel([HW / 2 - 58, -17, 116, 36], '', 'name', CENTRED),
    n25: loader([16, 26, 44, 44]),
    n11: nest([13, HH - 62, HW - 26, 44], 'plate', plate),
    n22: gauge([23, HH - 112, HW - 46, 22], 'gauge_hp'),
    n23: gauge([23, HH - 88, HW - 46, 22], 'gauge_mp'),
    n28: group([0, 0, 0, 0], HIDDEN),
    n27: nest([20, HH - 92, 186, 24], 'boardLimit', boardLimit, { group: 'n28' }),
    n26: nest([20, HH - 92, 186, 24], 'boardHealth', boardHealth, { group: 'n28' }),
    n19: smallButton(HW - 70, 18, 'btn_info'),
  },
  { ...BUTTON, transitions: { t0: { steps: arrive('renwu1', 8) } } },
);

/**
 * Built like heroCard, but the portrait s1 is a square of PW - 8 that starts at y 32, beneath the
 * tab. The transition t0 must end at that same 32.
 */
const petCard = component(
  PET,
  {
    ground: image([0, 0, PW, PH], picture(niche(PW, PH, RAMPS.aqua))),
    n5: image([PW / 2 - 50, 58, 100, 100], picture(vacancy('paw-print', 100))),
    n16: loader([PW / 2 - 40, 68, 80, 80]),
    s1: loader([4, 32, PW - 8, PW - 8]),
    kuang1: stretched([0, 0, PW, PH]),
    tab: panel([PW / 2 - 54, -18, 108, 38], 'plain'),
    title: label([PW / 2 - 50, -17, 100, 36], '', 'name', { ...CENTRED, size: 20, color: '#9fe8f0' }),
    n20: loader([12, 28, 32, 32]),
    n11: nest([6, PH - 54, PW - 12, 44], 'plate', plate),
    n19: smallButton(PW - 58, 14, 'btn_info'),
  },
  { ...BUTTON, transitions: { t0: { steps: arrive('s1', 32) } } },
);

/**
 * A radio button whose glow is tied to the 'selected' page of the button controller. The page name
 * in chosen has to match the one in controllers, or the glow would lose its link to the selection.
 */
const skillCard = component(
  [152, 130],
  {
    ground: image([32, 4, 88, 88], GROUND),
    n5: image([40, 12, 72, 72], picture(vacancy('spell-book', 72))),
    renwu1: loader([34, 6, 84, 84]),
    kuang1: stretched([30, 2, 92, 92]),
    chosen: glow([30, 2, 92, 92], { pages: { button: ['selected'] } }),
    n4: label([0, 97, 152, 30], '', 'name', { ...CENTRED, size: 20 }),
  },
  { extension: 'button', button: { mode: 'radio' }, controllers: { button: ['up', 'selected'] } },
);

/**
 * Three cards of 152 stand edge to edge from x 10 to 466, which leaves 10 on either side of the
 * 476. The tab of 190 is centred by its 143.
 */
const skills = component([476, 160], {
  n0: stretched([0, 0, 476, 160]),
  rim: image([0, 0, 476, 160], picture(cardFrame([476, 160], RAMPS.violet))),
  tab: panel([143, -18, 190, 38], 'plain'),
  caption: label([150, -17, 176, 36], '冒险技能', 'name', { ...CENTRED, size: 20, color: '#d9b8ff' }),
  btn_31: nest([10, 22, 152, 130], 'skillCard', skillCard),
  btn_32: nest([162, 22, 152, 130], 'skillCard', skillCard),
  btn_33: nest([314, 22, 152, 130], 'skillCard', skillCard),
});

/**
 * Ground, picture and number are centred on x 58, the middle of the 116 units. The number lies
 * over the lower part of the picture.
 */
const carriedItem = component([116, 100], {
  ground: image([23, 0, 70, 70], GROUND),
  y1: loader([26, 3, 64, 64]),
  n3: label([23, 44, 66, 26], '', 'number'),
  n4: label([0, 72, 116, 26], '', 'name', { ...CENTRED, size: 18 }),
});
/**
 * The button starts at x 116, just past the declared width, so that size covers the item alone and
 * not the item with its button.
 */
const carried = component([116, 100], {
  n0: nest([0, 0, 116, 100], 'carriedItem', carriedItem),
  n1: button([116, 8, 120, 60], '使用', 'green'),
});
/**
 * Five tools of 68 with gaps of 8 take 5 × 68 + 4 × 8 = 372 units, the exact width of the list
 * n52, which doesn't scroll.
 */
const tool = component(
  [68, 68],
  {
    ground: image([0, 0, 68, 68], GROUND),
    n6: image([8, 8, 52, 52], picture(vacancy('potion-ball', 52))),
    y1: loader([3, 3, 62, 62]),
    n5: label([2, 42, 62, 26], '', 'number'),
  },
  BUTTON,
);
/**
 * The text is inset by 22 and 12 on both sides and shrinks, so long lines stay inside the bubble.
 */
const bubble = component([520, 100], {
  n0: stretched([0, 0, 520, 100]),
  n1: richLabel([22, 12, 476, 76], '', 'paper', { size: 20, autoSize: 'shrink' }),
});
const decoration = component([1280, 720], { n1: stretched([0, 420, 1280, 200]), n0: loader([32, 16, 56, 56]) });

/**
 * Starts at x 40 with a pitch of 238, so index 2 stands at 516. The y of 116 is repeated in the
 * opening transition and has to change with it.
 */
const heroAt = (i: number) => nest([40 + 238 * i, 116, HW, HH], 'heroCard', heroCard);
/**
 * The three places stand at x 768, 930 and 1092, with the same y as the heroes.
 */
const petAt = (i: number) => nest([768 + 162 * i, 116, PW, PH], 'petCard', petCard);
/**
 * The order here is the order of entry: heroes, pets, then the skills. The names are those of the
 * children in lineUp.
 */
const CARDS = ['btn_11', 'btn_12', 'btn_13', 'btn_21', 'btn_22', 'btn_23', 'n34'];
const opening: TransitionStep[] = CARDS.flatMap((target, i): TransitionStep[] => {
  // Where the node rests, which must agree with its rect in lineUp: 356 for the skills and 116 for
  // the cards.
  const y = target === 'n34' ? 356 : 116;
  return [
    { target, at: 0, ms: 0, prop: 'alpha', to: 0 },
    { target, at: 35 * i, ms: 240, prop: 'alpha', from: 0, to: 1 },
    { target, at: 35 * i, ms: 240, prop: 'y', from: y + 40, to: y, ease: 'quadOut' },
  ];
});
/**
 * Ties the tools and the bag button to the hidden group n53, so they are handled as one bar.
 */
const toolBar: NodeOptions = { group: 'n53' };
/**
 * Ties the purse, its sign, name, number and help button to the hidden group n50. Their positions
 * are still those of the window, not relative to the group.
 */
const blessing: NodeOptions = { group: 'n50' };

/**
 * The list n44 and the tool bar n53 take the same strip between the left buttons and the start
 * button, and both start hidden; shown together they would overlap. The panel n72 ends at y 620,
 * just above the button n65 at 628, with its list n71 inset by 12. The bubble's t1 only fades it
 * in.
 */
const lineUp = component(
  [1280, 720],
  {
    n39: nest([0, 0, 1280, 720], 'decoration', decoration, PASSIVE),
    btn_close: roundButton(1206, 14, 'back'),
    heading: label([96, 16, 300, 56], '出战准备', 'headline', ONE_LINE),
    n62: loader([440, 8, 400, 72], {}, HIDDEN),
    n63: label([840, 16, 350, 56], '', 'title', { ...ONE_LINE, size: 30, align: 'right' }),
    n50: group([0, 0, 0, 0], HIDDEN),
    purse: panel([852, 20, 268, 48], 'plain', blessing),
    blessing: image([856, 16, 56, 56], picture(emblem('daemon-skull', RAMPS.rose, 56)), {}, blessing),
    blessingName: label([916, 24, 116, 40], '恶魔币', 'hint', ONE_LINE, blessing),
    n49: label([1032, 24, 76, 40], '', 'gold', { align: 'right' }, blessing),
    n61: roundButton(1130, 14, 'help', blessing),
    n48: graph([960, 44, 1, 1], { shape: 'rect' }, PASSIVE),
    btn_11: heroAt(0),
    btn_12: heroAt(1),
    btn_13: heroAt(2),
    btn_21: petAt(0),
    btn_22: petAt(1),
    btn_23: petAt(2),
    n34: nest([768, 356, 476, 160], 'skills', skills),
    band: image([40, 530, 1200, 60], BAND),
    n27: richLabel([130, 531, 1020, 58], '深渊之中没有光，唯有同伴可以依靠。', 'body', {
      size: 21,
      align: 'center',
      autoSize: 'shrink',
    }),
    n43: button([36, 628, 168, 64], '预设阵容', 'blue'),
    n65: button([218, 628, 168, 64], '家园方案', 'blue'),
    n44: list(
      [404, 608, 490, 100],
      { item: 'carried', layout: 'row', scroll: 'none', selection: 'none', columnGap: 6 },
      HIDDEN,
    ),
    n53: group([0, 0, 0, 0], HIDDEN),
    n52: list(
      [440, 626, 372, 68],
      { item: 'tool', layout: 'row', scroll: 'none', selection: 'none', columnGap: 8 },
      toolBar,
    ),
    n60: smallButton(820, 630, 'btn_bag', toolBar),
    n3: button([924, 616, 324, 80], '开始战斗'),
    n40: loader([1184, 566, 84, 84], {}, { ...HIDDEN, ...PASSIVE }),
    n45: nest([460, 506, 520, 100], 'bubble', bubble, { ...HIDDEN, ...PASSIVE }),
    bg_mask_house: graph(BEHIND, { shape: 'rect', color: 'rgba(4,6,16,0.4)' }, HIDDEN),
    n72: panel([214, 404, 174, 216], 'tooltip', HIDDEN),
    n71: list([226, 416, 150, 192], { item: 'planEntry', scroll: 'none', selection: 'none', lineGap: 6 }, HIDDEN),
  },
  {
    transitions: {
      t0: { steps: opening },
      t1: { steps: [{ target: 'n45', at: 0, ms: 240, prop: 'alpha', from: 0, to: 1 }] },
    },
  },
);

/**
 * The keys double as the names used in nest and in list items, such as 'carried' and 'tool'. In
 * mainui the dusk layer darkens the top and foot of the background far more than its middle, where
 * the cards stand, and fades in within 400 ms on its own transition, apart from the opening of
 * lineUp.
 */
export const windowComponents = {
  plate,
  boardHealth,
  boardLimit,
  heroCard,
  petCard,
  skillCard,
  skills,
  carriedItem,
  carried,
  tool,
  bubble,
  decoration,
  lineUp,
  Component7: component([520, 120], {
    bg: panel([60, 10, 460, 100], 'note'),
    guide: loader([0, 0, 120, 120]),
    text: label([128, 18, 378, 84], '', 'paper', { autoSize: 'shrink' }),
  }),
  mainui: screen(
    {
      bg1: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, FILL),
      dusk: image(
        [0, 0, 1280, 720],
        picture(fade('0 #070b18 .75, .16 #070b18 .2, .7 #070b18 .2, 1 #070b18 .85')),
        {},
        FILL,
      ),
      motes: nest([0, 0, 1280, 720], 'ui://common/empty', undefined, { relate: ['center'], ...PASSIVE }),
      n0: nest([0, 0, 1280, 720], 'lineUp', lineUp),
    },
    {
      opaque: true,
      transitions: { t0: { steps: [{ target: 'dusk', at: 0, ms: 400, prop: 'alpha', from: 0, to: 1 }] } },
    },
  ),
};
