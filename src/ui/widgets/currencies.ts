import { LocalConfig } from '@/config/archive/LocalConfig';
import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';

/** A kind of currency as the bars at the top of windows know it. */
export interface Currency {
  /** What the player has, as text; null leaves the text as it is. */
  amount(): string | null;
  /** Leads to where more of it is had; without it there is no button. */
  open?(parameter: number): void;
  /** The address of its icon; without one it is the picture of the kind. */
  picture?(): string;
}

export type Currencies = Readonly<Record<number, Currency>>;

const SUMMON_TICKET = 180000;
const FATE_DUST = 171001;
const RECHARGE = 3;

const openWith = (module: 'shop' | 'giftbaglaunch' | 'chouka') => (parameter: number) =>
  void openModule(module, parameter);
const inBag = (item: number) => () => String(GameService.bag.getItemcountByBaseid(item));

/**
 * The common currencies by kind: gold, premium stones, stamina, summon tickets, fate dust. Windows with others add to a
 * copy.
 */
export const currencies = {
  1: { amount: () => StringUtil.getWanFont_Fixed(GameService.myDetail.myDetail.gold), open: openWith('shop') },
  2: {
    amount: () => StringUtil.getWanFont_Fixed(GameService.myDetail.myDetail.ingot),
    open: () => openWith('giftbaglaunch')(RECHARGE),
  },
  3: { amount: stamina, open: () => moduleLoader().openTiliPanel() },
  4: { amount: inBag(SUMMON_TICKET), open: openWith('shop') },
  5: { amount: inBag(FATE_DUST), open: openWith('chouka') },
} satisfies Currencies;

function stamina(): string | null {
  const { level, dxc_tili } = GameService.myDetail.myDetail;
  const row = LocalConfig.mRelife.getLevelInfo(level);
  return row ? `${dxc_tili}/${row.energy}` : null;
}
