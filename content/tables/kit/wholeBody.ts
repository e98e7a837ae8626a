import { attributeSet } from './attributes';

/** What the whole equipment gives at each tier. The further attributes go by the ids of general attributes: 11 attack, 12 life. */
export const wholeBody = (tiers: number, strength: number) =>
  Array.from({ length: tiers }, (_, i) => {
    const tier = i + 1;
    const power = strength * tier;
    return { id: tier, attribute: attributeSet(power, power / 2, 12 * power, `11;${20 * tier}`, `12;${20 * tier}`) };
  });
