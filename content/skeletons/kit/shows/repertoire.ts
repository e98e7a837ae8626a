/*
 * Composes the looks of twenty characters' skills and looks them up by character id. Each `Show`
 * combines props with the moves that carry them, as nested lists of pieces timed in frames. Pieces
 * of a main skill count back from `STRIKE`, while those of an ultimate run from `BEGIN` through a
 * build-up to `HIT` and fade out towards `END`. The small helpers at the top cover patterns that
 * several shows share. Props and lists are built once, when the module loads, and chance comes
 * from `many`, whose numbers depend on its count alone.
 */
import { during, easeOut, fade, TURN } from '#content/art/light';
import { RAMPS, type Ramp } from '#content/art/palette';
import { TONES } from '#content/effects/kit/sprite';
import { SHOW } from '#content/tables/kit/fx';
import { track } from '../rig';
import {
  appear,
  around,
  BODY,
  drift,
  fall,
  flash,
  HAND,
  many,
  mix,
  pop,
  ripple,
  SKY,
  type Spot,
  shoot,
  spray,
  sprout,
  toss,
  visible,
  whirl,
} from './moves';
import {
  beam,
  cloud,
  comet,
  crescent,
  cut,
  drop,
  emblem,
  flame,
  glow,
  gust,
  leaf,
  lightning,
  orb,
  rays,
  shard,
  star,
  veil,
} from './props';
import { type Pieces, type Prop, play } from './stage';

/** What one character's skills look like. */
export interface Show {
  /**
   * The ramp that stands for the show as a whole; single pieces are free to use others.
   */
  tones: Ramp;
  /** The shape beside its portrait. */
  sign: string;
  /** Comes before the hit of the main skill. */
  skill: Pieces;
  /** In front of the victim; the magic circle and the flash behind it are the same for all. */
  ultimate: Pieces;
}

/** An ultimate skill begins while the portrait still shows. */
const BEGIN = 16;
/**
 * Many build-up frames below are plain numbers such as 30 or 44, while the finales are relative to
 * `HIT`. Moving the hit in the table shifts only the latter, so the plain frames must stay ahead
 * of keyframes like `HIT - 4`.
 */
const { hit: HIT, frames: END } = SHOW.ultimate;
/**
 * The main skill has its own clock. The earliest pieces begin 14 frames before this one, so it
 * must leave them that much room.
 */
const STRIKE = SHOW.skill.hit;
/**
 * Taken by position, with the first entry skipped. The cast hides a change in the order or length
 * of `TONES` from the compiler, and the shows would then quietly swap colours.
 */
const [, FIRE, WATER, THUNDER, WIND, ROCK, GRASS, LIGHT, DARK] = TONES as [
  Ramp,
  Ramp,
  Ramp,
  Ramp,
  Ramp,
  Ramp,
  Ramp,
  Ramp,
  Ramp,
];
const { amber, aqua, bone, frost, gold, ink, jade, paper, rose, ruby, sapphire, silver, steel, violet, wood } = RAMPS;
/**
 * Lightest first, as the props expect of every ramp.
 */
const PUMPKIN: Ramp = ['#fff0c0', '#ffa838', '#e0600c', '#4a1c04'];
const STANDS = { stands: true };
const CHEST: Spot = [0, BODY];

/**
 * The beam opens within the first fifth of the time and then narrows. At width 2 it is 1.72 times
 * its drawn width at t = 0.2, about 138 pixels, and 0.6 times, 48 pixels, at the end.
 */
const pillar = (tones: Ramp, from: number, to: number, [x, y]: Spot, width: number): Pieces => [
  play(beam(tones), from, to, (t) => ({
    x,
    y,
    sy: 2.2,
    sx: width * easeOut(Math.min(1, t * 5)) * (1 - 0.7 * t),
    a: 0.7 * fade(t, 0.2),
  })),
];
/**
 * `toss` counts its spin towards zero, so the thing arrives upright whatever `spin` is.
 */
const thrown = (prop: Prop, spin = 360): Pieces => [toss(prop, STRIKE - 10, STRIKE, HAND, CHEST, 60, spin)];
/**
 * Shots from the hand, one after the other, fanned out over the victim's height.
 */
const volley = (prop: Prop, count: number): Pieces =>
  many(count, (i) => {
    // Counted back so that the last one lands on the hit: three shots land at `STRIKE - 4`,
    // `STRIKE - 2` and `STRIKE`, at heights -87, -65 and -43. A single shot goes straight to
    // `BODY`.
    const lands = STRIKE - 2 * (count - 1 - i);
    return shoot(prop, lands - 5, lands, HAND, [0, BODY + 22 * (i - (count - 1) / 2)]);
  });
/** Cuts at these angles, the last one on the hit. */
const cuts = (prop: Prop, angles: readonly number[], s: number): Pieces =>
  angles.map((r, i) => flash(prop, STRIKE - 3 * (angles.length - 1 - i), 8, { y: BODY, r, s }));
/**
 * Three parallel cuts in the same frame, the outer two 15 percent smaller. Their sideways gap
 * grows with `s`: 21 pixels at 0.7, 57 at 1.9.
 */
const claws = (tones: Ramp, frame: number, r: number, s: number): Pieces =>
  [-1, 0, 1].map((i) =>
    flash(cut(tones), frame, 9, { x: 30 * i * s, y: BODY + 4 * i, r, s: s * (1 - 0.15 * Math.abs(i)) }),
  );
