import { LocalConfig } from '@/config/archive/LocalConfig';
import type { UIButton, UIComponent, UIGraph, UIImage, UILoader, UIRichText, UIText } from '@/engine/ui';
import { createView, type ViewSource } from '../windows/createView';
import { TipBase } from '../windows/TipBase';

interface Board extends UIComponent {
  readonly m_n14: UIText;
  readonly m_n16: UIGraph;
  readonly m_cbj: UILoader;
  readonly m_btn_close: UIButton;
  readonly m_more: UIImage;
}

/** Where the text lies in. */
type Page = UIComponent & { readonly m_n42: UIRichText };

/** Base of the rules and explanations that the question marks open: a title and a text that scrolls. */
export abstract class Explanation<V extends Board> extends TipBase {
  protected explainId: number | string | null = null;
  protected readonly view: V;
  protected readonly page: Page;

  constructor(viewClass: ViewSource<V>, pageOf: (view: V) => Page) {
    super();
    this.view = createView(viewClass)!;
    this.page = pageOf(this.view);
    this.hideOrShowBG(false);
    this.tip_bg.addChild(this.view);
    this.view.makeFullScreen();
    this.page.onScroll(this.showMore, this);
    this.view.m_cbj.url = this.loadUIPng('common', 'cbj');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_btn_close, this.close);
    this.eL.addClick(this.view.m_n16, this.tapBeside);
  }

  /** A title takes the place of the row's own. */
  protected explain(id: number | string | null, title: string | null): void {
    const row = id === null ? undefined : LocalConfig.mExplain[id];
    if (id !== null && !row) console.error(`= > [Explanation] there is no explanation ${id}`);
    this.explainId = id;
    this.write(title ?? row?.type ?? '', row?.Explain ?? '');
  }

  protected write(title: string, text: string): void {
    this.view.m_n14.text = title;
    this.page.m_n42.text = text;
    this.page.scrollPane?.scrollTop(false);
    this.showMore();
  }

  /** An arrow tells that the text goes on below. */
  private showMore(): void {
    this.view.m_more.visible = !(this.page.scrollPane?.atBottom ?? true);
  }

  protected tapBeside(): void {
    this.close();
  }

  protected close(): void {
    this.stopEvent();
    this.hide();
  }
}
