/*
 * Derives a row for each abyss floor from the floor's number alone: layer name, depth, curses and
 * gift, with richer values on the last floor of a page.
 */
import { FLOORS, LAYERS, PAGE } from './kit/abyss';
import { gift } from './kit/gifts';
import { table } from './kit/table';

/**
 * Floors pick by position, and the number written into a row is that position plus 1, so
 * reordering changes both.
 */
const CURSES = [
  ['迟缓', '移动速度降低10%'],
  ['虚弱', '攻击降低8%'],
  ['灼热', '每秒损失0.5%生命'],
  ['干渴', '能量恢复减慢20%'],
  ['脆弱', '受到的伤害提高12%'],
  ['低语', '技能冷却延长10%'],
  ['黑暗', '视野缩小一半'],
] as const;

/** Curses change from floor to floor; the last floor of a page has two, and an elite. */
export default table(
  'mWuGuang.parseMap',
  Array.from({ length: FLOORS }, (_, i) => {
    const floor = i + 1;
    const isLast = floor % PAGE === 0;
    // `n` must be a valid index, since the `!` only silences the type check; both callers take a
    // remainder to ensure it.
    const curse = (n: number) => `${n + 1};${CURSES[n]!.join(';')}`;
    // `find` takes the first layer that reaches the floor, so layers must rise by `last` and the
    // final one must cover `FLOORS`. The offset of 3 keeps the two curses different: floor 5 gets
    // numbers 5 and 1.
    return {
      id: floor,
      name: `${LAYERS.find(({ last }) => floor <= last)!.name}·第${floor}层`,
      depth: `${10 * floor}米`,
      shuxing: 1 + (i % 8),
      buff1: curse(i % CURSES.length),
      buff2: curse((i + 3) % CURSES.length),
      buff3: isLast ? `${1 + (i % 6)};${1 + ((i + 2) % 6)}` : 1 + (i % 6),
      gift: gift(`210017;${isLast ? 20 : 5}|210001;${1000 + 200 * floor}`, '深渊之礼'),
    };
  }),
);
