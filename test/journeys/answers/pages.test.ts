/*
 * Sends the claims and exchanges of several event pages over a line that loses the request or the
 * answer, then by two quick taps. The entries are plain data: a window with its page, the taps,
 * and a state that pays for or unlocks what is tapped. An entry without claims counts every
 * request of its command id, so it fits only where the window doesn't also use that id to ask.
 */
import { completePurchase } from '#server/shop/products';
import { GConst } from '@/core/const/GConst';
import { showPass } from '../../kit/eventPasses';
import { given } from '../../kit/scenes';
import { type Tapped, testLostAnswers } from './lostLine';

const page = (sort: number) => ['bgActivity', sort] as const;
const byId = ({ id }: { id: unknown }) => Number(id) > 0;
const byType = ({ type }: { type: unknown }) => Number(type) > 0;
/**
 * Does nothing at first, because the runner closes whatever is open before it opens a window, and
 * so calls close before any pass has been shown.
 */
let closePass = () => {};

const CASES: Record<string, Tapped> = {
  '12550 sign-in': { at: page(1), taps: ['days/#3/btn_claim'], claims: byId, once: true },
  '12533 limited sign-in': { at: ['residentActive', 1], taps: ['days/#3/btn_claim'], claims: byId, once: true },
  '12531 bounties': { at: page(2), taps: ['tasks/#0/btn_get'], once: true },
  '12565 packs of the day': { at: page(3), taps: ['packs/#0/btn_take'], claims: byType, once: true },
  '12567 days with a recharge': {
    at: page(4),
    taps: ['steps/#3/btn_get'],
    claims: byType,
    state: (player) => completePurchase(player, 1, 6),
    once: true,
  },
  '13002 permanent pass': {
    // Only showPass can supply the closer, so it is kept outside the entry for close to find.
    at: async () => {
      closePass = await showPass(101);
    },
    // The arrow reads the variable when it is called; passing closePass itself would keep the
    // empty function from the start.
    close: () => closePass(),
    taps: ['levels/#4/track0/#0'],
    once: true,
  },
  '12382 weekly box of the abyss': {
    at: ['wuguangshenyuan', 0],
    taps: ['WuGuangShenYuan_MWin/n30', 'WuGuangShenYuanBox/n3'],
    back: ['WuGuangShenYuan_MWin/n30'],
    once: true,
  },
  '12218 points of the treasure hunt': {
    at: ['jifenduobao', 1],
    taps: ['JiFenDuoBao_MWin/list/#0/btn_get'],
    claims: byId,
    once: true,
  },
  '2018 dishes of the feast': {
    at: ['jierikuanghuan', 1],
    taps: ['Jierikuanghuan_MWin/list/#0/btn_buy'],
    claims: byId,
    // Without once, the same player sends this for the lost request, the lost answer and the two
    // taps, so the 20 coins are added anew before each.
    state: (player) => player.gain([[GConst.SHENBI_COIN, 20]]),
  },
  '2019 recharges during the feast': {
    at: ['jierikuanghuan', 2],
    taps: ['Jierikuanghuan_MWin/list/#0/btn_get'],
    claims: byId,
    state: (player) => completePurchase(player, 1, 648),
    once: true,
  },
  '2032 sign-in of the gold list': {
    at: ['jinbangtiming', 0],
    taps: ['Jinbang_MWin/btn_get'],
    claims: byType,
    once: true,
  },
  '2036 its recharges': {
    at: ['jinbangtiming', 4],
    taps: ['Jinbang_MWin/list/#0/btn_buy'],
    claims: byId,
    state: (player) => completePurchase(player, 1, 648),
    once: true,
  },
  '2033 packs of the gold list': {
    at: ['jinbangtiming', 3],
    taps: ['Jinbang_MWin/list/#0/btn_buy'],
    claims: byId,
    state: (player) => player.gain([[210002, 2000]]),
  },
  '2035 exchange of the gold list': {
    at: ['jinbangtiming', 5],
    taps: ['Jinbang_MWin/list/#0/btn_buy'],
    claims: byId,
    state: (player) => player.gain([[GConst.WYBM_COIN, 2000]]),
  },
  '2031 quiz': {
    at: ['jinbangtiming', 2],
    taps: ['Jinbang_MWin/btn_start'],
    // Only type 0 is taken for asking. A missing type becomes NaN, which differs from 0, and so
    // counts as a claim.
    claims: ({ type }: { type: unknown }) => Number(type) !== 0,
    state: (player) => player.gain([[GConst.JINBANG_COIN, 10]]),
    // The answers change places.
    chatter: /^[A-D]、/,
    once: true,
  },
};

// This belongs to the preparation and not to a state, so it runs once for each of the two players
// instead of before every send.
testLostAnswers(CASES, (game) => game.play(() => given('backend.defeated', 5000, 50_000)));
