/*
 * Provides the ranking screens that several event modes share, as parts to spread into a package:
 * modeRank with the podium, the list and the prize window, and weeklyRank with the prizes by
 * place. The function rankPictures draws the matching pictures for a folder of skins in the mode's
 * own scene and colour. Lists and nests refer to components by the keys of these parts, such as
 * 'rankRow' or 'rankPrize', so a key and its uses have to change together. Names, portraits and
 * rewards are filled in from outside.
 */
import { BLEED, dialog, ribbonShape } from '#content/art/frames';
import type { Material } from '#content/art/icons';
import { RAMPS } from '#content/art/palette';
import { poster, rays } from '#content/art/posters';
import { type SceneOptions, scene } from '#content/art/scene';
import { type Art, draw } from '#content/art/svg';
import {
  button,
  cellList,
  floor,
  label,
  panel,
  popup,
  ribbon,
  richLabel,
  roundButton,
  screen,
  shade,
} from '#content/ui/kit';
import { component, list, loader, nest } from '@/engine/ui/author';
import type { NodeOptions, Rect } from '@/engine/ui/schema';
import { podiumArt, rankCard, strip } from '../ranks';

/** The ranking of an event mode by points (`src/modes/shared/rank`). */

const WHOLE: Rect = [0, 0, 1280, 720];
/**
 * These sizes serve the cards as well as their podium pictures. On the screen the first place
 * spans 247 to 557, between the others, which end at 240 and begin at 564, so there is little room
 * to widen any of them.
 */
const WINNER = [310, 520] as const;
const OTHER = [230, 490] as const;
/**
 * Two cards and a gap of 20 make the prize list 900 wide. The second line of terms starts at 210 +
 * 440 = 650, which is the left edge of the second card, so it stays under it when the width
 * changes.
 */
const PRIZE = [440, 390] as const;
/**
 * The window's body without its bleed. The loader for its frame is larger by BLEED on all four
 * sides, while the floor and the picture's call use the plain size.
 */
const TIP = [980, 590] as const;
/**
 * Size of the strip along the foot for one entry apart from the list. It starts at y 612, just
 * below the podium cards, which end at 604 and 606.
 */
const OWN = [790, 84] as const;

const stretched = { fit: 'scaleFree' } as const;
const passive = { touchable: false } as const;
const centred = { align: 'center', autoSize: 'shrink' } as const;
/**
 * The relation goes to the centre and the middle, not to the left edge. The ribbon and the title
 * on it share it, so they move as one when the screen's size changes.
 */
const left: NodeOptions = { relate: ['center', 'middle'] };

const winner = component(WINNER, rankCard(WINNER));
/** Large pets end at the edge of its niche. */
const other = component(OTHER, rankCard(OTHER), { clip: true });

/**
 * As wide as the list that holds it. Seven rows with gaps of 3 take 7 · 84 + 6 · 3 = 606 of the
 * list's 616; further ones are reached by scrolling.
 */
const row = component([430, 84], {
  lanmu: loader([0, 0, 430, 84], stretched),
  touxiang: loader([12, 10, 64, 64]),
  name: label([88, 3, 196, 30], '', 'name', { size: 20, autoSize: 'shrink' }),
  rank: richLabel([286, 3, 130, 30], '', 'body', { size: 20, align: 'right', autoSize: 'shrink' }),
  cengshu: label([88, 31, 328, 26], '', 'gold', { size: 19, autoSize: 'shrink' }),
  time: label([88, 56, 328, 24], '', 'hint', { autoSize: 'shrink' }),
});

/** Ends above the frame's lower edge, so that no portrait steps over it; tall ears rise above the upper one. */
const area = component([440, 396], {}, { clip: true });
/**
 * The portrait's area begins 16 above the card and ends at 380, which is 10 above its lower edge.
 * Frame, portrait, name plate and rewards are listed from back to front; the portrait and the
 * figure let touches through.
 */
const prize = component(PRIZE, {
  frame: loader([0, 0, ...PRIZE], stretched),
  portrait: nest([0, -16, 440, 396], 'rankArea', area, passive),
  figure: nest([20, 90, 0, 0], 'ui://common/empty', undefined, passive),
  plate: loader([16, 14, 250, 52], stretched),
  name: label([28, 16, 226, 46], '', 'title', { ...centred, size: 21 }),
  rewards: cellList([16, 290, 408, 90], 'itemNew_84', { layout: 'row', scroll: 'none', align: 'center' }),
});

