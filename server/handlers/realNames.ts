import { mayAdd } from '../accounts';
import { onHttp, perServer } from '../api';
import type { GameServer } from '../GameServer';

/** The real-name service. What a client asks it carries no key, so an account is known by the addresses it plays from. */

interface Entry {
  idNum: string;
  /** The address that it came from. It counts once the account has logged in from there, and then for good. */
  peer: string;
}

const registered = perServer(() => new Set<string>());
const entries = perServer(() => new Map<string, Entry>());

const plays = (server: GameServer, uid: string, peer: string): boolean =>
  server.accounts.get(uid)?.peers.has(peer) === true;

function accepted(server: GameServer, uid: string): string | undefined {
  const entry = entries(server).get(uid);
  return entry && plays(server, uid, entry.peer) ? entry.idNum : undefined;
}

onHttp('copyQuickH5Data/iosLogin', ({ fields }, server) => ({
  status: registered(server).has(fields.username ?? '') ? 0 : 1,
}));
onHttp('copyQuickH5Data/iosReg', ({ fields: { username = '' }, peer }, server) => {
  if (mayAdd(server, peer)) registered(server).add(username);
  return { status: 0 };
});

/** The client reads the day of birth. */
const hidden = (idNum: string): string => `******${idNum.slice(6, 14)}****`;

onHttp('renzhen/checkrenzhen', ({ fields: { uid = '' }, peer }, server) => {
  const idNum = plays(server, uid, peer) && accepted(server, uid);
  return idNum ? { code: 0, data: { idNum: hidden(idNum) } } : { code: 1, msg: '请先完成实名认证' };
});

onHttp('renzhen/renzhen', ({ fields: { uid = '', name = '', idNum = '' }, peer }, server) => {
  const known = accepted(server, uid);
  const isValid = name !== '' && /^\d{17}[\dX]$/.test(idNum) && (known ?? idNum) === idNum;
  if (!isValid || !(entries(server).has(uid) || mayAdd(server, peer))) return { code: 1, msg: '姓名与证件号不符' };
  if (!known) entries(server).set(uid, { idNum, peer });
  return { code: 0 };
});