/** Rushes in from the left, passes the victim on frame `hit`, and fades beyond it. */
const charge = (prop: Prop, from: number, hit: number, y: number, bob = 0): Pieces => [
  play(prop, from, hit + 14, (t, f) => ({
    x: track(f, [from, -420], [hit - 9, -310, 'out'], [hit, -10, 'in'], [hit + 14, 300, 'out']),
    y: y + bob * Math.sin(f * 0.6),
    r: bob * 0.5 * Math.cos(f * 0.6),
    a: visible(t),
  })),
];
/**
 * Turned to lie along the x axis, because `shoot` takes that as the resting direction.
 */
const arrow = (tones: Ramp, size: number) => emblem('broadhead-arrow', tones, size, { turn: -45 });

/**
 * Rays and orb share one height track, so the sun rises as a single thing. The sword swings in
 * above it, draws back until `HIT - 4` and drops onto the victim on `HIT`, when the pillar and the
 * sparks start.
 */
const daybreak: Show = {
  tones: LIGHT,
  sign: 'broadsword',
  skill: cuts(cut(LIGHT), [38, -38], 0.85),
  ultimate: [
    play(rays(amber), BEGIN, END, (t, f) => ({
      y: track(f, [BEGIN, -40], [44, -190, 'out']),
      s: 2.2 * easeOut(t),
      r: 40 * t,
      a: visible(t),
    })),
    play(orb(amber, 110), BEGIN, END - 6, (t, f) => ({
      y: track(f, [BEGIN, -40], [44, -190, 'out']),
      s: 0.5 + 0.6 * easeOut(t),
      a: visible(t),
    })),
    play(emblem('broadsword', sapphire, 250, { turn: 135 }), 30, END - 4, (t, f) => ({
      y: track(f, [30, -330], [40, -230, 'out'], [HIT - 4, -280], [HIT, -115, 'in']),
      r: track(f, [30, -180], [42, 0, 'over']),
      a: visible(t),
    })),
    pillar(LIGHT, HIT, END - 6, [0, 0], 2),
    spray(star(LIGHT, 18), 14, HIT, 280),
  ],
};

/**
 * Twinkling stars gather first, smaller comets fall around the victim, and the big one reaches the
 * chest exactly on `HIT`, where the star and the spray take over.
 */
const fallingStars: Show = {
  tones: rose,
  sign: 'falling-star',
  skill: volley(comet(rose, 15), 3),
  ultimate: [
    many(12, (i, next) =>
      appear(star(i % 2 ? rose : gold, 18), BEGIN + i, HIT, [(i - 5.5) * 48, -215 - 90 * next()], (_, f) => ({
        s: 1 + 0.3 * Math.sin(f + i),
      })),
    ),
    many(10, (i) => {
      // Steps of 0.382 of a turn with a growing radius, 90 to 198, scatter the spots without
      // lining them up. The first comets land on frames 31, 33 and 36. Each starts 300 pixels to
      // the left of its own spot, which keeps the paths nearly parallel.
      const [lands, spot, tones] = [31 + Math.round(i * 2.4), around(i * 0.382, 90 + 12 * i), i % 2 ? rose : gold];
      return [shoot(comet(tones, 20), lands - 8, lands, [spot[0] - 300, SKY], spot), pop(tones, lands, spot)];
    }),
    shoot(comet(rose, 44), HIT - 9, HIT, [-380, SKY], CHEST),
    appear(emblem('round-star', rose, 200), HIT, END - 6, [0, -110], (t) => ({ r: 50 * t, s: 1 + 0.3 * t })),
    spray(emblem('round-star', gold, 34), 14, HIT, 300),
  ],
};

/**
 * Two blows. A shadow spreads until the anvil lands on frame 36, the frame that the dust and the
 * chips share. Then the hammer, which turns about its foot, swings back to -80 degrees and comes
 * round to 48 on `HIT`. The shards follow one frame later, smallest in the middle (0.8) and
 * largest at the ends (1.28).
 */
const anvilSmash: Show = {
  tones: ROCK,
  sign: 'anvil-impact',
  skill: thrown(emblem('barrel', wood, 84), 540),
  ultimate: [
    play(veil('#000'), BEGIN, 38, (t) => ({ s: 1.6 * t, sy: 0.4, a: t })),
    pop(ROCK, 36, [0, 0], 220),
    many(7, (i) =>
      sprout(
        shard(ROCK),
        HIT + 1,
        END - 2,
        [(i - 3) * 62, 14 - 5 * Math.abs(i - 3)],
        0.8 + 0.16 * Math.abs(i - 3),
        (i - 3) * 12,
      ),
    ),
    fall(emblem('anvil', steel, 240, STANDS), 36, END - 4, [0, 56]),
    spray(shard(ROCK), 5, 36, 170),
    play(emblem('thor-hammer', amber, 250, STANDS), 38, END - 10, (t, f) => ({
      x: track(f, [38, -190], [HIT - 4, -210], [HIT, -150, 'in']),
      y: -120,
      r: track(f, [38, -30], [HIT - 5, -80, 'out'], [HIT, 48, 'in'], [HIT + 8, 36, 'out']),
      a: visible(t),
    })),
    spray(star(amber, 16), 16, HIT, 320, [0, -120]),
  ],
};

