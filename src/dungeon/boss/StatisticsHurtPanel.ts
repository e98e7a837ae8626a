/*
 * Lists the entries of `Calculatedamage.arrHurt` in a small HUD window, one row with a bar, a text
 * and a portrait for each. `setData` keeps the boss's full life, sizes the window to the table and
 * hands the entries to the bound list, which draws them through `drawRow`. `maxhp` is the state
 * that the two share, so it is set before the rows are shown.
 */
import { view } from '@/engine/ui';
import type { Info_SceneMonster } from '@/scene/records/Info_SceneMonster';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { damageShare, shortDamage } from './bossRules';
import { Calculatedamage, FirstIndex, type HurtRow } from './Calculatedamage';
import { HudPanel } from './HudPanel';

const VIEW = view('guaiwuxuetiao_sg', 'hp_xq');
const ROW = view('guaiwuxuetiao_sg', 'hurtRow');
const ROW_HEIGHT = 37;
const MARGINS = 30;
const LEADER = FirstIndex.character + 1;
const SUPPORTS = [FirstIndex.character + 2, FirstIndex.character + 3];

/** What each member of the party has dealt, against the life of the boss. */
export class StatisticsHurtPanel extends HudPanel<ShownBy<typeof VIEW>> {
  private readonly rows = new BoundList(this._viewComp.m_n4, ROW, this, { draw: this.drawRow });
  private maxhp = 0;

  constructor() {
    super(VIEW);
  }

  setData(boss: object): void {
    const table = Calculatedamage.arrHurt;
    if (!table) return;
    const { m_n1: ground, m_n4: list } = this._viewComp;
    this.maxhp = (boss as Info_SceneMonster).maxhp;
    // Three entries give a list of 3 * 37 = 111 and a ground of 141.
    list.height = ROW_HEIGHT * table.length;
    ground.height = list.height + MARGINS;
    this.rows.show(table);
  }

  private drawRow({ index, id, name, hurt }: HurtRow, { m_n3: bar, m_n5: portrait }: ShownBy<typeof ROW>): void {
    const { m_n2: nameText, m_n3: valueText, m_bar: leaderFill, m_bar2: supportFill, m_bar3: otherFill } = bar;
    const { maxhp } = this;
    bar.max = maxhp;
    // The bar stops at full life, while the text below still gets the uncapped damage.
    bar.value = Math.min(hurt, maxhp);
    nameText.text = name;
    valueText.text = `${shortDamage(hurt)} (${damageShare(hurt, maxhp)})`;
    portrait.url = this.loadUIPng('kaizhanxitong', `${index < FirstIndex.pet ? 'renwut' : 'zhst'}${id}`);
    leaderFill.visible = index === LEADER;
    supportFill.visible = SUPPORTS.includes(index);
    otherFill.visible = !leaderFill.visible && !supportFill.visible;
    // Rounded to hundredths: 333 of 1000 gives 0.33. Without a positive `maxhp` the scale is 0,
    // which avoids a division by zero.
    supportFill.scale.x = otherFill.scale.x = maxhp > 0 ? Math.round((100 * bar.value) / maxhp) / 100 : 0;
  }
}
