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

/** What the player takes off in a run lies in its bag until the end. */
const PAGES = [BasicRule.equip_bag_wear, BasicRule.equip_bag_cangku, BasicRule.equip_bag_maoxian];
/** The style of the item-gain pop-up that shows records of the player. */
const RECORDS = 1;
const LOOK_AGAIN = 500;
/** After a longer time the goods may have come from anywhere. */
const LONGEST_RELOAD = 300_000;

type Held = GainedItem & { id: number; num: number };
/** Counts by the id of the record, and of all records of an item together by the item's. */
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
    // Loot isn't his until the run is over.
    ...PAGES.flatMap((page) => bag.records(page)).filter(({ is_dxc }) => Number(is_dxc) !== 1),
  ];
}

function counts(records: readonly Held[] = held()): Counts {
  const all: Counts = {};
  const add = (item: number, num: number) => {
    all[item] = (all[item] ?? 0) + num;
  };
  for (const { entry, num, baoshi_1, baoshi_2, baoshi_3 } of records) {
    add(Number(entry), num);
    // A gem that is taken out of its piece was there before.
    for (const gem of [baoshi_1, baoshi_2, baoshi_3]) if (Number(gem) > 0) add(Number(gem), 1);
  }
  for (const { id, num } of records) all[id] = num;
  return all;
}

function isKnown(): boolean {
  const { bag, role } = GameService;
  return PAGES.every((page) => bag.getContainer(page)) && !!role.getAllRole();
}

const prizesKey = () => `prizes_${LoadConst.myId}`;

/**
 * What has come without a word, since the answer went with the connection, or the page was loaded anew before prizes were seen: it
 * is listed once the player is back in the city.
 */
class MissedGains {
  private before: Counts | null = null;
  /** Pages of the bag, and the message that lists the characters. */
  private missing = new Set<number>();
  private timer: number | undefined;

  /** The player is back, and is about to hear what he has now. */
  expect(): void {
    if (!this.before) return;
    const { bag, role } = GameService;
    this.missing = new Set([...PAGES, Cmd.req12331]);
    bag.registCommand(Cmd.reqBag, this.came, this);
    role.registCommand(Cmd.req12331, this.charactersCame, this);
  }

  /** A draw is paid for, a run is won or a boss is fought. A page that is loaded before its prizes were seen lists them. */
  awaitPrizes(): void {
    if (isKnown()) localStore.set(prizesKey(), JSON.stringify({ at: clock.wall(), counts: counts() }));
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
    if (reason !== GameEvent.TYPE_0_RELINK || !DungeonsRule.I.mapType_atCity() || !isKnown()) return;
    this.before ??= counts();
  }

  private charactersCame(): void {
    this.came(Cmd.req12331);
  }

  private came(list: number): void {
    this.missing.delete(list);
    if (this.missing.size || !this.before) return;
    const { before } = this;
    this.before = null;
    GameService.bag.removeRegistOf(Cmd.reqBag, this.came, this);
    GameService.role.removeRegistOf(Cmd.req12331, this.charactersCame, this);
    const records = held();
    const now = counts(records);
    const more = (id: number) => (now[id] ?? 0) - (before[id] ?? 0);
    const gains = records
      .map((one) => ({ ...one, num: Math.min(more(one.id), more(Number(one.entry))) }))
      .filter(({ num }) => num > 0);
    if (gains.length) this.list(gains);
  }

  private list(gains: Held[]): void {
    clock.clear(this.timer);
    if (!DungeonsRule.I.mapType_atCity()) return;
    // A loading screen would remain behind the list.
    const isCovered = tryUse('MainLoadingView')?.isShowing || StillPicture.isUp;
    if (MainLayer.getInstance().isMainUIShowing() && !isCovered) {
      this.prizesSeen();
      moduleLoader().openGetItemPanel(RECORDS, gains);
    } else this.timer = clock.once(LOOK_AGAIN, this.list, this, gains);
  }
}

export const missedGains = new MissedGains();
