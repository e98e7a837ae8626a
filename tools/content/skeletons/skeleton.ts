/*
 * Writes an actor as editor data: bones with their joints, slots with their pictures, and motions
 * as key frames. A part with one bone becomes a plain picture, one with several a mesh whose
 * points are shared among the bones. Motions are baked frame by frame and then thinned to the keys
 * that a straight line between them can't replace. Meshes name bones by their place among the keys
 * of `actor.bones`, so the bone list has to be written in that same order.
 */
import type { Actor, Motion, Part } from '#content/skeletons/kit/rig';
import { bake, type Local } from './bake';
import type { Cutout } from './picture';

const RATE = 30;

type Frames = Record<string, unknown>[];

/**
 * The `|| 0` turns -0 into a plain 0, as for -0.001, and NaN into 0 as well.
 */
const round = (value: number, digits = 2): number => {
  const scale = 10 ** digits;
  return Math.round(value * scale) / scale || 0;
};

/** The actor in the data format of the skeleton editor. */
export function toEditorData(actor: Actor, cutouts: ReadonlyMap<string, Cutout>): object {
  const names = Object.keys(actor.bones);
  const origin = (name: string | undefined) => (name ? actor.bones[name]!.at : ([0, 0] as const));
  const [first] = Object.keys(actor.motions);
  return {
    version: '5.5',
    compatibleVersion: '5.5',
    name: actor.name,
    frameRate: RATE,
    armature: [
      {
        name: 'Armature',
        type: 'Armature',
        frameRate: RATE,
        bone: names.map((name) => {
          const { parent, at } = actor.bones[name]!;
          // Joints are given in the figure, but the format wants them relative to the parent: [27,
          // -30] under a parent at [25, -60] becomes [2, 30].
          const [x, y] = [at[0] - origin(parent)[0], at[1] - origin(parent)[1]];
          return { name, ...(parent && { parent }), transform: { x: round(x), y: round(y) } };
        }),
        slot: actor.parts.map((part) => ({
          name: part.slot,
          parent: part.bones[0],
          ...(part.hidden && { displayIndex: -1 }),
          ...(part.glow && { blendMode: 'add' }),
        })),
        skin: [{ slot: actor.parts.map((part) => ({ name: part.slot, display: displays(actor, part, cutouts) })) }],
        animation: Object.entries(actor.motions).map(([name, motion]) => animation(actor, name, motion)),
        defaultActions: [{ gotoAndPlay: first }],
      },
    ],
  };
}

function displays(actor: Actor, part: Part, cutouts: ReadonlyMap<string, Cutout>): object[] {
  return Object.keys(part.art).map((name) => {
    const cutout = cutouts.get(name);
    // An entry without a picture keeps its place, because `displayFrame` picks displays by index
    // and the later ones would otherwise move up.
    if (!cutout) return { name, type: 'image' };
    return part.bones.length > 1 ? bendable(actor, part, cutout) : pinned(actor, part, cutout);
  });
}

/** A picture that turns with one bone: its pivot is the joint. */
function pinned(actor: Actor, part: Part, cutout: Cutout): object {
  const [x, y] = actor.bones[part.bones[0]!]!.at;
  const { density } = actor;
  // The joint as a share of the picture: x 25 with left 20, density 2 and width 20 gives 5 * 2 /
  // 20 = 0.5. It may fall outside 0 to 1 when the joint lies beside the picture.
  const pivot = {
    x: round(((x - cutout.left) * density) / cutout.width, 5),
    y: round(((y - cutout.top) * density) / cutout.height, 5),
  };
  return { name: cutout.name, type: 'image', pivot };
}

