/*
 * Checks the synthesised sounds in three ways: that the ids which client and maps use are there,
 * that finished recordings keep within limits, and that the score notation is read correctly. The
 * first two look sounds up in one record joined from music, effects and voices. Sounds are made in
 * memory, so no audio file is needed.
 */
import { expect, test } from 'vitest';
import effects from '#content/sounds/effects';
import { draw, RATE, type Recording, type Stereo } from '#content/sounds/kit';
import { loudness, master } from '#content/sounds/kit/master';
import { chords, melody, tone } from '#content/sounds/kit/score';
import music from '#content/sounds/music';
import voices from '#content/sounds/voices';
import maps from '#content/tables/scene/map';
import { SoundIds } from '@/boot/sound/SoundIds';

const all: Record<string, Recording> = { ...music, ...effects, ...voices };

test('every sound that the client and the maps name exists', () => {
  // Ids that begin with one of these aren't looked up.
  const kinds = ['Sound_Type', 'baozb'];
  const named = Object.values(SoundIds as unknown as Record<string, string>).filter(
    (id) => !kinds.some((kind) => id.startsWith(kind)),
  );
  const ofMaps = maps.rows.flatMap((map) => [map.bgm, `new/walk${map.walk_music}`]);
  // Comparing the missing ids with an empty list makes a failure name them.
  expect([...named, ...ofMaps].filter((id) => !(id! in all))).toEqual([]);
});

test('sounds begin and end in silence, and none is too loud', () => {
  // A sample of ids; the filter keeps the faulty ones.
  const faults = ['ui6', 'ui8', 'ui27', 'hit', 'attack_1', 'magic_thunder', 'baozb_7', 'dz12', 'v1_1', 'v2_3'].filter(
    (id) => {
      const { left, right } = master(all[id]!.make(), all[id]!.loudness);
      const both = [...left, ...right];
      // A mean away from zero would be a constant offset in the wave.
      const mean = both.reduce((sum, value) => sum + value, 0) / both.length;
      const ends = Math.max(...[left, right].flatMap((side) => [Math.abs(side[0]!), Math.abs(side.at(-1)!)]));
      return (
        ends > 0.001 ||
        Math.abs(mean) > 0.005 ||
        both.some((value) => Math.abs(value) > 0.9) ||
        left.length < 0.2 * RATE
      );
    },
  );
  expect(faults).toEqual([]);
});

test('a sound is brought to its loudness', () => {
  // A peak of 0.01 is -40 dB, so `master` has to raise this tone to reach -20.
  const side = draw(1, (time) => 0.01 * Math.sin(2 * Math.PI * 440 * time));
  const sound: Stereo = { left: side, right: side };
  expect(loudness(master(sound, -20))).toBeCloseTo(-20, 0);
});

test('scores', () => {
  expect([tone('A4'), tone('Bb3'), tone('C#5')]).toEqual([69, 58, 73]);
  // The rest takes over the half beat before it: it lasts from 2 to 2.5, where D5 begins, and the
  // second bar starts at 3.
  expect(melody('F#5:1.5 E5:.5 - D5 | A4:3', 3).map(({ at, beats, key }) => [at, beats, key])).toEqual([
    [0, 1.5, 78],
    [1.5, 0.5, 76],
    [2.5, 0.5, 74],
    [3, 3, 69],
  ]);
  expect(() => melody('A4:3', 4)).toThrow('3 beats instead of 4');
  // Chords share their bar evenly: Dm has all 4 beats, G7 and C/E 2 each. The note after the slash
  // is the bass, E = 4 counted from C = 0.
  expect(chords('Dm | G7 C/E', 4)).toMatchObject([
    { at: 0, beats: 4, bass: 2, tones: [2, 5, 9] },
    { at: 4, beats: 2, bass: 7 },
    { at: 6, beats: 2, bass: 4, tones: [0, 4, 7] },
  ]);
});
