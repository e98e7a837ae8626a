import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import { membership } from './days';
import type { Account, GameServer } from './GameServer';
import type { Player, RoleStart } from './Player';
import { midGame, newcomer, oldNewcomer, veteran } from './start';

const hash = (key: string, salt: string): Buffer => scryptSync(key, salt, 32, { N: 1024 });

function firstRole(name: string): RoleStart {
  if (name.startsWith('new')) return newcomer();
  if (name.startsWith('vet')) return veteran(name);
  return name.startsWith('old') ? oldNewcomer() : midGame(name);
}

export function createAccount(server: GameServer, name: string, key: string): Account {
  const salt = randomBytes(12).toString('hex');
  const account: Account = { name, proof: `${salt}:${hash(key, salt).toString('hex')}`, roles: [] };
  server.accounts.set(name, account);
  return account;
}

/**
 * The account's role on that server, made when it is first asked for. Names that begin with "new" or "old" start at the
 * beginning of the game.
 */
export function roleOn(server: GameServer, account: Account): Player {
  const known = account.roles.find((role) => role.server === server);
  if (known) return known;
  const { detail, ...start } = firstRole(account.name);
  const fields = membership(server.season, Number(detail.time_reg));
  return server.addRole(account, { ...start, detail: { ...detail, ...fields } });
}

export function isKeyOf(account: Account, key: string): boolean {
  const [salt, proof] = account.proof.split(':') as [string, string];
  return timingSafeEqual(hash(key, salt), Buffer.from(proof, 'hex'));
}
