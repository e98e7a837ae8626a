/*
 * Pairs the names of the town's nodes with the art to show in them. The package itself has no
 * components; `pictures` holds what the layout addresses directly by url, and `skins` holds the
 * rest as files in the folder of a_zhucheng. Only the width and the centre line are taken from the
 * layout, because the terrace and the plaza are painted to fit them, so changing either number
 * does change those two paintings.
 */
import { type FeatureName, feature } from '#content/art/features';
import { characterHeads } from '#content/art/series';
import { type Art, draw } from '#content/art/svg';
import * as landmarks from '#content/art/town/landmarks';
import { glow } from '#content/art/town/masonry';
import * as scenery from '#content/art/town/scenery';
import * as trim from '#content/art/town/trim';
import { definePackage } from '@/engine/ui/author';
import { TOWN_CENTRE, TOWN_WIDTH } from './a_zhucheng/town';

/** The paintings of the main city, apart from its layout so that a change of layout doesn't paint them again. */
export default definePackage('a_zhucheng_mv', {});

export const pictures = {
  balloon_red: scenery.balloon('#d04a50'),
  balloon_blue: scenery.balloon('#4a84d8'),
  pennants: scenery.bunting(['#5cd0e0', '#f0f4ff', '#5c7ce0']),
};

// biome-ignore format: one block
const BAR_ICONS: Readonly<Record<string, FeatureName>> = {
  role: 'characters', pet: 'pets', equip: 'lineUp', cangku: 'warehouse', skill: 'skills', achieve: 'achievements', goods: 'recharge',
  task: 'tasks', welfare: 'welfare', notice: 'notice', card: 'monthCard', pass: 'battlePass', novice: 'signIn', events: 'activity',
};
/**
 * Shared by `s_1` and `s_2`, so the two can't differ.
 */
const flame = trim.shining('flame', 'violet', 40);
/**
 * Not the `pennants` exported above: these colours are for `sc_12` and `sc_13`, while the exported
 * ones go to `fog_1` and `fog_2`.
 */
const pennants = scenery.bunting(['#f0b040', '#d04a50', '#fff0d0']);

/**
 * The type accepts any key, so a misspelt name compiles and merely leaves its node empty. Sizes
 * follow the layout: `dxc` is 200 by 44 like the plate in `dungeonPlate`, and `img_xh` is 192 wide
 * like the one in `eventDoor`. The eight clouds must match `yj_1` to `yj_8`. Entries spread in at
 * the end get a prefix, as `role` becomes `bar_role`, which keeps them apart from the names
 * written out here.
 */
const town: Record<string, Art> = {
  bg1: scenery.sky,
  cb_1: scenery.sunset,
  sc_1: scenery.farTown,
  bg3: scenery.mist,
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((i) => [`yj_${i}`, scenery.cloud(i)])),
  bg2: scenery.terrace(TOWN_WIDTH, TOWN_CENTRE),
  bg5: scenery.plaza(TOWN_WIDTH, TOWN_CENTRE),
  bg4: scenery.sunbeams,
  bg_an: scenery.vignette,
  zc_1: scenery.hedge(1),
  zc_2: scenery.hedge(2),
  sc_2: scenery.windmill,
  sc_3: scenery.fountain,
  sc_5: scenery.blossom('#e07aa0'),
  sc_6: scenery.blossom('#4f8a50'),
  sc_7: scenery.stall('#3f6fc4', 'ruby'),
  sc_8: scenery.stall('#3f9a5c', 'amber'),
  sc_9: scenery.lantern,
  sc_10: scenery.lantern,
  sc_11: scenery.lantern,
  sc_12: pennants,
  sc_13: pennants,
  sc_14: scenery.giantDie('amber'),
  sc_15: scenery.giantDie('ruby'),

  zj1: landmarks.warehouse,
  zj2: landmarks.dungeon,
  zj3: landmarks.drawHall,
  zj4: landmarks.petHouse,
  zj5: landmarks.shop,
  zj6: landmarks.secretRealm,
  zj7: landmarks.floatingCity,
  zj8: landmarks.forge,
  zj9: landmarks.ranking,
  zj10: landmarks.exchange,
  xh_btn_mk: landmarks.eventGate('#ff4a5c', 'spiked-dragon-head'),
  hh_btn_mk: landmarks.eventGate('#ffb040', 'perspective-dice-six'),
  mw_btn_mk: landmarks.eventGate('#50c8f0', 'island'),
  lj_btn_mk: landmarks.eventGate('#c060ff', 'broadsword'),
  s_1: flame,
  s_2: flame,
  s_3: trim.shining('floating-crystal', 'violet', 36),
  img_q3: draw(120, 120, (d) => d.add(glow(d, 60, 60, 60, '#d890ff', 0.5))),

  fkc: trim.namePlate('sapphire'),
  tjp: trim.namePlate('ruby'),
  mysc: trim.namePlate('violet'),
  dhgf: trim.namePlate('amber'),
  zhp: trim.namePlate('jade'),
  yxfb: trim.namePlate('sapphire'),
  dxc: trim.namePlate('rose', 200, 44),
  bt_5: trim.namePlate('aqua'),
  img_xh: trim.namePlate('ruby', 192),

  img_8: trim.shelf,
  img_3: trim.rail,
  img_tx: trim.headFrame,
  img_jy: trim.plate(230, 44),
  tilik: trim.plate(460, 96),
  ggdsg: trim.wells(190, 3),
  sl_an1: trim.plate(384, 96, 16),
  sl_an2: trim.shining('open-treasure-chest', 'gold', 80),
  img_5: trim.sign('two-coins', 'gold'),
  img_6: trim.sign('floating-crystal', 'aqua'),
  img_7: trim.sign('power-lightning', 'amber'),
  p70: trim.plus,
  p63: feature('settings', 56),
  p68: feature('mail', 56),
  ...Object.fromEntries(Object.entries(BAR_ICONS).map(([name, look]) => [`bar_${name}`, feature(look, 72)])),
  ...characterHeads('head_{}', 68),
};

/**
 * Turns each key into a path, `bg1` into 'a_zhucheng/bg1.png', so the keys above carry neither
 * folder nor extension.
 */
export const skins = Object.fromEntries(Object.entries(town).map(([name, art]) => [`a_zhucheng/${name}.png`, art]));
