/*
 * Turns editor data into one binary file. The library's JSON parser lays out the numbers, these
 * arrays are copied out whole, and a JSON header is rewritten to point into them by offset. The
 * header has to be built before the arrays are copied, because building it also writes mesh links
 * into `intArray`.
 */
import {
  type AnimationData,
  type DragonBonesData,
  type MeshDisplayData,
  ObjectDataParser,
  type TimelineData,
} from '@cocos/dragonbones-js';

interface Raw {
  armature: {
    name: string;
    bone: { name: string }[];
    skin: { slot: { name: string; display: { name: string; type: string }[] }[] }[];
    animation: { name: string; duration: number; playTimes: number; fadeInTime: number }[];
  }[];
}

/**
 * Both offsets are places in `intArray`; `weight` is null for a mesh that no bones bend.
 */
interface Vertices {
  offset: number;
  weight: { offset: number; bones: unknown[] } | null;
}

/** Numbers of one kind, and how many bytes each takes. */
type Numbers = Int16Array | Uint16Array | Float32Array;

/**
 * The byte form of editor data: a header in JSON, then the numbers of meshes and key frames in six arrays. The runtime's
 * own reader lays the arrays out, so that both forms play the same. `also` gives motions further names.
 */
export function toBinary(source: object, also: Readonly<Record<string, string>> = {}): Uint8Array {
  const raw = source as Raw;
  const data = new ObjectDataParser().parseDragonBonesData(source)!;
  const arrays = ['intArray', 'floatArray', 'frameIntArray', 'frameFloatArray', 'frameArray', 'timelineArray'].map(
    (name) => data[name as 'intArray'] as unknown as Numbers,
  );
  let end = 0;
  // Pairs of start and byte length, counted from the end of the header: arrays of 12 and 8 bytes
  // give [0, 12, 12, 8].
  const offset = arrays.flatMap((array) => {
    const start = end;
    end += array.byteLength;
    return [start, array.byteLength];
  });
  const armature = raw.armature.map((one) => armatureHeader(one, data, also));
  const header = new TextEncoder().encode(JSON.stringify({ ...raw, armature, offset }));
  // A Float32Array view has to start at a multiple of four bytes, so the header is filled up with
  // spaces, which JSON ignores: 101 bytes become 104. The length is that of the encoded bytes, not
  // of the characters.
  const padded = Math.ceil(header.length / 4) * 4;
  const file = new Uint8Array(12 + padded + end).fill(0x20, 12, 12 + padded);
  file.set([...'DBDT'].map((letter) => letter.charCodeAt(0)));
  file.set([0, 0, 0, 5], 4);
  new DataView(file.buffer).setUint32(8, padded, true);
  file.set(header, 12);
  arrays.forEach((array, i) => {
    // The view names its own start and length, since a typed array may be a window on a larger
    // buffer whose other bytes don't belong here.
    file.set(new Uint8Array(array.buffer, array.byteOffset, array.byteLength), 12 + padded + offset[i * 2]!);
  });
  return file;
}

function armatureHeader(raw: Raw['armature'][number], data: DragonBonesData, also: Readonly<Record<string, string>>) {
  const armature = data.getArmature(raw.name)!;
  const order = armature.sortedBones.map((bone) => bone.name);
  // Held in a variable because `also` copies these entries: `{ trot: 'walk' }` adds a header named
  // trot with the offsets of walk, so no key frames are doubled. A name that matches no motion
  // adds nothing.
  const animations = raw.animation.map((one) => animationHeader(one, armature.getAnimation(one.name)!));
  return {
    ...raw,
    // Weights name their bones by place.
    bone: [...raw.bone].sort((a, b) => order.indexOf(a.name) - order.indexOf(b.name)),
    skin: raw.skin.map((skin) => ({
      slot: skin.slot.map((slot) => ({
        name: slot.name,
        display: slot.display.map((display) => {
          if (display.type !== 'mesh') return display;
          const mesh = armature.defaultSkin!.getDisplay(slot.name, display.name) as MeshDisplayData;
          return { name: display.name, type: 'mesh', offset: linkWeights(mesh, data) };
        }),
      })),
    })),
    animation: [
      ...animations,
      ...Object.entries(also).flatMap(([name, same]) =>
        animations.filter((one) => one.name === same).map((one) => ({ ...one, name })),
      ),
    ],
  };
}

/** The reader of the JSON form keeps these links in objects; the byte form has them among the numbers. */
function linkWeights(mesh: MeshDisplayData, data: DragonBonesData): number {
  const { offset, weight } = (mesh as unknown as { vertices: Vertices }).vertices;
  const numbers = data.intArray as unknown as Int16Array;
  // Offsets are stored in the array itself as signed 16-bit numbers, and one above 32767 would
  // wrap to a negative place without an error.
  if (numbers.length > 32767) throw new Error('A skeleton has more mesh points than its format can count');
  // The fourth number of a mesh tells where its weights start, or -1 for none; the first number
  // there is the count of bones.
  numbers[offset + 3] = weight ? weight.offset : -1;
  if (weight) numbers[weight.offset] = weight.bones.length;
  return offset;
}

function animationHeader(raw: Raw['armature'][number]['animation'][number], data: AnimationData) {
  // Flattens the timelines of each bone or slot into pairs: types 3 and 5 at offsets 40 and 52
  // become [3, 40, 5, 52].
  const list = (timelines: Readonly<Record<string, readonly TimelineData[]>>) =>
    Object.fromEntries(
      Object.entries(timelines).map(([name, all]) => [name, all.flatMap(({ type, offset }) => [type, offset])]),
    );
  return {
    name: raw.name,
    duration: raw.duration,
    playTimes: raw.playTimes,
    fadeInTime: raw.fadeInTime,
    offset: [data.frameIntOffset, data.frameFloatOffset, data.frameOffset],
    bone: list(data.boneTimelines as never),
    slot: list(data.slotTimelines as never),
  };
}
