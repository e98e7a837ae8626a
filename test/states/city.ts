/*
 * Short cuts for the city: goods, experience, quests, idle time and chat. They change the server's
 * records directly; a quest change is also pushed to the client.
 */
import { createAccount, roleOn } from '#server/accounts';
import { idleChest } from '#server/city/city';
import { mainQuest, questRecord } from '#server/city/quests';
import { gainExp } from '#server/levels';
import type { Player } from '#server/Player';
import { arrange } from '#server/testPlayer';
import { frameRequest } from '@/core/net/codec';
import { clock } from '@/engine/clock';

export const holds = (player: Player, goods: Record<number, number>): void => arrange(player, { goods });

export const earns = (player: Player, exp: number): void => gainExp(player, exp);

export function atQuest(player: Player, id: number, count = 0): void {
  Object.assign(mainQuest(player), { id, count });
  player.push(1801, questRecord(player));
}

export function idleFor(player: Player, hours: number): void {
  // `since` is in whole seconds while the clock gives milliseconds. Two hours put it 7200 seconds
  // back.
  idleChest(player).since = Math.floor(clock.wall() / 1000 - hours * 3600);
}

/** Another player logs in and sends chat lines. */
export function strangerSays({ server }: Player, account: string, channel: number, ...lines: string[]): void {
  // The stranger's callbacks do nothing, as nobody looks at what is sent to him.
  const session = server.connect(
    'game',
    () => {},
    () => {},
  );
  // A known account is used again, so the same stranger can speak twice.
  session.enter(roleOn(server, server.accounts.get(account) ?? createAccount(server, account, '')));
  // Framed like a client's request, so the line takes the server's usual way.
  for (const msg of lines) session.receive(frameRequest(1902, { channel, name: '', msg, flag: true }));
  session.close();
}

/** A notice of the server itself. */
export const marketSays = ({ server }: Player, msg: string): void =>
  server.broadcast(1902, { channel: 4, name: '', vip: 0, msg });
