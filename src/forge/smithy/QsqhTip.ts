/*
 * Fills a tip that explains a bonus of the worn equipment, either as one card or as a pair with
 * the current and the next tier. setData() lets describeBonus() work out the tiers, picks the
 * layout and passes each tier to fill(), which looks up the attributes and writes the lines. The
 * panel is built once per tip, so every call that finds a bonus sets visibility, texts and colours
 * afresh.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { AttributeType } from '@/core/attributes/AttributeType';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { placePanel } from '@/ui/dialogs/placePanel';
import { TipBase } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { BonusKind, type BonusTier, describeBonus } from './wholeBodyBonus';

const PANEL = view('common', 'qszb');

type Panel = ShownBy<typeof PANEL>;
type TierCard = Panel['m_single']['m_now'];

/**
 * The order has to match that of the lines in fill(), which pairs texts and lines by position.
 */
const textsOf = (card: TierCard) => [
  card.m_tier,
  card.m_life,
  card.m_attack,
  card.m_defence,
  card.m_special1,
  card.m_special2,
];

/**
 * Looks up the tier in the table of its kind, then the attributes to which the tier points. A
 * level without a tier gives a falsy result, which fill() shows as zeros.
 */
function bonusOf(kind: number, level: number) {
  const stove = LocalConfig.mStove;
  const tier =
    kind === BonusKind.DIVINE
      ? stove.getQsszInfo(level)
      : kind === BonusKind.TEMPER
        ? stove.getQsclInfo(level)
        : stove.getQsqhInfo(level);
  return tier && stove.getChuanshiInfo(tier.attribute);
}

/** Explains a bonus that all worn pieces give together. The parameter is the level that it describes. */
export class QsqhTip extends TipBase<Panel, number> {
  /**
   * Has to stay above usualColors, whose initialiser reads the texts of this panel and notes their
   * colours before setData() can change them.
   */
  private readonly panel = PANEL.createInstance();
  /** The texts that turn green at the last tier, with their usual colours. */
  private readonly usualColors = [this.panel.m_single.m_heading, ...textsOf(this.panel.m_single.m_now)].map(
    (text) => [text, text.color] as const,
  );

  constructor() {
    super();
    const { panel, tip_bg: ground } = this;
    ground.addChild(panel);
    placePanel(panel);
    panel.m_single.m_now.m_bg.url = panel.m_pair.m_now.m_bg.url = this.loadUI('common', 'jiahceng2.png');
    panel.m_pair.m_next.m_bg.url = this.loadUI('common', 'jiahceng1.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.tip_bg, this.close);
  }

  /** `state` is 1 once the bonus is active; see `describeBonus` for the rest. */
  setData(state: number, kind: number, level: number, value: number): void {
    this.params = level;
    // Without a description the method stops here, and the panel keeps what it showed before.
    const shown = describeBonus(state === 1, kind, level, value);
    if (!shown) return;
    const { m_single: single, m_pair: pair } = this.panel;
    const { heading, now, next, isLast } = shown;
    // The pair needs a next tier. Without one, the current tier stands alone in the single layout.
    const layout = next ? pair : single;
    single.visible = !next;
    pair.visible = Boolean(next);
    layout.m_heading.text = heading;
    this.fill(layout.m_now, kind, now, !next);
    if (next) this.fill(pair.m_next, kind, next, false);
    // The usual colours are written back as well, or a tip once shown for the last tier would stay
    // green for a lower one.
    for (const [text, usual] of this.usualColors) text.color = isLast ? ColorConst.G : usual;
  }

  private fill(card: TierCard, kind: number, { level, line }: BonusTier, isAlone: boolean): void {
    const bonus = bonusOf(kind, level);
    const { maxhp = 0, maxdc = 0, maxdef = 0 } = bonus ?? {};
    // The lone card puts a space before the plus sign, and the cards of a pair don't.
    const basics = isAlone
      ? [gettext('生命 +{0}', maxhp), gettext('攻击 +{0}', maxdc), gettext('防御 +{0}', maxdef)]
      : [gettext('生命+{0}', maxhp), gettext('攻击+{0}', maxdc), gettext('防御+{0}', maxdef)];
    // The tier line and three basic values take the first four texts, which leaves two for special
    // attributes. With one special attribute the sixth text is emptied; a third one would not be
    // shown.
    const lines = [line, ...basics, ...(bonus ? AttributeType.getTeShuAtt(bonus) : [])];
    for (const [i, text] of textsOf(card).entries()) text.text = lines[i] ?? '';
  }

  private close(): void {
    this.stopEvent();
    this.hide();
  }
}
