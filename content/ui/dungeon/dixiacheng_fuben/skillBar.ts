/*
 * Assembles the fighting controls from shared parts: cooldowns, life, energy and casts are
 * progress bars with a `bar` node on the scale of 0 to 1 that `BAR` sets. `skillParts` and
 * `support` return plain nodes, which the components spread or pick apart. `com_skill` sets the
 * pieces on the 1280 by 720 stage, in a middle part and a right-hand part, while the stick, the
 * tip and the cast bar are exported beside it. Nest names have to match the keys of
 * `skillBarComponents`, and `skillBarSkins` files pictures by name.
 */
import { mark } from '#content/art/controls';
import { ring } from '#content/art/dungeonHud';
import { dialog } from '#content/art/frames';
import { RAMPS, type Ramp } from '#content/art/palette';
import {
  costPlate,
  portraitFrame,
  silenceSeal,
  socket,
  stickBase,
  stickKnob,
  stickPointer,
  studs,
  tray,
} from '#content/art/skillBar';
import { divider, label, picture, richLabel } from '#content/ui/kit';
import { component, graph, group, holder, image, loader, nest } from '@/engine/ui/author';
import { captureComponents, captureSkins } from './capture';
import { BAR, buffComponents, buffList, fill, SMALL, sweep, track } from './fightParts';

/** The skill bar, the stick, the skill tip and the cast bar of a boss. */

const CENTRED = { pivot: [0.5, 0.5] } as const;
/**
 * With `anchor` the x and y name the pivot instead of the upper left corner, so parts of different
 * sizes can share one centre, as the stick's do at 170, 160. `CENTRED` alone leaves the position
 * as it is and just sets the point for scaling.
 */
const ANCHORED = { ...CENTRED, anchor: true } as const;
/**
 * Parts with `MIDDLE` keep to the centre of the stage and those with `RIGHT_HAND` to its right
 * edge, so a wider screen moves the two apart.
 */
const MIDDLE = { relate: ['center', 'bottom'] } as const;
const RIGHT_HAND = { relate: ['right', 'bottom'] } as const;
const FIT = { fit: 'scale' } as const;

const base = (size: number, points = 0) => image([-8, -8, size + 16, size + 16], picture(socket(size, points)));

/**
 * Places are derived from the size, so the same parts serve skills of 74, 88 and 128. `bar` is the
 * shade that the caller's progress extension drives; `seal` covers the same circle and starts
 * hidden; `glow` is an empty holder that lets presses through.
 */
function skillParts(size: number, points = 0) {
  // Width of the ring left free around the shade: 4 for a size of 74, 5 for 88 and 7 for 128.
  const rim = Math.round(size * 0.055);
  // Has to be square, because `sweep` and the seal both take their diameter from the width alone.
  // For 88 it is [5, 5, 78, 78].
  const inner = [rim, rim, size - 2 * rim, size - 2 * rim] as const;
  // The cost plate is 24 high, so it hangs 4 pixels below the skill.
  const costY = size - 20;
  return {
    socket: base(size, points),
    jineng: loader([0, 0, size, size], FIT),
    bar: sweep(inner),
    seal: image(inner, picture(silenceSeal(inner[2])), {}, { visible: false }),
    glow: holder([0, 0, size, size], { touchable: false }),
    title: label([0, size / 2 - 22, size, 40], '', 'number', { size: size > 100 ? 34 : 26, align: 'center' }),
    plate: image([size / 2 - 23, costY, 46, 24], picture(costPlate())),
    entry: label([size / 2 - 23, costY, 46, 24], '', 'number', { ...SMALL, align: 'center' }),
  };
}

/**
 * A skill is a progress bar without the button extension; `opaque` makes its whole square take
 * presses.
 */
const SKILL = { ...BAR, opaque: true } as const;
const battleSkill = component([88, 88], { ...skillParts(88), jx: loader([22, -6, 44, 14], FIT) }, SKILL);
const leaderSkill = component([128, 128], skillParts(128, 8), SKILL);
const supportSkill = component([74, 74], skillParts(74), SKILL);

const BUTTON = { extension: 'button', button: { downScale: 0.92 } } as const;
const count = () => label([18, 40, 48, 26], '', 'number', { autoSize: 'shrink' });
const potionCooldown = component([58, 58], { bar: sweep([0, 0, 58, 58]) }, BAR);
/**
 * `n0` and `n1` share a centre, the larger one at a quarter of the opacity. The cooldown is listed
 * after both and the count after the cooldown, so the shade darkens the picture but not the
 * number.
 */
