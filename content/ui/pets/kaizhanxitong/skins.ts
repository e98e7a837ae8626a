/*
 * Maps picture file names to the art drawn for them, for the line-up windows. Numbered series are
 * generated from tables or helper patterns, while single pictures are listed by hand. The sizes of
 * the portraits and card frames come from HERO and PET, which also size the cards in window.ts, so
 * both change together.
 */
import { dialog } from '#content/art/frames';
import type { Mood } from '#content/art/moods';
import { painting } from '#content/art/paintings';
import { RAMPS } from '#content/art/palette';
import { scene } from '#content/art/scene';
import { characterBusts, elementSigns, petFigures, type Skins, skillIcons } from '#content/art/series';
import { cardFrame, emblem, emptySlot, HERO, medal, multiplier, niche, PET, smoke, starRow, tileFrame } from './art';

/** By chapter. */
// biome-ignore format: a table
const MOODS: readonly Mood[] = [
  'night', 'abyss', 'dusk', 'dawn', 'sands', 'night', 'forest', 'ember', 'frost', 'dawn', 'dusk', 'abyss',
];
/** By equipment slot. */
// biome-ignore format: a table
const SLOT_SIGNS = [
  'broadsword', 'breastplate', 'ring', 'gauntlet', 'necklace', 'boots', 'visored-helm', 'belt', 'eyeball', 'eyeball',
  'crowned-skull', 'crowned-skull', 'crowned-skull', 'crowned-skull', 'card-random', 'card-random', 'rune-stone', 'rune-stone',
];

/**
 * The index sets the file number, the seed, the moon's place and whether a castle stands there, so
 * moods that occur twice still give different pictures. Index 0 and index 5 are both 'night':
 * bg1.jpg has seed 40, the moon at 0.42 and no castle, while bg6.jpg has seed 45, the moon at 0.47
 * and a castle.
 */
const landscapes = MOODS.map((mood, i) => [
  `bg${i + 1}.jpg`,
  scene({ mood, seed: 40 + i, moon: [0.42 + 0.05 * (i % 4), 0.1, 0.05], castle: i % 2 ? [0.6, 0.6, 0.24] : undefined }),
]);

/**
 * Later entries win over earlier ones with the same name. The landscapes end at bg12.jpg, so
 * bg15.png and bg16.png replace none of them. The busts are 16 smaller than HERO because heroCard
 * insets its portrait by 8 on each side. SLOT_SIGNS counts from 1 in the file names, so a sign
 * inserted in the middle shifts the pictures of the slots after it.
 */
export const lineUpSkins: Skins = {
  ...Object.fromEntries(landscapes),
  'bg15.png': painting('goldenSands'),
  'bg16.png': painting('morningCoast'),
  'wuguangshenyuan/bg1.jpg': painting('violetAbyss'),
  'img_tx.png': emblem('swords-emblem', RAMPS.steel, 56),
  'yanwu.png': smoke,

  ...characterBusts('role_{}.png', HERO[0] - 16, HERO[1] - 16),
  ...petFigures('s{}.png', 200, 200),
  ...elementSigns('j{}.png'),
  ...elementSigns('x_{}.png'),
  ...skillIcons('chongwuxitong/jn{}.png', 96),
  ...Object.fromEntries(SLOT_SIGNS.map((shape, i) => [`zhuangbeichuandai/${i + 1}.png`, emptySlot(shape)])),
  ...Object.fromEntries([3, 4, 5, 6].map((count) => [`stars_${count}.png`, starRow(count)])),

  'kuang1.png': cardFrame(HERO, RAMPS.ruby),
  'kuang2.png': cardFrame(PET, RAMPS.aqua),
  'dkuang4.png': cardFrame([190, 300], RAMPS.violet),
  'kuang3.png': tileFrame(RAMPS.gold),
  'zhiping_1.png': tileFrame(RAMPS.amber),
  'zhiping_2.png': tileFrame(RAMPS.violet),
  'zhiping_3.png': tileFrame(RAMPS.ruby),
  'hei.png': niche(476, 160, RAMPS.violet),
  'dt_1.png': niche(252, 430, RAMPS.sapphire),
  'bg_ty1.png': dialog(1200, 660, 'ink'),
  'tips_1.png': dialog(520, 100, 'note'),

  'zt1.png': medal('crown', RAMPS.ruby),
  'zt2.png': medal('checked-shield', RAMPS.amber),
  'zt3.png': medal('checked-shield', RAMPS.sapphire),
  'zt4.png': medal('crossed-swords', RAMPS.jade),
  'zw_1.png': medal('death-skull', RAMPS.ruby),
  'zw_2.png': emblem('death-skull', RAMPS.bone),
  'suo.png': emblem('padlock', RAMPS.steel, 80),
  'z_1.png': emblem('quill', RAMPS.paper, 32),
  'ko_1.png': emblem('cowled', RAMPS.ink, 160),
  'ko_2.png': emblem('paw-print', RAMPS.ink, 160),
  'img_yindao_1.png': medal('fairy', RAMPS.aqua, 120),
  'img_sb.png': multiplier(2, RAMPS.sapphire),
  'img_sb1.png': multiplier(3, RAMPS.violet),
  'img_sb3.png': multiplier(5, RAMPS.ruby),
  'y1.png': emblem('health-potion', RAMPS.ruby, 64),
  'y2.png': emblem('magic-potion', RAMPS.sapphire, 64),
  'y3.png': emblem('holy-water', RAMPS.jade, 64),
};
