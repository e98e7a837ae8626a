/*
 * Asks the server for its web services and opens raw socket lines to it: accounts, payments,
 * identity numbers, phone codes, content files. One server runs for all tests and keeps its
 * accounts between them, so tests that need an account use an id of their own. Most requests
 * travel over the network through `get` and `json`; where it matters who is asking, a test calls
 * `server.http` itself and names the peer. The last test needs no server and compares two
 * functions.
 */
import { unzipSync } from 'fflate';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { settings } from '@/core/settings';
import { ResExtraSet } from '@/res/packs/ResExtraSet';
import { createAccount, roleOn } from './accounts';
import { packOf } from './content';
import { GameServer } from './GameServer';
import { type Listening, listen } from './listen';
import { loadHandlers } from './load';

const INDEX = 'public/index.php/index';
const RELEASE = 'korvanil_weixin/release_korvanil/2';

const server = new GameServer();
let network: Listening;
// Handlers are loaded before the ports open, so no request can come too early for them. Port 0
// lets the system pick a free one; the tests read the real number from `network`.
beforeAll(async () => {
  await loadHandlers();
  server.log = () => {};
  network = await listen(server, { game: 0, chat: 0 });
});
afterAll(() => network.close());

/**
 * Any body makes it a POST, even an empty string; only a missing one makes it a GET.
 */
const get = (path: string, body?: string) =>
  fetch(`http://127.0.0.1:${network.game}/${path}`, body === undefined ? {} : { method: 'POST', body });
const json = async (path: string, body?: string) => (await get(path, body)).json();

test('a port that is taken is passed over', async () => {
  // Both ports of the second server ask for one that is in use. Four different numbers prove that
  // each moved on, and not to the same port.
  const second = await listen(new GameServer(), { game: network.game, chat: network.game });
  expect(new Set([network.game, network.chat, second.game, second.chat]).size).toBe(4);
  await second.close();
});

test('accounts are registered once and open with their password', async () => {
  // The escapes matter: a bare + would be read as a space and a bare & would end the password.
  const query = '?user_id=a%2Bb&password=p%26q&pf=taptap&type=1';
  // The same query runs four times and its result depends on the order: login unknown, registered,
  // id taken, login accepted. So 1 means "no such account" here but "already there" for
  // `register`.
  expect(await json(`${INDEX}/Test/playerland${query}`)).toEqual({ result: 1 });
  expect(await json(`${INDEX}/Test/register${query}`)).toEqual({ result: 0, user_id: 'a+b', password: 'p&q' });
  expect(await json(`${INDEX}/Test/register${query}`)).toEqual({ result: 1 });
  expect(await json(`${INDEX}/Test/playerland${query}`)).toEqual({ result: 0 });
  expect(await json(`${INDEX}/Test/playerland?user_id=a%2Bb&password=p`)).toEqual({ result: 2 });
});

test('only an order that was issued is credited, once and with its own amount', async () => {
  await json(`${INDEX}/Test/register?user_id=payer&password=x`);
  const player = roleOn(server, server.accounts.get('payer')!);
  // Taken before any payment, so the difference at the end shows the one credited order: 60 for
  // the price of 6, doubled to 120.
  const before = player.detail.ingot;
  const issue = (amount: string) =>
    json(`${INDEX}/Index/getOrder`, `uid=payer&server_id=6&pay_id=201&amount=${amount}`);
  const pay = async (id: string, amount: string) =>
    (await json(`${INDEX}/Index/get30031b?amt=${amount}&cp_order_id=${id}&attach=6;payer;payer;201;1`)).result;
  expect(await issue('1e308')).toEqual({ result: 1 });
  const { order } = await issue('6');
  // An unknown order, a wrong amount, the right payment, and the same again. The third succeeds
  // only if the wrong amount before it has not used up the order.
  const results = [await pay('1', '6'), await pay(order, '1e308'), await pay(order, '6'), await pay(order, '6')];
  expect(results).toEqual([1, 1, 0, 1]);
  // The first purchase of a product is doubled.
  expect(player.detail.ingot).toBe(before + 120);
});

test('no launch address gives a discount, and a product for once is credited once, however many orders are open', async () => {
  await json(`${INDEX}/Test/register?user_id=saver&password=x`);
  roleOn(server, server.accounts.get('saver')!);
  const issue = (amount: string) =>
    json(`${INDEX}/Index/getOrder`, `uid=saver&server_id=6&pay_id=942&amount=${amount}`);
  expect(await issue('0.01')).toEqual({ result: 1 });
  // Both orders are issued before either is paid, so the limit has to hold at the time of
  // crediting; a check when issuing would let both through.
  const orders = [await issue('98'), await issue('98')];
  const results = [];
  for (const { order } of orders) results.push(await json(`${INDEX}/Index/get30031b?amt=98&cp_order_id=${order}`));
  expect(results).toEqual([{ result: 0 }, { result: 1 }]);
});

