/*
 * Passes share tracing and the download on to functions of the launch page. The constructor
 * initialises the tracing with the configured key and the user's id, so that call precedes any
 * click; the download button then only has to name the page's download function.
 */
import { callPage } from '@/core/host/shell';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { settings } from '@/core/settings';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';

const VIEW = view('xiazai', 'xiazai_sg');

/** Offers the app for download, through the share-trace kit of the launch page. */
export class XiazaiWindow extends NewUIWin<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.showBlur(true);
    callPage('shareTraceInit', settings.shareTraceKey, `uid=${WebParamInfo.getInfo().uid}`);
    this._viewComp.m_n7.url = this.loadUI('xiazai', '2.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n3: download, m_n5: close } = this._viewComp;
    this.eL.addClick(download, () => callPage('shareTraceDownload'));
    this.eL.addClick(close, this.closeWindow);
  }
}
