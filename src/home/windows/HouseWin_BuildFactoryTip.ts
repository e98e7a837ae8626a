/*
 * Shows the prizes of a workshop draw on top of the shared DrawResult, supplying how a prize is
 * read, what another draw costs and which tip opens. The opener's arguments pass through setData
 * unchanged.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { DrawKind } from '@/ui/draw/DrawDesk';
import { type Again, DrawResult } from '@/ui/draw/DrawResult';
import { explain } from '@/ui/widgets/explain';
import { HouseCom } from '../HouseCom';
import { HouseData } from '../HouseData';
import type { WorkshopPrize } from '../homeMessages';
import { otherPicture } from './homePictures';

const FURNITURE = 203;
const OWNED = -3;

/** What the workshop has built. */
export class HouseWin_BuildFactoryTip extends DrawResult<WorkshopPrize> {
  constructor() {
    super({ window: view('jiayuanxitong2', 'qhuodejiangli'), gain: view('jiayuanxitong2', 'drawGain') });
  }

  setData(...given: Parameters<DrawResult<WorkshopPrize>['SetData']>): void {
    this.SetData(...given);
  }

  override close(): void {
    super.close();
    HouseCom.I.close_houseWin_BuildFactoryTip();
  }

  protected itemOf({ id, num }: WorkshopPrize) {
    return { id, num };
  }

  protected again(count: number): Again {
    // A count of 1 is priced as a single draw, any other count as a draw of ten.
    const cost = HouseData.I.getNumCHOUKA(count === 1 ? DrawKind.once : DrawKind.ten);
    return { title: gettext('打造'), icon: otherPicture('mainUI', 'img_25'), cost, held: HouseData.I.numT_XINGBI() };
  }

  /** Orders first, and then puts the board back. */
  protected override repeat(): void {
    this.drawAgain();
    this.close();
  }

  /** Equipment and furniture are shown as they lie in the bag, with what was rolled for them. */
  protected showTip(prize: WorkshopPrize): void {
    const { id, num, entry = 0 } = prize;
    const row = LocalConfig.getItemLInfo(id);
    const isFurniture = Number(row?.type) === FURNITURE;
    // An entry left out counts as 0, and then the item id takes its place: a prize with id 500 and
    // no entry is explained as entry 500.
    const plain = { entry: entry || id, num, quality: row?.quality, att3: row?.att3 };
    if (!isFurniture && !BasicRule.isType_Equip(row?.type ?? 0)) {
      explain(plain, { mode: 0 });
      return;
    }
    const page = isFurniture ? BasicRule.equip_bag_jiaju : BasicRule.equip_bag_cangku;
    const owned = GameService.bag.getContainer(page)?.[entry];
    // Prefers the object in the bag, looked up by entry on the page for its kind. If it isn't
    // there, a prize with an entry is shown itself, and one without falls back to the plain item
    // data.
    explain(owned ?? (entry ? prize : plain), { mode: OWNED, page: 1 });
  }
}
