import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import type { Command, NoticeCallback } from '@/core/net/messages';
import { use } from '@/core/registry';
import type { UIComponent } from '@/engine/ui';
import type { ViewSource } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import type { Scope } from '@/ui/windows/Scope';
import type { ModePartners } from './ModePartners';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The player has seen news of partners. */
    XHTQ_RED: [];
  }
}

export const partnerService = () => use('ChatService').fris;

/** Hears a message of the partner service until the scope ends. */
export function hear<C extends Command>(scope: Scope, owner: object, cmd: C, callback: NoticeCallback<C>): void {
  partnerService().registCommand(cmd, callback, owner);
  scope.atStop(() => partnerService().removeRegist(cmd, callback, owner));
}

/** A page of the partner window. */
export abstract class PartnerPage<V extends UIComponent> extends LazyPage<V> {
  constructor(
    protected readonly event: ModePartners,
    look: ViewSource<V>,
  ) {
    super(look);
  }

  protected hear<C extends Command>(cmd: C, callback: NoticeCallback<C>): void {
    hear(this.eL, this, cmd, callback);
  }

  protected picture(name: string): string {
    return this.skin(this.event.folder, `${name}.png`);
  }

  /** Asks for what the page shows, and puts out the dots that led here. */
  protected follow(news: 'friMissRed' | 'newMsgRed', ask: () => void): void {
    this.eL.addNotifyEvent(GEvent.PARTNERS_ONLINE, ask);
    ask();
    if (!partnerService()[news]) return;
    partnerService()[news] = false;
    GEvent.event.notifyEvent(GEvent.XHTQ_RED);
    GEvent.event.notifyEvent(GEvent.RED_POINT_CHANGE, DefConst.XINGHONG_WIN);
  }
}
