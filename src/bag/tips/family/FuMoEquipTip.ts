/*
 * Shows a piece's base attributes at once and adds its enchant and suit blocks when the server's
 * list of enchanted pieces arrives. initEvent sends the request; get2883 stores the list and calls
 * setFuMoAttr with the type that getFuMoType has kept, so that type must be set before the answer.
 * The list decides how many pieces of the family count towards the suit.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { AType1 } from '@/core/attributes/AType1';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { baseLines, type TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { enchantTexts } from './enchantTexts';
import { FamilyTip, type Header, requirementText } from './FamilyTip';
import { writeBlock } from './lines';

const VIEW = view('Tips', 'tip_djzb_fm');
/** The ids of the first family; those of the three others follow them. */
const FIRST = {
  type: 50,
  enchantRow: 5_000_001,
  twoRow: 5_100_001,
  fourRow: 5_200_001,
  sixIcon: 1011,
  eightIcon: 1015,
};

/** The name and the value of a row's percentage bonus; empty for a missing row or an attribute without a name. */
function bonusOf(id: number): string[] {
  // The text is split at its colon into name and value; without a text the list has length 0,
  // which setFuMoAttr tests to blank a tier.
  const text = AType1.getAttrNameAndValue(String(LocalConfig.mStove.attrData[id]?.shuxing_type ?? ''));
  return text ? text.split(':') : [];
}

/** Enchanted equipment, with the suit of its enchant family. */
export class FuMoEquipTip extends FamilyTip<ShownBy<typeof VIEW>> {
  private enchantType = 0;
  /** The family index of each enchanted piece of the player. */
  private enchanted: readonly unknown[] = [];

  constructor() {
    super(VIEW, {});
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqFumoInfo1, this.get2883, GameService.gonghui);
    GameService.gonghui.reqFumoInfo1();
  }

  /**
   * Drops the list on closing, so that the next piece is not counted against an old answer.
   */
  override clear(): void {
    super.clear();
    this.enchanted = [];
  }

  /**
   * Keeps the type for get2883, whose answer does not supply it, and returns the same value to the
   * caller.
   */
  getFuMoType(type: number): number {
    return (this.enchantType = type);
  }

  /**
   * An answer that is not a list counts as no enchanted pieces.
   */
  get2883(list: unknown): void {
    this.enchanted = Array.isArray(list) ? list : [];
    this.setFuMoAttr(this.enchantType);
  }

  setFuMoAttr(type: number): void {
    // Type 52 gives family 2, hence the rows 5000003, 5100003 and 5200003 and the icons k1013 and
    // k1017.
    const family = type - FIRST.type;
    const count = this.enchanted.filter((one) => Number(one) === family).length;
    const [two, four] = [bonusOf(FIRST.twoRow + family), bonusOf(FIRST.fourRow + family)];
    const texts = enchantTexts(count, two, four)[family];
    // For a type without texts the blocks stay hidden, as showBlocks left them.
    if (!texts) return;
    const { m_enchant: enchant, m_suit: suit } = this.view;
    const added = LocalConfig.mStove.attrData[FIRST.enchantRow + family];
    enchant.m_title.text = texts.title;
    writeBlock(enchant, [
      gettext('攻击：{0}', added?.maxdc ?? 0),
      gettext('防御：{0}', added?.maxdef ?? 0),
      gettext('生命：{0}', added?.maxhp ?? 0),
      bonusOf(FIRST.enchantRow + family).join('：'),
    ]);
    suit.m_title.text = texts.suit;
    // A tier whose row yields no bonus stays blank, whatever the count.
    suit.m_two.text = two.length ? texts.two : '';
    suit.m_four.text = four.length ? texts.four : '';
    suit.m_six.text = texts.six;
    suit.m_six_desc.text = texts.art;
    suit.m_six_icon.url = UrlManager.getSkillIcon(`k${FIRST.sixIcon + family}`);
    suit.m_eight.text = texts.eight;
    suit.m_eight_desc.text = gettext('四魂之玉为可成长技能，激活后吸生属性达到特定条件，人物属性即可获得成长！');
    suit.m_eight_icon.url = UrlManager.getSkillIcon(`k${FIRST.eightIcon + family}`);
    this.showEnchant(true);
  }

  protected header({ quality }: TipItem, row: L_Item): Header {
    return {
      title: row.getUbbName(quality),
      quality: row.getUbbQuanlitColor(quality),
      requirement: requirementText(row) || gettext('{0}级', 0),
      score: gettext('评分:{0}', row.getFight(quality)),
    };
  }

  /** The enchant blocks stay hidden until the answer: they would show those of the item before. */
  protected showBlocks(item: TipItem, row: L_Item): void {
    writeBlock(this.view.m_base, baseLines(row, item.quality));
    this.showEnchant(false);
  }

  /**
   * Visibility is set before stacking because stack skips hidden blocks; while both are hidden,
   * the board fits the base block alone.
   */
  private showEnchant(visible: boolean): void {
    const { m_base, m_enchant, m_suit } = this.view;
    m_enchant.visible = m_suit.visible = visible;
    this.stack(m_base, m_enchant, m_suit);
  }
}
