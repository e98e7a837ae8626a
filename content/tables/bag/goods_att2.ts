import { ELEMENTS } from '../kit/cast';
import { FX } from '../kit/fx';
import { table } from '../kit/table';

/** Looks 1 to 7 are the weapons by grade, 9 to 16 the same elements on armour, 17 is the plain one. */
export default table(
  'goods_att2',
  Array.from({ length: 17 }, (_, i) => {
    const id = i + 1;
    const element = id === 17 ? 0 : (i % 8) + 1;
    return {
      id,
      music: element ? String(element) : '1',
      eff: element ? FX.aura(element) : 0,
      eff1: FX.slashes[0],
      eff2: FX.slashes[1],
      eff3: FX.slashes[2],
      eff4: FX.slashes[3],
      icon: `ys${element}`,
      des_eff: element ? `${ELEMENTS[element]}属性${id > 8 ? '抗性' : '伤害'}提高8%` : '',
    };
  }),
);
