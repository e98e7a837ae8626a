import type { Player } from '#server/Player';
import { arrange } from '#server/testPlayer';

const ENOUGH = { 210001: 10_000_000, 210002: 100_000 };

/** Rested and rich, whatever was tapped before. */
export function refreshed(player: Player): void {
  arrange(player, { detail: { dxc_tili: Number(player.detail.max_dxc_tili) }, goods: ENOUGH });
}
