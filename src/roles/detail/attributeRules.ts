import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PlayerAttribute } from '@/core/attributes/playerAttributes';
import type { RoleRecord } from '../roleMessages';

/** A line of the list: an attribute, or the title of a group. */
export type DetailLine = PlayerAttribute | { group: number };
/** By attribute id. */
export type Bonuses = Readonly<Record<number, number | undefined>>;

/** The attributes that have a value, sorted by group and id, with a title before each group. */
export function detailLines(attributes: readonly PlayerAttribute[]): DetailLine[] {
  return attributes
    .filter(({ value }) => value > 0)
    .sort((a, b) => a.group - b.group || a.id - b.id)
    .flatMap((one, i, all) => (one.group === all[i - 1]?.group ? [one] : [{ group: one.group }, one]));
}

/** Adds up texts of the form "attribute id;value". */
function summed(pairs: readonly (string | undefined)[]): Bonuses {
  const total: Record<number, number> = {};
  for (const pair of pairs) {
    const [id, value] = toParts(toParts(pair, '|')[0]).map(Number);
    if (id && value) total[id] = (total[id] ?? 0) + value;
  }
  return total;
}

export function oathBonuses(roles: readonly Pick<RoleRecord, 'js_id' | 'jihuo' | 'ming'>[]): Bonuses {
  const { mRole } = LocalConfig;
  const pairs: string[] = [];
  for (const { js_id, jihuo, ming } of roles) {
    const fate = mRole.getRoleById(js_id)?.fate;
    for (let level = 1; jihuo === 1 && fate !== undefined && level <= ming; level++) {
      const oath = mRole.getRoleMingByTypeLevel(fate, level);
      if (!oath) break;
      pairs.push(oath.shiyue);
    }
  }
  return summed(pairs);
}

export function petBonuses(pets: readonly { entry: number; juexing: number }[]): Bonuses {
  const { mPet, mStove } = LocalConfig;
  return summed(
    pets.map(({ entry, juexing }) => {
      const kind = mPet.getPetConfigById(entry);
      const [, ladder = ''] = toParts(kind?.juexing, '|');
      const source = juexing > 0 ? mPet.getJxInfoByTypeLevel(ladder, juexing - 1) : kind;
      return source && mStove.getChuanshPetInfo(source.att)?.shuxing_type;
    }),
  );
}
