import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { SPEAKERS } from '../views';

const VIEW = view('xinshouyindao', 'ty_renwu_tips');
const PORTRAITS: Readonly<Record<number, number | undefined>> = { 1: 6, 5: 7 };
const LEFT = { from: -247, to: 0, scale: 1 };
const RIGHT = { from: 953, to: 629, scale: -1 };
const HEAD_Y = 617;
const SLIDE = 750;
const OPENING = 2500;
/** Time to read the line after its opening; then it closes by itself. */
const READING = 4000;

/** The line with which a row of the step guide begins. The first tap completes its opening, the next one closes it. */
export class NewerGuildDialog extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly box = this._viewComp.m_box;
  private isOpening = false;

  constructor() {
    super(VIEW);
    this.viewComp().leadsOn = true;
    this.sortingOrder = App.FUI_LAYER_NEWER;
  }

  showGuild(line: string, side: string, portrait: string, name: string): void {
    const { m_n7: text, m_n9: speaker, m_n4: head, m_t0: opening } = this.box;
    const { from, to, scale } = Number(side) === 1 ? LEFT : RIGHT;
    const pictures = new HeldPictures();
    this.initEvent();
    text.text = line;
    speaker.text = name;
    head.m_n3.url = pictures.hold(
      UrlManager.getMView_Skin(SPEAKERS, `rw_${PORTRAITS[Number(portrait)] ?? portrait}.png`),
    );
    head.setXY(from, HEAD_Y);
    head.scale.x = scale;
    Tween.get(head, { override: true }).to({ x: to }, SLIDE, 'sineIn');
    opening.play();
    this.eL.addClick(this._viewComp, this.mouseFun);
    this.isOpening = true;
    this.eL.after(OPENING, this.mouseFun);
    this.eL.atStop(() => {
      head.m_n3.url = '';
      pictures.letGo();
    });
    this.show();
  }

  mouseFun(): void {
    this.eL.cancel(this.mouseFun);
    if (this.isOpening) {
      this.isOpening = false;
      this.box.m_t0.stop(true);
      this.eL.after(READING, this.mouseFun);
      return;
    }
    this.close();
    GEvent.event.notifyEvent(GEvent.NEWER_CHECK_AFTER);
  }

  close(): void {
    // Hide before removing the listeners: otherwise the tap that closes it would reach what lies under it.
    this.hide();
    this.stopEvent();
  }
}