test('a payment in dollars counts towards rewards as much as its price in yuan', async () => {
  await json(`${INDEX}/Test/register?user_id=abroad&password=x`);
  const player = roleOn(server, server.accounts.get('abroad')!);
  const before = Number(player.detail.pay_ingot);
  settings.overseas = true;
  const { order } = await json(`${INDEX}/Index/getOrder`, 'uid=abroad&server_id=6&pay_id=201&amount=0.99');
  const paid = await json(`${INDEX}/Index/get30031b?amt=0.99&cp_order_id=${order}`);
  // Reset before the expectation, since the setting is shared and a failing comparison would
  // otherwise leave it on for later tests. The 600 is a hundred times 6, the amount that product
  // 201 has in the yuan test, although 0.99 was paid.
  settings.overseas = false;
  expect([paid, Number(player.detail.pay_ingot) - before]).toEqual([{ result: 0 }, 600]);
});

test('an identity number is told and taken only where its account plays, its digits hidden, and it stays', async () => {
  // Over the network all requests would come from the same local address; calling the server
  // directly lets the test choose the peer.
  const ask = async (path: string, peer: string, idNum = '') => {
    const fields = { uid: 'grown', name: 'Mira', idNum };
    const { body } = await server.http({ method: 'POST', path: `renzhen/${path}`, fields, body: '', peer });
    return JSON.parse(String(body));
  };
  const [first, other] = ['110101199001010011', '110101201001010011'];
  const refused = { code: 1 };
  // Before the first login, anybody could be the player.
  expect(await ask('renzhen', 'stranger', other)).toEqual({ code: 0 });
  expect(await ask('renzhen', 'home', first)).toEqual({ code: 0 });
  expect(await ask('checkrenzhen', 'home')).toMatchObject(refused);
  createAccount(server, 'grown', '').peers.add('home');
  // This is the number that "home" sent before the account existed, not the stranger's. Of its 18
  // digits the first six and the last four are hidden, and the middle eight stay.
  expect(await ask('checkrenzhen', 'home')).toEqual({ code: 0, data: { idNum: '******19900101****' } });
  expect(await ask('checkrenzhen', 'stranger')).toMatchObject(refused);
  for (const peer of ['home', 'stranger']) expect(await ask('renzhen', peer, other)).toMatchObject(refused);
  expect(await ask('checkrenzhen', 'home')).toMatchObject({ code: 0 });
});

test('one address makes no accounts without end, nor codes and orders', async () => {
  const register = async (id: number, peer: string) => {
    const fields = { user_id: `many${id}`, password: 'x' };
    const path = `${INDEX}/Test/register`;
    return JSON.parse(String((await server.http({ method: 'GET', path, fields, body: '', peer })).body)).result;
  };
  const results = [];
  for (let id = 0; id < 400; id++) results.push(await register(id, 'greedy'));
  // Some registrations pass and later ones get 2. The set leaves open where the limit lies, but
  // the account many1, used below, has to be among those that pass.
  expect(new Set(results)).toEqual(new Set([0, 2]));
  expect(await register(400, 'modest')).toBe(0);
  const ask = async (path: string, fields: Record<string, string>, peer: string) =>
    JSON.parse(String((await server.http({ method: 'GET', path, fields, body: '', peer })).body));
  roleOn(server, server.accounts.get('many1')!);
  const order = { uid: 'many1', server_id: '6', pay_id: '201', amount: '6' };
  // "greedy" has asked for no code or order yet and is still refused: its registrations count
  // against these too. "modest" has registered once and passes.
  for (const [peer, message, result] of [
    ['greedy', '点击过于频繁', 1],
    ['modest', 'ok', 0],
  ] as const) {
    expect(await ask('velkoBusiness/getNumberCode', { tel: '13800000001' }, peer)).toEqual({ message });
    expect(await ask(`${INDEX}/Index/getOrder`, order, peer)).toMatchObject({ result });
  }
});

