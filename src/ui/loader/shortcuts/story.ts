import { App } from '@/core/App';
import type { Callback } from '@/engine/events';
import { UIRoot } from '@/engine/ui';
import { clearNotch, isTopRowMoved, TOP_ROW_SHIFT } from '../../widgets/clearNotch';
import { destroys, hides, opens, shows } from './shortcut';

const { FUI_LAYER_SORT_5, FUI_LAYER_SORT_6, FUI_LAYER_TIPS, FUI_LAYER_ALERT, FUI_LAYER_LOADING } = App;

/** Guides and windows of the campaign and of a newcomer's first minutes. */
export const story = {
  /** Explains a feature in pictures; the callback comes when the guide is over. */
  setGuide: opens({
    window: 'GuideWin',
    order: FUI_LAYER_ALERT,
    calls: ['initEvent', 'showGuide', 'show'],
    zoomsAgain: true,
    args: (id: number, callback: Callback | null = null, owner: object | null = null) => [id, callback, owner],
  }),
  hideGuide: hides('GuideWin'),
  isGuideing: shows('GuideWin'),
  openGuidControlPanel: opens({ window: 'GuidControlWin', order: FUI_LAYER_ALERT, calls: ['initEvent', 'show'] }),
  hideGuidControlPanel: destroys('GuidControlWin'),

  /** Where a new player makes the role. */
  openingNewCreatRole: opens({ window: 'NewCreatRoleWin', order: FUI_LAYER_LOADING, calls: ['show'] }),
  hideCreatRole: destroys('NewCreatRoleWin'),
  showSkipNoviceButton: opens({
    window: 'SkipTheNoviceButton',
    order: FUI_LAYER_ALERT,
    calls: ['stopEvent', 'initEvent', 'show'],
    made: (window) => {
      window.setXY(UIRoot.inst.width - window.width - 30, 30);
      window.relations = ['right'];
      // Keeps its place between the boss's bar and the minimap.
      clearNotch([window], TOP_ROW_SHIFT, isTopRowMoved);
    },
    once: true,
  }),
  hideSkipNoviceButton: destroys('SkipTheNoviceButton'),
  hideSkipNoviceWin: destroys('SkipTheNoviceWindow'),
  hideFog_open_eye: destroys('BackFogOpenEye'),

  /** The campaign screen, the card of a chapter, and the banner of a chapter that is won. */
  showZhanyiUi: opens({ window: 'ZhanYiUi', order: FUI_LAYER_SORT_5, calls: ['initEvent', 'show'] }),
  hideZhanyiUi: destroys('ZhanYiUi'),
  showZhanyiUiTip: opens({
    window: 'ZhanYiUiTip',
    order: FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
  }),
  hideZhanyiUiTip: destroys('ZhanYiUiTip'),
  showZhanyiSuccessWin: opens({ window: 'ZhanyiSuccessWin', order: FUI_LAYER_SORT_6, calls: ['initEvent', 'show'] }),
  hideZhanyiSuccessWin: hides('ZhanyiSuccessWin'),
  showZhanyiEventTip: opens({
    window: 'ZhanyiEventTip',
    order: FUI_LAYER_ALERT,
    calls: ['initEvent', 'setData', 'show'],
    sound: true,
  }),
  hideZhanyiEventTip: hides('ZhanyiEventTip'),
};
