import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIComponent, view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

const VIEW = view('dafuweng', 'coinInfo');
/** The part of the panel that lies left of the currency's middle. */
const LEFT = 0.68;
const TOP = 82;

/** Tells what a currency is for and where it is had, below its entry in the bar. */
export class CoinInfo {
  constructor(
    private readonly panel: ShownBy<typeof VIEW>,
    private readonly screen: UIComponent,
  ) {}

  /** A tap on any currency hides an open panel. */
  toggle(item: number, entry: UIComponent): void {
    const { panel, screen } = this;
    panel.visible = !panel.visible;
    const row = LocalConfig.getItemLInfo(item);
    if (!panel.visible || !row) return;
    panel.m_n1.text = String(row.desc ?? '');
    panel.m_n2.text = gettext('[{0}]获取方式:', row.name);
    panel.m_n4.text = String(row.desc3 ?? '');
    const left = screen.toLocal({ x: entry.width / 2, y: 0 }, entry).x - LEFT * panel.width;
    panel.setXY(Math.max(0, Math.min(screen.width - panel.width, left)), TOP);
  }

  hide(): void {
    this.panel.visible = false;
  }
}