test('a line is cut that floods, or announces more than a login before one', async () => {
  const open = async () => {
    // `closed` is set up before the caller sends anything, so a cut can't be missed. If the server
    // keeps the line, the promise stays pending and the test times out.
    const socket = new WebSocket(`ws://127.0.0.1:${network.game}`);
    await new Promise((done) => socket.once('open', done));
    return { socket, closed: new Promise((done) => socket.once('close', () => done('closed'))) };
  };
  const quiet = await open();
  const long = await open();
  // The number before ^^^ announces a message's length. Nothing follows it here, so the
  // announcement alone has to close the line.
  long.socket.send('900000^^^');
  expect(await long.closed).toBe('closed');
  const flood = await open();
  // 8000 is accepted as a length, and 5000 single characters stay below it, so what closes this
  // line is the number of pieces.
  flood.socket.send('8000^^^');
  for (let i = 0; i < 5000; i++) flood.socket.send('x');
  expect(await flood.closed).toBe('closed');
  const packed = await open();
  // 5000 empty messages in a single send: counting what arrives on the socket would see one, so
  // the messages inside have to count.
  packed.socket.send('0^^^'.repeat(5000));
  expect(await packed.closed).toBe('closed');
  // Opened first and left idle, this line shows that the others were cut for what they sent.
  expect(quiet.socket.readyState).toBe(WebSocket.OPEN);
});

// The first three names are inherited by plain objects, so a careless lookup would find something
// under them. A lone % is no valid escape, and decoding it throws; that too has to end in an error
// status.
test.each(['constructor', '__proto__', 'toString', '/', '%'])('GET /%s is no service', async (path) => {
  expect((await get(path)).status).toBeGreaterThanOrEqual(400);
});

test('a phone is unbound with the code that was sent to it', async () => {
  let sent = '';
  // The code is read from the end of the server's log line, so `sent` follows each newly issued
  // one.
  server.log = (text) => {
    sent = text.slice(-6);
  };
  const ask = (path: string, code?: string) =>
    json(`velkoBusiness/${path}`, JSON.stringify({ tel: '13800000000', code }));
  // No code has been issued yet; an empty one must not pass as equal to a missing one.
  expect(await ask('vkUserTelUnbound', '')).toEqual({ message: '验证码错误' });
  expect(await ask('getNumberCode')).toEqual({ message: 'ok' });
  expect(await ask('vkUserTelUnbound', sent)).toEqual({ message: 'ok' });
  expect(await ask('vkUserTelUnbound', sent)).toEqual({ message: '验证码错误' });
  // It can't be found by trying.
  await ask('getNumberCode');
  // After five wrong guesses even the right code is refused. The guess has one character, so it
  // can't match the six of `sent` by chance.
  for (let guess = 0; guess < 5; guess++) await ask('vkUserTelUnbound', '1');
  expect(await ask('vkUserTelUnbound', sent)).toEqual({ message: '验证码错误' });
});

test('the content server has the version list, newer copies and packs, and nothing from outside', async () => {
  const versions = await json(`${RELEASE}/2.json`);
  const config = 'resource/config/viewModule.json';
  expect(versions[config]).toBe('2');
  expect((await get(`${RELEASE}/${config}`)).status).toBe(200);
  const pack = async (path: string) =>
    Object.keys(unzipSync(new Uint8Array(await (await get(`${RELEASE}/${path}`)).arrayBuffer())));
  expect(await pack('ini/00002.zip')).toEqual(['00002_mapMgr.ini']);
  expect(await pack('ditu/2.zip')).toContain('0_0.jpg');
  // The name is taken from the pack itself, then fetched as a single file, so both ways have to
  // offer the same picture.
  const picture = (await pack('mdu/common.zip'))[0];
  expect((await get(`${RELEASE}/resource/module_zip_kvl/common/${picture}`)).status).toBe(200);
  expect((await get(`${RELEASE}/ini/nothing.zip`)).status).toBe(404);
  // The slashes are escaped because `fetch` would resolve a plain ../ itself and the server would
  // not see it.
  expect((await get('..%2f..%2fpackage.json')).status).toBe(404);
});

test('client and server sort files into the same packs', () => {
  const names = ['skill12.mp3', 'jiemian3.mp3', '1005.mp3', 'bgm.mp3', 'walk_2.mp3', '7attack.mp3', '1203_1.png'];
  // The client's own functions give the expected values, so a rule changed on one side alone fails
  // here. Sounds and other assets have separate rules, hence the two folders for the same names.
  expect(names.map((name) => packOf('sound_korvanil', name))).toEqual(names.map(ResExtraSet.fn_zip_parse_snd));
  expect(names.map((name) => packOf('assets/eff', name))).toEqual(names.map(ResExtraSet.fn_zip_parse));
});