/**
 * The gusts flip sideways every three frames, which makes the broken hoops seem to spin. The
 * letters are thrown in at two-frame steps, then circle in a ring that tightens from 230 to 60 and
 * climbs, until the dove passes on `HIT` and they scatter.
 */
const expressDelivery: Show = {
  tones: WIND,
  sign: 'envelope',
  skill: volley(emblem('envelope', paper, 58), 3),
  ultimate: [
    many(4, (i) =>
      play(gust(WIND), 24 + 2 * i, HIT + 4, (t, f) => ({
        y: -30 - 55 * i,
        s: 1.9 - t,
        sx: f % 6 < 3 ? 1 : -1,
        a: visible(t) * 0.8,
      })),
    ),
    many(8, (i) =>
      toss(emblem('envelope', paper, 58), BEGIN + 2 * i, BEGIN + 2 * i + 9, HAND, [140, -40 - 20 * i], 90),
    ),
    whirl(emblem('envelope', paper, 58), 16, 26, HIT, [230, 60], [90, 260], 2),
    charge(emblem('peace-dove', WIND, 260), 34, HIT, -130, 10),
    spray(emblem('envelope', paper, 58), 14, HIT, 330, CHEST),
    drift(emblem('feather', silver, 44), 8, HIT, END, 220, -200),
  ],
};

/**
 * In the main skill the bolt, drawn standing, is turned by about 90 degrees to run from the hand
 * to the right: 340 pixels times 0.56 is 190, just enough to reach past the victim. In the
 * ultimate seven bolts strike around the victim before the pillar, and six wide ones flicker after
 * it, mirrored in turn.
 */
const eighthBolt: Show = {
  tones: THUNDER,
  sign: 'lightning-storm',
  skill: many(3, (i) =>
    flash(lightning(THUNDER, i + 1), STRIKE - 6 + 3 * i, 5, { x: HAND[0], y: HAND[1], r: 90 + 5 * i, s: 0.56 }),
  ),
  ultimate: [
    many(7, (i) => {
      // Steps of three sevenths of a turn visit all seven places once, but never two neighbours in
      // a row. The frames run 28, 32, 35, 39, 42, 46, 50.
      const [frame, spot] = [28 + Math.round(i * 3.6), around((i * 3) / 7, 200)];
      return [
        flash(lightning(THUNDER, (i % 3) + 1), frame, 7, { x: spot[0], y: spot[1], s: 0.9 }),
        pop(THUNDER, frame, spot),
        appear(star(THUNDER, 30), frame, HIT + 6, spot),
      ];
    }),
    pillar(THUNDER, HIT - 1, END - 8, [0, 0], 3),
    many(6, (i) => flash(lightning(THUNDER, (i % 3) + 1), HIT - 1 + 3 * i, 5, { sx: i % 2 ? -2.6 : 2.6 })),
    [-150, 150, 0].map((x, i) =>
      appear(cloud(ink), BEGIN + 3 * i, END - 2, [x, -285], (t) => ({
        x: x + 24 * Math.sin(t * 4 + i),
        s: x ? 1 : 1.25,
      })),
    ),
    spray(star(THUNDER, 30), 10, HIT, 280),
  ],
};

/**
 * Moon and fox share one spot, and the fox comes six frames later, so that it stands out against
 * the disc. The ghosts stream past from left to right, and the large head appears one frame ahead
 * of `HIT`.
 */
const hundredShades: Show = {
  tones: DARK,
  sign: 'fox-head',
  skill: [claws(DARK, STRIKE - 4, 58, 0.7), claws(DARK, STRIKE, -58, 0.8)],
  ultimate: [
    appear(orb(violet, 150), BEGIN, END - 4, [0, -215]),
    appear(emblem('fox', ink, 170), BEGIN + 6, HIT + 2, [0, -215]),
    many(14, (i, next) => {
      // The draws depend on their order: another call to `next` before or between these would
      // change every later ghost.
      const [y, s] = [-20 - 170 * next(), 0.6 + 0.6 * next()];
      // Every third one is a spectre, while the colours alternate; the two rhythms together give
      // four kinds.
      const ghost = emblem(i % 3 ? 'ghost' : 'spectre', i % 2 ? frost : violet, 100);
      return play(ghost, 22 + 2 * i, 50 + 2 * i, (t) => ({
        x: mix(-430, 380, t),
        y: y + 22 * Math.sin(t * 9 + i),
        s,
        a: visible(t, 0.2, 0.25) * 0.9,
      }));
    }),
    whirl(emblem('small-fire', aqua, 56), 9, 26, HIT, [250, 30], [0, 30], 1),
    appear(emblem('fox-head', DARK, 290), HIT - 1, END - 4, [0, -150], (t) => ({ s: 1 + 0.25 * t })),
  ],
};

/**
 * In the main skill `x` sets both the place and the lean of a vine, and the upright one at zero
 * comes last and at full size. In the ultimate the vine leaves take the far half of the ring, the
 * pumpkins hop in from the left, and the giant one lands on `HIT`.
 */
