import type { Player } from '#server/Player';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';

/** From now on the news of changed currencies come that much after the answers; ends with what it returns. */
export function delayCurrencies(player: Player, ms: number): () => void {
  player.push = (cmd, data) => {
    const push = () => Object.getPrototypeOf(player).push.call(player, cmd, data);
    if (cmd === Cmd[1715]) clock.once(ms, push);
    else push();
  };
  return () => {
    Reflect.deleteProperty(player, 'push');
  };
}