/** A picture on a grid whose points follow the bones along which they lie. */
function bendable(actor: Actor, part: Part, cutout: Cutout): object {
  const { density, bones } = actor;
  const names = Object.keys(bones);
  const [width, height] = [cutout.width / density, cutout.height / density];
  // Finer along the bones than across them.
  const [long, wide] = [Math.max(width, height), Math.min(width, height)];
  // The short side gets one to four cells by proportion: 10 by 60 gives round(0.83) = 1, a square
  // is held at 4.
  const [along, across] = [8, Math.max(1, Math.min(4, Math.round((wide / long) * 5)))];
  const [columns, rows] = width > height ? [along, across] : [across, along];
  // The slot hangs on the part's first bone, so points are measured from that joint, and
  // `slotPose` has to name the same place.
  const own = bones[part.bones[0]!]!.at;
  const vertices: number[] = [];
  const uvs: number[] = [];
  const weights: number[] = [];
  for (let row = 0; row <= rows; row++) {
    for (let column = 0; column <= columns; column++) {
      const [u, v] = [column / columns, row / rows];
      const [x, y] = [cutout.left + u * width, cutout.top + v * height];
      vertices.push(round(x - own[0]), round(y - own[1]));
      uvs.push(round(u, 5), round(v, 5));
      const shares = share(actor, part.bones, x, y);
      // Each point writes its count of bones, then pairs of bone index and weight, such as [2, 1,
      // 0.6, 2, 0.4].
      weights.push(shares.length, ...shares.flatMap(([bone, weight]) => [names.indexOf(bone), round(weight, 4)]));
    }
  }
  const triangles: number[] = [];
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      // Cells with nothing to see get no triangles and cost no drawing; their points stay, so the
      // indices of the others hold.
      if (!isSeen(cutout, column / columns, row / rows, (column + 1) / columns, (row + 1) / rows)) continue;
      const at = row * (columns + 1) + column;
      // Two triangles share the diagonal of the cell. With one column the first cell gives 0, 1, 3
      // and 0, 3, 2.
      triangles.push(at, at + 1, at + columns + 2, at, at + columns + 2, at + columns + 1);
    }
  }
  // Both poses are matrices without turn or scale, followed by the joint's place in the figure;
  // each one in `bonePose` is led by its bone's index.
  return {
    name: cutout.name,
    type: 'mesh',
    width: cutout.width,
    height: cutout.height,
    vertices,
    uvs,
    triangles,
    weights,
    slotPose: [1, 0, 0, 1, own[0], own[1]],
    bonePose: part.bones.flatMap((bone) => [names.indexOf(bone), 1, 0, 0, 1, ...bones[bone]!.at]),
  };
}

function isSeen({ pixels, width, height }: Cutout, u1: number, v1: number, u2: number, v2: number): boolean {
  // Rounding outwards takes in pixels that a cell covers only in part, so a thin edge isn't lost
  // between two cells.
  for (let y = Math.floor(v1 * height); y < Math.ceil(v2 * height); y++) {
    for (let x = Math.floor(u1 * width); x < Math.ceil(u2 * width); x++) {
      if (pixels[(y * width + x) * 4 + 3]! > 0) return true;
    }
  }
  return false;
}

/** How much each bone of a chain has of a point: all of it between the joints, mixed around them. */
function share(actor: Actor, chain: readonly string[], x: number, y: number): [bone: string, weight: number][] {
  const joint = (index: number) => actor.bones[chain[index]!]!.at;
  const last = actor.bones[chain.at(-1)!]!.tip;
  // For each joint after the first, how far a point has passed it, from 0 to 1.
  const past: number[] = [];
  for (let i = 1; i < chain.length; i++) {
    // The last bone has no joint after it, so its tip gives the direction; without a tip it is
    // taken to run straight on.
    const [from, at, to] = [joint(i - 1), joint(i), i + 1 < chain.length ? joint(i + 1) : (last ?? null)];
    const unit = (a: readonly number[], b: readonly number[]) => {
      // Two joints at one place would divide by zero; with 1 the direction is just [0, 0].
      const length = Math.hypot(b[0]! - a[0]!, b[1]! - a[1]!) || 1;
      return [(b[0]! - a[0]!) / length, (b[1]! - a[1]!) / length] as const;
    };
    const before = unit(from, at);
    const after = to ? unit(at, to) : before;
    // Measures along the sum of both directions, halved two lines below, so that the border
    // between two bones runs across the middle of the bend.
    const along = (x - at[0]) * (before[0] + after[0]) + (y - at[1]) * (before[1] + after[1]);
    const reach = Math.hypot(at[0] - from[0], at[1] - from[1]) * 0.75;
    // Exactly 0.5 at the joint. On a straight chain with a bone of 40 before it, reach is 30 and
    // the mix runs from 15 before the joint to 15 after it.
    const t = Math.max(0, Math.min(1, along / 2 / reach + 0.5));
    past.push(t * t * (3 - 2 * t));
  }
  const shares = chain.map((bone, i): [string, number] => {
    // A bone gets what has passed all joints up to its own but not the next. Past values of 0.8
    // and 0.25 give 0.2, 0.8 * 0.75 = 0.6 and 0.8 * 0.25 = 0.2, which add up to 1.
    const into = past.slice(0, i).reduce((product, value) => product * value, 1);
    return [bone, into * (1 - (past[i] ?? 0))];
  });
  // Tiny shares are dropped to save work per point, and the rest is divided by its sum so that the
  // weights still add up to 1.
  const kept = shares.filter(([, weight]) => weight > 0.01);
  const sum = kept.reduce((total, [, weight]) => total + weight, 0);
  return kept.map(([bone, weight]) => [bone, weight / sum]);
}

