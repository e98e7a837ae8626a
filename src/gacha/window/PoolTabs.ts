/*
 * Draws the row of pool tabs with their names, pictures and times left. show turns the open pools
 * into items through LOOKS, and the list draws a tab from each item and reports a tap by its pool.
 * An item keeps the end of its period as a number, which becomes text during drawing. The window
 * calls show before select, because a pool is found by its place among the items.
 */
import { toNumber } from '@/config/archive/cells';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { UIList } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { limitedUp, selfSelect, skin, specialUp } from '../lookups';
import { CardPoolType, endOfLocalDay, type Pool, type PoolInfo, splitDuration } from '../pools';
import { TAB } from './views';

interface TabLook {
  name: string;
  /** A text, or the time at which the pool closes. */
  caption: string | number;
  images: readonly [normal: string, selected: string];
}

const DEFAULT_ART = 23;

/**
 * art(3) gives but3 and but3_3; without a number it gives but23 and but23_23.
 */
const art = (no: number = DEFAULT_ART) => [`but${no}`, `but${no}_${no}`] as const;

function formatDuring(end: number): string {
  // NaN stands for an end that is missing or unreadable, and leaves the caption empty.
  if (Number.isNaN(end)) return '';
  const [days, hours, minutes] = splitDuration(end - GameService.getServerTime());
  // Two units show at a time: [1, 2, 30] reads as 1 day and 2 hours, [0, 5, 12] as 5 hours and 12
  // minutes.
  return days > 0 ? gettext('剩余：{0}天{1}时', [days, hours]) : gettext('剩余：{0}时{1}分', [hours, minutes]);
}

/**
 * Functions, so that texts, periods and the unlock are read when the tabs are shown and not when
 * the module loads.
 */
const LOOKS: Readonly<Record<Pool, (info: PoolInfo) => TabLook>> = {
  [CardPoolType.RoleXS]: () => ({ name: gettext('启程祈祷'), caption: gettext('新手限定'), images: art(3) }),
  [CardPoolType.RoleXD_SP]: (info) => ({
    name: gettext('神契祈祷'),
    caption: toNumber(info.sp_up_end),
    images: art(specialUp(info)?.lihui),
  }),
  [CardPoolType.Role_SELFSELECT]: (info) => ({
    name: gettext('自选祈祷'),
    caption: endOfLocalDay(selfSelect(CardPoolType.Role_SELFSELECT, info).period?.end),
    images: ['zxkc1', 'zxkc1_1'],
  }),
  [CardPoolType.RoleSQ]: (info) => ({
    name: gettext('神启祈祷'),
    caption: endOfLocalDay(selfSelect(CardPoolType.RoleSQ, info).period?.end),
    images: art(42),
  }),
  [CardPoolType.RoleXD]: (info) => ({
    name: gettext('限定祈祷'),
    caption: toNumber(info.xd_up_end),
    images: art(limitedUp(info)?.lihui),
  }),
  [CardPoolType.RoleCZ]: () => ({ name: gettext('常驻祈祷'), caption: gettext('永久开启'), images: art(1) }),
  // The pool can have a tab while it is locked. The normal picture then differs, and the window's
  // changePage turns the tap away.
  [CardPoolType.PetCZ]: () => ({
    name: gettext('召唤兽祈祷'),
    caption: gettext('永久开启'),
    images: [projUtils.JudgeTas() ? 'but4' : 'but4_4_1', 'but4_4'],
  }),
};

/** One tab for each open pool. */
export class PoolTabs {
  private readonly tabs: BoundList<TabLook & { pool: Pool }, ShownBy<typeof TAB>>;

  constructor(list: UIList, onTabItem: (pool: Pool) => void) {
    this.tabs = new BoundList(list, TAB, this, {
      draw: ({ name, caption, images: [normal, selected] }, tab) => {
        tab.m_pool.text = name;
        // A number is formatted at each drawing, so tellTimes has new times without a new record.
        tab.m_caption.text = typeof caption === 'number' ? formatDuring(caption) : caption;
        tab.m_normal.url = skin(normal);
        tab.m_chosen.url = skin(selected);
      },
      tap: ({ pool }) => onTabItem(pool),
    });
  }

  show(pools: readonly Pool[], info: PoolInfo): void {
    this.tabs.show(pools.map((pool) => ({ pool, ...LOOKS[pool](info) })));
  }

  /** Tells the times that are left now. */
  tellTimes(): void {
    this.tabs.show();
  }

  select(pool: Pool): void {
    // With RoleXS and RoleCZ open, RoleCZ gives index 1. A pool without a tab gives -1.
    this.tabs.list.selectedIndex = this.tabs.items.findIndex((tab) => tab.pool === pool);
  }

  /** Sets every tab's dot, since the standard pool moves to another tab when a pool before it closes. */
  updateCZPoolRedPoint(isClaimable: boolean): void {
    // Rows stand in the order of the items, so one index serves for both.
    this.tabs.items.forEach(({ pool }, index) => {
      OtherUtil.addredPoint(this.tabs.rowAt(index), isClaimable && pool === CardPoolType.RoleCZ);
    });
  }
}
