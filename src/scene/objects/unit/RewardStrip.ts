import type { Container } from 'pixi.js';
import { view } from '@/engine/ui';
import { CommonItemList } from '@/ui/widgets/CommonItemList';

const VIEW = view('common', 'jiangli');

/** The rewards that a unit carries, in a row of item cells. */
export class RewardStrip {
  private readonly view = VIEW.createInstance();

  /** `bottom` is where the strip ends above the unit's feet; entries are "id;count". */
  constructor(unit: Container, bottom: number, entries: readonly string[]) {
    const { view: strip } = this;
    strip.name = 'toushi';
    strip.position.set(-strip.width / 2, bottom - strip.height);
    CommonItemList.of(strip.m_list).setArray(entries);
    unit.addChild(strip);
  }

  dispose(): void {
    this.view.dispose();
  }
}