function animation(actor: Actor, name: string, motion: Motion): object {
  const frames = bake(actor, motion);
  const bone = Object.keys(actor.bones).flatMap((bone) => {
    // `rest` is the value that needs no key at all, `error` how far a thinned curve may stray from
    // the baked one, in the unit of that value.
    const of = (read: (local: Local) => number[], write: (values: number[]) => object, rest: number, error: number) =>
      keys(
        frames.map((frame) => read(frame[bone]!)),
        write,
        rest,
        error,
      );
    const rotateFrame = of(
      (one) => [one.r],
      ([r]) => ({ rotate: round(r!) }),
      0,
      0.35,
    );
    const translateFrame = of(
      (one) => [one.x, one.y],
      ([x, y]) => ({ x: round(x!), y: round(y!) }),
      0,
      0.12,
    );
    const scaleFrame = of(
      (one) => [one.sx, one.sy],
      ([x, y]) => ({ x: round(x!, 3), y: round(y!, 3) }),
      1,
      0.004,
    );
    const moving = {
      ...(rotateFrame && { rotateFrame }),
      ...(translateFrame && { translateFrame }),
      ...(scaleFrame && { scaleFrame }),
    };
    // A bone that rests through the whole motion is left out.
    return Object.keys(moving).length ? [{ name: bone, ...moving }] : [];
  });
  const slot = actor.parts.flatMap((part) => {
    const { shows, seen } = motion;
    const at = (read: (t: number, frame: number) => number) =>
      frames.map((_, frame) => [read(frame / motion.frames, frame)]);
    const look = shows?.[part.slot];
    const light = seen?.[part.slot];
    // Display indices jump from one to the next, while alpha is blended between keys and written
    // in percent.
    const displayFrame = look && held(at(look).map(([value]) => value!));
    const colorFrame = light && keys(at(light), ([value]) => ({ value: { aM: Math.round(value! * 100) } }), 1, 0.01);
    return displayFrame || colorFrame
      ? [{ name: part.slot, ...(displayFrame && { displayFrame }), ...(colorFrame && { colorFrame }) }]
      : [];
  });
  return {
    name,
    duration: motion.frames,
    playTimes: motion.loop ? 0 : 1,
    fadeInTime: motion.fade ?? 0.1,
    bone,
    slot,
  };
}

/** As few keys as give the same curve; undefined for a value that rests. */
function keys(
  values: readonly number[][],
  write: (values: number[]) => object,
  rest: number,
  error: number,
): Frames | null {
  // Half the error is allowed here, so a turn that stays within 0.175 of rest writes nothing and
  // the result is null.
  if (values.every((one) => one.every((value) => Math.abs(value - rest) < error / 2))) return null;
  const kept = [0];
  while (kept.at(-1)! < values.length - 1) {
    const from = kept.at(-1)!;
    // The next frame is always reachable; from there the key moves on while the line still fits.
    // Values 0, 1, 2, 3, 2, 1 keep frames 0, 3 and 5, with durations 3, 2 and 0.
    let to = from + 1;
    while (to + 1 < values.length && isStraight(values, from, to + 1, error)) to++;
    kept.push(to);
  }
  return kept.map((at, i) => ({ duration: (kept[i + 1] ?? at) - at, tweenEasing: 0, ...write(values[at]!) }));
}

function isStraight(values: readonly number[][], from: number, to: number, error: number): boolean {
  // Between two keys the runtime turns the shorter way round.
  if (values[to]!.some((value, i) => Math.abs(value - values[from]![i]!) > 150)) return false;
  for (let at = from + 1; at < to; at++) {
    const share = (at - from) / (to - from);
    const off = values[at]!.some((value, i) => {
      return Math.abs(values[from]![i]! + (values[to]![i]! - values[from]![i]!) * share - value) > error;
    });
    if (off) return false;
  }
  return true;
}

/** Values that jump. */
function held(values: readonly number[]): Frames {
  // Values 0, 0, 1, 1, 1 start anew at frames 0 and 2, each held for 2 frames; the last one is
  // counted up to the final frame.
  const starts = values.flatMap((value, i) => (i === 0 || value !== values[i - 1] ? [i] : []));
  return starts.map((at, i) => ({ duration: (starts[i + 1] ?? values.length - 1) - at, value: values[at] }));
}