const potionButton = component(
  [64, 64],
  {
    socket: base(64),
    n0: loader([4, 3, 56, 56], FIT, { alpha: 0.25 }),
    n1: loader([8, 7, 48, 48], FIT),
    n4: nest([3, 3, 58, 58], 'potionCooldown', potionCooldown),
    n2: count(),
  },
  BUTTON,
);
const itemSign = (shape: string, main: Ramp, trim: Ramp) => image([7, 6, 50, 50], picture(mark(shape, 50, main, trim)));
const captureButton = component([64, 64], { socket: base(64), ball: loader([5, 4, 54, 54], FIT), n2: count() }, BUTTON);
/**
 * Empty, but as large as the bag button that nests it over the bag.
 */
const bagLock = component([64, 64], {});
const bagButton = component(
  [64, 64],
  {
    socket: base(64),
    bag: itemSign('knapsack', RAMPS.leather, RAMPS.gold),
    n2: nest([0, 0, 64, 64], 'bagLock', bagLock),
  },
  BUTTON,
);

/**
 * `hdbar` and `bar` cover the same 314 by 18 pixels, silver first, so the silver shows just where
 * it is longer than the jade. The progress drives `bar`; `hdbar` has to be set separately.
 */
const lifeBar = component(
  [322, 24],
  { track: track(322, 24), hdbar: fill(322, 24, RAMPS.silver), bar: fill(322, 24, RAMPS.jade) },
  BAR,
);
/**
 * The inset is 2 here instead of the usual 3: at a height of 8 that leaves a fill of 4, where 3
 * would leave 2.
 */
const plainBar = (h: number, tones: Ramp) =>
  component([322, h], { track: track(322, h), bar: fill(322, h, tones, 2) }, BAR);
const leaderEnergy = plainBar(14, RAMPS.sapphire);
/**
 * Placed at the same spot in `com_skill` as `superAngerBar`, which is listed later and so covers
 * this one while visible.
 */
const angerBar = plainBar(8, RAMPS.amber);
const superAngerBar = plainBar(8, RAMPS.ruby);
const supportEnergy = component(
  [92, 18],
  {
    track: track(92, 18),
    bar: fill(92, 18, RAMPS.sapphire, 2),
    n2: label([0, -3, 92, 24], '', 'number', { ...SMALL, align: 'center' }),
  },
  BAR,
);
const revivals = component([76, 26], {
  heart: image([0, 0, 26, 26], picture(mark('heart-wings', 26, RAMPS.rose, RAMPS.silver))),
  n1: label([28, 0, 48, 26], '', 'gold', { size: 18 }),
});
/** It points at its lower right corner, around which a ring widens. */
const guideFinger = component(
  [72, 72],
  {
    ring: image([72, 72, 130, 130], picture(ring(130, 8, '#fff2a8')), {}, ANCHORED),
    hand: image(
      [16, 16, 120, 120],
      picture(mark('pointing', 120, RAMPS.bone, RAMPS.gold)),
      {},
      { ...ANCHORED, rotation: -8 },
    ),
  },
  {
    transitions: {
      bob: {
        steps: [
          { target: 'hand', at: 0, ms: 350, prop: 'xy', from: [6, 6], to: [26, 26], yoyo: true, repeat: 1 },
          { target: 'ring', at: 0, ms: 700, prop: 'scale', from: [0.4, 0.4], to: [1.2, 1.2] },
          { target: 'ring', at: 0, ms: 700, prop: 'alpha', from: 1, to: 0.3 },
        ],
      },
    },
  },
);

/** A support: its skill, with its head at the corner and its energy and name below. */
function support(name: string, x: number, y: number) {
  // `name` must be the key of a `group()` node in `com_skill`, through which a support can be
  // shown or hidden as a whole.
  const member = { ...RIGHT_HAND, group: name };
  return {
    plate: image([x, y + 72, 110, 54], picture(tray(110, 54, 12)), {}, { ...member, alpha: 0.8, touchable: false }),
    skill: nest([x + 18, y, 74, 74], 'supportSkill', supportSkill, { ...member, ...CENTRED }),
    head: loader([x - 8, y - 2, 36, 36], FIT, member),
    frame: image([x - 11, y - 5, 42, 42], picture(portraitFrame(42)), {}, member),
    energy: nest([x + 9, y + 80, 92, 18], 'supportEnergy', supportEnergy, member),
    name: label([x - 10, y + 100, 130, 24], '', 'name', { ...SMALL, align: 'center' }, member),
  };
}
/**
 * The numbers give the tray's left edge and the skill's top: 906, 506 puts the skill at 924, 506
 * and the tray at 906, 578. The nodes come back under general names and get their final ones in
 * `com_skill`.
 */
