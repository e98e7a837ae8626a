import type { PetRow } from '@/config/tables/petRows';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import type { PetRecord } from '../petMessages';
import { PetPage } from './PetPage';
import { kindOf } from './petRules';

/** A tab of the window of one pet: it draws the player's record, or a preview of a kind that the player lacks. */
export abstract class ShownPetPage<V extends UIComponent> extends PetPage<V> {
  /** Null in a preview. */
  protected _currInfo: PetRecord | null = null;
  protected _chongwuInfo: PetRow | undefined;

  override initEvent(): void {
    super.initEvent();
    const uid: number = use('PetSystemWindow')._petUid;
    this._currInfo = GameService.pet.getItemByUid(uid);
    this._chongwuInfo = kindOf(this._currInfo ?? { entry: uid });
    this.eL.addServicCommand(Cmd[1913], this.get1913, GameService.pet);
    this.redraw();
  }

  get1913(pet: PetRecord): void {
    const former = this._currInfo;
    if (former?.uid !== pet.uid) return;
    this._currInfo = pet;
    this.changed(pet, former);
    this.redraw();
  }

  protected redraw(): void {
    if (this._chongwuInfo) this.draw(this._chongwuInfo, this._currInfo);
  }

  protected changed(_pet: PetRecord, _former: PetRecord): void {}

  protected abstract draw(kind: PetRow, pet: PetRecord | null): void;
}
