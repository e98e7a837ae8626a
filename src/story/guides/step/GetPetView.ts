/*
 * Plays a step that needs no tap. showGuild fills in two pictures, shows the window and starts the
 * bar; when the bar's animation ends, the window closes and NEWER_CHECK_AFTER makes the guide take
 * its next step.
 */
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import type { L_NewStep } from './L_NewStep';

const VIEW = view('xinshouyindao', 'npc3');

/** A picture step: a portrait and a caption picture show while a bar fills. */
export class GetPetView extends GameWindowE<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.viewComp();
    this.sortingOrder = App.FUI_LAYER_ALERT;
  }

  showGuild(step: L_NewStep): void {
    const { m_tx1: portrait, m_wz1: caption, m_n2: bar } = this._viewComp;
    const pictures = new HeldPictures();
    this.initEvent();
    // With arrowAction 3 and txt '5' the files are wz3.png and tx5.png.
    caption.url = pictures.hold(UrlManager.getMView_Skin('xinshouyindao', `wz${step.arrowAction}.png`));
    portrait.url = pictures.hold(UrlManager.getMView_Skin('xinshouyindao', `tx${step.txt}.png`));
    this.show();
    this.eL.atStop(() => {
      // The loaders are emptied before the hold on their pictures is given up.
      portrait.url = caption.url = '';
      pictures.letGo();
    });
    const onEnd = () => {
      this.close();
      GEvent.event.notifyEvent(GEvent.NEWER_CHECK_AFTER);
    };
    bar.m_t0.play({ onEnd });
  }

  /** Ends the step without advancing the guide. */
  close(): void {
    // Were onEnd to run here, it would call close again and advance the guide.
    this._viewComp.m_n2.m_t0.stop(false, false);
    this.stopEvent();
    this.hide();
  }
}
