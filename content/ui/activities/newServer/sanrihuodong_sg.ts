/*
 * Builds the overview window of a week of contests, and paints the pictures both for it and for
 * the pages that go with it. The layout half makes three ribbons, nests them in a card, and
 * repeats the card in a list. The art half runs a table of seven contests through the banner and
 * header painters, so shape, tone and mood are chosen in one place. Pictures are drawn to the
 * sizes of the loaders, so a change of size has to be made on both sides.
 */
import { band } from '#content/art/controls';
import { panelBody } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import type { Mood } from '#content/art/moods';
import { RAMPS } from '#content/art/palette';
import { presenter } from '#content/art/perks';
import { emblem, inlay } from '#content/art/posters';
import { paintScene } from '#content/art/scene';
import { type Art, draw, g, rect } from '#content/art/svg';
import { label, picture, roundButton, screen } from '#content/ui/kit';
import { component, definePackage, image, list, loader } from '@/engine/ui/author';

/** The first week of a server: seven banners, one for each contest. */

const centred = { align: 'center', autoSize: 'shrink' } as const;
const hidden = { visible: false } as const;

const flag = (text: string, color: string) => [picture(band(150, 40, color, 0.95)), text] as const;
const [ON, NOT_YET, OVER] = [flag('进行中', '#1f7a46'), flag('未开启', '#3c4560'), flag('已结束', '#6b2a2a')];

/**
 * Takes the art and its text as one pair, so a state's colour and wording cannot drift apart. The
 * text is a label over the art and shrinks if it is too long for 138.
 */
const ribbonOf = ([art, text]: readonly [string, string]) =>
  component([150, 40], {
    face: image([0, 0, 150, 40], art),
    title: label([6, 2, 138, 36], text, 'name', { size: 19, ...centred }),
  });
const flags = { flagOn: ribbonOf(ON), flagNotYet: ribbonOf(NOT_YET), flagOver: ribbonOf(OVER) };

/**
 * The three flags share one place and all start hidden, so whoever fills the card shows the one
 * that applies; two at once would lie on top of each other.
 */
const card = component(
  [290, 264],
  {
    picture: loader([0, 0, 284, 258]),
    title: label([10, 148, 264, 44], '', 'title', { size: 28, ...centred }),
    time: label([34, 192, 216, 52], '', 'body', { size: 18, ...centred, wrap: true }),
    flag_on: { ...nestFlag('flagOn'), ...hidden },
    flag_noopen: { ...nestFlag('flagNotYet'), ...hidden },
    flag_end: { ...nestFlag('flagOver'), ...hidden },
  },
  { extension: 'button', button: { downScale: 0.97 } },
);

/**
 * A function declaration is hoisted, which lets the card above call it while the module loads; a
 * const arrow here would throw. The name is checked against the keys of the ribbons. The place is
 * centred on the picture: (284 - 150) / 2 = 67.
 */
function nestFlag(name: keyof typeof flags) {
  return { kind: 'component', rect: [67, 8, 150, 40], component: name } as const;
}

/** Fills the place beside the last day. */
const champion = draw(300, 360, (d) => d.add(presenter(d, 38, RAMPS.gold, 150, 16, 330)));

/**
 * The list does not scroll, so the cards must fit: four in a row take 4 × 290 + 3 × 5 = 1175 of
 * 1180, and two rows take 2 × 264 + 10 = 538 of 560. That is room for eight, enough for the seven
 * contests. The champion reaches into the list's area and is therefore not touchable.
 */
