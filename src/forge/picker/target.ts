import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { slotOfKey } from '@/config/rules/equipment';
import { GameService } from '@/core/services/GameService';

/** A record of the bag service. */
export type Piece = ReturnType<typeof GameService.bag.records>[number];

/** What the picker is opened for. */
export const Kind = {
  WORN: BasicRule.equip_bag_wear,
  INLAY: BasicRule.equip_bag_cangku,
  RECAST: BasicRule.equip_win_rebuild,
  GEM: BasicRule.equip_win_GemSel,
  PRESET: BasicRule.equip_win_presetTeamTc,
  DUNGEON: BasicRule.equip_bag_maoxian,
} as const;

/** The place that the player chooses for. */
export interface Target {
  kind: number;
  /** The piece that is there now; for a gem, the piece that has the hole. */
  piece: Piece | undefined;
  /** Whether the opener has something that can be taken out. */
  canUnload: boolean;
  /** The worn key of the slot and the item type that it takes (its own code for a demon-king slot); 0 without a slot. */
  key: number;
  type: number;
  hole: number;
  presetId: number;
  /** The uids of a preset's pieces by slot code. */
  presetEquip: Readonly<Record<number, unknown>>;
}

const WITH_SLOT: readonly number[] = [Kind.WORN, Kind.PRESET, Kind.DUNGEON];

export const typeOf = ({ entry }: Piece): number => Number(LocalConfig.getItemLInfo(entry)?.type ?? 0);

export const wornAt = (key: number): Piece | undefined => GameService.bag.getContainer(BasicRule.equip_bag_wear)?.[key];

export const isSmithy = ({ kind }: Target): boolean => kind === Kind.INLAY || kind === Kind.RECAST;

/** `item` is a record, or an object with only the `index` of an empty slot. */
export function readTarget(item: unknown, kind: number, hole: number, preset: readonly unknown[]): Target {
  const given = item as Partial<Piece> | null | undefined;
  const [presetId = 0, presetKey, presetEquip] = preset;
  const named = (kind === Kind.PRESET ? presetKey : undefined) ?? given?.index ?? 0;
  const key = WITH_SLOT.includes(kind) ? Number(named) : 0;
  return {
    kind,
    piece: given?.entry ? (given as Piece) : undefined,
    canUnload: Boolean(given) && (kind === Kind.INLAY || kind === Kind.RECAST),
    key,
    type: BasicRule.POS_NORMAL_TYPE[slotOfKey(key)] ?? slotOfKey(key),
    hole,
    presetId: Number(presetId),
    presetEquip: (presetEquip ?? {}) as Target['presetEquip'],
  };
}