const pumpkinArmy: Show = {
  tones: GRASS,
  sign: 'pumpkin-lantern',
  skill: [-26, 28, 0].map((x, i) =>
    sprout(emblem('vine-whip', GRASS, 130, STANDS), STRIKE - 8 + 2 * i, STRIKE + 14, [x * 1.6, 14], x ? 0.7 : 1, x),
  ),
  ultimate: [
    many(6, (i) =>
      sprout(
        emblem('vine-leaf', GRASS, 90, STANDS),
        BEGIN + 2 * i,
        END - 4,
        around(0.5 + i / 10, 230),
        1,
        (i - 2.5) * 14,
      ),
    ),
    many(9, (i, next) => {
      const [from, [x, y], s] = [BEGIN + 3 * i, around(i * 0.382, 150), 0.8 + 0.4 * next()];
      // One and a half turns of the sine, without its sign, make three hops. Their tops shrink
      // from about 101 to 82 to 64 pixels, and at t = 1 the pumpkin rests upright on its spot.
      const hop = (t: number) => ({
        x: mix(-430, x, t),
        y: y - 24 - 110 * Math.abs(Math.sin(t * 1.5 * TURN)) * (1 - 0.5 * t),
        r: 360 * (t - 1),
        s,
      });
      // The hops take 17 frames however long the piece lasts; after that the pumpkin waits in
      // place for the hit.
      return play(emblem(i % 2 ? 'pumpkin' : 'pumpkin-lantern', PUMPKIN, 80), from, HIT + 1, (t, f) => ({
        ...hop(during(f, from, from + 17)),
        a: t * 10,
      }));
    }),
    fall(emblem('pumpkin-lantern', PUMPKIN, 290, STANDS), HIT, END - 4, [0, 24]),
    spray(emblem('pumpkin', PUMPKIN, 80), 9, HIT, 350),
    spray(leaf(GRASS), 14, HIT, 280),
  ],
};

/**
 * `side` mirrors each wing, its place and its beat alike, so the pair stays symmetrical. The
 * bell's swing dies away as `fade` falls, and the two waves spread near its height rather than on
 * the ground. Smaller pillars light up one by one around the victim before the wide one.
 */
const lastMass: Show = {
  tones: LIGHT,
  sign: 'angel-wings',
  skill: [
    pillar(LIGHT, STRIKE - 6, STRIKE + 10, [0, 0], 1),
    fall(emblem('gothic-cross', LIGHT, 110, STANDS), STRIKE, STRIKE + 14, [0, -20]),
  ],
  ultimate: [
    many(6, (i) => pillar(LIGHT, 28 + 4 * i, HIT + 12, around(i / 6 + 0.04, 220), 0.7)),
    [-1, 1].map((side) =>
      appear(
        emblem('feathered-wing', silver, 230, { mirrored: side < 0 }),
        BEGIN + 4,
        END - 2,
        [side * 150, -215],
        (_, f) => ({
          r: side * track(f, [BEGIN, 30], [HIT - 4, -22], [HIT + 2, 14, 'in'], [END, -6]),
        }),
      ),
    ),
    appear(emblem('ringing-bell', gold, 170), BEGIN, END - 2, [0, -220], (t, f) => ({
      r: 20 * Math.sin((f - BEGIN) * 0.3) * fade(t, 0.6),
    })),
    [32, 43].map((frame) => ripple(LIGHT, frame, 300, [0, -200], 18)),
    pillar(LIGHT, HIT - 1, END - 6, [0, 0], 3),
    drift(emblem('feather', silver, 44), 14, 40, END, 280, -240),
  ],
};

/**
 * The three notes of the main skill fly with arcs of 70, 25 and -20, so the last one sags below
 * the straight line; it lands on `STRIKE`. In the ultimate the ripples start every 8 frames and
 * last 22, so they overlap. The tail rises by frame 44 and is flattened to 0.3 on `HIT`, as the
 * slap that sends both crests outwards.
 */
const requiem: Show = {
  tones: WATER,
  sign: 'lyre',
  skill: many(3, (i) =>
    toss(emblem('musical-notes', aqua, 56), STRIKE - 14 + 2 * i, STRIKE - 4 + 2 * i, HAND, CHEST, 70 - 45 * i, 30),
  ),
  ultimate: [
    play(veil(WATER[2]), BEGIN, END, (t) => ({ s: 3.4 * easeOut(Math.min(1, t * 3)), sy: 0.4, a: visible(t) * 0.5 })),
    many(5, (i) => ripple(aqua, BEGIN + 8 * i, 280, [0, 0], 22)),
    play(emblem('whale-tail', sapphire, 330, STANDS), 30, HIT + 6, (_, f) => ({
      x: 20,
      y: 20,
      sy: track(f, [30, 0.05], [44, 1, 'out'], [HIT - 5, 1.08], [HIT, 0.3, 'in']),
      r: track(f, [30, 14], [HIT - 6, -10], [HIT, 12, 'in']),
      a: 1 - during(f, HIT, HIT + 6),
    })),
    drift(emblem('musical-notes', aqua, 56), 12, BEGIN, HIT + 12, 270, 260),
    [-1, 1].map((side) =>
      play(emblem('wave-crest', WATER, 230, { stands: true, mirrored: side < 0 }), HIT - 1, END - 2, (t) => ({
        x: side * mix(70, 250, easeOut(t)),
        y: 30,
        sy: easeOut(Math.min(1, t * 4)),
        a: fade(t, 0.5),
      })),
    ),
    spray(drop(WATER), 22, HIT, 320),
  ],
};

/**
 * The graves rise one by one behind the victim and the hands in front, leaning in towards the
 * middle: the leftmost, at x = -126, leans 24 degrees to the right. The coffin lands on `HIT`, and
 * the first ghosts set out as it begins to fall.
 */
