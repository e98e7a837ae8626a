/*
 * Lays out the overview tab of the character window, the page for the model, and the favour dialog
 * with its rewards. Small buttons are components of their own, nested into statsPanel, which is
 * nested into the overview in turn. Values start empty and are filled by node name; parts that
 * depend on state start hidden, sit on button pages or share a group. All components are exported
 * under the names that nest and list use.
 */
import { RAMPS } from '#content/art/palette';
import {
  badge,
  bar,
  buttonFace,
  divider,
  floor,
  label,
  panel,
  picture,
  ribbon,
  richLabel,
  roundButton,
  screen,
} from '#content/ui/kit';
import { bleed } from '#content/ui/kit/shared';
import { component, group, image, list, nest } from '@/engine/ui/author';
import { plaque, sign } from './art';
import * as part from './parts';

const { CENTERED, PARAGRAPH, PRESS, STILL, emblem, slot } = part;

const elementButton = component([72, 72], { icon: slot([0, 0, 72, 72]) }, PRESS);
/**
 * The later button entry replaces the radio mode and sound of RADIO as a whole, but its
 * controllers remain. UP and SELECTED need them, since each medal belongs to one page of that
 * controller.
 */
const companionButton = component(
  [72, 72],
  {
    off: part.medalOf([0, 0, 72, 72], 'ink', 'two-shadows', part.UP),
    on: part.medalOf([0, 0, 72, 72], 'rose', 'two-shadows', part.SELECTED),
  },
  { ...part.RADIO, button: { mode: 'common', sound: 'ui6' } },
);
const favourButton = component(
  [68, 68],
  { face: part.medalOf([0, 0, 68, 68], 'rose', 'present'), rp: badge(44, -6) },
  PRESS,
);
const levelButton = component([140, 60], buttonFace('gold', 60, 140), PRESS);

/**
 * A caption and its amount take the same y and are both 40 high, so they share a middle line. The
 * sign of the row is 32 high and goes 4 lower: 274 for a row at 270.
 */
const stat = (y: number, name: string) =>
  label([66, y, 134, 40], name, 'body', { size: 21, color: '#b9c6ea', autoSize: 'shrink', wrap: false });
const amount = (y: number) => label([200, y, 158, 40], '', 'number', { size: 26 });
/**
 * Lies exactly over the socket of the same index and starts hidden, so showing l1 lights socket0.
 * The fifth ends at 26 + 38 × 4 + 34 = 212, just short of the level button at 222.
 */
const stage = (i: number) =>
  image([26 + 38 * i, 178, 34, 34], picture(sign('crystal-shine', 34, 'aqua')), {}, { visible: false });
const socket = (i: number) =>
  image([26 + 38 * i, 178, 34, 34], picture(sign('crystal-shine', 34, 'ink')), {}, { alpha: 0.5 });
/**
 * Ties the favour caption, value, bar and button to group_hgd, so that they can be handled as one.
 */
const FAVOUR = { group: 'group_hgd' } as const;

/**
 * The four rows in the well are 46 apart, from 270 to 408. The mark max1 shares the place of
 * txt_level and starts hidden, so showing it calls for clearing or hiding the number.
 */
const statsPanel = component([384, 590], {
  bg: image(bleed([0, 0, 384, 590]), picture(plaque(384, 590))),
  btn_sx: nest([24, 22, 72, 72], 'elementButton', elementButton),
  value3: label([106, 22, 176, 72], '', 'gold', { size: 20, wrap: true, autoSize: 'shrink' }),
  btn_bansheng: nest([288, 22, 72, 72], 'companionButton', companionButton),
  line1: divider([32, 100, 320]),
  txt_level: label([26, 120, 170, 54], '', 'headline', { size: 40 }),
  max1: slot([26, 122, 130, 50], { visible: false }),
  ...Object.fromEntries([0, 1, 2, 3, 4].map((i) => [`socket${i}`, socket(i)])),
  l1: stage(0),
  l2: stage(1),
  l3: stage(2),
  l4: stage(3),
  l5: stage(4),
  btn_up: nest([222, 138, 140, 60], 'levelButton', levelButton, { title: '升级' }),
  n61: bar([26, 222, 332, 24], 'exp'),
  well: panel([18, 262, 348, 196], 'inset'),
  dcSign: emblem(28, 274, 32, 'crossed-swords', 'ruby'),
  dcName: stat(270, '基础攻击'),
  txt_dc: amount(270),
  dfSign: emblem(28, 320, 32, 'checked-shield', 'sapphire'),
  dfName: stat(316, '基础防御'),
  txt_df: amount(316),
  hpSign: emblem(28, 366, 32, 'hearts', 'jade'),
  hpName: stat(362, '基础生命'),
  txt_hp: amount(362),
  talentSign: emblem(28, 412, 32, 'star-swirl', 'gold'),
  value1: richLabel([66, 408, 292, 40], '', 'gold', { size: 20, autoSize: 'shrink' }),
  group_hgd: group(),
  favourName: label([26, 482, 150, 40], '好感度', 'name', { color: '#ffb8e6' }, FAVOUR),
  value4: label([190, 482, 84, 40], '', 'number', { size: 28, color: '#ffb8e6' }, FAVOUR),
  n23: bar([26, 526, 250, 24], 'boss', FAVOUR),
  btn_hgd: nest([290, 484, 68, 68], 'favourButton', favourButton, FAVOUR),
});

