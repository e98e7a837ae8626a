/*
 * Shows a popup with a list of abyss layers and, for the selected one, its description, depth,
 * drops and map details. setData must be given the layer the player is looking at and the highest
 * cleared floor; it chooses which rows to list, then shows that layer. A tap on an entry goes
 * through the same showLayer, which rebuilds all the lines.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AbyssLayerRow } from '@/config/tables/WuGuangConfig';
import { App } from '@/core/App';
import { moduleLoader } from '@/core/openModule';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { PACKAGE } from '../abyssData';
import { floorsOf } from '../abyssRules';

const VIEW = view(PACKAGE, 'st_ty');
const ENTRY = view(PACKAGE, 'layerEntry');
const LINE = view(PACKAGE, 'layerLine');
const LAYERS = 4;
const EXPLANATION = 301;

interface Line {
  text: string;
  isLink?: boolean;
}

/** A line is plain text, or "flag;text" where flag 1 makes it a link. */
const linesOf = (cell: string): Line[] =>
  String(cell)
    .split('|')
    .map((line) => {
      // The cell "a|1;b" gives the plain line a and the link b. Anything after a second semicolon
      // is dropped.
      const [flag, text] = line.split(';');
      return text === undefined ? { text: line } : { text, isLink: Number(flag) === 1 };
    });
const heading = (text: string): Line => ({ text: `[color=#ffd873]${text}[/color]` });

/** Tells of the layers of the abyss. The last one keeps its secret until the one above it is cleared. */
export class WuGuangShenYuan_Layer extends PopUpWin<ShownBy<typeof VIEW>> {
  /**
   * This initialiser runs after super() has returned, so the base class must have built _viewComp
   * by then.
   */
  private readonly entries = new BoundList<AbyssLayerRow, ShownBy<typeof ENTRY>>(this._viewComp.m_n7, ENTRY, this, {
    draw: (layer, entry, index) => {
      entry.m_picture.url = this.getUI(`num${index + 1}.png`);
      entry.m_name.text = layer.cjname;
    },
    tap: this.showLayer,
  });
  private readonly lines = new BoundList<Line, ShownBy<typeof LINE>>(this._viewComp.m_n32, LINE, this, {
    draw: ({ text, isLink }, line) => {
      line.m_text.text = isLink ? `[color=#7fd8ff][u]${text}[/u][/color]` : text;
      // Long text makes the line taller, short text leaves it as high as m_n24. The text has to be
      // set first, as its height is read here.
      line.height = Math.max(line.m_n24.height, line.m_text.height);
      line.m_n24.visible = !!isLink;
    },
    taps: { m_n24: () => moduleLoader().showExplaint(EXPLANATION) },
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this.packageName = PACKAGE;
    this._viewComp.m_bg_tc.url = this.getUI('bg_tc.png');
    this.closeBy(this._viewComp.m_n2, this._viewComp.m_n28);
  }

  setData(current: AbyssLayerRow, highest: number): void {
    const all = LocalConfig.mWuGuang.getLayerData();
    const upper = all.slice(0, LAYERS - 1);
    // The fourth place opens once the last floor of the third layer is cleared. If there are no
    // upper rows, the current layer's own last floor is used.
    const isRevealed = highest >= floorsOf(upper.at(-1) ?? current)[1];
    // Index 3 holds the row shown once revealed, index 4 the one that stands in its place until
    // then.
    const last = all[isRevealed ? LAYERS - 1 : LAYERS];
    this._viewComp.m_n3.text = gettext('当前层级:[color=#64f3aa]{0}[/color]', current.cjname);
    this.entries.show(last ? [...upper, last] : upper);
    // The search is by identity, so a current layer that isn't among the listed rows gives -1 and
    // selects nothing.
    this.entries.list.selectedIndex = this.entries.items.indexOf(current);
    this.showLayer(current);
  }

  private showLayer(layer: AbyssLayerRow): void {
    const { m_num1: picture, m_n10: title, m_n11: name } = this._viewComp;
    // Pictures go up to num4.png, so a row with id 5 shares the picture of the fourth layer.
    picture.url = this.getUI(`num${Math.min(layer.id, LAYERS)}.png`);
    title.text = `[color=#FFFFFF]${layer.idname}[/color]`;
    name.text = layer.cjname;
    this.lines.show([
      { text: layer.jieshao },
      heading(gettext('深渊层数：')),
      { text: `·[color=#ff7a7a]${layer.text}[/color]` },
      heading(gettext('可掉落：')),
      ...linesOf(layer.diaoluo),
      heading(gettext('地图细节：')),
      ...linesOf(layer.ditutext),
    ]);
  }
}
