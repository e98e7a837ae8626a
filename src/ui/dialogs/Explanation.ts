import { LocalConfig } from '@/config/archive/LocalConfig';
import { eventLister } from '@/core/events/eventLister';
import type { UIButton, UIComponent, UIGraph, UILoader, UIRichText, UIText } from '@/engine/ui';
import { createView, type ViewSource } from '../windows/createView';
import { TipBase } from '../windows/TipBase';

interface Board extends UIComponent {
  readonly m_n14: UIText;
  readonly m_n16: UIGraph;
  readonly m_cbj: UILoader;
  readonly m_btn_close: UIButton;
}

/** Base of the rules and explanations that the question marks open: a title and a text that scrolls. */
export abstract class Explanation<V extends Board> extends TipBase {
  protected explainId: number | string | null = null;
  protected readonly view: V;
  private eL: eventLister | null = null;

  constructor(viewClass: ViewSource<V>) {
    super();
    this.view = createView(viewClass)!;
    this.hideOrShowBG(false);
    this.tip_bg.addChild(this.view);
    this.view.makeFullScreen();
    this.view.m_cbj.url = this.loadUIPng('common', 'cbj');
  }

  /** Where the text lies in. */
  protected abstract get page(): UIComponent & { readonly m_n42: UIRichText };

  override initEvent(): void {
    this.stopEvent();
    this.eL = eventLister.create(this);
    this.eL.addClick(this.view.m_btn_close, this.close);
    this.eL.addClick(this.view.m_n16, this.tapBeside);
  }

  override stopEvent(): void {
    eventLister.recycle(this.eL);
    this.eL = null;
  }

  /** A title takes the place of the row's own. */
  protected explain(id: number | string | null, title: string | null): void {
    const row = id === null ? undefined : LocalConfig.mExplain[id];
    this.explainId = id;
    this.write(title ?? row?.type ?? '', row?.Explain ?? '');
  }

  protected write(title: string, text: string): void {
    this.view.m_n14.text = title;
    this.page.m_n42.text = text;
    this.page.scrollPane?.scrollTop(false);
  }

  protected tapBeside(): void {
    this.close();
  }

  protected close(): void {
    this.stopEvent();
    this.hide();
  }
}
