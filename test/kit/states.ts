import type { GameServer } from '#server/GameServer';
import { modulesIn } from '#server/modules';
import type { Player } from '#server/Player';

type State = (player: Player, ...args: unknown[]) => unknown;

/** The server's side of `given`: "stages.reach" is the export `reach` of `test/states/stages.ts`. */
export async function putInState(server: GameServer, account: string, name: string, args: unknown[]): Promise<unknown> {
  const [feature, member] = name.split('.') as [string, string];
  const state = (await modulesIn<Record<string, State>>('test/states', feature))[feature]?.[member];
  if (!state) throw new Error(`test/states/${feature}.ts exports no "${member}"`);
  // For a scene that begins at the login and chooses its account itself: the account made last.
  const { roles } = server.accounts.get(account) ?? [...server.accounts.values()].at(-1)!;
  return state(roles[0]!, ...args);
}
