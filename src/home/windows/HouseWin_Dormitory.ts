/*
 * Shows the dormitory's current level beside the next one, the costs of raising it and the
 * milestones along the way. One command, 12496, both asks for the level and raises it, and its
 * answer leads to setData, which redraws the window from HouseData and the config tables. The
 * order inside setData matters: the milestones are shown, then one is selected, and then markNext
 * looks for the selected one. The level shown last is kept, so that a raise can be told from a
 * first showing.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { Purse } from '@/core/player/Purse';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { projUtils } from '@/core/util/projUtils';
import { type UIComponent, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { playUISound } from '@/ui/widgets/uiSound';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import type { L_jiayuanxt_sushe_01 } from '../houseRows';
import { homePicture } from './homePictures';

const VIEW = view('jiayuanxitong2', 'qkuojian');
const LEVEL = view('jiayuanxitong2', 'dormitoryLevel');
const MILESTONE = view('jiayuanxitong2', 'milestone');
const COST = view('jiayuanxitong2', 'dormitoryCost');

/** The id of a level's row is so much higher. */
const FIRST_ROW = 100;
const LEVELS_PER_MILESTONE = 5;
const ASK = 0;
const RAISE = 1;
const RAISED = { id: 10301, time: 800, scale: 10_000 };
const NEAR = { id: 7104, x: -22, y: -22, key: 'susheNext' };
const PLAIN = '#e05b1a';
const BETTER = '#00cc33';
/** From the middle of a milestone to the left edge of the pointer under it. */
const POINTER = 11;

type Cost = readonly [item: number, need: number];

/** The dormitory: what its level allows, and what the next one costs. */
export class HouseWin_Dormitory extends GameWindowE<ShownBy<typeof VIEW>> {
  /** The level last shown; a higher one is celebrated. */
  private oldlv: number | null = null;
  private readonly levels: BoundList<L_jiayuanxt_sushe_01, ShownBy<typeof LEVEL>>;
  private readonly costs: BoundList<Cost, ShownBy<typeof COST>>;
  private readonly milestones: BoundList<L_jiayuanxt_sushe_01, ShownBy<typeof MILESTONE>>;

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    const pictures = { bg: 'dk1', scenery: 'bb1', costGround: 'bbq1', skillGround: 'bbq' } as const;
    comp.m_bg.url = homePicture(pictures.bg);
    comp.m_scenery.url = homePicture(pictures.scenery);
    comp.m_costGround.url = homePicture(pictures.costGround);
    comp.m_skillGround.url = homePicture(pictures.skillGround);
    comp.m_title.text = gettext('宿舍');
    comp.m_woodIcon.url = smallIcon(GConst.COIN_WOOD);
    comp.m_goldIcon.url = smallIcon(GConst.ITEM_COIN_FN);
    this.levels = new BoundList(comp.m_levels, LEVEL, this, { draw: this.drawLevel });
    this.costs = new BoundList<Cost, ShownBy<typeof COST>>(comp.m_costs, COST, this, {
      draw: this.drawCost,
      tap: this.showTip,
    });
    this.milestones = new BoundList(comp.m_milestones, MILESTONE, this, {
      draw: this.drawMilestone,
      tap: (_, __, index) => this.select(index),
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: comp } = this;
    const { smallGame } = GameService;
    eL.addServicCommand(Cmd.req_12496, this.get12496, smallGame);
    eL.addClick(comp.m_btn_close, () => HouseCom.I.close_houseWin_Dormitory());
    // Nothing changes locally at the click; a new level shows when the answer reaches get12496.
    eL.addClick(comp.m_btn_up, () => smallGame.req_12496(RAISE));
    smallGame.req_12496(ASK);
  }

  override stopEvent(): void {
    super.stopEvent();
    // Without this, a level gained while the window was closed would be celebrated when it is next
    // shown.
    this.oldlv = null;
  }