const longSleep: Show = {
  tones: DARK,
  sign: 'tombstone',
  skill: thrown(emblem('spade', steel, 110), 720),
  ultimate: [
    many(6, (i) => {
      // Shares from 0.5 to 1 are the half of the ring with negative y, which is the far side.
      const [frame, spot] = [BEGIN + 4 + 4 * i, around(0.5 + i / 10, 230)];
      return [
        sprout(
          emblem(i % 2 ? 'hasty-grave' : 'pirate-grave', ink, 120, STANDS),
          frame,
          END - 2,
          spot,
          1,
          (i - 2.5) * 4,
        ),
        pop(DARK, frame, spot, 60),
      ];
    }),
    many(4, (i) =>
      sprout(
        emblem('skeletal-hand', bone, 100, STANDS),
        36 + 3 * i,
        END - 8,
        [(i - 1.5) * 84, 56 - 10 * Math.abs(i - 1.5)],
        1,
        (1.5 - i) * 16,
      ),
    ),
    fall(emblem('coffin', violet, 290, STANDS), HIT, END - 2, [0, 20]),
    drift(emblem('ghost', frost, 60), 9, HIT - 8, END, 220, 250),
  ],
};

/**
 * The tree grows in three bursts, to about 130, 240 and 370 pixels. Two keyframes with the same
 * value hold it still between them, and dropping one would turn the pause into slow growth. The
 * last burst ends just after `HIT`, with the vines breaking out shortly before.
 */
const worldTree: Show = {
  tones: GRASS,
  sign: 'holy-oak',
  skill: [volley(arrow(aqua, 90), 1), spray(drop(aqua), 8, STRIKE, 110, CHEST)],
  ultimate: [
    play(glow(jade), 28, END, (t) => ({ y: -210, s: 3.2, a: visible(t, 0.4) * 0.7 })),
    play(emblem('oak', jade, 370, STANDS), BEGIN + 2, END - 2, (t, f) => ({
      y: 10,
      s: track(
        f,
        [BEGIN, 0.1],
        [28, 0.35, 'over'],
        [32, 0.35],
        [40, 0.65, 'over'],
        [HIT - 6, 0.65],
        [HIT + 1, 1, 'over'],
      ),
      a: visible(t, 0.05, 0.15),
    })),
    many(8, (i) =>
      sprout(
        emblem('thorny-vine', GRASS, 84, STANDS),
        HIT - 3 + (i % 3),
        END - 4,
        around(i / 8, 200),
        1,
        (i % 2) * 40 - 20,
      ),
    ),
    whirl(leaf(GRASS), 18, BEGIN + 6, HIT, [270, 130], [20, 280]),
    drift(star(gold, 14), 14, 36, END, 240, -260),
    spray(leaf(jade), 16, HIT, 330, [0, -200]),
  ],
};

/**
 * Eleven hoops, 30 pixels apart and from 45 to 175 in radius, make the funnel; the phase that
 * grows with `i` lets its sway travel upwards. It bursts wider around `HIT`. The great arrow flies
 * on past the victim: on `HIT` 5 of its 9 frames are over, and (5 / 9) ** 1.4 is 0.44, which puts
 * it near x = -41.
 */
const windOfNoReturn: Show = {
  tones: WIND,
  sign: 'tornado',
  skill: [
    volley(arrow(WIND, 130), 1),
    [0, 1, 2].map((i) => flash(gust(WIND), STRIKE - 4 + i, 8, { x: -130 + 45 * i, y: -76, r: 90, s: 0.3 + 0.12 * i })),
  ],
  ultimate: [
    many(11, (i) =>
      play(gust(WIND), BEGIN + 2 + i, END - 4, (t, f) => ({
        x: Math.sin(f * 0.3 + i * 0.6) * (8 + i * 2),
        y: -i * 30 * easeOut(Math.min(1, t * 3)),
        s: (0.45 + i * 0.13) * track(f, [BEGIN, 0.5], [HIT - 2, 1], [HIT + 8, 1.7, 'out']),
        r: Math.sin(f * 0.9 + i * 2) * 7,
        a: visible(t, 0.1, 0.3),
      })),
    ),
    whirl(leaf(WIND), 14, BEGIN + 6, HIT + 6, [90, 240], [10, 340], 3),
    many(9, (i, next) =>
      shoot(arrow(WIND, 130), 30 + 2 * i, 37 + 2 * i, [-430, -240 * next()], [40, -40 - 170 * next()], 0.7),
    ),
    shoot(arrow(silver, 250), HIT - 5, HIT + 4, [-480, -90], [520, -90]),
    flash(cut(WIND), HIT, 14, { y: -90, sx: 4, sy: 1.6 }),
  ],
};

/**
 * The stops of one leaping bolt, in order; each leg starts where the one before it ended.
 */
const ZIGZAG: readonly Spot[] = [
  [-260, -50],
  [170, -230],
  [-170, -270],
  [250, -40],
  [-60, 50],
  [60, -300],
];

/**
 * The main skill's claws cross in three strokes, the last and largest on `STRIKE`. In the ultimate
 * the paw prints stay behind at every stop of the zigzag until after the hit, while the head
 * charges through and two great claw marks cross.
 */