/** What a package with such a ranking spreads, with `rankPictures` in its skins. */
export const modeRank = (title: string) => ({
  rankRow: row,
  rankWinner: winner,
  rankOther: other,
  rankArea: area,
  rankPrize: prize,
  phb_ui: screen(
    {
      bg_1: loader(WHOLE, { fit: 'scaleNoBorder' }, { relate: ['width', 'height'] }),
      plate: ribbon([12, 8, 316], left),
      title: label([66, 16, 208, 48], title, 'title', centred, left),
      txt_time: label([340, 14, 290, 52], '', 'gold', { ...centred, size: 24 }),
      btn_tip: button([820, 12, 260, 66], '', 'gold', { relate: ['right', 'top'] }),
      btn_tip1: button([820, 12, 260, 66], '每周奖励', 'gold', { relate: ['right', 'top'] }),
      btn_close: roundButton(1206, 12, 'back', { relate: ['right', 'top'] }),
      rank2: nest([10, 114, ...OTHER], 'rankOther', other),
      rank3: nest([564, 114, ...OTHER], 'rankOther', other),
      rank1: nest([247, 86, ...WINNER], 'rankWinner', winner),
      list: list([834, 92, 430, 616], { item: 'rankRow', scroll: 'vertical', selection: 'none', lineGap: 3 }),
      strip: loader([10, 612, ...OWN], stretched),
      touxiang: loader([26, 622, 64, 64]),
      name: label([104, 618, 230, 38], '', 'name', { size: 24, autoSize: 'shrink' }),
      time: label([104, 656, 230, 28], '', 'hint'),
      cengshu: label([340, 630, 250, 48], '', 'gold', { ...centred, size: 22 }),
      rank: richLabel([594, 630, 190, 48], '', 'title', { align: 'right', autoSize: 'shrink' }),
      note: richLabel(
        [834, 628, 430, 80],
        '',
        'body',
        { size: 18, align: 'center', wrap: true, autoSize: 'shrink' },
        { relate: ['center', 'bottom'] },
      ),
    },
    { opaque: true },
  ),
  phb_tc1: screen({
    mask: shade(),
    floor: floor([150, 76, ...TIP]),
    img_tcbj: loader([150 - BLEED, 76 - BLEED, TIP[0] + 2 * BLEED, TIP[1] + 2 * BLEED], stretched, passive),
    img_phtc: loader([440, 42, 400, 72], stretched, passive),
    title: label([500, 48, 280, 48], '', 'title', centred),
    time: richLabel([340, 116, 600, 40], '', 'gold', centred),
    list: list([190, 166, 2 * PRIZE[0] + 20, PRIZE[1]], {
      item: 'rankPrize',
      layout: 'row',
      selection: 'none',
      scroll: 'none',
      columnGap: 20,
    }),
    terms0: richLabel([190, 558, PRIZE[0], 36], '', 'gold', { ...centred, size: 22 }),
    terms1: richLabel([210 + PRIZE[0], 558, PRIZE[0], 36], '', 'gold', { ...centred, size: 22 }),
    note: label([190, 598, 900, 46], '', 'body', { ...centred, size: 20 }),
    btn_close: roundButton(1094, 54, 'close'),
  }),
});

/**
 * The panel leaves 2 free above and below. Four tiers with their gaps of 6 take 418 of the list's
 * 440, so a fifth makes it scroll.
 */
const tier = component([680, 100], {
  ground: panel([0, 2, 680, 96], 'paperInset'),
  places: label([14, 0, 170, 100], '', 'paperTitle', centred),
  rewards: cellList([190, 8, 480, 84], 'itemNew_84', { layout: 'row', scroll: 'none', columnGap: 10 }),
});
/** The same for the weekly ranking of the boards. */
export const weeklyRank = {
  rankTier: tier,
  phb_tc2: screen({
    ...popup([760, 560], '每周奖励'),
    noteGround: panel([300, 134, 680, 40], 'inset'),
    note: richLabel([310, 134, 660, 40], '', 'name', { size: 20, ...centred }),
    list: list([300, 182, 680, 440], { item: 'rankTier', scroll: 'vertical', selection: 'none', lineGap: 6 }),
  }),
};

/**
 * What a mode chooses for its ranking: land is the scene behind the screen and on the prize cards,
 * and tone picks the ramp for the cloth and the second card.
 */
export interface RankTheme {
  land: SceneOptions;
  tone: Material;
}

/**
 * Castle and moon are set to undefined after the spread, since an earlier place would let the
 * mode's own values win. The mode's land object itself is left as it was.
 */
const prizeCard = (land: SceneOptions, tone: Material) =>
  poster(PRIZE, { ...land, castle: undefined, moon: undefined }, 'bottom', (d) => rays(d, 290, 170, 260, RAMPS[tone]));

/** The pictures of a mode's ranking in a folder of skins. */
export function rankPictures(folder: string, { land, tone }: RankTheme): Record<string, Art> {
  const cloth = RAMPS[tone];
  // The vignette of 0.75 is only a default: it stands before the spread, so a land with its own
  // vignette overrides it. Keys are the bare file names, and sizes repeat those of the loaders,
  // such as 400 by 72 for the ribbon of the prize window.
  const pictures = {
    bg_1: scene({ vignette: 0.75, ...land }),
    img_pm123: podiumArt(WINNER, cloth, RAMPS.gold, 1),
    img_d2m: podiumArt(OTHER, cloth, RAMPS.silver, 2),
    img_d3m: podiumArt(OTHER, cloth, RAMPS.bronze, 3),
    img_pm2: strip([430, 84], cloth),
    img_tcbj: dialog(TIP[0], TIP[1], 'ink'),
    img_phtc: draw(400, 72, (d) => d.add(ribbonShape(d, 0, 0, 400))),
    im_jlk: prizeCard(land, 'gold'),
    im_jlk2: prizeCard(land, tone),
    img_mck: strip([250, 52], cloth, 3),
    img_mck2: strip([250, 52], RAMPS.ink, 3),
  };
  // Turns bare names into paths: with the folder 'a', bg_1 becomes 'a/bg_1.png'. Modes with
  // different folders can thus keep their pictures side by side.
  return Object.fromEntries(Object.entries(pictures).map(([name, art]) => [`${folder}/${name}.png`, art]));
}
