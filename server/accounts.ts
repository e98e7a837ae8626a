import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { Allowance } from './Allowance';
import { perServer } from './api';
import { membership } from './days';
import type { Account, GameServer } from './GameServer';
import { typed } from './language';
import type { Player, RoleStart } from './Player';
import { midGame, newcomer, oldNewcomer, veteran } from './start';

type Derivation = (key: string, salt: Buffer, length: number, options: { N: number }) => Promise<Buffer>;

/** Runs on other threads, so that a login blocks nobody. Tests put one in its place that is done at once. */
export const derivation: { run: Derivation } = { run: promisify(scrypt) as Derivation };

const NO_KEY = Buffer.alloc(0);
const proofOf = async (key: string, salt: Buffer): Promise<Buffer> =>
  key === '' ? NO_KEY : derivation.run(key, salt, 32, { N: 1024 });

/** How many accounts one address may make at once, and the milliseconds after which it may make another. */
const [MOST_NEW, NEXT_NEW] = [300, 10_000];
const newcomers = perServer(() => new Map<string, Allowance>());

function firstRole(name: string): RoleStart {
  if (name.startsWith('new')) return newcomer();
  if (name.startsWith('vet')) return veteran(name);
  return name.startsWith('old') ? oldNewcomer() : midGame(name);
}

export function createAccount(server: GameServer, name: string, key: string): Account {
  const salt = randomBytes(12);
  const account: Account = { name, salt, proof: proofOf(key, salt), roles: [], peers: new Set() };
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
  const fields = {
    ...membership(server.season, Number(detail.time_reg)),
    name: detail.name && typed(server.nameLike(detail.name)),
  };
  return server.addRole(account, { ...start, detail: { ...detail, ...fields } });
}

/** Whether somebody from that address may make the server keep one more account, or a record beside it. */
export function mayAdd(server: GameServer, peer: string): boolean {
  const all = newcomers(server);
  if (!all.has(peer)) all.set(peer, new Allowance(MOST_NEW, NEXT_NEW));
  return all.get(peer)!.take();
}

export async function isKeyOf({ salt, proof }: Account, key: string): Promise<boolean> {
  const [own, given] = [await proof, await proofOf(key, salt)];
  return own.length === given.length && timingSafeEqual(own, given);
}
