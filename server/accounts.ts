import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Account, GameServer } from './GameServer';
import type { RoleStart } from './Player';
import { midGame, newcomer, oldNewcomer, veteran } from './start';

const hash = (key: string, salt: string): Buffer => scryptSync(key, salt, 32, { N: 1024 });

function firstRole(name: string): RoleStart {
  if (name.startsWith('new')) return newcomer();
  if (name.startsWith('vet')) return veteran(name);
  return name.startsWith('old') ? oldNewcomer() : midGame(name);
}

/** Makes an account with its first role; names that begin with "new" or "old" start at the beginning of the game. */
export function createAccount(server: GameServer, name: string, key: string): Account {
  const salt = randomBytes(12).toString('hex');
  const account: Account = { name, proof: `${salt}:${hash(key, salt).toString('hex')}`, roles: [] };
  server.accounts.set(name, account);
  server.addRole(account, firstRole(name));
  return account;
}

export function isKeyOf(account: Account, key: string): boolean {
  const [salt, proof] = account.proof.split(':') as [string, string];
  return timingSafeEqual(hash(key, salt), Buffer.from(proof, 'hex'));
}
