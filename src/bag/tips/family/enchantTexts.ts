import { gettext } from '@/core/text/GetTextUtil';

/** The texts of the enchant families, in the order of the server's list, for a count and the two suit bonuses. */
export const enchantTexts = (count: number, two: readonly string[], four: readonly string[]) => [
  {
    title: gettext('【附魔 · 青龙】'),
    suit: gettext('【附魔 · 青龙 · 套装】'),
    two: gettext('青龙({0}/2):{1}加{2}', [count, ...two]),
    four: gettext('青龙({0}/4):{1}加{2}', [count, ...four]),
    six: gettext('青龙({0}/6):青龙秘技【虚灵惩戒】', count),
    art: gettext('每次攻击附带吸生*30%的额外伤害'),
    eight: gettext('青龙({0}/8):激活四魂之玉-青龙', count),
  },
  {
    title: gettext('【附魔 · 白虎】'),
    suit: gettext('【附魔 · 白虎 · 套装】'),
    two: gettext('白虎({0}/2):{1}加{2}', [count, ...two]),
    four: gettext('白虎({0}/4):{1}加{2}', [count, ...four]),
    six: gettext('白虎({0}/6):白虎秘技【狂暴暴击】', count),
    art: gettext('每次攻击提高5%暴击概率，暴击后重置'),
    eight: gettext('白虎({0}/8):激活四魂之玉-白虎', count),
  },
  {
    title: gettext('【附魔 · 朱雀】'),
    suit: gettext('【附魔 · 朱雀 · 套装】'),
    two: gettext('朱雀({0}/2):{1}加{2}', [count, ...two]),
    four: gettext('朱雀({0}/4):{1}加{2}', [count, ...four]),
    six: gettext('朱雀({0}/6):朱雀秘技【漫天烈焰】', count),
    art: gettext('每次攻击将造成纯粹*20%的溅射伤害，最多攻击附近5个单位'),
    eight: gettext('朱雀({0}/8):激活四魂之玉-朱雀', count),
  },
  {
    title: gettext('【附魔 · 玄武】'),
    suit: gettext('【附魔 · 玄武 · 套装】'),
    two: gettext('玄武({0}/2):{1}加{2}', [count, ...two]),
    four: gettext('玄武({0}/4):{1}加{2}', [count, ...four]),
    six: gettext('玄武({0}/6):玄武秘技【不灭回魂】', count),
    art: gettext('每次攻击回复生命恢复*50%的生命'),
    eight: gettext('玄武({0}/8):激活四魂之玉-玄武', count),
  },
];