const week = definePackage('sanrihuodong_sg', {
  ...flags,
  card,
  qiri_ui: screen({
    bg: loader([0, 0, 1280, 720], { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
    heading: label([88, 14, 460, 56], '开服七日盛典', 'headline', { autoSize: 'shrink' }),
    time: label([560, 22, 600, 44], '', 'gold', { align: 'right', autoSize: 'shrink' }),
    champion: image([920, 360, 300, 360], picture(champion), {}, { touchable: false }),
    list: list([50, 118, 1180, 560], {
      item: 'card',
      layout: 'flowRow',
      align: 'center',
      lineGap: 10,
      columnGap: 5,
      scroll: 'none',
      selection: 'none',
    }),
    btn_close: roundButton(1204, 14, 'close', { relate: ['right', 'top'] }),
  }),
});
export default week;

/** By day: level, gear, conquest, trials, critical hits, treasures, power. */
const CONTESTS: readonly (readonly [shape: string, tone: Material, mood: Mood])[] = [
  ['upgrade', 'jade', 'forest'],
  ['breastplate', 'steel', 'dusk'],
  ['castle', 'ruby', 'ember'],
  ['mountain-climbing', 'aqua', 'frost'],
  ['spinning-blades', 'violet', 'night'],
  ['open-treasure-chest', 'gold', 'sands'],
  ['crown', 'amber', 'dawn'],
];

/**
 * Sized like the picture loader of the card. A mask shows what is white and hides what is black,
 * so the scene is whole for six tenths of the gradient and then fades into the panel. The emblem
 * comes last and lies over both.
 */
const banner = ([shape, tone, mood]: (typeof CONTESTS)[number], seed: number): Art =>
  draw(284, 258, (d) => {
    const scene = draw(268, 150, (part) => paintScene(part, { mood, seed }));
    d.add(
      panelBody(d, 'ink', [4, 4, 276, 250]),
      g({ mask: d.mask(rect(8, 8, 268, 150, 10, { fill: d.linear('0 #fff, .6 #fff, 1 #000') })) }, inlay(scene, 8, 8)),
      emblem(d, shape, RAMPS[tone], 142, 100, 84),
    );
  });
/**
 * Matches the 1036 by 110 loader in the head of the detail pages. The emblem is 80 wide around x
 * 70, so it ends at 110, or 134 on the page, clear of the texts that start at 150.
 */
const header = ([shape, tone, mood]: (typeof CONTESTS)[number], seed: number): Art =>
  draw(1036, 110, (d) => {
    const scene = draw(1036, 110, (part) => paintScene(part, { mood, seed }));
    // White throughout; here the falling opacity does the dimming, down to a quarter at the far
    // end, so the scene never vanishes entirely.
    const fading = rect(0, 0, 1036, 110, 14, { fill: d.linear('0 #fff, .5 #fff .8, 1 #fff .25', 0) });
    d.add(g({ mask: d.mask(fading) }, inlay(scene, 0, 0)), emblem(d, shape, RAMPS[tone], 70, 55, 80));
  });

const page = (mood: Mood): Art =>
  draw(1084, 616, (d) =>
    d.add(panelBody(d, 'ink', [4, 4, 1076, 608]), rect(0, 0, 1, 1, 0, { fill: RAMPS.ink[2], opacity: mood ? 0 : 1 })),
  );
const crown = (tone: Material, shape = 'laurels', size = 120): Art =>
  draw(size, size, (d) => d.add(emblem(d, shape, RAMPS[tone], size / 2, size / 2, size * 0.8)));

/**
 * Numbers contests from 1, not 0, as the picture names do. The first contest becomes bg1 with seed
 * 51, the last bg7 with seed 57. A new row in the table adds a picture to each set by itself.
 */
const one = <T>(make: (contest: (typeof CONTESTS)[number], no: number) => readonly [string, T]) =>
  Object.fromEntries(CONTESTS.map((contest, i) => make(contest, i + 1)));

export const skins = {
  'sanrihuodongUI/ditu.png': draw(1280, 720, (d) => paintScene(d, { mood: 'dusk', seed: 51, vignette: 0.5 })),
  ...one((contest, no) => [`sanrihuodongUI/bg${no}.png`, banner(contest, 50 + no)]),
  ...one((contest, no) => [`sanrihuodongUI/lanmu5_${no}.png`, header(contest, 60 + no)]),
  ...one((contest, no) => [`sanrihuodongUI/lanmu4_${no}.png`, header(contest, 70 + no)]),
  'sanrihuodongUI/paihang.png': page('night'),
  'sanrihuodongUI/jiangli.png': page('night'),
  'sanrihuodongUI/icon.png': crown('gold', 'laurel-crown'),
  'sanrihuodongUI/crown1.png': crown('gold'),
  'sanrihuodongUI/crown2.png': crown('silver'),
  'sanrihuodongUI/crown3.png': crown('bronze'),
  'sanrihuodongUI/crown4.png': crown('steel'),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    sanrihuodong_sg: typeof week;
  }
}
