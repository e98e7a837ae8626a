import { GameService } from '../services/GameService';

/** Days and hours until the midnight that ends the day which is so many days away; an hour that has begun counts whole. */
export function untilMidnight(days: number): [days: number, hours: number] {
  const hours = 24 * (days + 1) - new Date(GameService.getServerTime()).getHours();
  return [Math.floor(hours / 24), hours % 24];
}
