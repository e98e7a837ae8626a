import type { GameServer } from '#server/GameServer';
import type { Command } from '@/core/net/messages';

/** No message of the game. */
export const PULSE = 999 as Command;

/** What a client made of a server that comes and goes. */
export interface Pulse {
  /** The numbers that were heard, by connection. */
  heard: number[][];
  /** How often the player was told that the connection is lost, and that it is gone for good. */
  lost: number;
  gone: number;
}

/** Sends 0, 1, 2 … over every connection that is in the game, in bursts. Answers what ends it. */
export function sendPulse(server: GameServer): () => void {
  const sent = new WeakMap<object, number>();
  const beat = setInterval(() => {
    for (const link of server.links) {
      if (link.kind !== 'game' || !link.inGame) continue;
      const from = sent.get(link) ?? 0;
      for (let n = from; n < from + 20; n++) link.push(PULSE, { n, text: '·'.repeat(n % 70) });
      sent.set(link, from + 20);
    }
  }, 5);
  return () => clearInterval(beat);
}

/** True when each connection's numbers run from 0 without a gap or a repetition. */
export const isWhole = ({ heard }: Pulse): boolean =>
  heard.every((numbers) => numbers.length > 0 && numbers.every((n, i) => n === i));