/**
 * Light, circle and portrait share the middle x of 470; for n11 that is 190 + 560 / 2. Moving the
 * figure means changing all three.
 */
const overview = component(part.PAGE_SIZE, {
  comtx: part.glowAt(470),
  n11: slot([190, 20, 560, 560], STILL),
  com_role: part.portraitAt(470),
  name: slot([8, 14, 330, 110]),
  txt_name: label([24, 20, 270, 64], '', 'headline', { size: 42, autoSize: 'shrink' }),
  card: panel([12, 408, 296, 192], 'plain', { alpha: 0.9 }),
  cvSign: emblem(26, 422, 28, 'microphone', 'gold'),
  value2: label([62, 418, 232, 36], '', 'gold', { size: 20, autoSize: 'shrink' }),
  shenshi: label([28, 458, 266, 134], '', 'body', { size: 19, ...PARAGRAPH }),
  n40: nest([694, 10, 384, 590], 'statsPanel', statsPanel),
});

const modelPage = component(part.PAGE_SIZE, {
  n0: slot([330, 0, 640, 616]),
  com_role: part.area([0, 0, 1084, 616], {}),
});

/**
 * The pivot lies at 60 across and 96 down in the 120-wide picture, so the chest rocks near its
 * base. The step at 1300 has no duration and sets the angle to 0, which leaves the chest upright
 * however the swings end.
 */
const chest = component(
  [130, 130],
  {
    n2: slot([5, 5, 120, 120], { pivot: [0.5, 0.8] }),
    n4: badge(96, 6),
  },
  {
    transitions: {
      t0: {
        steps: [
          { target: 'n2', at: 0, ms: 90, prop: 'rotation', from: 0, to: 8, repeat: 5, yoyo: true },
          { target: 'n2', at: 1300, prop: 'rotation', to: 0 },
        ],
      },
    },
  },
);
const favourReward = component([150, 180], {
  n0: nest([10, 0, 130, 130], 'chest', chest),
  plate: panel([22, 136, 106, 38], 'plain'),
  n3: label([22, 136, 106, 38], '', 'gold', CENTERED),
});

/**
 * The list is as wide as five rewards, 5 × 150 = 750, and the bar below has the same x and width,
 * so that the chests stand along it.
 */
const favour = screen({
  dusk: part.wallpaper(),
  floor: floor([190, 120, 900, 500]),
  bg: slot(bleed([190, 120, 900, 500])),
  ribbon: ribbon([440, 82, 400]),
  title: label([500, 92, 280, 48], '好感度', 'title', CENTERED),
  head: slot([300, 190, 130, 130]),
  headRim: part.rim(300, 190, 130),
  heart: image([466, 196, 64, 64], picture(sign('heart-wings', 64, 'rose', 'gold'))),
  txt_level: label([544, 192, 300, 70], '', 'headline', { size: 48, color: '#ffc8ee' }),
  note: label([466, 268, 560, 56], '好感度提升后，可领取礼物并解锁故事与语音', 'body', { size: 20, ...PARAGRAPH }),
  n4: bar([265, 556, 750, 26], 'boss'),
  getlist: list([265, 356, 750, 184], { item: 'favourReward', layout: 'row', selection: 'none' }),
  btn_back: roundButton(1052, 96, 'close'),
});

/**
 * The size must follow the bg slot of the favour dialog, 900 × 500; plaque adds the margin of 8
 * around it.
 */
export const favourBoard = () => plaque(900, 500, RAMPS.rose);

export const overviewComponents = {
  ...{ elementButton, companionButton, favourButton, levelButton, statsPanel, chest, favourReward },
  '1_jianshu': overview,
  '6_lihui': modelPage,
  haogan: favour,
};
