/*
 * Lays out the event pop-ups: a question with one or two answers, a story with a list of options,
 * an outcome, a choice of blessing cards and the prophecy stone. Shared helpers supply the
 * heading, the places for figures and the transition steps. Loaders stand where pictures come by
 * name from `eventSkins`, while fixed art is imported and drawn directly. Controllers and groups
 * switch nodes that share the same space.
 */
import {
  button,
  divider,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { component, group, image, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, TransitionStep } from '@/engine/ui/schema';
import { CARD_H, CARD_W, cardBack, dais, halo, optionPlate, sign } from './eventArt';

/** The pop-ups of event rooms, altars and the prophecy stone. */

const passive = { touchable: false } as const;
/**
 * The pivot in the middle lets a halo spin on the spot; from its corner it would swing round the
 * screen.
 */
const turning = { ...passive, pivot: [0.5, 0.5] } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
const paragraph = { ...centred, wrap: true } as const;

/**
 * A point without size, so its x and y are where a figure stands and not the corner of a box.
 */
const eventPlace = component([0, 0], {});
const place = (x: number, y: number) => nest([x, y, 0, 0], 'eventPlace', eventPlace, passive);

/**
 * Makes one step for each target, all starting at 0, so the whole set fades together.
 * `fade(['figure', 'question'], 0, 1)` gives two steps of 300 ms.
 */
const fade = (targets: readonly string[], from: number, to: number, ms = 300): TransitionStep[] =>
  targets.map((target) => ({ target, at: 0, ms, prop: 'alpha', from, to }));
/**
 * `to` is 360 or -360 and sets the direction. Both equal the starting angle, so a new turn begins
 * without a jump.
 */
const spin = (target: string, to: number): TransitionStep => ({
  target,
  at: 0,
  ms: 40_000,
  prop: 'rotation',
  from: 0,
  to,
});
const always = (...steps: TransitionStep[]) => ({ autoPlay: true, times: 0, steps });

/**
 * Spread into a screen, it adds the nodes `img_bt` and `name`, so a screen can hold one heading.
 * The title sits 68 below the top of the picture, on the ribbon that `eventArt` draws from 62.
 */
const heading = (y: number, title = '') => ({
  img_bt: loader([380, y, 520, 130], {}, passive),
  name: label([450, y + 68, 380, 48], title, 'title', centred, passive),
});

/**
 * Shared by two windows. The second shows it at 420 by 105, the same 4 to 1 shape as 520 by 130,
 * so the stone isn't distorted.
 */
const stone = picture(dais('gold'));
/**
 * With two answers a button keeps its own x. With one it moves to 470, where its width of 340 is
 * centred on 640. Both buttons move there, so just one of them may be visible on that page.
 */
const answer = (x: number): NodeOptions => ({ states: { answers: { two: { x }, one: { x: 470 } } } });

const question = screen(
  {
    mask: shade(),
    halo: image([400, 80, 480, 480], picture(halo('#ffd98a', 480)), {}, turning),
    dais: image([380, 366, 520, 130], stone, {}, passive),
    figure: place(640, 430),
    ...heading(6),
    floor: floor([192, 472, 896, 146]),
    img_duihua: loader([192, 472, 896, 146]),
    question: label([240, 492, 800, 106], '', 'body', { ...paragraph, size: 26 }),
    btn_1: button([660, 628, 340, 72], '', 'gold', answer(660)),
    btn_2: button([280, 628, 340, 72], '', 'blue', answer(280)),
    btn_close: roundButton(1044, 456, 'close'),
  },
  {
    controllers: { answers: ['two', 'one'] },
    transitions: { t0: { steps: fade(['figure', 'question'], 0, 1) }, turn: always(spin('halo', 360)) },
  },
);

/**
 * Text, icon and cost stand side by side: the text ends at 436 and the icon starts at 442. The
 * text begins at 56 to clear the gem on the plate.
 */
const eventOption = component(
  [580, 76],
  {
    plate: image([0, 0, 580, 76], picture(optionPlate)),
    label: label([56, 6, 380, 64], '', 'body', { size: 24, autoSize: 'shrink' }),
    cost_icon: loader([442, 14, 48, 48]),
    cost: label([494, 14, 76, 48], '', 'gold', { autoSize: 'shrink' }),
  },
  { extension: 'button' },
);

/**
 * The figure's place comes after the stone floor, so that the figure is painted on top of it.
 */
const choice = screen({
  mask: shade(),
  img_bg: loader([90, 110, 1100, 560]),
  dais: image([110, 500, 420, 105], stone, {}, passive),
  figure: place(320, 550),
  ...heading(18),
  story: label([570, 168, 580, 150], '', 'body', { size: 26, autoSize: 'shrink', wrap: true }),
  line: divider([570, 326, 580]),
  list: list([570, 364, 580, 280], { item: 'eventOption', scroll: 'vertical', lineGap: 14, selection: 'none' }),
  btn_close: roundButton(1154, 86, 'close'),
});

/**
 * Lists each node of the outcome window except the mask. A node added to the window belongs here
 * too, or it stays in full view while the others fade.
 */
const OUTCOME = ['img_bg', 'img_bt', 'name', 'outcome', 'line', 'btn_ok'];
const outcome = screen(
  {
    mask: shade(),
    img_bg: loader([250, 180, 780, 397], {}, passive),
    ...heading(88),
    outcome: label([310, 240, 660, 200], '', 'name', { ...paragraph, size: 26, bold: false }, passive),
    line: divider([400, 444, 480]),
    btn_ok: button([520, 478, 240, 72], '确定'),
  },
  { transitions: { t0: { steps: fade(OUTCOME, 0, 1) }, t1: { steps: fade(OUTCOME, 1, 0, 200) } } },
);

/**
 * The card's front as a component of its own, so it can be shown, hidden or turned apart from the
 * back. The selection outline ignores touches, since it covers the card and reaches 12 beyond it.
 */
const blessingFace = component([CARD_W, CARD_H], {
  img_pz: loader([0, 0, CARD_W, CARD_H]),
  img_sj: loader([38, 48, 150, 150]),
  img_xz: loader([-12, -12, CARD_W + 24, CARD_H + 24], {}, passive),
  img_qw: loader([43, -8, 140, 40]),
  quality: richLabel([57, -6, 112, 36], '', 'name', { ...centred, size: 20, strokeWidth: 2 }),
  name: label([18, 202, 190, 42], '', 'title', centred),
  explain: richLabel([20, 252, 186, 56], '', 'body', { ...paragraph, size: 20 }),
  price: richLabel([20, 308, 186, 50], '', 'body', { ...paragraph, size: 18, color: '#ff9a86' }),
});

/**
 * The front lies over the back and hides it when shown. `under` and `over` are places for effects
 * behind and before the card. The extra height of 84 holds the button, which runs from 14 to 80
 * below the card.
 */
const blessingCard = component([CARD_W, CARD_H + 84], {
  under: place(0, 0),
  back: image([0, 0, CARD_W, CARD_H], picture(cardBack)),
  face: nest([0, 0, CARD_W, CARD_H], 'blessingFace', blessingFace),
  over: place(0, 0),
  btn_pick: button([13, CARD_H + 14, 200, 66], '选择'),
});

const coin = picture(sign('daemon-skull', 'rose', 40));
const ofEndless = { group: 'endless' } as const;
/**
 * Five cards fit in the row: 5 × 226 + 4 × 12 = 1178 of 1190, and it doesn't scroll. The `chances`
 * panel and the refresh button of `endless` overlap below the cards, so the two groups can't be
 * shown together.
 */
const picker = screen(
  {
    mask: shade(),
    img_mb1: loader([0, 0, 1280, 720], { fit: 'scaleFree' }, { ...passive, relate: ['width', 'height'] }),
    ribbon: ribbon([400, 26, 480]),
    heading: label([470, 32, 340, 48], '选择一项祝福', 'title', centred),
    list: list([45, 144, 1190, CARD_H + 84], {
      item: 'blessingCard',
      layout: 'row',
      scroll: 'none',
      align: 'center',
      columnGap: 12,
      selection: 'none',
    }),
    chances: group(),
    chances_bg: panel([470, 632, 340, 48], 'plain', { group: 'chances' }),
    chances_left: label([484, 632, 312, 48], '', 'gold', centred, { group: 'chances' }),
    endless: group(),
    coins_bg: panel([40, 38, 190, 48], 'plain', ofEndless),
    coins_sign: image([48, 42, 40, 40], coin, {}, ofEndless),
    coins: label([94, 38, 126, 48], '', 'gold', centred, ofEndless),
    btn_coins: roundButton(238, 32, 'help', ofEndless),
    btn_refresh: button([530, 626, 220, 66], '刷新', 'blue', ofEndless),
    refresh_sign: image([764, 639, 40, 40], coin, {}, ofEndless),
    refresh_cost: label([808, 639, 100, 40], '', 'gold', {}, ofEndless),
    // During the tutorial the button that skips it stands between the heading and this one.
    btn_close: roundButton(1140, 32, 'close', { relate: ['right'] }),
  },
  { transitions: { t0: { steps: fade(['list', 'img_mb1'], 0, 1, 400) }, t1: { steps: fade(['list'], 0.4, 1, 120) } } },
);

/**
 * Ties a node to one page of the `page` controller and makes it ignore touches. The buy button
 * therefore sets its page itself.
 */
const on = (page: string): NodeOptions => ({ ...passive, pages: { page: [page] } });
/**
 * The texts of 'buy' and 'show' occupy the same strip over the floor, so each is tied to its page.
 * The large halo stays on both pages; the smaller one joins on 'show' and turns the other way.
 */
const prophecy = screen(
  {
    mask: shade(),
    img_mb1: loader([0, 0, 1280, 720], { fit: 'scaleFree' }, { ...passive, relate: ['width', 'height'] }),
    img_g: loader([400, 80, 480, 480], {}, turning),
    img_g1: loader([450, 130, 380, 380], {}, { ...turning, ...on('show') }),
    img_yw: loader([380, 366, 520, 130], {}, passive),
    figure: place(640, 430),
    ...heading(6, '预言之石'),
    img_duihua: loader([192, 472, 896, 146], {}, passive),
    invitation: label(
      [240, 498, 800, 50],
      '献上预言碎片，聆听这次冒险的命运。',
      'body',
      { ...centred, size: 26 },
      on('buy'),
    ),
    count: richLabel([240, 552, 800, 40], '', 'body', centred, on('buy')),
    btn_buy: button([470, 628, 340, 72], '预言碎片*5', 'gold', { pages: { page: ['buy'] } }),
    kind: label([240, 494, 800, 40], '', 'gold', { ...centred, size: 24 }, on('show')),
    prophecy: label([240, 536, 800, 60], '', 'body', { ...paragraph, size: 26 }, on('show')),
    hint: label([950, 648, 310, 34], '点击空白处关闭', 'hint', centred, { ...passive, relate: ['right', 'bottom'] }),
  },
  {
    controllers: { page: ['buy', 'show'] },
    transitions: {
      t0: { steps: fade(['invitation', 'count'], 0, 1) },
      turn: always(spin('img_g', 360), spin('img_g1', -360)),
    },
  },
);

/**
 * The first four keys are also used as strings in `nest` and `item` above, so a renamed key has to
 * change in both places.
 */
export const eventComponents = {
  eventPlace,
  eventOption,
  blessingFace,
  blessingCard,
  cg_shijian3: question,
  shijian_new: choice,
  shijian_js: outcome,
  jitan: picker,
  yuyan1: prophecy,
};
