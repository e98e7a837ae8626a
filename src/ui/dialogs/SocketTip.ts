/*
 * Lays a dark cover over the whole stage and a notice above it until `hide` takes both away. The
 * two objects are made once and put back on the stage by each `show`.
 */
import { App } from '@/core/App';
import { type Provided, provide } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { UIComponent, UIGraph, UIRoot, view } from '@/engine/ui';
import { fillToast } from './GameTip';

const VIEW = view('common', 'ty_xinxi');

/** Tells that the connection to the server is being opened again, and takes all taps meanwhile. */
export class SocketTip {
  private readonly notice = VIEW.createInstance();
  private readonly cover = new UIComponent();

  constructor() {
    const { notice, cover } = this;
    notice.touchable = false;
    notice.relations = ['center', 'middle'];
    const dim = new UIGraph();
    dim.drawRect(0, '', '#000000');
    dim.alpha = 0.3;
    // The shape is given no size here; it follows the cover when `makeFullScreen` stretches that.
    dim.relations = ['width', 'height'];
    cover.addChild(dim);
    cover.opaque = true;
    // Both share one order, so `show` adds the cover first and the notice after it.
    notice.sortingOrder = cover.sortingOrder = App.FUI_LAYER_WELCOME;
  }

  show(): void {
    const { notice, cover } = this;
    const root = UIRoot.inst;
    root.addChild(cover);
    cover.makeFullScreen();
    root.addChild(notice);
    notice.setXY(Math.trunc((root.width - notice.width) / 2), (root.height - notice.height) / 2 - 50);
    notice.alpha = 1;
    fillToast(notice, GetTextUtil.gettext('正在连接服务器:1/1···'), '#FFFFFF');
  }

  hide(): void {
    this.notice.removeFromParent();
    this.cover.removeFromParent();
  }
}

const classes = provide({ SocketTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
