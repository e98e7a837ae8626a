/*
 * Shows the goods that a plot line gives and claims them when either button is tapped. `setData`
 * has to come before the tap, because `claim` reads the line's id and its successor from there.
 * Claiming closes the pop-up, sends the request that fits the map, and raises the event that makes
 * the plot go on.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PlotLineRow } from '@/config/tables/copyRows';
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { UIRoot, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { bySex, rewardsOf } from './lineText';
import { PLOT_PACKAGE } from './views';

const VIEW = view('juqing', 'jiangli_tc');
const CELL = view('juqing', 'rewardCell');
const GOODS_SOUND = 'ui15';

type Reward = ReturnType<typeof rewardsOf>[number];

/** What a line of a dungeon plot gives. Either button claims it. */
export class JuqingRewardTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private line!: PlotLineRow;
  private readonly rewards = new BoundList<Reward, ShownBy<typeof CELL>>(this._viewComp.m_list, CELL, this, {
    draw: ({ goodsid, num }, cell) => {
      fillCell(cell.m_n4, goodsid, { text: num });
      cell.m_txt_name.text = LocalConfig.getItemLInfo(goodsid)?.name ?? '';
    },
    tap: this.explain,
  });

  constructor() {
    super(VIEW, App.FUI_LAYER_LOADING);
    this._viewComp.m_bg.url = this.loadUI(PLOT_PACKAGE, 'tc.png');
  }

  setData(line: PlotLineRow): void {
    this.line = line;
    // The reward column is picked by the player's sex, so the same line can show different goods.
    this.rewards.show(rewardsOf(bySex(line, 'reward')));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_qd, this.claim);
    this.eL.addClick(this._viewComp.m_btn_close, this.claim);
  }

  private explain({ goodsid, num }: Reward): void {
    use('GameSoundManager').I.playByNoBusy(GOODS_SOUND);
    // `explain` is not asked for its window; the tip is found as whatever is in the window list
    // afterwards but was not there before.
    const before = UIRoot.inst.windows;
    explain({ entry: goodsid, num });
    // Bring the item tip to the front: its layer lies below this pop-up's.
    for (const tip of UIRoot.inst.windows.filter((window) => !before.includes(window))) {
      tip.sortingOrder = this.sortingOrder;
      tip.bringToFront();
    }
  }

  /** The claim goes out before the next line, which may end the plot or bring another reward. */
  private claim(): void {
    const { id, next } = this.line;
    const { scene, zhanyi, copy } = GameService;
    this.close();
    // The novice map has its own request and its own event; every other map uses the dungeon pair.
    // `JuqingWindow` listens to both events, so the plot goes on either way.
    if (Number(scene.mapType) === use('StoryEvent').isXinShouMap) {
      zhanyi.req12396(id, 0);
      GEvent.event.notifyEvent(GEvent.TRIGGER_PLOT, next);
    } else {
      copy.req12322(id);
      GEvent.event.notifyEvent(GEvent.TRIGGER_PLOT_EVENT, next);
    }
  }
}
