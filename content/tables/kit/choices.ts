/*
 * Builds the list of choice events, each a figure, a title, a story, a spoken line and the choices
 * on offer. The small builders nest: `event` collects choices, and `free` goes through `paid`, so
 * choices of both kinds have the same shape. Everything is computed once on import, with figures
 * and potion ids taken from the neighbouring tables.
 */
import { clothOf, PETS, THINGS } from './cast';
import { POTIONS } from './drops';

/** What an outcome does to the party; a cell holds its position in this list. */
export const RESULTS = ['nothing', 'coins', 'heal', 'hurt', 'potion', 'fate', 'ambush'] as const;
/**
 * Derived from the list, so a misspelt result doesn't compile. Positions matter: 'heal' is 2, and
 * a new result put before it would shift it.
 */
export type ChoiceResult = (typeof RESULTS)[number];

export interface Choice {
  label: string;
  cost: readonly [item: number, amount: number];
  /**
   * Pairs of a result and the text that tells it; a choice may have one or several.
   */
  outcomes: readonly (readonly [ChoiceResult, string])[];
}

const COINS = 210001;
const paid = (label: string, cost: Choice['cost'], ...outcomes: Choice['outcomes']): Choice => ({
  label,
  cost,
  outcomes,
});
/**
 * A cost of item 0, amount 0 stands for no cost, so `cost` is never absent.
 */
const free = (label: string, ...outcomes: Choice['outcomes']): Choice => paid(label, [0, 0], ...outcomes);
const event = (figure: number, title: string, story: string, talk: string, ...choices: Choice[]) => ({
  figure,
  title,
  story,
  talk,
  choices,
});

/** Events that ask for a choice; their ids count from 1. */
export const CHOICE_EVENTS = [
  event(
    clothOf(PETS[0]!),
    '受伤的史莱姆',
    '它缩成一团，身上插着一支断箭。',
    '……咕？',
    free('拔出箭', ['coins', '箭头是纯金的。史莱姆蹦跳着走远了。'], ['hurt', '它疼得炸开一团酸液，溅了你一身。']),
    paid('给它治疗药水', [POTIONS.life, 1], ['fate', '它蹭了蹭你的靴子。你觉得好运要来了。']),
    free('离开', ['nothing', '你继续赶路，什么也没有发生。']),
  ),
  event(
    THINGS.gambler,
    '路边的赌徒',
    '骰子在他指间翻滚。',
    '来一把？',
    paid(
      '押上500凡尼币',
      [COINS, 500],
      ['coins', '三个六！他不情愿地把钱袋推了过来。'],
      ['nothing', '三个一。他笑着收走了你的钱。'],
    ),
    free('拆穿他', ['potion', '他塞给你一瓶药水，求你别声张。'], ['ambush', '他吹了声口哨，打手从暗处走了出来。']),
  ),
  event(
    THINGS.tomb,
    '没有名字的墓碑',
    '碑前放着一束新鲜的花。',
    '',
    free('献上一朵花', ['heal', '一阵暖风吹过，你的伤口愈合了。']),
    free('挖开看看', ['coins', '土里埋着一罐凡尼币。'], ['ambush', '墓的主人醒了，而且很不高兴。']),
    free('默默离开', ['nothing', '你继续赶路，什么也没有发生。']),
  ),
  event(
    THINGS.trader,
    '迷路的商队',
    '他们绕着同一棵树走了三天。',
    '你也是来买东西的吗？',
    free('带他们出去', ['coins', '领队感激地付了你一笔向导费。']),
    paid('看看货物', [COINS, 300], ['potion', '你买下了最后一瓶治疗药水。']),
  ),
  event(
    THINGS.well,
    '会说话的井',
    '井底传来自己的声音。',
    '再说一遍？',
    paid('许个愿', [COINS, 100], ['fate', '井底的声音说：如你所愿。']),
    free('扔一块石头', ['hurt', '石头飞了回来，正中额头。'], ['heal', '一阵暖风吹过，你的伤口愈合了。']),
    free('捂住耳朵跑开', ['nothing', '你继续赶路，什么也没有发生。']),
  ),
];