  setData(_given: unknown = null): void {
    const { _viewComp: comp } = this;
    const level = HouseData.I._12496_level();
    // The table also has a row for level 0, so the highest level is one less than its length: 21
    // rows mean level 20.
    const highest = HouseConfig.I.get_jiayuanxt_sushe_01_length() - 1;
    const row = HouseConfig.I.get_jiayuanxt_sushe_01_ById(FIRST_ROW + level);
    const next = HouseConfig.I.get_jiayuanxt_sushe_01_ById(FIRST_ROW + level + 1);
    const costs = costsOf(next);
    // At the highest level there is no next row; flatMap drops the undefined and a single row is
    // left.
    this.levels.show([row, next].flatMap((one) => one ?? []));
    comp.m_costGround.visible = costs.length > 0;
    this.costs.show(costs);
    comp.m_wood.text = String(next?.need ?? '');
    comp.m_gold.text = String(next?.jinbi ?? '');
    comp.m_house.url = homePicture(row?.icon ?? '');
    comp.m_progress.max = highest;
    comp.m_progress.value = level;
    comp.m_n14.visible = comp.m_price.visible = comp.m_btn_up.enabled = level < highest;
    comp.m_btn_up.text = level < highest ? gettext('扩建') : gettext('扩建完毕');
    this.milestones.show(HouseConfig.I.get_jiayuanxt_sushe_01_Text());
    // Picks the milestone the level is working towards: levels 1 to 5 give index 0, and level 6
    // gives ceil(1.2) - 1 = 1. Level 0 would give -1 and is held at 0.
    this.select(Math.max(0, Math.ceil(level / LEVELS_PER_MILESTONE) - 1));
    // Has to follow select, since it finds the milestone by the m_chosen flag set there.
    this.markNext(level);
    // On a first showing oldlv is null, so opening the window celebrates nothing. It is updated
    // after the comparison, or a raise could never be noticed.
    if (this.oldlv !== null && this.oldlv < level) this.celebrate();
    this.oldlv = level;
  }

  private get12496(): void {
    // The loop effect comes off first, and markNext puts it back if it still applies. Otherwise it
    // would go on shining on a milestone already reached.
    this.eL.removeEffect(NEAR.key);
    this.setData();
  }

  private celebrate(): void {
    const { m_scenery } = this._viewComp;
    const { id, time, scale } = RAISED;
    const [x, y] = [m_scenery.x + m_scenery.width / 2, m_scenery.y + m_scenery.height / 2];
    use('EffectManager').playOneUIEffect_anchor(this._viewComp, id, x, y, 0.5, 0.5, time, scale);
  }

  /** The next row tells in green what is better there. */
  private drawLevel(row: L_jiayuanxt_sushe_01, view: ShownBy<typeof LEVEL>, index: number): void {
    // The second row is compared with the current level's row at index 0. The first row has
    // nothing before it and stays in the plain colour.
    const before = index > 0 ? this.levels.items[0] : undefined;
    const level = Number(row.level);
    view.m_title.text = level === 0 ? gettext('初始值') : gettext('lv{0}', [level]);
    // The raw table values are compared, not the displayed text, so shown can be formatted freely,
    // as the bonus lines do.
    const value = (read: (one: L_jiayuanxt_sushe_01) => unknown, shown = String(read(row))) =>
      ColorConst.addUBBColor(shown, before && read(before) !== read(row) ? BETTER : PLAIN);
    const bonus = (read: (one: L_jiayuanxt_sushe_01) => readonly string[]) => {
      // The pair holds an item id and a share in hundredths of a percent: 250 reads as +2.5%.
      // Missing parts become 0.
      const [item = 0, share = 0] = read(row);
      const name = LocalConfig.getItemLInfo(item)?.name ?? '';
      return gettext('{0}收益加成:{1}', [name, value((one) => read(one)[1], `+${Number(share) / 100}%`)]);
    };
    view.m_text.text = [
      gettext('装饰数量上限:{0}', [value((one) => one.zsslsx)]),
      gettext('房屋数量上限:{0}', [value((one) => one.jzslsx)]),
      gettext('雕像数量上限:{0}', [value((one) => one.tsslsx)]),
      gettext('角色容纳上限:{0}', [value((one) => one.jsgs)]),
      bonus((one) => one.getJcGood0()),
      bonus((one) => one.getJcGood1()),
    ].join('\n');
  }

