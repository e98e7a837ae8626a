/*
 * Shows a suit item as three stacked blocks: base values, the suit's bonuses with their activation
 * states, and the affix. Two fields of the item lead to the tables: t1 finds the suit and t2 the
 * affix, and both the header and the blocks look them up through the same two helpers. Either may
 * be absent; the title then drops that prefix, the suit block is hidden, and the affix block says
 * there is none. The blocks are filled first and stacked last.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { L_Item } from '@/config/tables/L_Item';
import { AttributeType } from '@/core/attributes/AttributeType';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { TipItem } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows/createView';
import { FamilyTip, gradeText, type Header } from './FamilyTip';
import { linesOf, writeBlock, writeLines } from './lines';

const VIEW = view('Tips', 'tip_taozhuang');

const suitOf = ({ t1 = 0 }: TipItem) => LocalConfig.mSuitBefore[t1];
/**
 * Zero means no affix, so the table is asked only for a positive t2.
 */
const affixOf = ({ t2 = 0 }: TipItem) => (t2 > 0 ? LocalConfig.mSuitAfter.getItem(t2) : undefined);

/** Equipment of a suit that activates at 2, 4 and 5 worn pieces, with its affix. */
export class SuitTip extends FamilyTip<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW, { itemEffect: true });
  }

  protected header(item: TipItem, row: L_Item): Header {
    const prefixes = [suitOf(item), affixOf(item)].flatMap((one) =>
      one ? [ColorConst.addUbbQuanlityColor(one.name, one.quality)] : [],
    );
    // The need-level type is an index into the list below: type 2 with value 3 yields the rebirth
    // text with 3. Type 0 shows level 0 whatever the value is, and a type outside the list gives
    // an empty requirement.
    const value = row.getNeedlevelValue();
    const requirements = [
      gettext('{0}级', 0),
      gettext('等级达到{0}级', value),
      gettext('转生达到{0}转', value),
      gettext('常规装备累计达到{0}阶', value),
    ];
    return {
      title: [...prefixes, row.getUbbName(item.quality)].join(' '),
      quality: row.getUbbQuanlitColor(item.quality),
      requirement: requirements[row.getNeedlevelType()] ?? '',
      grade: gradeText(row),
      score: gettext('评分:{0}', row.getFight(item.quality, item.t2)),
    };
  }

  protected showBlocks(item: TipItem, row: L_Item): void {
    const { m_base, m_suit, m_affix } = this.view;
    const { quality } = item;
    writeBlock(m_base, [
      gettext('攻击：{0}-{1}', [row.getMinDc(quality), row.getMaxDc(quality)]),
      gettext('防御：{0}-{1}', [row.getMinDef(quality), row.getMaxDef(quality)]),
      gettext('生命值：{0}', row.getAddhp(quality)),
    ]);
    this.showSuit(item);
    const affix = affixOf(item);
    m_affix.m_label.text = affix
      ? ColorConst.addUbbQuanlityColor(ColorConst.kuohao4(affix.name), affix.quality)
      : gettext('无');
    m_affix.m_values.text = affix ? affixValues(affix) : '';
    // Stacking comes last because writeBlock changes the height of m_base and showSuit decides
    // whether m_suit is visible.
    this.stack(m_base, m_suit, m_affix);
  }

  private showSuit(item: TipItem): void {
    const block = this.view.m_suit;
    const suit = suitOf(item);
    // Visibility is set on both paths, so a block hidden for one item comes back for the next one
    // that has a suit.
    block.visible = suit !== undefined;
    if (!suit) return;
    const worn = GameService.bag.getSuitWearingCount(suit.id);
    block.m_title.text = ColorConst.kuohao2(gettext('{0}套装', suit.name));
    block.m_two.text = gettext('两件：提高{0}', bonusText(suit.Effect1));
    block.m_four.text = gettext('四件：提高{0}', bonusText(suit.Effect2));
    const thresholds = [
      [2, gettext('{0}/2 未激活', worn)],
      [4, gettext('{0}/4 未激活', worn)],
      [5, gettext('{0}/5 未激活', worn)],
    ] as const;
    // An active state shows the threshold on both sides, not the worn count. With 4 worn pieces
    // the states read 2/2 and 4/4 as active, and 4/5 as inactive.
    const states = thresholds.map(([needed, inactive]) =>
      worn >= needed
        ? { text: ColorConst.kuohao3(gettext('{0}/{0} 已激活', needed)), color: ColorConst.G }
        : { text: ColorConst.kuohao3(inactive), color: ColorConst.H },
    );
    writeLines(linesOf(block, 'state'), states);
  }
}

/** Tables separate the id from the value in either way. */
function bonusText(effect: string): string {
  // Both '3|50' and '3;50' give id 3 and value 50. String() lets a cell that holds a bare number
  // through, whose value then counts as 0.
  const [id = 0, value = 0] = String(effect).split(/[|;]/);
  return AttributeType.getTypeAttr(id, value);
}

function affixValues(affix: NonNullable<ReturnType<typeof affixOf>>): string {
  const { mindc, maxdc, mindef, maxdef, maxhp, blood, ignore_attack, crit, crit_hurt, huihun } = affix;
  const present = (texts: [value: number, text: string][]) =>
    texts.filter(([value]) => value > 0).map(([, text]) => text);
  // Only the first of these that is positive is shown, so their order is a priority: an affix with
  // both attack and hit points shows the attack. Testing mindc || maxdc keeps a range such as 0 -
  // 12.
  const [main = ''] = present([
    [mindc || maxdc, gettext('攻击：{0} - {1}', [mindc, maxdc])],
    [mindef || maxdef, gettext('防御：{0} - {1}', [mindef, maxdef])],
    [maxhp, gettext('生命值：{0}', maxhp)],
    [blood, gettext('吸生：{0}', blood)],
    [ignore_attack, gettext('纯粹攻击：{0}', ignore_attack)],
  ]);
  // Unlike the main value, all of these that are positive are shown. Crit is stored in hundredths
  // of a percent, so 250 reads 2.5%.
  const further = present([
    [crit, gettext('暴击：{0}% ', crit / 100)],
    [crit_hurt, gettext('暴击伤害：{0}', crit_hurt)],
    [huihun, gettext('生命恢复：{0}', huihun)],
  ]);
  return main + further.join('');
}
