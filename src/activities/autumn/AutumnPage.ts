import { clearSides } from '@/core/launch/clearSides';
import type { Command, NoticeCallback } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import type { UIComponent } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ViewSource } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { TabSub } from '@/ui/windows/TabSub';
import { AUTUMN } from './GqbbCom';

/** A page of the festival: it holds its pictures as long as it lives, and redraws from the festival's data. */
export class AutumnPage<V extends UIComponent> extends TabSub<V> {
  private readonly pictures = new HeldPictures();

  constructor(look: ViewSource<V>) {
    super(look);
    this._viewComp.makeFullScreen();
    clearSides(this._viewComp);
    this.align_x = TabSub.ALIGN_X_LIFT;
  }

  override destroy(): void {
    super.destroy();
    this.pictures.letGo();
  }

  /** The address of a picture of the feast, or of another folder. */
  protected picture(file: string, folder = AUTUMN): string {
    return this.pictures.hold(UrlManager.getMView_Skin(folder, file));
  }

  /** Redraws with every new state, and asks for it now and after a lost connection. */
  protected follow<C extends Command>(state: C, redraw: NoticeCallback<C>, ask: () => void): void {
    this.eL.addServicCommand(state, redraw, GameService.party);
    ask();
  }
}
