/*
 * Assembles the pet window's package from component maps and draws the skins it uses. Both are
 * merged by spreading, so a key that occurs twice takes its value from the later entry. Most skins
 * come in numbered or per-element series, built by handing a name pattern and a drawing function
 * to a helper, and the rest are single pictures.
 */
import { feature } from '#content/art/features';
import { RAMPS, type Ramp } from '#content/art/palette';
import { inlay } from '#content/art/posters';
import { elementSigns, petFigures } from '#content/art/series';
import { type Art, draw } from '#content/art/svg';
import { FEAST_PET } from '#content/tables/kit/cast';
import { definePackage } from '@/engine/ui/author';
import { frameA, screen } from '../kit';
import { growthComponents, resetBoard } from '../kit/growth/feeding';
import { byElement, crest, maxMark, medal, namePlate, sign, veiled } from '../roles/juese/art';
import * as art from './kit/art';
import { dialogs } from './kit/dialogs';
import { pages } from './kit/pages';
import { PICKER, pageParts, pickerParts } from './kit/parts';

/** The window of one pet with its tabs and dialogs. The skins also serve the pet list. */
const chongwuxitong = definePackage('chongwuxitong', {
  ...growthComponents,
  ...pageParts,
  ...pickerParts,
  ...pages,
  ...dialogs,
  main: screen({ bg: frameA() }),
});
export default chongwuxitong;

/**
 * Replaces {} in the pattern by a running number and passes that same number to make. Counting
 * starts at 1 unless first says otherwise: the ladder series starts at 0 and its ten entries give
 * ladder_0.png to ladder_9.png. Only the first {} of a pattern is replaced.
 */
const numbered = <T>(pattern: string, all: readonly T[], make: (one: T, number: number) => Art, first = 1) =>
  Object.fromEntries(all.map((one, i) => [pattern.replace('{}', String(first + i)), make(one, first + i)]));
/**
 * Turns a pair of tone name and shape into a medal; the wc and cw series both use it, so they show
 * the same pictures under two names.
 */
const typeMedal = ([tone, shape]: (typeof art.TYPES)[number]) => medal(RAMPS[tone], shape);
const banner = (tones: Ramp): Art => draw(360, 80, (d) => d.add(inlay(namePlate(tones, 0), 0, 0)));

/**
 * Kept in a constant because skins needs it twice: once spread as a whole and once to look up a
 * single figure.
 */
const figures = petFigures('icon_{}.png', 350, 300);

/**
 * The feast pet borrows the figure of the pet named by its like field, which must be among those
 * petFigures makes, or the entry is undefined. It follows the spread so that it wins over a figure
 * of the same name. The ch series runs through the awakenings backwards, so ch_1.png shows the
 * last one while jx_1.png belongs to the first; toReversed copies, which leaves the shared array
 * in order.
 */
export const skins: Record<string, Art> = {
  'common/bt_3.png': feature('pets'),
  'kaizhanxitong/zp1.png': art.headFrame(RAMPS.amber),
  'kaizhanxitong/zp2.png': art.headFrame(RAMPS.sapphire),
  'nbg_1.png': veiled({ mood: 'forest', seed: 18, trees: true, water: 0.86 }, 0.3),
  'nbg_2.png': veiled({ mood: 'forest', seed: 5, trees: true }, 0.62),
  'mengban.png': veiled({ mood: 'forest', seed: 11, trees: true }, 0.74),
  'img_mb.png': veiled({ mood: 'abyss', seed: 21 }, 0.66),
  ...figures,
  [`icon_${FEAST_PET.id}.png`]: figures[`icon_${FEAST_PET.like}.png`]!,
  'chongwu.png': art.noPet(),

  ...byElement('ys_{}.png', art.stage),
  ...byElement('db_{}.png', banner),
  ...byElement('nsx_{}.png', medal),
  ...byElement('sx_{}.png', (tones, shape) => medal(tones, shape, 48)),
  ...elementSigns('x_{}.png'),
  ...elementSigns('d_{}.png'),
  ...numbered('wc{}.png', art.TYPES, typeMedal),
  ...numbered('cw{}.png', art.TYPES, typeMedal),
  ...numbered('ch_{}.png', art.AWAKENINGS.toReversed(), ([tones, shape]) => art.awakeningEmblem(tones, shape)),
  ...numbered('jx_{}.png', art.AWAKENINGS, (_, stage) => art.awakenedRim(stage)),
  ...numbered('ladder_{}.png', Array.from({ length: 10 }), (_, stage) => art.ladder(stage), 0),

  ...numbered('bg_{}.png', art.RARITIES, art.card),
  ...numbered('z{}.png', art.RARITIES, art.cardRim),
  '66.png': art.card(RAMPS.ink),
  'xuanzhong.png': art.cardSelection(),
  'zhan.png': medal(RAMPS.ruby, 'crossed-swords', 48),
  'zhaohuan_bg.png': medal(RAMPS.ruby, 'crossed-swords', 48),
  'suo.png': medal(RAMPS.rose, 'hearts', 48),

  'altar.png': art.stage(RAMPS.aqua),
  'june.png': art.pedestal(RAMPS.aqua),
  'mingzu_1.png': art.heading(RAMPS.bronze),
  'mingzu_2.png': art.heading(RAMPS.sapphire),
  'manji.png': maxMark(true),
  'cg_1.png': crest('crystal-shine', RAMPS.violet),
  'cg_2.png': crest('upgrade', RAMPS.aqua),
  'img_g.png': art.sunburst(RAMPS.gold, 640),
  'wuyan1.png': art.stardust(),
  'gaugn.png': art.pedestal(RAMPS.gold),
  'qian.png': sign('fast-forward-button', 56, 'gold'),
  'img_1.png': art.heading(RAMPS.ink),
  'img_2.png': art.heading(RAMPS.violet),
  'cz_bg.png': resetBoard(),
  'img_bj.png': art.board(700, 590),
  'n_1.png': art.board(500, 290),
  'nty_1.png': art.board(660, 460),
  'tanchuang1.png': art.board(...PICKER),
  'tanchuang2.png': art.board(760, 440),
};

declare module '@/engine/ui/view' {
  // Interface merging adds this key to the engine's package map, and typeof keeps its type in step
  // with the definition above.
  interface UIPackages {
    chongwuxitong: typeof chongwuxitong;
  }
}