  private drawCost([item, need]: Cost, cell: ShownBy<typeof COST>): void {
    const held = Purse.getCoin(item);
    projUtils.kvl_commonItem(cell.m_item, item, need);
    // The amounts appear in the cell's own text below, so the item's text is blanked. With 50 held
    // and 80 needed that text is red; holding exactly 80 leaves it black.
    cell.m_item.m_txt.text = '';
    cell.m_text.text = ColorConst.addUBBColor(
      `${StringUtil.getShortFont(held)}/${StringUtil.getShortFont(need)}`,
      need > held ? '#FF0000' : '#000000',
    );
  }

  private showTip([entry, num]: Cost): void {
    playUISound('CLICK_GOODS_EFFECT');
    explain({ entry, num }, { besideWorn: true });
  }

  private drawMilestone({ level, ssjnicon }: L_jiayuanxt_sushe_01, view: ShownBy<typeof MILESTONE>): void {
    view.m_icon.url = homePicture(ssjnicon);
    view.m_icon.grayed = Number(level) > HouseData.I._12496_level();
  }

  private select(index: number): void {
    const { _viewComp: comp } = this;
    const row = this.milestones.items[index];
    // The flag is written on each milestone, so the earlier choice is cleared in the same pass.
    for (const i of this.milestones.items.keys()) this.milestones.rowAt(i)!.m_chosen.visible = i === index;
    const icon = this.milestones.rowAt(index);
    // Converts the icon's place in the list to the window's coordinates: a list at 20, an icon at
    // 100 and 60 wide give 20 + 100 + 30 - 11 = 139.
    if (icon) comp.m_pointer.x = comp.m_milestones.x + icon.x + icon.width / 2 - POINTER;
    // The index can lie beyond the table if that has fewer milestones than the level calls for. A
    // tip then names the index, and the texts keep their earlier content.
    if (!row) {
      projUtils.showTip(`${gettext('等级说明数据缺失:')}${index}`);
      return;
    }
    // ssjn holds the title and the text, parted by a semicolon; anything after a second semicolon
    // is not shown.
    const [title = '', text = ''] = row.ssjn.split(';');
    const isReached = HouseData.I._12496_level() >= Number(row.level);
    comp.m_skillTitle.text = title;
    comp.m_skillText.text = text;
    comp.m_ahead.visible = !isReached;
    comp.m_aheadText.text = gettext('lv{0}', [row.level]);
    comp.m_reached.visible = isReached;
  }

  /** The chosen milestone shines when it is only one level away. */
  private markNext(level: number): void {
    const index = this.milestones.items.findIndex((_, i) => this.milestones.rowAt(i)?.m_chosen.visible);
    const row: UIComponent | null = this.milestones.rowAt(index);
    const { id, x, y, key } = NEAR;
    // At level 4 with a chosen milestone of level 5 the difference is 1 and the effect runs; at
    // level 5 it is 0 and nothing shines.
    if (row && Number(this.milestones.items[index]!.level) - level === 1) this.eL.loopEffect(row, id, x, y, key);
  }
}

const smallIcon = (item: number): string => cacheCDN.icon_Group_40_mark(LocalConfig.getItemLInfo(item)?.displayid ?? 0);

/**
 * Keeps the amounts above 0, in this order. Without a row each amount becomes NaN and fails the
 * test, so at the highest level the list is empty and setData hides the ground behind it.
 */
const costsOf = (row: L_jiayuanxt_sushe_01 | undefined): Cost[] =>
  (
    [
      [GConst.COIN_WOOD, row?.need],
      [GConst.ITEM_COIN_FN, row?.jinbi],
      [GConst.COIN_RED_EQU, row?.hszbsp],
      [GConst.COIN_SYJH, row?.syjh],
    ] as const
  ).flatMap(([item, need]) => (Number(need) > 0 ? [[item, Number(need)] as const] : []));
