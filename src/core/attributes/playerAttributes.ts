import { use } from '../registry';

export interface PlayerAttribute {
  id: number;
  /** The display group; see `NewAttributeType.getAttributesort`. */
  group: number;
  value: number;
}

export const AttributeGroup = { BASIC: 1, ADVANCED: 2 } as const;

/** The fields that are shown together with an extra part, with the field of that part. */
const EXTRAS: Readonly<Record<string, string>> = {
  maxdc: 'attack_ew',
  maxdef: 'def_ew',
  attack_per: 'attack_per_ew',
  attack_speed_per: 'attack_speed_per_ew',
  violent_per: 'violent_per_ew',
  crit_hurt: 'crit_hurt_ew',
  skill_per: 'skill_per_ew',
};

/** The fields of a player record that belong to a display group, in the record's order. */
export function playerAttributes(player: object): PlayerAttribute[] {
  const fields = player as Record<string, unknown>;
  return Object.keys(fields).flatMap((field) => {
    const row = use('LocalConfig').mStove.getAttrIdDataByShuixng(field);
    const group = Number(row?.attributesort);
    if (!row || !(group > 0)) return [];
    const value = Number(fields[field]);
    const extra = EXTRAS[field];
    return { id: Number(row.id), group, value: extra ? Math.floor(value + Number(fields[extra] ?? 0)) : value };
  });
}

export const basicAttributes = (player: object): PlayerAttribute[] =>
  playerAttributes(player).filter(({ group }) => group === AttributeGroup.BASIC);
