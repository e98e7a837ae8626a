/*
 * Builds two pop-ups and draws the pictures for them. The workshop shows three potions side by
 * side, each put together by helpers that take a slot number, and the other window presents a gift
 * with tabs and two buttons. `POTIONS` ties the two halves together, as its order sets both the
 * colour of each card and the number in the picture's file name. The members made with `art`
 * mostly bear the names of the files in `perkSkins`.
 */
import { mark, tab } from '#content/art/controls';
import { RAMPS, type Ramp } from '#content/art/palette';
import { card, presenter, thing } from '#content/art/perks';
import { inlay, poster } from '#content/art/posters';
import { heap, shopRoom, speechBubble } from '#content/art/stores';
import { draw, rect } from '#content/art/svg';
import { button, floor, label, picture, popup, ribbon, richLabel, roundButton, screen, shade } from '#content/ui/kit';
import { bleed } from '#content/ui/kit/shared';
import { CENTRED, INERT, PRESSED } from '#content/ui/shop/shop/parts';
import { art, CHOICE, SHRINK } from '#content/ui/shop/shop/perkParts';
import { component, image, list, nest } from '@/engine/ui/author';

/** The potion workshop and the gift of the mini-game host. */

const POTIONS = [
  ['heart-bottle', RAMPS.ruby],
  ['round-potion', RAMPS.jade],
  ['square-bottle', RAMPS.sapphire],
] as const;

/**
 * Left edge of a card: 520, 736 and 952 for slots 0 to 2. Cards are 208 wide, so 8 remain between
 * them and the last ends at 1160.
 */
const slotX = (slot: number) => 520 + 216 * slot;
/**
 * `slot` must be 0, 1 or 2. The `!` only quiets the type check, and any other number fails when
 * the colour is read.
 */
const niche = (slot: number) =>
  image([slotX(slot), 150, 208, 440], picture(card(208, 440, POTIONS[slot]![1])), {}, INERT);
const icon = (slot: number) => art([slotX(slot) + 29, 176, 150, 150]);
const count = (slot: number) => label([slotX(slot) + 12, 332, 184, 36], '', 'title', CENTRED);
const description = (slot: number) =>
  label([slotX(slot) + 14, 372, 180, 84], '', 'body', { ...CENTRED, wrap: true, size: 21 });
const countdown = (slot: number) => richLabel([slotX(slot) + 8, 464, 192, 32], '', 'gold', { ...CENTRED, size: 19 });
/**
 * The button and `cardMark` overlap, at 508 to 568 and 490 to 560, so a slot should show just one
 * of them.
 */
const use = (slot: number) => button([slotX(slot) + 22, 508, 164, 60], '');
const cardMark = (slot: number) =>
  label([slotX(slot) + 12, 490, 184, 70], '月卡生效中', 'title', {
    ...CENTRED,
    color: '#8dffa0',
    size: 24,
    wrap: true,
  });

const workshopCardButton = component(
  [200, 64],
  { btn_b1: art([0, 0, 200, 64]), title: label([24, 8, 152, 46], '月卡畅饮', 'title', { ...CENTRED, size: 22 }) },
  PRESSED,
);
/**
 * The speech bubble is flipped from top to bottom. The button starts at 175, below the picture's
 * end at 160, which is why the component is higher than the bubble.
 */
const workshopBubble = component([380, 244], {
  bg: image([0, 0, 380, 160], picture(speechBubble()), { flip: 'y' }, INERT),
  n1: label([26, 18, 328, 100], '', 'paper', { ...CENTRED, wrap: true }),
  n2: nest([161, 175, 200, 64], 'workshopCardButton', workshopCardButton),
});
const workshopCauldron = component([180, 180], { bg_3z: art([0, 0, 180, 180]) });
/**
 * Has no children, but is opaque, so it catches touches over its whole area. The screen uses it
 * twice: `n36` is stretched to 290 by 280 and scaled by 1.6, about 464 by 448, while `n39` stays
 * at 10 by 10.
 */
const workshopArea = component([10, 10], {}, { opaque: true });

/**
 * The numbers in the names don't follow the slots: the icons from left to right are `n1`, `n4` and
 * `n2`, and the buttons `n40`, `n41` and `n42`. `t2` lists the icons in that order and fades them
 * in from the same moment for 200, 300 and 400 ms, so they finish one after another. `t0` dims the
 * cauldron to 0.85 and back.
 */
