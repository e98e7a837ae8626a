/*
 * Configures two shared widgets for the festival: a list of packs and a ladder of recharge
 * rewards. Each page sets its pictures and passes the widget a command number, functions that send
 * requests, and functions that look up state and table rows. Because these are functions, the
 * widget gets the state of the moment rather than that of construction. The widgets are built once
 * with the page and joined to its events in initEvent.
 */
import { ChargeLadder } from '@/activities/shared/recharge/ChargeLadder';
import { PackList } from '@/activities/shared/recharge/PackList';
import { GEvent } from '@/core/events/GEvent';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import type { ShownBy } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { AUTUMN } from './GqbbCom';
import { GqbbData } from './GqbbData';

const PACKS = view('guoqinghuodong', 'lanmu9');
const PACK = view('guoqinghuodong', 'pack');
const CHARGES = view('guoqinghuodong', 'lanmu10');
const STEP = view('guoqinghuodong', 'step');

const FREE_PACK = 1;
/**
 * Sent with the request and also used to select table rows, so answer and rows belong to the same
 * type.
 */
const DAY_BY_DAY = 2;

/** The packs of the festival. */
export class Gqbb8_GiftPack extends AutumnPage<ShownBy<typeof PACKS>> {
  private readonly packs: PackList;

  constructor() {
    super(PACKS);
    const { party } = GameService;
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bg_lb.png');
    this.packs = new PackList(page.m_packs, PACK, {
      command: 12556,
      service: () => party,
      ask: () => party.req_12556(),
      buy: (id) => party.req_12557(id),
      record: () => GqbbData.I.get12556(),
      rowOf: (id) => GqbbData.I.get_hd_xiaochu_libao_ById(id),
      // Of all packs only the one with id 1 may ask for attention with a red point.
      isRed: ({ id }) => Number(id) === FREE_PACK,
      picture: (file) => this.picture(file),
      ground: 'xl2.png',
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.packs);
  }
}

/** Rewards for recharging on several days. */
export class Gqbb9_PayContinuous extends AutumnPage<ShownBy<typeof CHARGES>> {
  private readonly ladder: ChargeLadder<AnswerOf<12534>>;

  constructor() {
    super(CHARGES);
    const { party } = GameService;
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('cj_6.png');
    page.m_lantern.url = this.picture('cj_13.png');
    page.m_banner.url = this.picture('cj_11.png');
    this.ladder = new ChargeLadder(page, STEP, {
      command: 12534,
      service: () => party,
      ask: () => party.req_12534(DAY_BY_DAY),
      claim: (id) => party.req_12535(id),
      record: () => GqbbData.I.get12534(),
      // Both ids are converted, because a table cell and a key of the state may differ in type.
      rowOf: (id) => GqbbData.I.getPayDataType(DAY_BY_DAY).find((row) => Number(row.id) === Number(id)),
      freeRow: () => GqbbData.I.getPayDataArrayByType(DAY_BY_DAY, 1),
      progress: ({ day }) => Number(day) || 0,
      // Green from the target onwards, red below it: 2/3 is red, 3/3 green.
      label: (value, target) =>
        gettext(value >= target ? '[color=#33ad1f]{0}/{1}[/color]' : '[color=#ad2b1f]{0}/{1}[/color]', [value, target]),
      ownKey: AUTUMN,
      // GqbbMainWin listens to this event and turns to the tab inside the open window.
      turnTo: (page) => GEvent.event.notifyEvent(GEvent.GQBB_CHANGE_PAGE, page),
      ground: this.picture('ch_6.png'),
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.ladder);
  }
}