const stolenThunder: Show = {
  tones: THUNDER,
  sign: 'paw',
  skill: [
    claws(THUNDER, STRIKE - 6, 70, 0.55),
    claws(THUNDER, STRIKE - 3, -70, 0.55),
    claws(THUNDER, STRIKE, 40, 0.75),
  ],
  ultimate: [
    ZIGZAG.map(([x, y], i) => {
      // The first leg has no stop before it and starts from the hand.
      const [frame, [fromX, fromY]] = [26 + 4 * i, ZIGZAG[i - 1] ?? HAND];
      // The bolt is drawn upwards from its foot and 340 pixels high, hence the 90 degrees and the
      // division. The leg from (-260, -50) to (170, -230) heads -22.7 degrees and is 466 long, so
      // it gets a turn of 67.3 and a stretch of 1.37. Only `sy` is stretched, which keeps the
      // bolt's width.
      const [r, sy] = [90 + (Math.atan2(y - fromY, x - fromX) * 360) / TURN, Math.hypot(x - fromX, y - fromY) / 340];
      return [
        play(lightning(THUNDER, (i % 3) + 1), frame, frame + 10, (t) => ({
          x: fromX,
          y: fromY,
          r,
          sy,
          a: fade(t, 0.3),
        })),
        appear(emblem('paw', gold, 76), frame, HIT + 6, [x, y], () => ({ r: x / 8 })),
      ];
    }),
    charge(emblem('saber-toothed-cat-head', THUNDER, 270), 42, HIT, -120),
    claws(THUNDER, HIT, 55, 1.9),
    claws(gold, HIT + 4, -55, 1.9),
    spray(star(THUNDER, 22), 12, HIT, 300),
  ],
};

/**
 * The shield of the main skill rams forward to -36 on `STRIKE` and recoils to -56. In the ultimate
 * the towers and the castle go up before the great shield lands. The shards then break out along
 * the near half of the ring, the middle ones first and the outermost two frames later, each
 * leaning away from the middle.
 */
const cityWalls: Show = {
  tones: ROCK,
  sign: 'stone-tower',
  skill: [
    play(emblem('checked-shield', steel, 120), STRIKE - 10, STRIKE + 10, (t, f) => ({
      x: track(f, [STRIKE - 4, -140], [STRIKE, -36, 'in'], [STRIKE + 8, -56, 'out']),
      y: -70,
      a: visible(t),
    })),
  ],
  ultimate: [
    [-260, 260, -140, 140].map((x, i) => {
      // The first two entries are the outer towers, set lower on the screen and smaller than the
      // inner pair; the order of the list decides this. `as const` keeps the spot a pair, as
      // `Spot` demands.
      const [frame, spot] = [BEGIN + 6 + 6 * i, [x, i < 2 ? 10 : -30] as const];
      return [
        sprout(emblem('stone-tower', ROCK, 210, STANDS), frame, END - 2, spot, i < 2 ? 0.8 : 1),
        pop(ROCK, frame, spot, 110),
      ];
    }),
    sprout(emblem('elven-castle', gold, 300, STANDS), 44, END - 2, [0, -30]),
    fall(emblem('checked-shield', steel, 220, STANDS), HIT, END - 4, [0, 24]),
    many(9, (i) => sprout(shard(ROCK), HIT + (Math.abs(i - 4) >> 1), END - 4, around(i / 16, 220), 0.75, (4 - i) * 8)),
    spray(emblem('stone-block', ROCK, 40), 10, HIT, 320),
  ],
};

/**
 * The second cut of the main skill, at 150 degrees, runs along the line of the first from the
 * opposite side. In the ultimate the blades circle, draw out to 215 and close in to 50 on `HIT`,
 * the frame on which the flames and the flower open.
 */
const crimsonFinale: Show = {
  tones: FIRE,
  sign: 'rose',
  skill: cuts(crescent(FIRE), [-30, 150, 20], 0.7),
  ultimate: [
    many(8, (i) => flash(crescent(FIRE), 24 + 3 * i, 8, { y: -90, r: i * 137, s: 1.2 + 0.05 * i, sy: 0.7 })),
    many(8, (i) =>
      play(emblem('katana', amber, 150, { turn: 45 }), 28 + i, HIT + 1, (t, f) => {
        // Each blade starts a frame after the one before it, but all end together, so later ones
        // lag a little and the even spacing is restored at the end of the quarter turn.
        const [angle, radius] = [
          (i / 8 + 0.25 * easeOut(t)) * TURN,
          track(f, [28, 170], [HIT - 4, 215], [HIT, 50, 'in']),
        ];
        // With 180 added, a blade drawn pointing right faces the middle: the one at angle 0 stands
        // on the right and points left.
        return {
          x: Math.cos(angle) * radius,
          y: -100 + Math.sin(angle) * radius * 0.85,
          r: 180 + (angle * 360) / TURN,
          a: t * 6,
        };
      }),
    ),
    many(11, (i) =>
      sprout(flame(FIRE), HIT, END - 2 - (i % 3) * 3, [(i - 5) * 34, 16], 2.1 - 0.2 * Math.abs(i - 5), (i - 5) * 13),
    ),
    appear(emblem('spoted-flower', ruby, 250), HIT, END - 2, [0, -120], (t) => ({ r: 60 * easeOut(t) })),
    spray(leaf(ruby), 20, HIT, 340, CHEST),
  ],
};

