import { settings } from '@/core/settings';
import { createAccount, isKeyOf } from '../accounts';
import { on, onLogin } from '../api';

const OK = 0;
const BAD_ACCOUNT = -1;
const NEEDS_UPDATE = -3;
const NAME = /^[\p{L}\p{N}]{2,8}$/u;

interface Login {
  accout: string;
  loginKey: string;
  version_id: number;
}

// An account that nobody has yet belongs to whoever names it first; from then on only its key opens it.
onLogin<Login>(1300, (session, { accout, loginKey, version_id }) => {
  if (Number(version_id) !== settings.appCrc) return { result: NEEDS_UPDATE };
  if (typeof accout !== 'string' || accout === '') return { result: BAD_ACCOUNT };
  const key = String(loginKey ?? '');
  const account = session.server.accounts.get(accout) ?? createAccount(session.server, accout, key);
  if (!isKeyOf(account, key)) return { result: BAD_ACCOUNT };
  session.account = account;
  return { result: OK };
});

onLogin<{ first: number }>(1301, (session, { first }) => {
  const roles = session.account?.roles ?? [];
  const list = roles.map(({ id, detail: { job, sex, level, name } }) => ({
    roleid: id,
    state: 0,
    job,
    sex,
    level,
    name,
  }));
  const wasIn = roles[0]?.entered ?? false;
  return { list, result: OK, reconnect: Number(first) === 0 && wasIn ? 1 : 0 };
});

onLogin<{ uid: number }>(1304, (session, { uid }) => {
  const role = session.account?.roles.find(({ id }) => id === Number(uid));
  if (!role) return { result: 1 };
  session.enter(role);
  return { result: OK };
});

const isFree = (name: unknown, names: Iterable<string>): name is string =>
  typeof name === 'string' && NAME.test(name) && ![...names].includes(name);

on(1323, ({ player, server }, { newname }) => {
  const names = [...server.players.values()].filter((other) => other !== player).map((other) => other.detail.name);
  return { success: isFree(newname, names) ? 1 : 0 };
});

on(1322, ({ player, server }, { newname, sex }) => {
  const names = [...server.players.values()].filter((other) => other !== player).map((other) => other.detail.name);
  if (player.detail.name !== '' || !isFree(newname, names)) return { success: 0 };
  player.set({ name: newname, sex: Number(sex) === 1 ? 1 : 0 });
  return { success: 1 };
});
