import { LocalConfig } from '@/config/archive/LocalConfig';
import { battleRule } from '@/config/rules/battleRule';
import type { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';

/** The monster's name in white between those of its affixes. */
export function bossTitle(boss: Info_SceneMonster): string {
  const present = (...names: string[]) => names.filter((name) => battleRule.I.checkjingying(name)).join('');
  const extra = LocalConfig.jingying[boss.yys_citiao]?.name ?? '';
  const before = present(boss.jingying_1, boss.jingying_2) + extra;
  const after = present(boss.wj_jingying_1, boss.wj_jingying_2) + boss.nandu;
  // Chinese names join without a gap; Latin words would run together.
  const gap = (side: string) => (/[a-z]/i.test(side) && side.trim() === side ? ' ' : '');
  return `${before}${gap(before)}[color=#FFFFFF]${boss.Name ?? ''}[/color]${gap(after)}${after}`;
}

/** The buffs that its affixes add, in the order of the strip. */
export function affixBuffs(boss: Info_SceneMonster): number[] {
  const { buffAddId1, buffAddId2, wjBuffAddId1, wjBuffAddId2, xh_buff, dxc_buff } = boss;
  const added = [buffAddId1, buffAddId2, wjBuffAddId1, wjBuffAddId2, ...(xh_buff ?? []), ...(dxc_buff ?? [])];
  return [...new Set(added.map(Number).filter(Boolean).reverse())];
}

/** The bar's value and the share that the shield overlay covers. What exceeds the bar is squeezed into it. */
export function shieldedBar(hp: number, maxhp: number, shield: number): { value: number; overlay: number } {
  if (!(shield > 0 && maxhp > 0)) return { value: hp, overlay: 0 };
  const whole = hp + shield >= maxhp ? maxhp + shield : maxhp;
  return { value: (hp / whole) * maxhp, overlay: Math.min(1, (hp + shield) / whole) };
}

/** Plain digits, also from 1e21 up, where `String` would write an exponent. */
const digitsOf = (value: number): string => (Number.isFinite(value) ? BigInt(Math.trunc(value)).toString() : '0');

export function shortDamage(damage: number): string {
  const digits = digitsOf(damage);
  return battleRule.I.FlyTextSimplify(digits).replace('P', '.') + battleRule.I.FlyTextSimplifyGetBit(digits);
}

const TINY = '<0.01%';
const OVER = '>100%';
/** Long numbers are cut to about this many digits before they are divided. */
const KEPT_DIGITS = 5;
const SHORT_NUMBER = 7;

export function damageShare(damage: number, maxhp: number): string {
  if (!(maxhp > 0 && damage > 0)) return TINY;
  const [whole, part] = [digitsOf(maxhp), `${digitsOf(damage)}00`];
  if (Math.abs(whole.length - part.length) > KEPT_DIGITS) return whole.length > part.length ? TINY : OVER;
  const isLong = Math.max(whole.length, part.length) > SHORT_NUMBER;
  const cut = isLong ? Math.max(0, Math.ceil((whole.length + part.length) / 2) - KEPT_DIGITS) : 0;
  const percent = (Number(part.slice(0, part.length - cut)) / Number(whole.slice(0, whole.length - cut))).toFixed(2);
  if (Number(percent) < 0.01) return TINY;
  return Number(percent) > 100 ? OVER : `${percent}%`;
}
