import { randomInt } from 'node:crypto';
import { clock } from '@/engine/clock';
import { createAccount, isKeyOf } from '../accounts';
import { onHttp, perServer } from '../api';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

const INDEX = 'public/index.php/index';
const SERVER_ID = 6;

const firstRole = (server: GameServer, uid: string | undefined): Player | undefined =>
  server.accounts.get(uid ?? '')?.roles[0];

onHttp(`${INDEX}/Test/get10032`, () => String(clock.wall()));

// The suggested server of an account; without roles anywhere the client picks one itself.
onHttp(`${INDEX}/Test/get10033_2`, ({ fields }, server) => {
  const role = firstRole(server, fields.uid);
  if (!role) return { server_close: 0, must_join: 0 };
  const { level, name } = role.detail;
  return { server_close: 0, must_join2: { 1: { server: SERVER_ID, level, name } } };
});
onHttp(`${INDEX}/Test/get10033`, ({ fields }, server) => String(firstRole(server, fields.uid) ? SERVER_ID : 0));
for (const report of ['Index/get10037', 'Test/get10040', 'Test/get10041']) onHttp(`${INDEX}/${report}`, () => 'ok');

onHttp(`${INDEX}/Test/playerland`, ({ fields: { user_id = '', password = '' } }, server) => {
  const account = server.accounts.get(user_id);
  if (!account) return { result: 1 };
  return { result: isKeyOf(account, password) ? 0 : 2 };
});
onHttp(`${INDEX}/Test/register`, ({ fields: { user_id = '', password = '' } }, server) => {
  if (!user_id || !password) return { result: 2 };
  if (server.accounts.has(user_id)) return { result: 1 };
  createAccount(server, user_id, password);
  return { result: 0, user_id, password };
});

const serverList = ({ addresses }: GameServer): object => {
  const link = { ip: addresses.host, port: addresses.gamePort, opentime: 0, fenzhi: 'v1' };
  const row = (id: number, qu: number, server_name: string, fu_name: string, status: number, isnew: number) => [
    id,
    { ...link, id, qu, server_name, fu_name, status, isnew, serverid: SERVER_ID, hefuid: SERVER_ID },
  ];
  return Object.fromEntries([
    row(1, 1, '晨星大陆', '晨星一服', 1, 0),
    row(2, 1, '晨星大陆', '晨星二服', 3, 0),
    row(3, 2, '银月之湾', '银月一服', 2, 0),
    row(4, 3, '公测专区', '本地服', 2, 1),
  ]);
};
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

const verified = perServer(() => ({ accounts: new Set<string>(), idNumbers: new Map<string, string>() }));
onHttp('copyQuickH5Data/iosLogin', ({ fields }, server) => ({
  status: verified(server).accounts.has(fields.username ?? '') ? 0 : 1,
}));
onHttp('copyQuickH5Data/iosReg', ({ fields }, server) => {
  verified(server).accounts.add(fields.username ?? '');
  return { status: 0 };
});
onHttp('renzhen/checkrenzhen', ({ fields }, server) => {
  const idNum = verified(server).idNumbers.get(fields.uid ?? '');
  return idNum ? { code: 0, data: { idNum } } : { code: 1, msg: '请先完成实名认证' };
});
onHttp('renzhen/renzhen', ({ fields: { uid = '', name = '', idNum = '' } }, server) => {
  if (!name || !/^\d{17}[\dX]$/.test(idNum)) return { code: 1, msg: '姓名与证件号不符' };
  verified(server).idNumbers.set(uid, idNum);
  return { code: 0, data: { idNum } };
});

const phoneCodes = perServer(() => new Map<string, string>());
onHttp('velkoBusiness/getNumberCode', ({ fields: { tel = '' } }, server) => {
  if (!/^\d{9,15}$/.test(tel)) return { message: '手机号错误' };
  const code = String(randomInt(100_000, 1_000_000));
  phoneCodes(server).set(tel, code);
  // There is no telephone here: whoever runs the server reads the message.
  server.log(`Text message to ${tel}: ${code}`);
  return { message: 'ok' };
});
onHttp('velkoBusiness/vkUserTelUnbound', ({ fields: { tel = '', code = '' } }, server) => {
  if (!code || phoneCodes(server).get(tel) !== code) return { message: '验证码错误' };
  phoneCodes(server).delete(tel);
  return { message: 'ok' };
});
