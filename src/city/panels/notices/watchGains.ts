import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { FIRST_RARE_QUALITY } from './GetItemPanel';

const WORN = 0;
const ADVENTURE_BAG = 9;
const ADDED = 1;

/** Celebrates new levels, and rare loot of a run, for as long as the client lives. */
export function watchGains(): void {
  const { myDetail, bag } = GameService;
  let known = myDetail.myDetail.level;
  myDetail.registCommand(Cmd.reqMyDetail, () => (known = myDetail.myDetail.level), null);
  myDetail.registCommand(
    Cmd[1401],
    (change: { exp?: number } | null) => {
      const { level } = myDetail.myDetail;
      // Celebrates earned levels only: they come with experience, and a correction comes without.
      if (known > 0 && level > known && change?.exp !== undefined) moduleLoader().showlevel(known, level);
      known = level;
    },
    null,
  );
  /** Loot seen before, by id: a piece that is taken off returns to the bag and is no new find. */
  const knownLoot = new Set<number>();
  bag.registCommand(
    Cmd[1711],
    (page, state, _index, item) => {
      if (![WORN, ADVENTURE_BAG].includes(page) || !item || Number(item.is_dxc) !== 1) return;
      const isFind = page === ADVENTURE_BAG && state === ADDED && !knownLoot.has(item.id);
      knownLoot.add(item.id);
      if (!isFind) return;
      const quality = Math.max(Number(LocalConfig.getItemLInfo(item.entry)?.quality), Number(item.quality) || 0);
      if (quality >= FIRST_RARE_QUALITY) moduleLoader().showRareItem(item);
    },
    null,
  );
}