const [first, second] = [support('n43', 906, 506), support('n54', 1010, 388)];
const battleAt = (x: number, y: number) =>
  nest([x, y, 88, 88], 'battleSkill', battleSkill, { ...RIGHT_HAND, ...CENTRED });
/**
 * Takes the same coordinates as `battleAt`, so a glow covers exactly its skill.
 */
const glowAt = (x: number, y: number) => holder([x, y, 88, 88], { ...RIGHT_HAND, touchable: false });

/**
 * Moving a battle skill means changing its numbers twice, for `ef1_` and for `skill1_`. The keys
 * `n43` and `n54` have to agree with the names given to `support`. The three item slots stand 72
 * apart, which leaves 8 pixels between buttons of 64. `shouzhi` is tied to no edge and starts at
 * 0, 0, so it has to be placed before it is shown.
 */
const com_skill = component([1280, 720], {
  plate: image([400, 628, 376, 80], picture(tray(376, 80, 14)), {}, MIDDLE),
  tou: loader([346, 618, 86, 86], FIT, MIDDLE),
  touFrame: image([340, 612, 98, 98], picture(portraitFrame(98)), {}, MIDDLE),
  name: label([446, 630, 240, 26], '', 'name', { size: 18, strokeWidth: 3, autoSize: 'shrink' }, MIDDLE),
  com_life: nest([694, 630, 76, 26], 'revivals', revivals, MIDDLE),
  pro_hp: nest([444, 657, 322, 24], 'lifeBar', lifeBar, MIDDLE),
  pro_mp: nest([444, 682, 322, 14], 'leaderEnergy', leaderEnergy, MIDDLE),
  n60: nest([444, 697, 322, 8], 'angerBar', angerBar, MIDDLE),
  n61: nest([444, 697, 322, 8], 'superAngerBar', superAngerBar, MIDDLE),
  bufflist: buffList([444, 592, 326, 34], MIDDLE),

  n48: image([784, 634, 222, 76], picture(tray(222, 76, 38)), {}, RIGHT_HAND),
  dj_1: nest([791, 640, 64, 64], 'potionButton', potionButton, RIGHT_HAND),
  dj_2: nest([863, 640, 64, 64], 'potionButton', potionButton, RIGHT_HAND),
  dj_3: nest([935, 640, 64, 64], 'captureButton', captureButton, RIGHT_HAND),
  btn_baoxiang: nest([1202, 392, 64, 64], 'bagButton', bagButton, RIGHT_HAND),

  n43: group(),
  t1Plate: first.plate,
  skill3_1: first.skill,
  t1: first.head,
  t1Frame: first.frame,
  scnlt: first.energy,
  n39: first.name,
  n54: group(),
  t2Plate: second.plate,
  skill32_1: second.skill,
  t2: second.head,
  t2Frame: second.frame,
  scnlt1: second.energy,
  n50: second.name,

  ef1_1: glowAt(1020, 616),
  ef1_2: glowAt(1040, 516),
  ef1_3: glowAt(1136, 466),
  skill1_1: battleAt(1020, 616),
  skill1_2: battleAt(1040, 516),
  skill1_3: battleAt(1136, 466),
  skill2_1: nest([1134, 572, 128, 128], 'leaderSkill', leaderSkill, { ...RIGHT_HAND, ...CENTRED }),
  shouzhi: nest([0, 0, 72, 72], 'guideFinger', guideFinger, { visible: false, touchable: false }),
});

const HELD = { pages: { button: ['selected'] } } as const;
const knob = picture(stickKnob());
/**
 * Draws nothing while up, since both images belong to the `selected` page. The pointer is anchored
 * at 50, 50, so rotating it turns it around the knob's centre.
 */
const stickKnobButton = component(
  [100, 100],
  {
    knob: image([0, 0, 100, 100], knob, {}, HELD),
    thumb: image([50, 50, 140, 140], picture(stickPointer()), {}, { ...HELD, ...ANCHORED }),
  },
  { extension: 'button', controllers: { button: ['up', 'selected'] } },
);
/**
 * `resting` shows the same knob at the same place and fills the gap that the button leaves while
 * it is up. Neither takes presses, which are left to `joystick_touch` over the whole 340 by 300.
 */
