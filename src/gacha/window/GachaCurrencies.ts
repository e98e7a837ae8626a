/*
 * Fills the currency bar of the gacha window and handles its jump buttons. checkHuobilan builds
 * the entries from the configured bar, puts the ticket of the current pool in second place and
 * hands them to the list, which uses draw for its rows and follow for taps. Changes of the bag or
 * the gold run the same method, as does the window after a change of pool.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { BoundList } from '@/ui/widgets/BoundList';
import { type Currency, currencies } from '@/ui/widgets/currencies';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { BACK_TO_GACHA, skin } from '../lookups';
import { CardPoolType, FATE_DUST, POOLS, type Pool } from '../pools';
import { CURRENCY, type MainView } from './views';

type Entry = readonly [kind: number, parameter: number];

const DEFAULT_BAR = '1;0|2;0|3;0';
const [STAMINA, COMMON_TICKET] = [3, 4];
const TICKET_POSITION = 1;
/**
 * Positions in the bar, not kinds: whatever currency stands there goes without the button.
 */
const WITHOUT_BUTTON = [1, 2];
const [ON_LIGHT, ON_DARK] = [0x434340, 0xffffff];

/**
 * The amount is counted when it is asked for, so a redraw shows the present bag.
 */
const held = (item: number): Currency => ({ amount: () => String(GameService.bag.getItemcountByBaseid(item)) });
const ticketOf = (pool: Pool) => held(POOLS[pool].ticket.item);

/** Kinds above 5 mean other items in other windows. */
const OWN = {
  5: held(FATE_DUST),
  6: { ...ticketOf(CardPoolType.PetCZ), icon: 10 },
  8: ticketOf(CardPoolType.RoleXD),
  30: ticketOf(CardPoolType.RoleXD_SP),
};
/**
 * OWN comes last, so that its kinds replace the common ones of the same number.
 */
const KINDS: Readonly<Record<number, Currency & { icon?: number }>> = { ...currencies, ...OWN };
export type GachaCurrency = keyof typeof currencies | keyof typeof OWN;

/** The currency bar, whose second entry is the ticket of the pool on show. */
export class GachaCurrencies extends ScreenPart {
  private readonly entries: BoundList<Entry, ShownBy<typeof CURRENCY>>;

  constructor(
    private readonly view: MainView,
    private readonly pool: () => Pool,
  ) {
    super();
    const { m_xian_L: line, m_huobi_list: list } = view.m_n10;
    line.url = skin('xian_L', 'common');
    this.entries = new BoundList(list, CURRENCY, this, { draw: this.draw, taps: { m_btn_tiaozhuan: this.follow } });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.reqBag, this.checkHuobilan, GameService.bag);
    this.eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, this.checkHuobilan);
    this.checkHuobilan();
  }

  checkHuobilan(): void {
    const entries = (LocalConfig.huobiLanmuCon.getHuobiLanmuData('chouka')?.icon ?? DEFAULT_BAR).split('|');
    // The ticket replaces an entry and is not added, so a configured bar with a single entry stays
    // as it is.
    if (entries.length > TICKET_POSITION) entries[TICKET_POSITION] = POOLS[this.pool()].ticket.currency;
    this.entries.show(
      entries.map((entry): Entry => {
        // '3;0' becomes [3, 0], and so does a lone '3'.
        const [kind = 0, parameter = 0] = entry.split(';').map(Number);
        return [kind, parameter];
      }),
    );
  }

  private draw([kind]: Entry, row: ShownBy<typeof CURRENCY>, position: number): void {
    const isLight = this.pool() === CardPoolType.RoleXS || this.pool() === CardPoolType.RoleCZ;
    // Kind 6 has icon 10 and shows img_10; a kind without an icon of its own goes by its number,
    // as 5 shows img_5.
    row.m_icon_loader.url = skin(`img_${KINDS[kind]?.icon ?? kind}`, 'mainUI');
    row.m_amount_txt.text = KINDS[kind]?.amount() ?? '';
    row.m_amount_txt.color = isLight ? ON_LIGHT : ON_DARK;
    row.m_light.visible = isLight;
    row.m_btn_tiaozhuan.visible = !WITHOUT_BUTTON.includes(position);
  }

  private follow([kind, parameter]: Entry): void {
    // Noted before the other window opens, so that the way back is known by then.
    if (kind === COMMON_TICKET) GConst.LAST_WINDOW = BACK_TO_GACHA;
    KINDS[kind]?.open?.(parameter);
    if (kind === STAMINA) tipBase_blurMsg.I.HideMain(this.view);
  }
}
