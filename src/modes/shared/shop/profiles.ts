/*
 * Describes the shops of four events as profiles for one shared shop class. Two factories hold
 * what a pair of events has in common, and each exported profile spreads one of them and adds its
 * names, rules and requests. State is reached through callbacks, so the registry and the party are
 * looked up at the call and not while the module loads. Stock is requested by `ask` and read later
 * by `stock`, which gives an empty list until there is an answer.
 */
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { ModeShop } from './ModeShop';

const party = () => GameService.party;
const EXCHANGE = 1;
const DAILY = 2;

/**
 * A function, so that the texts are looked up when asked for; the index is the good's `type`,
 * where 2 gives the daily limit.
 */
const periods = () => [
  '',
  gettext('永久限购:'),
  gettext('每日限购:'),
  gettext('每周限购:'),
  gettext('每月限购:'),
  gettext('活动限购:'),
];

/** Both boards have one stock on the wire: the running one is meant. */
const board = (name: 'FuWengData' | 'SandsData') => {
  const data = () => use(name).I;
  const currency = (item: () => number) => ({ item, held: () => OtherUtil.getShiZiHuoBi(String(item())) });
  return {
    pack: 'dafuweng',
    stockCommand: 12920,
    ask() {
      party().req12900();
      party().req12920();
    },
    exchange: (id, times) => party().req12921(EXCHANGE, id, times),
    tables: data,
    stock: () => Object.values(data().get12920()?.list ?? {}),
    currencies: [
      currency(() => Number(data().rules?.hddj_id3 ?? 0)),
      currency(() => Number(data().rules?.hddj_id5 ?? 0)),
    ],
    title: () => '',
    isCaptioned: true,
    takesDown: true,
    // Type 0 and types above 5 get an empty text.
    limitWord: (type) => periods()[type] ?? '',
    soldOut: () => '',
    closing: null,
    isTalkative: false,
  } satisfies Partial<ModeShop>;
};

/**
 * Leaves `name`, `pack`, `stock` and the requests open; the `ModeShop` type of the profiles below
 * makes the compiler demand them.
 */
const bossEvent = (name: 'LingJianData' | 'XingHongData') => {
  const data = () => use(name).I;
  return {
    tables: data,
    currencies: [
      { item: () => Number(data().changliang()?.hddj_id3 ?? 0), held: () => data().msgR_5_xygp_total() },
      { item: () => Number(data().changliang()?.hddj_id4 ?? 0), held: () => data().numT_Huobi() },
    ],
    isCaptioned: false,
    judgesFrom: 2,
    takesDown: false,
    // Any type but 2 counts as a permanent limit, unknown ones too.
    limitWord: (type) => (type === DAILY ? gettext('每日限购：') : gettext('永久限购：')),
    soldOut: () => gettext('已售罄'),
    closing: { isClosed: () => data().isShopClose(), timeLeft: () => data().msgR_14_shopCloseStr() },
  } satisfies Partial<ModeShop>;
};

export const DICE_SHOP: ModeShop = {
  ...board('FuWengData'),
  name: 'FuWengShop',
  folder: 'dafuweng/shop',
  bar: 'dafuwengShop',
  judgesFrom: 1,
};

/**
 * Unlike on the dice board, a lone condition is not judged here: 1 is below the 2 of `judgesFrom`,
 * so `unmetCondition` gives -1.
 */
export const SANDS_SHOP: ModeShop = {
  ...board('SandsData'),
  name: 'SandsShop',
  folder: 'dafuweng/sandsShop',
  bar: 'sandsShop',
  judgesFrom: 2,
};

export const LINGJIAN_SHOP: ModeShop = {
  ...bossEvent('LingJianData'),
  name: 'LingJianShop',
  pack: 'lingjian',
  folder: 'lingjian/shop',
  bar: 'ljzcShop',
  stockCommand: 12790,
  ask() {
    party().req_12770(0);
    party().req_12790();
  },
  exchange: (id, times) => party().req_12791(EXCHANGE, id, times),
  stock: () => Object.values(party().get12790()?.list ?? {}),
  title: () => use('LingJianConst').SHOP_NAME,
  isTalkative: true,
};

export const XINGHONG_SHOP: ModeShop = {
  ...bossEvent('XingHongData'),
  name: 'XingHongShop',
  pack: 'xinghongmingtan',
  folder: 'xinghongmingtan/shop',
  bar: 'xhmtShop',
  stockCommand: 12590,
  ask() {
    party().req_12570(0);
    party().req_12590();
  },
  exchange: (id, times) => party().req_12591(EXCHANGE, id, times),
  stock: () => Object.values(party().get12590()?.list ?? {}),
  title: () => use('XingHongConst').SHOP_NAME,
  isTalkative: false,
};
