import { Cmd } from '@/core/net/messages';
import { settings } from '@/core/settings';
import { createAccount, isKeyOf, mayAdd, roleOn } from '../accounts';
import { on, onLogin } from '../api';
import { typed } from '../language';
import { swapHero } from '../roles/roles';
import type { Session } from '../Session';

const OK = 0;
const BAD_ACCOUNT = -1;
const NEEDS_UPDATE = -3;
/** The client asks again. */
const LATER = 1;
const WRONG_SERVER = -1;

// An account that nobody has yet belongs to whoever names it first; from then on only its key opens it.
onLogin(Cmd[1300], async (session, { accout, loginKey, version_id }) => {
  if (version_id !== settings.appCrc) return { result: NEEDS_UPDATE };
  if (accout === '') return { result: BAD_ACCOUNT };
  const known = session.door.accounts.get(accout);
  if (known && !(await isKeyOf(known, loginKey))) return { result: BAD_ACCOUNT };
  if (!known && !mayAdd(session.door, session.peer)) return { result: LATER };
  const account = known ?? createAccount(session.door, accout, loginKey);
  account.peers.add(session.peer);
  session.account = account;
  return { result: OK };
});

// Without a server's number the role is on the server that has taken the connection.
onLogin(Cmd[1301], (session, { server, first }) => {
  const home = server === undefined ? session.door : session.door.at(server);
  if (!home || !session.account) return { list: [], result: home ? OK : WRONG_SERVER, reconnect: 0 };
  const role = roleOn(home, session.account);
  const { job, sex, level, name } = role.detail;
  session.isReconnect = first === 0 && role.entered;
  const list = [{ roleid: role.id, state: 0, job, sex, level, name }];
  return { list, result: OK, reconnect: Number(session.isReconnect) };
});

onLogin(Cmd[1304], (session, { uid }) => {
  const role = session.account?.roles.find(({ id }) => id === uid);
  // A connection can't change its role.
  if (!role || (session.inGame && session.player !== role)) return { result: 1 };
  session.account!.lastRole = role;
  session.enter(role);
  return { result: OK };
});

/** Whether the player may take the name; one who may not gets a toast. */
function mayTake(session: Session, name: unknown): name is string {
  if (session.server.isFreeName(name, session.player)) return true;
  session.push(Cmd[1930], { type: 10, msg: '这个名字已被使用或不符合要求' });
  return false;
}

on(Cmd[1323], (session, { newname }) => ({ success: mayTake(session, newname) ? 1 : 0 }));

on(Cmd[1322], (session, { newname, sex }) => {
  const { player } = session;
  // A repeated request: the first answer was lost, and the role keeps its name.
  if (player.detail.name !== '') return { success: 1 };
  if (!mayTake(session, newname)) return { success: 0 };
  player.set({ name: typed(newname), sex: sex === 1 ? 1 : 0 });
  swapHero(player);
  return { success: 1 };
});