/**
 * Sand waves run at y = -20 and water waves lower down at 64, with the ship listed between them to
 * sail through both. Each wave swells and sinks along half a sine, so it is flat when it comes and
 * when it goes. The anchor drops two frames after the ship passes.
 */
const sandSea: Show = {
  tones: WATER,
  sign: 'galleon',
  skill: thrown(emblem('anchor', steel, 110)),
  ultimate: [
    play(veil(ROCK[1]), BEGIN, END, (t) => ({ s: 4.4, sy: 0.3, a: visible(t) * 0.8 })),
    many(4, (i) =>
      play(emblem('big-wave', ROCK, 190, STANDS), BEGIN + 7 * i, BEGIN + 7 * i + 30, (t) => ({
        x: mix(-440, 340, t),
        y: -20,
        sy: Math.sin(t * Math.PI),
        a: visible(t),
      })),
    ),
    charge(emblem('shooner-sailboat', paper, 320, STANDS), 24, HIT, 6, 7),
    many(5, (i) =>
      play(emblem('big-wave', WATER, 190, STANDS), 22 + 7 * i, 54 + 7 * i, (t) => ({
        x: mix(-440, 380, t),
        y: 64,
        sy: 0.75 * Math.sin(t * Math.PI),
        a: visible(t),
      })),
    ),
    fall(emblem('anchor', steel, 170, STANDS), HIT + 2, END - 2, [0, 16], { r: 10 }),
    spray(drop(WATER), 22, HIT, 340),
  ],
};

/**
 * The banner lands on frame 32 and the ring of fire catches from it, one flame a frame. The spears
 * rain down next, and around `HIT` the ring flares up from 0.8 to 1.7 as the large flames burst
 * out in the middle.
 */
const burningBanner: Show = {
  tones: FIRE,
  sign: 'tattered-banner',
  skill: [
    volley(emblem('barbed-spear', FIRE, 120, { turn: -45 }), 1),
    flash(cut(FIRE), STRIKE - 1, 9, { x: -50, y: -72, sx: 1.2 }),
  ],
  ultimate: [
    many(12, (i) =>
      play(flame(FIRE), 34 + i, END - 4, (t, f) => {
        const [x, y] = around(i / 12, 215);
        return {
          x,
          y,
          s: track(f, [34 + i, 0.1], [40 + i, 0.8, 'out'], [HIT - 1, 0.8], [HIT + 3, 1.7, 'out']),
          sy: 1 + 0.15 * Math.sin(f * 1.1 + i * 2),
          a: fade(t, 0.7),
        };
      }),
    ),
    pop(FIRE, 32, [0, 0], 200),
    many(7, (i) =>
      sprout(flame(FIRE), HIT - 1 + (i % 2), END - 2, [(i - 3) * 36, 6], 2.7 - 0.35 * Math.abs(i - 3), (i - 3) * 6),
    ),
    fall(emblem('tattered-banner', ruby, 320, STANDS), 32, END - 2, [110, 10]),
    many(8, (i) => {
      // The spears land two frames apart from frame 41. They are drawn around their middle, so
      // they are raised by 60 to put the impact below them at the true spot.
      const [lands, [x, y]] = [41 + 2 * i, around(i * 0.382, 140)];
      return [
        fall(emblem('barbed-spear', gold, 110, { turn: 45 }), lands, END - 8, [x, y - 60], { r: x / 9 }),
        pop(FIRE, lands, [x, y], 50),
      ];
    }),
    drift(star(FIRE, 12), 14, 40, END, 240, 300),
  ],
};

/**
 * Four strokes are written on the scroll while a feather follows them, and the seal is stamped
 * down from three times its size on `HIT`. The ramp passed to `cut` is dark throughout, since
 * these lines are ink and not light.
 */
const letterFromDusk: Show = {
  tones: DARK,
  sign: 'quill-ink',
  skill: [cuts(crescent(ink), [200, 10], 0.7), spray(drop(DARK), 8, STRIKE, 120, CHEST)],
  ultimate: [
    play(orb(PUMPKIN, 150), BEGIN, HIT + 8, (t) => ({ y: mix(-270, -120, t), s: 1.25, a: visible(t) * 0.9 })),
    appear(emblem('scroll-unfurled', paper, 290), BEGIN + 4, HIT + 4, [0, -160]),
    many(4, (i) =>
      play(cut([ink[3], ink[3], DARK[2], ink[3]]), 30 + 5 * i, HIT + 2, (_, f) => {
        // A line takes 6 frames and the next begins after 5, so they overlap by one.
        const written = during(f, 29 + 5 * i, 35 + 5 * i);
        // The cut grows from its middle, so `x` moves along by about half the length gained: fully
        // written, the first line runs from -71 to 67, and its left end has shifted by only 3
        // pixels.
        return { x: -68 + 6 * i + 66 * written, y: -215 + 34 * i, sx: 0.46 * written, sy: 0.5 };
      }),
    ),
    play(emblem('feather', violet, 150), 28, 52, (t, f) => {
      // Just short of 4, so that the feather ends on the right of the fourth line; a full 4 would
      // throw it back to the left, one line too low.
      const line = during(f, 30, 50) * 3.99;
      // The fraction moves the feather along a line and the whole part picks the line. Its middle
      // stays above and to the right of the point where the ink appears.
      return { x: -10 + 132 * (line % 1), y: -272 + 34 * Math.floor(line), r: 6 * Math.sin(f * 2), a: visible(t) };
    }),
    play(emblem('wax-seal', ruby, 200), HIT - 6, END - 2, (t, f) => ({
      y: -110,
      s: track(f, [HIT - 6, 3], [HIT, 0.9, 'in'], [HIT + 4, 1, 'out']),
      r: -12,
      a: visible(t, 0.15, 0.3),
    })),
    spray(emblem('raven', DARK, 70), 8, HIT, 360, [0, -130]),
    spray(drop(DARK), 14, HIT, 260),
  ],
};

