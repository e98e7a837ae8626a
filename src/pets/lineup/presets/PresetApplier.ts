import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { wornKey } from '@/config/rules/equipment';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { inlays, pooledGems, removals } from './gemMoves';
import { EQUIPMENT_SLOTS, findPiece, inBag, isBagKnown, type Piece, wornIn } from './pieces';
import type { PresetRecord } from './presetRecords';

/** The `state` of 1711. */
const ADDED = 1;

/** The piece for each slot code, with the page that it was on when the apply began. */
type Wanted = Record<number, { id: number; page: number } | undefined>;

const tierOf = (gem: number): number => Number(LocalConfig.getItemLInfo(gem)?.jieshu ?? 0);

function to_ys_wear({ equip = {} }: PresetRecord): Wanted {
  const wanted: Wanted = {};
  for (const slot of EQUIPMENT_SLOTS) {
    const piece = findPiece(equip[slot]);
    if (piece) wanted[slot] = { id: piece.id, page: piece.page ?? BasicRule.equip_bag_cangku };
  }
  return wanted;
}

/** The wanted pieces that are worn in another slot. */
const model_change = (wanted: Wanted) =>
  Object.entries(wanted).flatMap(([slot, piece]) => {
    const other = EQUIPMENT_SLOTS.find((one) => one !== Number(slot) && wornIn(one)?.id === piece!.id);
    return other ? { pos: wornKey(other), equip: piece!.id } : [];
  });

/**
 * Makes a preset the player's set-up: its line-up, its equipment, and the gems of the pieces that it replaces. Every
 * request moves things between the bag and the slots only, so an apply that is cut short loses nothing.
 */
export class PresetApplier extends ScreenPart {
  /** The gems for each incoming piece by its uid, highest tier first. */
  private GemInlayObj: Record<number, number[]> = {};

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1711], this.updateItem, GameService.bag);
    this.eL.atStop(this.cancel);
  }

  askGemChange(preset: PresetRecord): void {
    this.cancel();
    const wanted = to_ys_wear(preset);
    GameService.battle.req1941(preset.js, preset.pet, preset.skill, 0, 0);
    // When nothing can be put on, nothing is taken off either.
    if (!isBagKnown() || !GameService.bag.canUse()) return;
    const misplaced = model_change(wanted);
    if (misplaced.length === 0) this.changeByEquip(wanted);
    else use('ReplaceEquipment_mowang').I.reqClean(misplaced, () => this.changeByEquip(wanted), this);
  }

  private cancel(): void {
    this.GemInlayObj = {};
    use('ReplaceEquipment_mowang').I.cancel(this);
  }

  private changeByEquip(wanted: Wanted): void {
    const { bag } = GameService;
    if (!bag.canUse()) return;
    for (const slot of EQUIPMENT_SLOTS) {
      const piece = wanted[slot];
      if (!piece) bag.downEquip(wornKey(slot), 1);
      else if (this.checkEquipGem(slot, piece.id)) bag.reqUse(piece.id, 1, piece.page, 1, 1, slot);
    }
  }

  /** Takes out the gems that are to move; false when the piece is not to be put on. */
  private checkEquipGem(slot: number, uid: number): boolean {
    const worn = wornIn(slot);
    const type = BasicRule.POS_NORMAL_TYPE[slot];
    if (!worn || !type) return true;
    if (worn.id === uid) return false;
    if (type === BasicRule.item_equip_card) return true;
    const incoming = inBag(uid);
    if (!incoming) return false;
    const fromWorn = removals(worn, 1);
    if (fromWorn.length === 0) return true;
    this.GemInlayObj[uid] = pooledGems(worn, incoming, tierOf);
    for (const list of [fromWorn, removals(incoming, 0)]) if (list.length > 0) GameService.bag.req12292(list);
    return true;
  }

  private updateItem(page: number, state: number, _key: number | undefined, piece: Piece | undefined): void {
    const gems = page === BasicRule.equip_bag_wear && state === ADDED && piece && this.GemInlayObj[piece.id];
    if (!gems) return;
    delete this.GemInlayObj[piece.id];
    const list = inlays(piece, gems);
    if (list.length > 0) GameService.bag.req12291(list);
  }
}
