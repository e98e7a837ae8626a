/*
 * Builds five figures from descriptions of type Person and gives four of them something that moves
 * along: wisps, tails or wheels. Each Extra brings its own bones, parts and sway, and withExtra
 * first has the body made, then merges the extra into the skeleton and into each motion. The
 * extras hang on the bones hips, footF, footB and root, which the body has to provide.
 */
import { ellipse, g, path } from '#content/art/svg';
import { BLADE_GHOST, GODS } from '#content/tables/kit/summon';
import { type Person, person } from './kit/person';
import { type Actor, type Bone, type Part, type Pose, wave } from './kit/rig';

/** The bosses of the summon events: people of legend, with what makes each of them known. */

/** Something that follows a person and moves by itself. */
interface Extra {
  /**
   * These names have to differ from those of the person's bones, because the merge replaces a bone
   * of the same name.
   */
  bones: Readonly<Record<string, Bone>>;
  parts: readonly Part[];
  /** The turns of its bones at a moment of an endless swing. */
  sway(t: number): Pose;
}

/** The extra lies behind the person and keeps moving through all its motions. */
function withExtra(look: Person, { bones, parts, sway }: Extra, more: Partial<Actor>): Actor {
  const made = person(look);
  // The sway follows the frame and not t, so it keeps one speed in short and long motions alike:
  // frame 30 gives sway(0.5). The motion's own pose is spread last and wins where both move the
  // same bone.
  const motions = Object.entries(made.motions).map(([name, motion]) => [
    name,
    { ...motion, pose: (t: number, frame: number) => ({ ...sway(frame / 60), ...motion.pose(t, frame) }) },
  ]);
  // The fields in more replace those of the person, except bones, parts and motions, which are set
  // after it. The extra's parts stand first in the list, and that puts them at the back.
  return {
    ...made,
    ...more,
    bones: { ...made.bones, ...bones },
    parts: [...parts, ...made.parts],
    motions: Object.fromEntries(motions),
  };
}

const LINE = { stroke: '#2a1230', 'stroke-width': 1.6, 'stroke-linejoin': 'round' } as const;

/** Nine tails in a fan, each with a pale tip. */
function foxTails(fur: string, tip: string): Extra {
  const names = Array.from({ length: 9 }, (_, i) => `fox${i}`);
  const art =
    path('M2 -56C-20 -70 -34 -98 -30 -128C-28 -146 -16 -160 -8 -164C0 -150 2 -128 0 -112C-1 -92 6 -74 8 -58z', {
      fill: fur,
      ...LINE,
    }) +
    path(
      'M-31 -122C-28 -146 -16 -160 -8 -164C-2 -152 1 -138 1 -124C-6 -132 -12 -118 -18 -128C-22 -116 -26 -128 -31 -122z',
      {
        fill: tip,
      },
    );
  // All nine tails share one drawing and one joint at the hips. Only the sway spreads them;
  // without it they would lie on top of each other.
  return {
    bones: Object.fromEntries(names.map((name) => [name, { parent: 'hips', at: [2, -60] as const }])),
    parts: names.map((name) => ({ slot: name, bones: [name], art: { [name]: art } })),
    // Before the swing, the fan runs from -74 degrees for tail 0 through 6 for tail 4 to 86 for
    // tail 8. Odd tails are narrower and shorter, and the shift of i / 9 keeps the tails from
    // swinging in step.
    sway: (t) =>
      Object.fromEntries(
        names.map((name, i) => [
          name,
          { r: -74 + 20 * i + wave(t, i / 9) * 5, sx: i % 2 ? 0.86 : 1, sy: i % 2 ? 0.9 : 1.04 },
        ]),
      ),
  };
}

/** A wheel of fire under each foot. */
function fireWheels(): Extra {
  const flame = (angle: number) =>
    path('M0 -9C4 -12 3 -17 7 -20C8 -14 6 -11 5 -8z', { fill: '#ff8a2a', transform: `rotate(${angle})` });
  // The wheel is drawn around 0, 0 because the flames turn about that point; the move to a foot
  // comes afterwards.
  const wheel = g(
    { transform: 'translate(0 0)' },
    ...[0, 45, 90, 135, 180, 225, 270, 315].map(flame),
    ellipse(0, 0, 10, 10, { fill: '#ffd04a', ...LINE }),
    ellipse(0, 0, 5, 5, { fill: '#c83a1c' }),
    path('M-9 0H9M0 -9V9', { stroke: '#8a2a10', 'stroke-width': 1.4 }),
  );
  // The shift has to match the place of the wheel's bone, such as 12 and 2 for wheelB, or the
  // wheel would circle around a point beside its hub.
  const at = (x: number) => g({ transform: `translate(${x} 2)` }, wheel);
  return {
    bones: {
      wheelF: { parent: 'footF', at: [-2, 2] },
      wheelB: { parent: 'footB', at: [12, 2] },
    },
    parts: [
      { slot: 'wheelB', bones: ['wheelB'], art: { wheelB: at(12) } },
      { slot: 'wheelF', bones: ['wheelF'], art: { wheelF: at(-2) } },
    ],
    // 720 degrees for each unit of t make two turns in 60 frames, or 12 degrees a frame.
    sway: (t) => ({ wheelF: { r: t * 720 }, wheelB: { r: t * 720 } }),
  };
}

