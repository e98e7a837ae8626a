/*
 * Redraws a stage tab when the bag or the gold changes, since either can decide whether the cost
 * is covered, and opens the success pop-up for its subclasses. That pop-up is made at the first
 * success, owned by the page and reused for later ones.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import type { PetRecord } from '../petMessages';
import { ShownPetPage } from '../window/ShownPetPage';
import { PetSuccessTip } from './PetSuccessTip';

/** A tab that raises a pet by stages, for a cost. */
export abstract class StagePage<V extends UIComponent> extends ShownPetPage<V> {
  private successTip: PetSuccessTip | null = null;

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1711], this.redraw, GameService.bag);
    this.eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.redraw);
  }

  protected showSuccess(kind: Parameters<PetSuccessTip['setData']>[0], pet: PetRecord): void {
    this.successTip ??= this.own(new PetSuccessTip());
    this.successTip.open();
    this.successTip.setData(kind, pet);
  }
}
