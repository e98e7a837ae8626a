import { DefConst } from '@/core/const/DefConst';
import { OtherUtil } from '@/core/OtherUtil';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { BOTTOM_ITEM, townOf } from '../hubView';
import type { NewMainCity } from '../NewMainCity';
import { type BarEntrance, BOTTOM_BAR, follow, SPOTS, type Spot } from './entrances';
import { drawBarItem } from './LeftBar';
import { sndBottomClick } from './sounds';

/** The bottom bar, and the taps on buildings, doors and single buttons. */
export class HubButtons {
  private readonly bar;

  constructor(private readonly hub: NewMainCity) {
    const handlers = { draw: drawBarItem, tap: this.clickBtnHandler };
    this.bar = new BoundList(hub.view.m_baseSystem.m_list, BOTTOM_ITEM, this, handlers);
    this.bar.show(BOTTOM_BAR.filter(({ id }) => id !== DefConst.MATERIAL_BTN || !OtherUtil.isHidePay()));
  }

  /** Null when the bar has no such button. */
  bottomItem(name: string): UIComponent | null {
    const index = this.bar.items.findIndex((one) => one.name === name);
    return index < 0 ? null : this.bar.rowAt(index);
  }

  listenToTaps(): void {
    const { view } = this.hub;
    for (const spot of Object.values<Spot>(SPOTS)) {
      spot.target(view, townOf(view)).onClick((touch: TouchInfo) => this.clickHandler(spot, touch));
    }
  }

  /** Puts away what the last tap has left. It comes before an action, which may show the finger anew. */
  cleanSomething(): void {
    this.hub.fingers.removeFinger();
    this.hub.portrait.stopTipPlay();
  }

  private clickBtnHandler(entrance: BarEntrance): void {
    this.cleanSomething();
    sndBottomClick();
    follow(entrance, this.hub);
  }

  private clickHandler(spot: Spot, touch: TouchInfo): void {
    touch.stopPropagation();
    spot.sound?.();
    if (!spot.keepsTips) {
      this.cleanSomething();
      this.hub.player.closeTips();
    }
    follow(spot, this.hub);
  }
}
