import { SCENES } from '#content/maps/scenes';
import { MAPS } from '#content/tables/kit/world';
import { Cmd } from '@/core/net/messages';
import { perPlayer } from './api';
import type { Player } from './Player';

export const CITY = MAPS.city;
const [x, y]: readonly [number, number] = SCENES[CITY].start;

/** The map a player is on and the cell where it stands. */
export const place = perPlayer(() => ({ mapid: CITY as number, x, y }));

/** Moves a player to a map; its client loads it and enters with 1500. */
export function fly(player: Player, mapid: number, x: number, y: number): void {
  Object.assign(place(player), { mapid, x, y });
  player.push(Cmd[1505], { result: 0, mapid, x, y });
}