/** Cold fires that circle a ghost. */
function wisps(light: string, core: string): Extra {
  const names = ['wisp0', 'wisp1', 'wisp2', 'wisp3'];
  // Each place serves both the bone and the drawing, so a flame stretches about its own middle.
  // Every name needs a place here.
  const places: readonly (readonly [x: number, y: number])[] = [
    [-46, -40],
    [52, -62],
    [-52, -116],
    [48, -138],
  ];
  const art = (x: number, y: number) =>
    g(
      { transform: `translate(${x} ${y})` },
      path('M0 12C-10 10 -11 -2 -5 -8C-4 -14 2 -16 1 -24C9 -18 11 -8 9 0C9 8 6 12 0 12z', {
        fill: light,
        opacity: 0.85,
      }),
      path('M0 9C-5 8 -6 1 -2 -3C0 -7 2 -9 2 -12C6 -6 6 8 0 9z', { fill: core }),
    );
  return {
    bones: Object.fromEntries(names.map((name, i) => [name, { parent: 'root', at: places[i]! }])),
    parts: names.map((name, i) => ({ slot: name, bones: [name], art: { [name]: art(...places[i]!) }, glow: true })),
    // Height changes at twice the pace of the sideways drift, so a wisp does not just go back and
    // forth on a straight line. The shift by i / 4 keeps the wisps apart in time.
    sway: (t) =>
      Object.fromEntries(
        names.map((name, i) => [
          name,
          { x: wave(t, i / 4) * 8, y: wave(t * 2, i / 4) * 5, sy: 1 + wave(t * 3, i / 3) * 0.12 },
        ]),
      ),
  };
}

/** Windows show them larger than the map does. */
const GIANT = { density: 3.4 };
const trim = '#e9b64a';

const BLADE: Person = {
  ...{ name: String(BLADE_GHOST.id), skin: '#c8d0e8', hair: '#e8e4f4', hairStyle: 'tied', eyes: '#ff3a4a' },
  ...{ outfit: 'monk', cloth: '#5a1428', under: '#241826', trim: '#c8a060', leather: '#2c2030', cape: '#8a1c30' },
  weapon: { kind: 'sword', blade: '#ffd0d4', trim: '#c8a060', light: '#ff4a5a' },
  crown: 'horns',
};

/**
 * The gods take their ids by position in GODS, so a new order in that table would give this look
 * to another boss.
 */
const SPIRIT: Person = {
  ...{ name: String(GODS[0].id), skin: '#a8c8d8', hair: '#e0f4ff', hairStyle: 'swept', eyes: '#4ae0ff' },
  ...{ outfit: 'knight', cloth: '#4a6a8a', under: '#28344c', trim, leather: '#34405a', cape: '#2a4a7a' },
  weapon: { kind: 'spear', blade: '#d8f4ff', trim, light: '#6ae0ff' },
  crown: 'circlet',
};

const DAJI: Person = {
  ...{ name: String(GODS[1].id), skin: '#fde0d0', hair: '#f4ecf4', hairStyle: 'long', eyes: '#d83a6a', female: true },
  ...{ outfit: 'dress', cut: 'kimono', cloth: '#b81c4a', under: '#f8e8ee', trim, leather: '#8a2040', crown: 'ears' },
  weapon: { kind: 'staff', blade: '#ffd8e8', trim, light: '#ff5a9a' },
};

const NEZHA: Person = {
  ...{ name: String(GODS[2].id), skin: '#fbd4b0', hair: '#2c2430', hairStyle: 'tails', eyes: '#e8502a' },
  ...{
    outfit: 'ranger',
    cloth: '#e04a2c',
    under: '#f8e0b0',
    trim,
    leather: '#a83a20',
    cape: '#e02c2c',
    crown: 'circlet',
  },
  weapon: { kind: 'spear', blade: '#ffe8a0', trim, light: '#ff7a2a' },
};

/** Who appraises treasures in his workshop. */
const APPRAISER: Person = {
  ...{ name: '95021', hair: '#e8e4dc', hairStyle: 'swept', eyes: '#3a8a5a' },
  ...{ outfit: 'robe', cloth: '#2f6a5a', under: '#f0dca8', trim, leather: '#7a4a2c', crown: 'hat' },
  weapon: { kind: 'staff', blade: '#f0e0a0', trim, light: '#8affc8' },
};

/**
 * GIANT is spread after the person's fields so that its density wins; withExtra gets the same
 * effect through its last argument.
 */
export default [
  { ...person(APPRAISER), ...GIANT },
  withExtra(BLADE, wisps('#ff3a5a', '#ffd0d0'), GIANT),
  withExtra(SPIRIT, wisps('#4ac8ff', '#e8ffff'), GIANT),
  withExtra(DAJI, foxTails('#f8f0f6', '#f08aac'), GIANT),
  withExtra(NEZHA, fireWheels(), GIANT),
] satisfies Actor[];
