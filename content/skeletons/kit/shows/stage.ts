import type { Actor, Motion, Part } from '../rig';

/** A drawing around (0, 0). One that glows is added to what lies behind it. */
export interface Prop {
  readonly svg: string;
  readonly glows?: boolean;
}

/** Position, turn in degrees, size, further stretch, and opacity. */
export interface Place {
  x?: number;
  y?: number;
  r?: number;
  s?: number;
  sx?: number;
  sy?: number;
  a?: number;
}

/** A prop's appearance between two frames; `t` runs from 0 to 1 over them. */
export interface Piece {
  prop: Prop;
  from: number;
  to: number;
  place(t: number, frame: number): Place;
}

/** Pieces from back to front. */
export type Pieces = readonly (Piece | Pieces)[];

export interface Act {
  frames: number;
  pieces: Pieces;
  size?: number;
  /**
   * An effect takes the face of the actor that it is played on, and a victim faces its attacker. So what is drawn with
   * the attacker on the left has to be mirrored.
   */
  onVictim?: boolean;
}

const SMALLEST = 0.01;

export const play = (prop: Prop, from: number, to: number, place: Piece['place']): Piece => ({ prop, from, to, place });

const flat = (pieces: Pieces): Piece[] => pieces.flatMap((one) => ('prop' in one ? [one] : flat(one)));

function placeAt({ from, to, place }: Piece, frame: number): Required<Place> {
  const held = Math.max(from, Math.min(to, frame));
  return { x: 0, y: 0, r: 0, s: 1, sx: 1, sy: 1, a: 1, ...place((held - from) / (to - from), held) };
}

/** An effect skeleton with one motion for each act, and a bone and a slot for each piece. */
export function staged(name: string, acts: Readonly<Record<string, Act>>): Actor {
  const artNames = new Map<string, string>();
  const parts: Part[] = [];
  const motions: Record<string, Motion> = {};
  for (const [act, { frames, pieces, size = 1, onVictim }] of Object.entries(acts)) {
    const slots = flat(pieces).map((piece, i) => [`${act}${i}`, piece] as const);
    const bySlot = <T>(value: (piece: Piece) => T) =>
      Object.fromEntries(slots.map(([slot, one]) => [slot, value(one)]));
    for (const [slot, { prop }] of slots) {
      // A drawing lies in the atlas once; further parts only name it.
      const known = artNames.get(prop.svg);
      artNames.set(prop.svg, known ?? slot);
      parts.push({
        slot,
        bones: [slot],
        art: known ? { [known]: '' } : { [slot]: prop.svg },
        hidden: true,
        glow: prop.glows,
      });
    }
    motions[act] = {
      frames,
      fade: 0,
      pose: (_, frame) => ({
        root: { sx: onVictim ? -size : size, sy: size },
        ...bySlot((piece) => {
          const { x, y, r, s, sx, sy } = placeAt(piece, frame);
          return { x, y, r, sx: s * sx || SMALLEST, sy: s * sy || SMALLEST };
        }),
      }),
      shows: bySlot(
        ({ from, to }) =>
          (_: number, frame: number) =>
            frame >= from && frame < to ? 0 : -1,
      ),
      seen: bySlot((piece) => (_: number, frame: number) => Math.max(0, Math.min(1, placeAt(piece, frame).a))),
    };
  }
  const bones = Object.fromEntries(parts.map(({ slot }) => [slot, { parent: 'root', at: [0, 0] as const }]));
  return { name, density: 1, bones: { root: { at: [0, 0] }, ...bones }, parts, motions };
}