const libaoui = screen(
  {
    n23: shade(),
    floor: floor([90, 70, 1100, 600]),
    bg_1z: art([90, 70, 1100, 600]),
    bg_2z: art([104, 600, 1072, 56], INERT),
    ribbon: ribbon([640, 40, 400]),
    heading: label([700, 50, 280, 48], '艾咪工坊', 'title', CENTRED),
    n38: nest([322, 430, 180, 180], 'workshopCauldron', workshopCauldron, INERT),
    n36: nest([-70, 176, 290, 280], 'workshopArea', workshopArea, { scale: 1.6 }),
    n5: nest([120, 120, 380, 244], 'workshopBubble', workshopBubble),
    ...{
      niche1: niche(0),
      n1: icon(0),
      n7: count(0),
      n8: description(0),
      n9: countdown(0),
      n40: use(0),
      n10: cardMark(0),
    },
    ...{
      niche2: niche(1),
      n4: icon(1),
      n12: count(1),
      n13: description(1),
      n142: countdown(1),
      n41: use(1),
      n15: cardMark(1),
    },
    ...{
      niche3: niche(2),
      n2: icon(2),
      n17: count(2),
      n18: description(2),
      n19: countdown(2),
      n42: use(2),
      n26: cardMark(2),
    },
    n14: richLabel([520, 608, 640, 40], '', 'name', CENTRED),
    n39: nest([0, 0, 10, 10], 'workshopArea', workshopArea, INERT),
    btn_close: roundButton(1150, 48, 'close'),
  },
  {
    transitions: {
      t0: { steps: [{ target: 'n38', at: 0, ms: 900, prop: 'alpha', from: 1, to: 0.85, yoyo: true, repeat: 1 }] },
      t1: { steps: [{ target: 'n5', at: 0, ms: 200, prop: 'alpha', from: 0.2, to: 1 }] },
      t2: {
        steps: ['n1', 'n4', 'n2'].map(
          (target, i) => ({ target, at: 0, ms: 200 + 100 * i, prop: 'alpha', from: 0, to: 1 }) as const,
        ),
      },
    },
  },
);

/**
 * The tab is 160 wide to fit the list of 166 in the gift window.
 */
const hostGiftTab = component(
  [160, 68],
  { plate: image(bleed([0, 0, 160, 66]), picture(tab('side', true))), n2: label([8, 6, 140, 54], '', 'name', CENTRED) },
  CHOICE,
);

/**
 * `popup` supplies the frame, with its close button under the name `n1`. Members after the spread
 * would replace any of the same name. The heading and story come after `yxq1` because they are
 * written on top of that picture.
 */
const youxiquan_ty = screen({
  ...popup([960, 540], '平台礼包', { close: 'n1' }, 'ink'),
  n7: list([190, 150, 166, 300], { item: 'hostGiftTab', selection: 'single', scroll: 'none' }),
  yxq1: art([366, 144, 724, 360]),
  heading: label([400, 180, 360, 60], '游戏圈有礼', 'headline', { ...SHRINK, size: 42 }),
  story: label([402, 246, 330, 96], '和同伴们聊聊冒险，首次进入即可领取礼包。', 'body', {
    wrap: true,
    valign: 'top',
    ...SHRINK,
  }),
  yx5: art([430, 340, 150, 150]),
  // The host's own button lies over it.
  n5: button([870, 526, 220, 72], '进入游戏圈', 'gold', INERT),
  n4: button([630, 526, 220, 72], '关闭', 'blue'),
});

export const perkComponents = {
  workshopCardButton,
  workshopBubble,
  workshopCauldron,
  workshopArea,
  libaoui,
  hostGiftTab,
  youxiquan_ty,
};

/**
 * A single potion on a picture of 150 by 150, the size at which `icon` shows it.
 */
const bottle = (shape: string, tones: Ramp) => heap(150, tones, [[shape, tones, 50, 48, 80]]);

/**
 * Sizes match the rectangles in the windows above, so change both together. Each potion gives two
 * files, counted from 1: the first has `btn_y1.png` in its own colours and `btn_y1_1.png` as a
 * mark in ink, the third `btn_y3.png` and `btn_y3_3.png`.
 */
export const perkSkins = {
  'a_zhucheng/bg_1z.png': card(1100, 600, RAMPS.violet, () => inlay(shopRoom(RAMPS.violet, 9), -20, -20, 0.9)),
  'a_zhucheng/bg_2z.png': draw(1072, 56, (d) =>
    d.add(rect(0, 0, 1072, 56, 6, { fill: d.linear('0 #b07a42, .15 #6d4020, 1 #2a1408') })),
  ),
  'a_zhucheng/bg_3z.png': heap(180, RAMPS.jade, [['cauldron', RAMPS.ink, 50, 54, 86]]),
  'a_zhucheng/btn_b1.png': draw(200, 64, (d) =>
    d.add(inlay(card(200, 64, RAMPS.ruby), 0, 0), thing(d, 'ticket', RAMPS.gold, 18, 16, 30)),
  ),
  ...Object.fromEntries(
    POTIONS.flatMap(([shape, tones], i) => [
      [`a_zhucheng/btn_y${i + 1}.png`, bottle(shape, tones)],
      [`a_zhucheng/btn_y${i + 1}_${i + 1}.png`, mark(shape, 150, RAMPS.ink)],
    ]),
  ),
  'a_zhucheng/yx5.png': heap(150, RAMPS.gold, [['present', RAMPS.ruby, 50, 50, 72]]),
  'a_zhucheng/yxq1.png': poster([724, 360], { mood: 'forest', seed: 3 }, 'left', (d) =>
    presenter(d, 5, RAMPS.jade, 560, 10, 560),
  ),
};
