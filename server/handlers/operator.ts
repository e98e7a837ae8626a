/*
 * Serves the plain HTTP requests that surround the game connection: clock, server list, accounts,
 * notices and phone codes. A server is known to the client by its place in `SEASONS`, counted from
 * 1, and the role lookup and the server list must agree on that number. Accounts live on the
 * server object and phone codes in a map for each server; the reports and notices are fixed
 * answers that touch neither.
 */
import { randomInt } from 'node:crypto';
import { clock } from '@/engine/clock';
import { createAccount, isKeyOf, mayAdd } from '../accounts';
import { onHttp, perServer } from '../api';
import type { GameServer } from '../GameServer';
import { typed } from '../language';
import { SEASONS, type SeasonName, SUGGESTED } from '../seasons';

const INDEX = 'public/index.php/index';

onHttp(`${INDEX}/Test/get10032`, () => String(clock.wall()));

const seasons = Object.keys(SEASONS) as SeasonName[];

// The account's roles by place in the list of servers; one without roles is led to the suggested server.
onHttp(`${INDEX}/Test/get10033_2`, ({ fields }, server) => {
  // A missing or unknown `uid` is treated like an account without roles, not as an error.
  const roles = server.accounts.get(fields.uid ?? '')?.roles ?? [];
  if (!roles.length) return { server_close: 0, must_join: SEASONS[SUGGESTED].id };
  // The key has to equal the `id` that `serverList` gives the same season. If two roles share a
  // season, the later one replaces the earlier in `Object.fromEntries`.
  const slots = roles.map(({ server: { season }, detail: { level, name } }) => [
    seasons.indexOf(season) + 1,
    { server: SEASONS[season].id, level, name },
  ]);
  return { server_close: 0, must_join2: Object.fromEntries(slots) };
});
onHttp(`${INDEX}/Test/get10033`, ({ fields }, server) => {
  const role = server.accounts.get(fields.uid ?? '')?.lastRole;
  // Sent as text, with 0 for an account that has no last role.
  return String(role ? SEASONS[role.server.season].id : 0);
});
for (const report of ['Index/get10037', 'Test/get10040', 'Test/get10041']) onHttp(`${INDEX}/${report}`, () => 'ok');

// Answers 1 for an unknown account, 2 for a wrong password and 0 for success. The peer is added to
// the account only after the password has been checked.
onHttp(`${INDEX}/Test/playerland`, async ({ fields: { user_id = '', password = '' }, peer }, server) => {
  const account = server.accounts.get(user_id);
  if (!account) return { result: 1 };
  if (!(await isKeyOf(account, password))) return { result: 2 };
  account.peers.add(peer);
  return { result: 0 };
});
onHttp(`${INDEX}/Test/register`, ({ fields: { user_id = '', password = '' }, peer }, server) => {
  // `mayAdd` is asked last, only for a request that would otherwise succeed. Its refusal shares
  // the answer 2 with empty fields, while 1 means that the name is taken.
  if (!user_id || !password) return { result: 2 };
  if (server.accounts.has(user_id)) return { result: 1 };
  if (!mayAdd(server, peer)) return { result: 2 };
  createAccount(server, user_id, password);
  return { result: 0, user_id: typed(user_id), password: typed(password) };
});

const BUSY = 1;
const NORMAL = 2;
/** Servers count as new for a week. */
const NEW_DAYS = 7;

/** The client joins a server that isn't busy by itself, so new players come to the suggested one. */
const serverList = ({ addresses }: GameServer): object =>
  Object.fromEntries(
    seasons.map((season, index) => {
      // `opened` is compared with `NEW_DAYS`: 6 still counts as new, 7 no longer does.
      const { id, name, opened } = SEASONS[season];
      const row = {
        ...{ id: index + 1, qu: 1, server_name: '晨星大陆', fu_name: name, fenzhi: 'v1', serverid: id, hefuid: id },
        ...{ ip: addresses.host, port: addresses.gamePort, opentime: 0 },
        status: season === SUGGESTED ? NORMAL : BUSY,
        isnew: Number(opened < NEW_DAYS),
      };
      // Keyed by the id from 1 upwards, not by the index from 0.
      return [row.id, row];
    }),
  );
for (const list of ['serverList', 'serverList_code_korvanil_xin']) {
  onHttp(`gameConfig/config/${list}.json`, (_, server) => serverList(server));
}

const notices = {
  1: {
    plat: 'index_korvanil',
    notice: '亲爱的冒险者：\n\n欢迎来到样例服务器。这里的一切都保存在内存中，重启后重新开始。\n\n祝您旅途愉快！',
    notice2: '',
    notice2Time: 0,
  },
};
onHttp('gameConfig/config/notice_morvathel.json', () => notices);
for (const host of ['wx', 'tt']) {
  onHttp(`gameConfig/config/tishen_xuanze/korvanil_${host}.json`, () => ({ tishenVersion: 0, isTishen: false }));
}
onHttp('apiExchange/getExchange', () => ({ isclose: '-1', version: '0.0.0' }));
for (const report of ['apiFrameRate/report', 'apiLog/reportLog']) onHttp(report, () => ({ message: 'ok' }));

/** Wrong entries that a code outlasts: it is short enough to be guessed. */
const MOST_GUESSES = 4;
/**
 * Holds one pending code for each phone number, in memory only, with the wrong entries made
 * against it.
 */
const phoneCodes = perServer(() => new Map<string, { code: string; guesses: number }>());
onHttp('velkoBusiness/getNumberCode', ({ fields: { tel = '' }, peer }, server) => {
  // Only digits pass, so the number can't bring line breaks or other text into the log line below.
  if (!/^\d{9,15}$/.test(tel)) return { message: '手机号错误' };
  if (!mayAdd(server, peer)) return { message: '点击过于频繁' };
  // The upper bound is exclusive, which gives 100000 to 999999: six digits without a leading zero.
  const code = String(randomInt(100_000, 1_000_000));
  // A new request replaces the earlier code and starts the count of guesses again.
  phoneCodes(server).set(tel, { code, guesses: 0 });
  // No text message can be sent from here: whoever runs the server reads it in the log.
  server.log(`Text message to ${tel}: ${code}`);
  return { message: 'ok' };
});
onHttp('velkoBusiness/vkUserTelUnbound', ({ fields: { tel = '', code = '' } }, server) => {
  const sent = phoneCodes(server).get(tel);
  const isRight = code !== '' && sent?.code === code;
  // A right code is removed, so it works once. A wrong one raises `guesses`, and the fifth takes
  // it past 4 and removes the code, after which even the right entry fails. Empty entries aren't
  // counted.
  if (isRight || (sent && code !== '' && ++sent.guesses > MOST_GUESSES)) phoneCodes(server).delete(tel);
  return { message: isRight ? 'ok' : '验证码错误' };
});