const joystick = component([340, 300], {
  joystick_touch: graph([0, 0, 340, 300], { shape: 'rect' }),
  joystick_center: loader([170, 160, 220, 220], FIT, ANCHORED),
  resting: image([170, 160, 100, 100], knob, {}, { ...ANCHORED, alpha: 0.8, touchable: false }),
  joystick: nest([170, 160, 100, 100], 'stickKnobButton', stickKnobButton, { ...ANCHORED, touchable: false }),
});

const IN_TIP = { ...RIGHT_HAND, group: 'n8' } as const;
/**
 * The text grows with its content, beyond the 130 pixels if need be, and the component clips and
 * scrolls it.
 */
const skillText = component(
  [420, 130],
  {
    txt_effect: richLabel([0, 0, 420, 30], '', 'body', { size: 20, autoSize: 'height', valign: 'top', lineSpacing: 4 }),
  },
  { scroll: 'vertical', clip: true },
);
/**
 * `divider` returns a finished node, so the options are merged into it by a spread. The ground
 * `n0` measures 490 by 310, the size for which `1.png` in the skins is drawn.
 */
const skillExplain = component([1280, 720], {
  n8: group(),
  n0: loader([690, 150, 490, 310], { fit: 'scaleFree' }, IN_TIP),
  txt_name: label([724, 172, 420, 44], '', 'title', { autoSize: 'shrink' }, IN_TIP),
  line: { ...divider([720, 216, 428]), ...IN_TIP },
  n10: nest([724, 242, 420, 130], 'skillText', skillText, IN_TIP),
  costs: image([716, 382, 438, 52], picture(tray(438, 52, 12)), {}, IN_TIP),
  clock: image([728, 391, 34, 34], picture(mark('hourglass', 34, RAMPS.gold, RAMPS.frost)), {}, IN_TIP),
  txt_cd: label([768, 388, 160, 40], '', 'gold', { autoSize: 'shrink' }, IN_TIP),
  drop: image([944, 391, 34, 34], picture(mark('water-drop', 34, RAMPS.sapphire)), {}, IN_TIP),
  txt_energy: label([984, 388, 160, 40], '', 'gold', { color: '#9fd8ff', autoSize: 'shrink' }, IN_TIP),
});

/**
 * The two labels stand at y -25, outside the component's 16 pixels, so it must not be clipped.
 * `BAR` sets the progress title to none, so the text in `title` has to be written directly.
 */
const castBar = component(
  [172, 16],
  {
    track: track(172, 16),
    bar: fill(172, 16, RAMPS.amber, 2),
    n2: label([2, -25, 128, 24], '', 'gold', { size: 18, autoSize: 'shrink' }),
    title: label([128, -25, 44, 24], '', 'number', SMALL),
  },
  BAR,
);
/** At the left of its width: the damage statistics hang at the right, and the names of the party's skills in the middle. */
const boss_skill = component([620, 76], {
  plate: image([-40, 16, 214, 52], picture(tray(214, 52, 12))),
  socket: image([-72, 6, 72, 72], picture(socket(56))),
  b_skill: loader([-60, 18, 48, 48], FIT),
  n3: nest([-4, 45, 172, 16], 'castBar', castBar),
});

// biome-ignore format: one list
export const skillBarComponents = {
  com_skill, battleSkill, leaderSkill, supportSkill, potionCooldown, potionButton, captureButton, bagLock, bagButton,
  lifeBar, leaderEnergy, angerBar, superAngerBar, supportEnergy, revivals, guideFinger, stickKnobButton, joystick,
  skillText, skillExplain, castBar, boss_skill, ...buffComponents, ...captureComponents,
};

/**
 * `captureSkins` is spread last, so a name that occurs in both would take its picture from there.
 */
export const skillBarSkins = {
  '0.png': stickBase(),
  '1.png': dialog(490, 310, 'tooltip'),
  'jx_1.png': studs(1),
  'jx_2.png': studs(2),
  'jx_3.png': studs(3),
  'xue.png': mark('health-potion', 64, RAMPS.ruby, RAMPS.rose),
  'lan.png': mark('standing-potion', 64, RAMPS.aqua, RAMPS.frost),
  'xue_1.png': mark('heart-bottle', 64, RAMPS.ruby, RAMPS.gold),
  'lan_1.png': mark('magic-potion', 64, RAMPS.sapphire, RAMPS.gold),
  ...captureSkins,
};
