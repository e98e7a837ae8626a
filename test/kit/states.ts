import type { GameServer } from '#server/GameServer';
import { modulesIn } from '#server/modules';
import type { Player } from '#server/Player';

type State = (player: Player, ...args: unknown[]) => unknown;

/** The server's side of `given`: "mail.full" is the export `full` of `test/states/mail.ts`. */
export async function putInState(server: GameServer, account: string, name: string, args: unknown[]): Promise<unknown> {
  const [feature, member] = name.split('.') as [string, string];
  const state = (await modulesIn<Record<string, State>>('test/states', feature))[feature]?.[member];
  if (!state) throw new Error(`test/states/${feature}.ts exports no "${member}"`);
  return state(server.accounts.get(account)!.roles[0]!, ...args);
}