/**
 * Each star is linked to the one before it, and the last is the one the comet starts from, so the
 * order matters.
 */
const DIPPER: readonly Spot[] = [
  [270, -270],
  [245, -185],
  [130, -175],
  [90, -245],
  [-20, -275],
  [-120, -295],
  [-240, -255],
];

/**
 * The constellation is drawn star by star, its last star swells in gold, and the comet leaves that
 * place 7 frames before `HIT` to strike the victim.
 */
const seventhStar: Show = {
  tones: LIGHT,
  sign: 'star-swirl',
  skill: [
    whirl(star(sapphire, 20), 5, STRIKE - 14, STRIKE, [110, 30], [70, 90], 1),
    cuts(crescent(sapphire), [10], 0.8),
  ],
  ultimate: [
    play(veil(sapphire[3]), BEGIN, END - 6, (t) => ({ y: -290, s: 5, sy: 0.28, a: visible(t) })),
    DIPPER.map(([x, y], i) => {
      // The first star is linked to the fourth, which closes the first four into a bowl.
      const [frame, [fromX, fromY]] = [BEGIN + 4 + 4 * i, DIPPER[i - 1] ?? DIPPER[3]!];
      // A cut is 300 pixels long around its middle, so it is placed halfway. Dividing by 280 makes
      // it overshoot a little: a gap of 115 pixels gets a link of about 124.
      const link = {
        x: (x + fromX) / 2,
        y: (y + fromY) / 2,
        r: (Math.atan2(y - fromY, x - fromX) * 360) / TURN,
        sx: Math.hypot(x - fromX, y - fromY) / 280,
        sy: 0.3,
      };
      const isLast = i === DIPPER.length - 1;
      // The closing link waits 14 frames, because the fourth star appears only 12 frames after the
      // first.
      return [
        play(cut(sapphire), i ? frame : frame + 14, HIT + 8, (t) => ({ ...link, a: visible(t) })),
        appear(star(isLast ? gold : sapphire, 40), frame, isLast ? HIT - 1 : HIT + 14, [x, y], (t) => ({
          s: isLast ? 1 + 2 * t : 1,
        })),
      ];
    }),
    shoot(comet(gold, 56), HIT - 7, HIT, DIPPER.at(-1)!, [0, -40]),
    pillar(sapphire, HIT, END - 8, [0, 0], 3.4),
    appear(star(gold, 150), HIT, END - 6, [0, -80], (t) => ({ s: 1.7 - t })),
    spray(star(sapphire, 20), 18, HIT, 360),
  ],
};

/**
 * Shared by the field and the sprays; the `i % 3` that picks from it counts on three entries.
 */
const BLOSSOMS = [
  emblem('flower-emblem', rose, 64),
  emblem('vanilla-flower', paper, 64),
  emblem('twirly-flower', amber, 64),
];

/**
 * Flowers open from left to right, and the knight charges the same way through them. The sprays
 * use 4, 5 and 6 blossoms on successive frames; differing counts also give each its own chance.
 */
const flowerSea: Show = {
  tones: GRASS,
  sign: 'daisy',
  skill: [volley(emblem('rose', ruby, 84, { turn: 50 }), 1), spray(leaf(ruby), 9, STRIKE, 130, CHEST)],
  ultimate: [
    many(26, (i, next) => {
      const [y, s] = [(next() - 0.45) * 150, 0.6 + 0.6 * next()];
      // The row runs from x = -330 to 295 in steps of 25, and the last flower opens 33 frames
      // after the first.
      return appear(BLOSSOMS[i % 3]!, BEGIN + Math.round(i * 1.3), END - 2, [-330 + i * 25, y], () => ({ s, sy: 0.7 }));
    }),
    [-190, 110, 230].map((x, i) => sprout(emblem('daisy', paper, 130, STANDS), 30 + 7 * i, END - 2, [x, -50])),
    charge(emblem('mounted-knight', jade, 300, STANDS), 30, HIT, 20, 8),
    flash(cut(rose), HIT, 12, { y: -100, sx: 3, sy: 1.5 }),
    BLOSSOMS.map((blossom, i) => spray(blossom, 4 + i, HIT + i, 330)),
    drift(leaf(rose), 16, 34, END, 300, -220),
  ],
};

/** By character id. */
// biome-ignore format: a table
export const REPERTOIRE: Readonly<Record<number, Show>> = {
  1: daybreak, 2: fallingStars, 3: anvilSmash, 5: expressDelivery, 7: eighthBolt, 9: hundredShades, 10: pumpkinArmy,
  12: lastMass, 13: requiem, 15: longSleep, 18: worldTree, 20: windOfNoReturn, 23: stolenThunder, 25: cityWalls,
  28: crimsonFinale, 30: sandSea, 32: burningBanner, 35: letterFromDusk, 38: seventhStar, 40: flowerSea,
};
