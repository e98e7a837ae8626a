import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GameIds } from '@/core/const/GameIds';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { LoadConst } from '@/core/launch/LoadConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { tryUse } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { localStore } from '@/engine/storage';
import type { GainedItem } from '../dialogs/GetItemList';
import { StillPicture } from '../windows/StillPicture';
import { MainLayer } from './MainLayer';

const { equip_bag_wear: WORN, equip_bag_cangku: BAG } = BasicRule;
/** The style of the item-gain pop-up that shows records of the player. */
const RECORDS = 1;
const LOOK_AGAIN = 500;
/** After a longer time the goods may have come from anywhere. */
const LONGEST_RELOAD = 300_000;

type Held = GainedItem & { id: number; num: number };
/** Counts by the id of the record; currencies, and characters as their cards, by the item. */
type Counts = Record<number, number>;

function held(): Held[] {
  const { bag, myDetail, role } = GameService;
  const { gold, ingot } = myDetail.myDetail;
  const cards = Object.values(role.getAllRole() ?? {})
    .filter(({ jihuo }) => jihuo === 1)
    .map(({ js_id }) => Number(LocalConfig.mRole.getRoleById(js_id)?.roleid));
  const amounts = [...cards.map((card) => [card, 1]), [GameIds.ITEM_COIN_FN, gold], [GameIds.ITEM_STONE_YCS, ingot]];
  return [
    ...amounts.map(([entry, num]) => ({ id: entry!, entry: entry!, num: num! })),
    ...[WORN, BAG].flatMap((page) => bag.records(page)),
  ];
}

const counts = (): Counts => Object.fromEntries(held().map(({ id, num }) => [id, num]));
const prizesKey = () => `prizes_${LoadConst.myId}`;

/**
 * What has come without a word, since the answer went with the connection, or the page was loaded anew before prizes were seen: it
 * is listed once the player is back in the city.
 */
class MissedGains {
  private before: Counts | null = null;
  private missing = new Set<number>();
  private timer: number | undefined;

  /** The player is back, and is about to hear what he has now. */
  expect(): void {
    if (!this.before) return;
    const { bag, role } = GameService;
    this.missing = new Set([Cmd.reqBag, Cmd.req12331]);
    bag.registCommand(Cmd.reqBag, this.bagCame, this);
    role.registCommand(Cmd.req12331, this.charactersCame, this);
  }

  /** A draw is paid for, or a run is won. A page that is loaded before its prizes were seen lists them. */
  awaitPrizes(): void {
    localStore.set(prizesKey(), JSON.stringify({ at: clock.wall(), counts: counts() }));
  }

  prizesSeen(): void {
    localStore.remove(prizesKey());
  }

  /** The player has entered the game on a new page. */
  pageLoaded(): void {
    GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, this.connectionLost, this);
    const stored = localStore.get(prizesKey());
    this.prizesSeen();
    if (!stored) return;
    const prizes = JSON.parse(stored) as { at: number; counts: Counts };
    if (clock.wall() - prizes.at > LONGEST_RELOAD) return;
    this.before = prizes.counts;
    this.expect();
  }

  private connectionLost(reason: number): void {
    const { bag, role } = GameService;
    if (reason !== GameEvent.TYPE_0_RELINK) return;
    if (!DungeonsRule.I.mapType_atCity() || !bag.getContainer(BAG) || !role.getAllRole()) return;
    this.before ??= counts();
  }

  private bagCame(page: number): void {
    if (page === BAG) this.came(Cmd.reqBag);
  }

  private charactersCame(): void {
    this.came(Cmd.req12331);
  }

  private came(list: number): void {
    this.missing.delete(list);
    if (this.missing.size || !this.before) return;
    const { before } = this;
    this.before = null;
    GameService.bag.removeRegistOf(Cmd.reqBag, this.bagCame, this);
    GameService.role.removeRegistOf(Cmd.req12331, this.charactersCame, this);
    const gains = held()
      .map((one) => ({ ...one, num: one.num - (before[one.id] ?? 0) }))
      .filter(({ num }) => num > 0);
    if (gains.length) this.list(gains);
  }

  private list(gains: Held[]): void {
    clock.clear(this.timer);
    if (!DungeonsRule.I.mapType_atCity()) return;
    // A loading screen would remain behind the list.
    const isCovered = tryUse('MainLoadingView')?.isShowing || StillPicture.isUp;
    if (MainLayer.getInstance().isMainUIShowing() && !isCovered) moduleLoader().openGetItemPanel(RECORDS, gains);
    else this.timer = clock.once(LOOK_AGAIN, this.list, this, gains);
  }
}

export const missedGains = new MissedGains();
