import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { MapMode } from './MapMode';

const BANNER = 'XhmtEndUI';

/** A single fight of an event, with tasks of its own; a banner ends it and leads to the event's settlement. */
export abstract class EventFightMode extends MapMode {
  protected override makeTasks(): null {
    return null;
  }

  protected EndUI_open_xhmt(isWon = false): void {
    const row = { window: BANNER, order: App.FUI_LAYER_TIPS, calls: ['mStart'] } as const;
    this.hud.windows.show(row, () => GameService.copy.req12317(), null, isWon);
  }

  protected EndUI_close_xhmt(): void {
    this.hud.windows.destroy(BANNER);
  }
}
