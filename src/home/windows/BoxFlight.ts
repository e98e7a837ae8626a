/*
 * Lets stars fly from the residents' boxes to the counter and claims the boxes afterwards. A
 * notification starts it: the icon is fetched, launch gives each star its path and times, and fly
 * moves them on every update until the last one has ended. The stars are shared between these
 * steps; clear disposes of them and ends the updates, before a new launch as well as at the end
 * and when the part stops.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { random } from '@/engine/random';
import { type UIComponent, UILoader, type UIObject } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { ScreenPart } from '@/ui/windows';
import { StreelSet } from '../StreelSet';
import { StreelMgr } from '../street/StreelMgr';

/**
 * A flight leads from `from` by way of `over` to the common target; `start` and `end` are times of
 * the engine's clock.
 */
interface Star {
  icon: UILoader;
  from: { x: number; y: number };
  over: { x: number; y: number };
  start: number;
  end: number;
}

const KEY = 'JIAYUAN_UI_BAOX_GET';
const SIZE = 40;
/** Where the star coins are when their icon can't be asked. */
const TARGET = { x: 850, y: 50 };
const FARTHEST = 1500;
const CLAIM = 1;

const whole = (span: number): number => Math.floor(span * random());

/** The boxes that residents held burst into stars, which fly to the counter; then the server pays for them. */
export class BoxFlight extends ScreenPart {
  private stars: Star[] = [];
  private target = TARGET;

  constructor(
    private readonly layer: UIComponent,
    private readonly counter: () => UIObject | undefined,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addNotifyEvent(GEvent.JIAYUAN_UI_BAOX_GET, this.fetchIcon);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.clear();
  }

  private fetchIcon(): void {
    const address = cacheCDN.icon_Group_40_mark(LocalConfig.getItemLInfo(StreelSet.ICON_BX)!.displayid);
    cacheCDN.getResByUrl(
      address,
      (_, picture) => {
        if (picture) this.launch(address);
        else projUtils.showTip(gettext('缺资源') + address);
      },
      this,
    );
  }

  private launch(address: string): void {
    this.clear();
    const icon = this.counter();
    // The middle of the counter is turned into the layer's coordinates, because the stars are
    // children of the layer.
    const { x, y } = icon ? this.layer.toLocal({ x: icon.width / 2, y: icon.height / 2 }, icon) : TARGET;
    this.target = { x, y };
    console.log('= > [jiayuanWindow] 星星中止位置为 ', x, y);
    const places = StreelMgr.mgr_road.getPosBx();
    const now = clock.now;
    const radius = 100 + whole(100);
    for (const [boxX, boxY] of places) {
      const way = boxX + StreelMgr.pos_camera + 30 - x;
      // The way is cut to 1500 on either side: a box 2300 to the right starts at x + 1500, which
      // keeps `distance` at 3 or less.
      const from = { x: x + Math.max(-FARTHEST, Math.min(FARTHEST, way)), y: boxY - 150 };
      const distance = Math.abs(from.x - x) / 500;
      // Each box gives 4 to 9 stars, as whole(6) yields 0 to 5.
      for (let i = 4 + whole(6); i > 0; i--) {
        const angle = 2 * Math.PI * random();
        this.stars.push({
          icon: this.newIcon(address),
          from,
          over: { x: from.x + Math.cos(angle) * radius, y: from.y + Math.sin(angle) * radius },
          start: now + 60 + whole(500 * distance),
          end: now + 1000 + whole(500 * distance),
        });
      }
    }
    // The 0 gives a length even without any stars, where the maximum of nothing would be
    // -Infinity.
    const length = Math.max(0, ...this.stars.map(({ end }) => end - now));
    console.log('= > [jiayuanWindow] 掉落数目为 ', places.length, '最长为', length);
    // Without boxes the first update finds no star in flight and goes straight on to the claim.
    TimeUI.I().markUpdate(this.fly, this, KEY);
  }

  private newIcon(address: string): UILoader {
    const icon = new UILoader();
    icon.setUISize(SIZE, SIZE);
    icon.url = address;
    icon.visible = icon.touchable = false;
    return this.layer.addChild(icon);
  }

  /** The server is asked only when the last star has arrived. */
  private fly(): void {
    const now = clock.now;
    for (const { icon, from, over, start, end } of this.stars) {
      icon.visible = now >= start && now <= end;
      if (!icon.visible) continue;
      const { x, y } = this.target;
      // The last argument is the share of the way done: with start 100, end 1100 and now 350 it is
      // 1 - 750 / 1000 = 0.25.
      const at = projUtils.bsPos(from.x, from.y, over.x, over.y, x, y, 1 - (end - now) / (end - start));
      icon.setXY(at.x - SIZE / 2, at.y - SIZE / 2);
    }
    if (this.stars.some(({ end }) => end >= now)) return;
    // Clearing ends the updates, so the claim is sent once and not again on the next one.
    this.clear();
    GameService.smallGame.req_12494(CLAIM);
  }

  private clear(): void {
    TimeUI.I().removeUpdate(KEY);
    for (const { icon } of this.stars) icon.dispose();
    this.stars = [];
  }
}
