import { createHmac, randomBytes, randomInt } from 'node:crypto';
import { mayAdd } from '#server/accounts';
import { on, onHttp, perServer } from '#server/api';
import type { GameServer, HttpRequest } from '#server/GameServer';
import { pay as charge, refuse, row } from '#server/kit';
import { typed } from '#server/language';
import type { Player } from '#server/Player';
import { completePurchase, isOnSale } from '#server/shop/products';
import { rows } from '#server/tables';
import { Cmd } from '@/core/net/messages';
import { settings } from '@/core/settings';
import { clock } from '@/engine/clock';

const INDEX = 'public/index.php/index';
const COUPON = 210021;
const PACK = 0;

interface Order {
  player: Player;
  payId: number;
  amount: number;
}

/** Orders that were issued and aren't paid yet. */
const openOrders = perServer(() => new Map<string, Order>());

const productOf = (payId: number) => rows('mPay.parsePay').find((one) => one.id === payId);

/** Only the operator's price is valid: discounts in a launch address don't count. */
function isValid({ player, payId, amount }: Order): boolean {
  const product = productOf(payId);
  // The price in dollars is followed by the currency.
  const price = Number.parseFloat(String(settings.overseas ? product?.money1 : product?.money));
  return price > 0 && amount === price && isOnSale(player, payId);
}

onHttp(`${INDEX}/Index/getOrder`, ({ fields, peer }, server) => {
  const [payId, amount] = [Number(fields.pay_id), Number(fields.amount)];
  const home = server.at(Number(fields.server_id));
  const player = server.accounts.get(fields.uid ?? '')?.roles.find((role) => role.server === home);
  const order = player && { player, payId, amount };
  if (!order || !isValid(order) || !mayAdd(server, peer)) return { result: 1 };
  const id = `${clock.wall()}${randomInt(1e9, 1e10)}`;
  openOrders(server).set(id, order);
  return { result: 0, order: id };
});

/**
 * Stands in for a payment provider's callback: an issued order is credited once, as it was issued, and only while the
 * product may still be bought. Another order may have used up its limit since then.
 */
function pay({ fields }: HttpRequest, server: GameServer): object {
  const id = fields.cp_order_id ?? fields.orderID ?? fields.cpOrderNo ?? '';
  const order = openOrders(server).get(id);
  if (order?.amount !== Number(fields.amt ?? fields.money ?? fields.price ?? fields.amount)) return { result: 1 };
  openOrders(server).delete(id);
  if (!isValid(order)) return { result: 1 };
  // Rewards for recharges ask for yuan, also where prices are in dollars.
  completePurchase(order.player, order.payId, Number(productOf(order.payId)?.money));
  return { result: 0 };
}
for (const path of ['Index/get30031b', 'Index/payback']) onHttp(`${INDEX}/${path}`, pay);

const signKey = randomBytes(16);
const sign = (text: string): string => createHmac('sha256', signKey).update(text).digest('hex').slice(0, 32);

onHttp('pay/public/index.php/index/Test/get_sign', ({ fields: { data = '' } }) => {
  const [product, , , , , , order, price] = data.split('|');
  return [sign(data), product, price, order, Math.round(clock.wall() / 1000)].join(';');
});
on(Cmd.reqSign, (_, { payid, info }) => ({
  payid: typed(payid),
  sign: sign(String(info)),
}));

on(Cmd.req1040, ({ player }, { id }) => {
  const product = row('mPay.parsePay', id);
  const [payId, price] = [Number(product.id), Number(product.money)];
  if (product.type !== PACK || !(price > 0)) refuse('请求无效', { result: 1 });
  if (!isOnSale(player, payId)) refuse('已售罄', { result: 1 });
  charge(player, [[COUPON, price]], { result: 1 });
  completePurchase(player, payId, 0);
  return { result: 0 };
});
