/*
 * Sets up the line-up window for the endless mode and redraws its parts as endless data comes in.
 * While being set up, it locks the enter button and hides the tool bar. Once its listeners are in
 * place, it sends three requests, so no answer can come before something listens for it. After
 * that the events drive the screen: level data fills the title, status data unlocks the button and
 * lets the wounds be drawn, and goods data shows the tool bar. The tool view and the blessing tip
 * belong to the shared EndlessCommon object, so they are closed when the panel stops.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import { PACKAGE } from '../views';
import { ModePanel } from './ModePanel';

const CELL = view(PACKAGE, 'tool');
const TIP_OFFSET = [-100, 36] as const;

type Tool = { entry: number; num: number; num_temp: number } | null;

/**
 * Adds the two counts of a tool, taking a missing one as 0: num 2 with num_temp 1 gives 3, and num
 * 2 alone gives 2.
 */
const countOf = ({ num, num_temp }: NonNullable<Tool>): number => Number(num ?? 0) + Number(num_temp ?? 0);

/** The endless mode: the characters' wounds, the tool bar and the blessing points. */
export class EndlessPanel extends ModePanel {
  private readonly tools = new BoundList<Tool, ShownBy<typeof CELL>>(this.panel.m_n52, CELL, this, {
    draw: this.drawTool,
    // A filled cell explains its tool with the summed count; an empty one opens the goods view for
    // its own position.
    tap: (tool, _cell, index) => {
      if (tool) explain({ entry: tool.entry, num: countOf(tool) });
      else use('EndlessCommon').I.showGoodsView(index);
    },
  });

  setUp(): string {
    const { m_n53: toolBar, m_n50: blessing, m_n49: points } = this.panel;
    // Held until onStatus, so the player can't enter before the first status data is here.
    this.host.entry.lock('status', true);
    this.describe(undefined);
    toolBar.visible = false;
    blessing.visible = true;
    points.text = String(LocalConfig.mEndless.getCfdTotal());
    return this.host.pictures.loadUIPng('wujin', 'bg_1');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { endless, myDetail } = GameService;
    const { m_n60: bagButton, m_n61: blessingButton } = this.panel;
    eL.addClick(bagButton, () => use('EndlessCommon').I.showGoodsView(0));
    eL.addClick(blessingButton, this.showBlessing);
    eL.addNotifyEvent(GEvent.ENDLESS_LEVELINFO, this.drawTitle);
    eL.addNotifyEvent(GEvent.ENDLESS_PREINFO, this.onStatus);
    for (const event of [GEvent.ENDLESS_GOODSINFO, GEvent.ENDLESS_GOODSUP, GEvent.ENDLESS_GOODSDOWN]) {
      eL.addNotifyEvent(event, this.drawTools);
    }
    eL.addServicCommand(Cmd.reqMyDetail, this.get1400, myDetail);
    eL.atStop(() => {
      const common = use('EndlessCommon').I;
      common.hideGoodsView();
      common.destroyEMBTip();
    });
    endless.reqLevelInfo();
    endless.reqPreInfo();
    endless.reqGoodsInfo();
  }

  protected override refresh(): void {
    this.drawBars('endless');
  }

  /**
   * A level that the configuration doesn't know gets a message in place of its name; a missing
   * `select` is looked up as 0.
   */
  private drawTitle({ select = 0 }: AnswerOf<12450>): void {
    const level = LocalConfig.mEndless.getWujinDataById(select);
    this.panel.m_n3.text = level ? gettext('进入{0}', level.name) : gettext('没找到这层信息');
  }

  private onStatus(): void {
    // From here on updatePlayingData redraws the bars too; before this it does nothing.
    this.isInit = true;
    this.host.entry.lock('status', false);
    this.refresh();
  }

  private get1400(): void {
    GameService.endless.reqGoodsInfo();
    use('EndlessCommon').I.hideEMBTip();
  }

  private drawTools(): void {
    const { endless } = GameService;
    this.panel.m_n53.visible = true;
    // Positions without goods become null, so they still get a cell: a length of 3 with goods only
    // at index 0 gives one tool and two empty cells.
    this.tools.show(Array.from({ length: endless.getToolLength() }, (_, i) => endless.getToolGoodsByIndex(i) ?? null));
  }

  private drawTool(tool: Tool, { m_y1: icon, m_n5: count, m_n6: emptyMark }: ShownBy<typeof CELL>): void {
    // A tool without a configuration row keeps its count but has no picture; the empty mark
    // depends on the tool alone.
    const row = tool && LocalConfig.getItemLInfo(tool.entry);
    icon.visible = count.visible = tool !== null;
    emptyMark.visible = tool === null;
    icon.url = row ? this.host.pictures.loadMiddleIcon(row.displayid) : '';
    count.text = tool ? String(countOf(tool)) : '';
  }

  private showBlessing(): void {
    const level = GameService.endless.getOverviewData()?.select;
    // Compared with undefined, so that a level of 0 still opens the tip.
    if (level === undefined) return;
    // The tip is placed in root coordinates: a mark at 300, 200 puts it at 200, 236.
    const { x, y } = this.panel.m_n48.localToRoot(0, 0);
    use('EndlessCommon').I.showEMBTipMain(Number(level), x + TIP_OFFSET[0], y + TIP_OFFSET[1]);
  }
}
