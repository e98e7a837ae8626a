/*
 * Takes payments in two ways. Over HTTP, `pay` accepts an order and runs the handlers registered
 * with `onPaid`, among them `openPack`; message 1040 spends coupons instead and calls `openPack`
 * itself. The signatures further down are made for the client and aren't checked here.
 */
import { createHmac, randomBytes, randomInt } from 'node:crypto';
import { playerRequests } from '@/core/player/playerRequests';
import { clock } from '@/engine/clock';
import { on, onHttp, onPaid, paidHandlers, perServer } from '../api';
import type { GameServer, HttpRequest } from '../GameServer';
import type { Player } from '../Player';
import { rows } from '../tables';

const INDEX = 'public/index.php/index';
const COUPON = 210021;
const PACK = 0;

/** Orders that count as paid. */
const paid = perServer(() => new Set<string>());

// Only makes up a number from the clock and four random digits. Nothing is stored, so `pay`
// doesn't depend on an order having been fetched here.
onHttp(`${INDEX}/Index/getOrder`, ({ fields: { uid = '', pay_id = '', amount = '' } }) => {
  if (!uid || !(Number(pay_id) > 0) || !(Number(amount) > 0)) return { result: 1 };
  return { result: 0, order: `${clock.wall()}${randomInt(1000, 10_000)}` };
});

/** An order counts as paid as soon as it is placed, once; `attach` tells for whom and what. */
function pay({ fields }: HttpRequest, server: GameServer): object {
  // Callers name these fields differently, and the first name present wins.
  const order = fields.cp_order_id ?? fields.orderID ?? fields.cpOrderNo ?? '';
  // The third and fourth parts count: `a;b;7;12` means account 7 and payment 12.
  const [, , uid, payId] = (fields.attach ?? fields.extension ?? fields.extrasParams ?? '').split(';');
  const amount = Number(fields.amt ?? fields.money ?? fields.price ?? fields.amount);
  const player = server.accounts.get(uid ?? '')?.roles[0];
  // Written as `!(amount > 0)` so that NaN from a missing or unreadable amount is refused too.
  if (!order || paid(server).has(order) || !player || !(amount > 0)) return { result: 1 };
  // Recorded before the handlers run, so a repeated order is refused even if one of them throws.
  paid(server).add(order);
  for (const handler of paidHandlers) handler(player, Number(payId), amount);
  return { result: 0 };
}
for (const path of ['Index/get30031b', 'Index/payback']) onHttp(`${INDEX}/${path}`, pay);

/**
 * Drawn anew at each start, so signatures from before a restart no longer match. The digest is cut
 * to 32 of its 64 hex digits.
 */
const signKey = randomBytes(16);
const sign = (text: string): string => createHmac('sha256', signKey).update(text).digest('hex').slice(0, 32);

onHttp('pay/public/index.php/index/Test/get_sign', ({ fields: { data = '' } }) => {
  // Fields are taken by position: the first is the product, the seventh the order and the eighth
  // the price.
  const [product, , , , , , order, price] = data.split('|');
  return [sign(data), product, price, order, Math.round(clock.wall() / 1000)].join(';');
});
on(playerRequests.reqSign[0], (_, { payid, info }: { payid: string; info: string }) => ({
  payid,
  sign: sign(String(info)),
}));

/** Hands out what lies in a gift pack; false for anything else. */
function openPack(player: Player, payId: number): boolean {
  const row = rows('mPay.parsePay').find((one) => one.id === payId);
  const gift = rows('mGift.parseData').find((one) => one.id === row?.gift);
  if (!row || row.type !== PACK || !gift?.item) return false;
  player.gain(String(gift.item));
  return true;
}
onPaid((player, payId) => void openPack(player, payId));

on(1040, ({ player }, { id }: { id: number }) => {
  // An unknown id gives NaN, which fails `price > 0`, so no coupons are spent.
  const price = Number(rows('mPay.parsePay').find((one) => one.id === Number(id))?.money);
  const isPaid = price > 0 && player.spend([[COUPON, price]]);
  return { result: isPaid && openPack(player, Number(id)) ? 0 : 1 };
});
