/*
 * Draws the art of the dungeon screens while the module loads and exports it as one map from
 * picture path to art; the package registered beside it stays empty. Small helpers turn short
 * names into paths and tables into runs of names. Art that is needed under several names is held
 * in a constant, so that it is drawn once and shared.
 */
import { band, mark } from '#content/art/controls';
import {
  card,
  crest,
  emblem,
  fadingPlate,
  floorBadge,
  medallion,
  radiance,
  titleBand,
  vignette,
} from '#content/art/dungeonHud';
import type { Material } from '#content/art/icons';
import { painting } from '#content/art/paintings';
import { INK, RAMPS } from '#content/art/palette';
import { characterFigures, type Skins } from '#content/art/series';
import { type Art, draw, g, rect } from '#content/art/svg';
import { SCENES, sceneOfFloor } from '#content/maps/scenes';
import { CHAPTERS, MAPS } from '#content/tables/kit/world';
import { definePackage } from '@/engine/ui/author';

/** No components: the pictures of the dungeon HUD and its end screens, which take long to draw and seldom change. */
export default definePackage('dungeonPictures', {});

/**
 * Keyed by the tune of a scene, to colour the band of each chapter: a chapter whose scene has the
 * tune 'valley' gets the third shade of the jade ramp. A tune without an entry here falls back to
 * 'ink'.
 */
const TONES: Readonly<Record<string, Material>> = {
  valley: 'jade',
  cave: 'bronze',
  frost: 'sapphire',
  desert: 'amber',
  dream: 'rose',
  fire: 'ruby',
  abyss: 'violet',
};

/**
 * Turns bare names into paths, so 'guang' in 'common' becomes 'common/guang.png'. The folder also
 * keeps equal names of two groups apart.
 */
const into = (folder: string, arts: Skins): Skins =>
  Object.fromEntries(Object.entries(arts).map(([name, art]) => [`${folder}/${name}.png`, art]));
/**
 * Builds one entry for each element. The index starts at 0 and callers add their own offset: the
 * 15 stars run from tc6_4 (i = 0) to tc6_18 (i = 14). If two elements yield the same name, the
 * later one wins.
 */
const each = <T>(all: readonly T[], entry: (one: T, index: number) => [string, Art]): Skins =>
  Object.fromEntries(all.map(entry));

/** Drained of colour, and cold. */
const defeated = ({ size, svg }: Art): Art =>
  draw(...size, (d) => {
    // Each row mixes one output channel from red, green and blue. White comes out as .71, .72, .89
    // and black keeps .03 of blue, hence the cold cast; the last row leaves alpha as it was.
    const cold = '<feColorMatrix values=".36 .3 .05 0 0  .17 .5 .05 0 0  .2 .36 .3 0 .03  0 0 0 1 0"/>';
    // The old drawing is put inside a new one that defines ids of its own. Prefixing both the
    // definitions and the url(#…) references, so that "a" becomes "ina" in both, keeps the inner
    // gradients linked and apart from the new filter.
    d.add(g({ filter: d.filter(cold) }, svg.replace(/(id="|url\(#)/g, '$1in')));
  });
/**
 * Kept as entries because the list is walked twice: once for the plain gc_ pictures and once for
 * the drained sb_ ones, under the same ids.
 */
const figures = Object.entries(characterFigures('{}', 360, 500));

const victory = crest('crossed-swords', 'steel', 'gold', 'amber');
const defeat = crest('broken-shield', 'steel', 'ink', 'ruby');

/**
 * The names are what the screens ask for, so a renamed key leaves its loader without a picture.
 */
export const skins = {
  ...into('dixiacheng_fuben', {
    img_dtm: titleBand(560, 82),
    img_dj: mark('laurels', 44, RAMPS.gold),
    img_cs1: floorBadge(1),
    img_cs2: floorBadge(2),
    img_cs3: floorBadge(3),
    img_boss: medallion('spiked-dragon-head', 'ruby', 'ink'),
    ...each(CHAPTERS, ({ no }) => [
      `mz_${no}`,
      band(440, 78, RAMPS[TONES[SCENES[sceneOfFloor(MAPS.dungeon + no, no)].tune] ?? 'ink'][2], 0.45),
    ]),
    meng1: vignette(),
    yytc_2: fadingPlate(285, 64, 0.72, INK.light),
    img_succ: mark('laurel-crown', 44, RAMPS.gold),
    img_di0: fadingPlate(240, 44, 0.7, INK.light),
    ...each(['jade', 'sapphire', 'violet'] as const, (tone, i) => [`lq_${i + 1}`, mark('vortex', 28, RAMPS[tone])]),

    bj_z: painting('duskRoad'),
    bj_y: draw(270, 60, (d) =>
      d.add(rect(0, 0, 270, 60, 0, { fill: d.linear(`0 ${INK.night} 0, .2 ${INK.night} .72, 1 ${INK.night} .85`, 0) })),
    ),
    tx1: victory,
    tx2: defeat,
    tx3: crest('crossed-swords', 'gold', 'silver', 'sapphire'),
    tstj_db1: band(640, 92, INK.raised, 0.8),
    ...each(figures, ([id, art]) => [`gc_${id}`, art]),
    ...each(figures, ([id, art]) => [`sb_${id}`, defeated(art)]),

    title_1: titleBand(600, 130, '#22060c'),
    sw1: emblem('angel-wings', 'frost', 'aqua', 400),
    sw2: emblem('tombstone', 'steel', 'violet', 400, 'ink'),
    bx1: emblem('open-treasure-chest', 'gold', 'amber', 400, 'aqua'),
    bx2: emblem('mimic-chest', 'violet', 'ruby', 400, 'ruby'),
    ty_05: emblem('exit-door', 'wood', 'amber', 220),
    zdjs_1: titleBand(640, 240),
    zdjs_3: radiance(420, 'amber'),
    zdjs_2: victory,
    zdjs_5: crest('trophy-cup', 'gold', 'gold', 'amber'),
    zdjs_6: crest('magic-portal', 'aqua', 'silver', 'sapphire'),
    w1: card('evil-eyes', 'rose', 'violet', 320, 340),
    w2: card('rune-stone', 'aqua', 'sapphire', 320, 340),
    w3: card('cursed-star', 'ruby', 'ruby', 440, 470),
  }),
  ...into('common', {
    guang: radiance(320, 'amber'),
    tc_bg: titleBand(550, 262),
    wz_1: victory,
    '10_1': emblem('breastplate', 'steel', 'amber', 240),
    '10_2': emblem('broadsword', 'steel', 'amber', 240),
    tc6_1: mark('broadsword', 40, RAMPS.steel),
    tc6_2: mark('hearts', 40, RAMPS.ruby),
    tc6_3: mark('checked-shield', 40, RAMPS.sapphire),
    ...each(Array.from({ length: 15 }), (_, i) => [`tc6_${i + 4}`, mark('star-formation', 40, RAMPS.gold)]),
    shibai_bg: defeat,
    shibai1: card('crossed-swords', 'steel', 'ruby', 190, 230),
    shibai2: card('breastplate', 'steel', 'sapphire', 190, 230),
    shibai3: card('anvil', 'steel', 'amber', 190, 230),
    shibai4: card('paw-heart', 'rose', 'jade', 190, 230),
  }),
};
