/*
 * Assembles the character window's package from the component sets of its tabs and dialogs, and
 * paints the pictures that go with it. The spreads share one namespace, so a key that occurs twice
 * keeps its last value. The table skins maps file names to drawings: fixed names first, then
 * series numbered by element, character, tab and oath.
 */
import { divider } from '#content/art/controls';
import { feature } from '#content/art/features';
import { panelBody } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { characterHeads } from '#content/art/series';
import { type Art, draw } from '#content/art/svg';
import { CHARACTERS } from '#content/tables/kit/cast';
import { definePackage } from '@/engine/ui/author';
import { frameA, screen } from '../kit';
import { growthComponents, resetBoard } from '../kit/growth/feeding';
import * as art from './juese/art';
import { growthWindows } from './juese/growth';
import { favourBoard, overviewComponents } from './juese/overview';
import { sharedComponents } from './juese/parts';
import { skillComponents } from './juese/skills';
import { storyComponents } from './juese/stories';
import { wardrobeComponents } from './juese/wardrobe';

/** The character window with its tabs and dialogs. */
const juese = definePackage('juese', {
  ...sharedComponents,
  ...growthComponents,
  ...overviewComponents,
  ...growthWindows,
  ...skillComponents,
  ...storyComponents,
  ...wardrobeComponents,
  main: screen({ bg: frameA() }),
});
export default juese;

/**
 * The position gives the number in the file name: the first sign becomes btn_1.png, and
 * btn_1_1.png when selected. Reordering the list therefore changes which tab shows which sign.
 */
const TAB_SIGNS = ['visored-helm', 'sword-spin', 'linked-rings', 'open-book', 'musical-notes', 'large-dress'];

/**
 * Oath signs come in two tones under one number, x1.png in rose and y1.png in ink. Elements count
 * from 1 as well, sx1.png to sx8.png, and byElement passes medal no size, so these keep its
 * default of 96. Names of characters use the id from the table instead of a position.
 */
export const skins: Record<string, Art> = {
  'common/bt_4.png': feature('characters'),
  'new_bg.png': art.veiled({ mood: 'night', seed: 14, castle: [0.42, 0.7, 0.2], water: 0.84 }, 0.5),
  'mengban.png': art.veiled({ mood: 'abyss', seed: 6, moon: [0.08, 0.16, 0.05] }, 0.62),
  'ditu_1.png': art.veiled({ mood: 'dusk', seed: 9 }, 0.7),
  'role_g1.png': art.aura(),
  'role_g.png': art.magicCircle(),
  'img_37.png': art.magicCircle(RAMPS.sapphire),
  'max1.png': art.maxMark(),
  'img13.png': art.maxMark(true),
  'img12.png': art.laurels(),
  'img_17.png': art.plaque(384, 590),
  'img_21.png': divider(320),
  'img_25.png': art.oathSky(),
  'img_chat.png': draw(392, 200, (d) => d.add(panelBody(d, 'tooltip', [4, 4, 384, 192]))),
  'lianjie.png': art.oathLink(),
  'shuxing.png': art.sign('star-swirl', 44, 'gold'),
  'bg_12.png': favourBoard(),
  'tycz_bg.png': resetBoard(),
  'cg_1.png': art.crest('upgrade', RAMPS.sapphire),
  'cg_2.png': art.crest('crystal-shine', RAMPS.violet),
  'baox1.png': art.sign('locked-chest', 120, 'rose', 'gold'),
  'baox2.png': art.sign('open-chest', 120, 'steel'),
  'b1.png': art.sign('play-button', 32, 'frost'),
  'b2.png': art.sign('open-book', 32, 'gold'),
  'b3.png': art.sign('speaker', 32, 'gold'),
  ...characterHeads('head_{}.png', 160),
  ...art.byElement('sx{}.png', art.medal),
  ...Object.fromEntries([
    ...CHARACTERS.map(({ id, element, star }) => [`name_${id}.png`, art.namePlate(art.toneOf(element), star)]),
    ...TAB_SIGNS.flatMap((sign, i) => [
      [`btn_${i + 1}.png`, art.tabPicture(sign, false)],
      [`btn_${i + 1}_${i + 1}.png`, art.tabPicture(sign, true)],
    ]),
    ...art.OATH_SIGNS.flatMap((sign, i) => [
      [`x${i + 1}.png`, art.medal(RAMPS.rose, sign, 128)],
      [`y${i + 1}.png`, art.medal(RAMPS.ink, sign, 128)],
    ]),
  ]),
};

/**
 * Merges into the interface of the view module. As the type is taken with typeof, it follows the
 * definition above without a second list of nodes.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    juese: typeof juese;
  }
}
