/** The tracks of the rotating pass; the position is the type that a claim sends. The sample server reads this too. */
export const TRACKS = [
  { gift: 'gift1', flag: 'pt', granted: 'pt_list', paid: null },
  { gift: 'gift2', flag: 'hj', granted: 'hj_list', paid: 'isVIP' },
  { gift: 'gift3', flag: 'hj2', granted: 'hj2_list', paid: 'isVIP2' },
] as const;

export const GOLDEN = 1;
export const DELUXE = 2;

export function ownsTrack(state: { isVIP: number; isVIP2: number }, track: number): boolean {
  const { paid } = TRACKS[track]!;
  return !paid || Number(state[paid]) === 1;
}
