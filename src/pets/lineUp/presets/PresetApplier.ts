import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { wornKey } from '@/config/rules/equipment';
import { gemIn } from '@/config/rules/gems';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { type ChainStep, RequestChain } from '@/core/services/RequestChain';
import { whenDone } from '@/core/services/requests';
import { inlays, pooledGems, removals } from './gemMoves';
import { EQUIPMENT_SLOTS, findPiece, inBag, isBagKnown, wornIn } from './pieces';
import type { PresetRecord } from './presetRecords';

/** The piece for each slot code, with the page that it was on when the apply began. */
type Wanted = Record<number, { id: number; page: number } | undefined>;

const sceneNow = () => GameService.scene.mySceneInfo?.sceneid;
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

function isFilled({ uid, pos }: { uid: number; pos: number }): boolean {
  const piece = findPiece(uid);
  return !piece || gemIn(piece, pos) > 0;
}

const isWorn = (wanted: Wanted): boolean => EQUIPMENT_SLOTS.every((slot) => wornIn(slot)?.id === wanted[slot]?.id);

/**
 * Makes a preset the player's set-up: its line-up, its equipment, and the gems of the pieces that it replaces. It outlives
 * the window that began it, and a preset that is used meanwhile waits: while pieces and gems are on their way, neither is
 * where it belongs. When the connection is lost it begins anew afterwards; gems that were out of their pieces stay in the bag.
 */
export class PresetApplier {
  private static made: PresetApplier | undefined;
  private readonly changes = new RequestChain(GameService.bag, 1711);
  /** The gems for each incoming piece by its uid, highest tier first. */
  private GemInlayObj: Record<number, number[]> = {};
  /** Requests for gems whose answers are due. */
  private inlaid: ReturnType<typeof inlays> = [];
  private running = false;
  /** The one that was used last, until it is on. */
  private preset: PresetRecord | null = null;
  private scene: number | undefined;

  private constructor() {
    GameEventDispatcher.regist(GameEvent.CATCH_UP, this.catchUp, this);
  }

  static get I(): PresetApplier {
    return (PresetApplier.made ??= new PresetApplier());
  }

  get isRunning(): boolean {
    return this.running;
  }

  askGemChange(preset: PresetRecord): void {
    GameService.battle.req1941(preset.js, preset.pet, preset.skill, 0, 0);
    this.preset = preset;
    if (!this.running) this.changeEquipment(preset);
  }

  private changeEquipment(preset: PresetRecord): void {
    // When nothing can be put on, nothing is taken off either.
    if (!isBagKnown() || !GameService.bag.canUse()) return;
    const wanted = to_ys_wear(preset);
    const misplaced = model_change(wanted);
    this.scene = sceneNow();
    this.running = true;
    const end = () => {
      // Without a connection it isn't over, see `catchUp`.
      if (!CSSocket.getInstance().getIsconnected()) return;
      if (this.preset === preset) this.preset = null;
      this.goOn();
    };
    const wear = () => {
      if (this.hasLeft()) {
        end();
        return;
      }
      this.changeByEquip(wanted);
      this.changes.start(this.arrivals(wanted), end);
    };
    if (misplaced.length === 0) wear();
    else use('ReplaceEquipment_mowang').I.reqClean(misplaced, wear, this, end);
  }

  /** A run has begun, which has a bag of its own. */
  private hasLeft(): boolean {
    return sceneNow() !== this.scene;
  }

  /** Puts on what was used meanwhile. */
  private goOn(): void {
    this.running = false;
    this.GemInlayObj = {};
    this.inlaid = [];
    if (this.preset) this.changeEquipment(this.preset);
  }

  /** The player is back after a lost connection, and nobody knows what it has taken with it. */
  private catchUp(): void {
    if (!this.running) return;
    for (const page of [BasicRule.equip_bag_wear, BasicRule.equip_bag_cangku]) GameService.bag.reqBag(page);
    whenDone(() => {
      if (this.hasLeft()) this.preset = null;
      this.goOn();
    });
  }

  /** One step for each change of the bag, until all is in its place. */
  private *arrivals(wanted: Wanted): Generator<ChainStep<1711>> {
    for (;;) {
      this.refill();
      if (isWorn(wanted) && !Object.keys(this.GemInlayObj).length && this.inlaid.every(isFilled)) return;
      yield { send: () => {} };
    }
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

  /** Puts the gems into the pieces that have arrived. */
  private refill(): void {
    for (const piece of EQUIPMENT_SLOTS.map(wornIn)) {
      const gems = piece && this.GemInlayObj[piece.id];
      if (!gems) continue;
      delete this.GemInlayObj[piece.id];
      const list = inlays(piece, gems);
      if (list.length === 0) continue;
      this.inlaid.push(...list);
      GameService.bag.req12291(list);
    }
  }
}
