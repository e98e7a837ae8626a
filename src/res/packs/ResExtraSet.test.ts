/*
 * Pins down how `ResExtraSet` turns host answers into states, and file names and paths into packs.
 */
import { describe, expect, it } from 'vitest';
import { ResExtraSet } from './ResExtraSet';

describe('names and states of packs', () => {
  // Numeric text passes through `Number`, so "-2" equals the state of "false"; "abc" gives NaN and
  // falls back to 0.
  it.each([
    ['true', -1],
    ['false', -2],
    ['downloading', -3],
    ['12', 12],
    [12, 12],
    ['-2', -2],
    [undefined, -4],
    ['abc', 0],
  ])('a host that answers %s', (answer, state) => {
    expect(ResExtraSet.parse_version(answer)).toBe(state);
  });

  it.each([
    ['lg/21047.zip', '21047'],
    ['a/b/123_4_5.json', '123'],
    ['02001_mapMgr', '02001'],
  ])('%s belongs to the pack %s', (file, pack) => {
    expect(ResExtraSet.fn_zip_parse(file)).toBe(pack);
  });

  // Letters before the first digit name the pack. "7attack" has none and stays whole, as does
  // "jiemian12" by exception.
  it.each([
    ['jiemian12', 'jiemian12'],
    ['attack7', 'attack'],
    ['7attack', '7attack'],
    ['walk_2.mp3', 'walk'],
    ['new/walk3', 'walk'],
    ['bgm.mp3', 'bgm'],
  ])('the sound %s belongs to the pack %s', (file, pack) => {
    expect(ResExtraSet.fn_zip_parse_snd(file)).toBe(pack);
  });

  it('reads pack paths back', () => {
    expect(ResExtraSet.strZip_parse(ResExtraSet.cdnZip('skill', 5)!)).toEqual({ fn_zip: 'skill', type_zip: 5 });
    // A folder outside the table still yields the name, with type 0.
    expect(ResExtraSet.strZip_parse('foo/1.zip')).toEqual({ fn_zip: '1', type_zip: 0 });
    expect(ResExtraSet.asset('21047', 2)).toBe('assets/kvl_dragonbone/21047');
  });
});
