/*
 * Supplies FeaturedPage with the options of four pools. The two limited pools use their whole
 * panel as the showcase and differ in layout, end field and featured row. The two self-select
 * pools share one layout that holds both a showcase and a candidates view, and `selfSelect`
 * decides which of them is visible.
 */
import { isPositive, toNumber } from '@/config/archive/cells';
import { OtherUtil } from '@/core/OtherUtil';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { limitedUp, type SelfSelectPool, selfSelect, skin, specialUp } from '../lookups';
import { CardPoolType, endOfLocalDay, type PoolInfo } from '../pools';
import { type FeaturedOptions, FeaturedPage, type Showcase } from './FeaturedPage';

/** The four pools that feature a character: one page with the options of each. */

const SELF_SELECT = view('chouka', 'zixuankachi');
type SelfSelectView = ShownBy<typeof SELF_SELECT>;

const DATE_AND_TIME = 4;

/**
 * An end that is not positive gives an empty line instead of a meaningless date.
 */
const endText = (end: number): string =>
  isPositive(end) ? gettext('结束时间：{0}', [OtherUtil.getTimeName(end, DATE_AND_TIME)]) : '';

/**
 * The panel is its own showcase here, so the end time is written straight to it.
 */
const limited = (end: 'xd_up_end' | 'sp_up_end') => ({
  showcase: (panel: Showcase) => panel,
  drawRest: (panel: Showcase, info: PoolInfo) => void (panel.m_n14.text = endText(toNumber(info[end]))),
});

const chosenBy = (pool: SelfSelectPool): FeaturedOptions<SelfSelectView> => ({
  pool,
  layout: SELF_SELECT,
  showcase: (panel) => panel.m_n19,
  featured: (info) => selfSelect(pool, info).chosen,
  // FeaturedPage calls this before it looks for the chosen row, so the candidates view appears
  // even when there is no row to draw.
  drawRest({ m_n17: candidates, m_n19: showcase, m_time }, info) {
    const { isRunning, chosenId, period } = selfSelect(pool, info);
    // Exactly one of the two views is visible. A running period with `chosenId` 0 shows the
    // candidates and the end time; a period that is not running shows the candidates without a
    // time.
    showcase.visible = isRunning && chosenId > 0;
    candidates.visible = !showcase.visible;
    m_time.text = isRunning ? endText(endOfLocalDay(period?.end)) : '';
  },
});

/**
 * The order matters: the index picks the picture, so `m_n7` gets `js_1` and `m_n12` gets `js_5`.
 */
const candidateCards = ({ m_n7, m_n9, m_n10, m_n11, m_n12 }: SelfSelectView['m_n17']) => [
  m_n7,
  m_n9,
  m_n10,
  m_n11,
  m_n12,
];

export class ChoukaXiandingChi23_Sub extends FeaturedPage<Showcase> {
  constructor() {
    const layout = view('chouka', 'zujian_23');
    super({ ...limited('xd_up_end'), pool: CardPoolType.RoleXD, layout, featured: limitedUp });
  }
}

export class ChoukaXiandingChi23_Sub_SP extends FeaturedPage<Showcase> {
  constructor() {
    const layout = view('chouka', 'zujian_23sp');
    super({ ...limited('sp_up_end'), pool: CardPoolType.RoleXD_SP, layout, featured: specialUp });
  }
}

/**
 * Command 2630 is the one `roleChoice` sends for this pool, so its answer redraws the page.
 */
export class Chouka_roleSelect_Win extends FeaturedPage<SelfSelectView> {
  constructor() {
    super({
      ...chosenBy(CardPoolType.Role_SELFSELECT),
      redrawOn: 2630,
      setUp({ m_n17: candidates }) {
        candidates.m_bg.url = skin('bg_5');
        for (const [i, card] of candidateCards(candidates).entries()) card.icon = skin(`js_${i + 1}`);
      },
    });
  }
}

export class ChoukaShenQiChi_Sub extends FeaturedPage<SelfSelectView> {
  constructor() {
    super({
      ...chosenBy(CardPoolType.RoleSQ),
      redrawOn: 2631,
      // This pool shows two titled names in place of the five cards, which share the layout and
      // must be hidden.
      setUp({ m_n17: candidates }) {
        candidates.m_bg.url = skin('bg_42');
        candidates.m_title42.url = skin('title42');
        candidates.m_title43.url = skin('title43');
        candidates.m_name42.visible = candidates.m_name43.visible = true;
        for (const card of candidateCards(candidates)) card.visible = false;
      },
    });
  }
}
