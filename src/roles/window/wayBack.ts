import { CardPoolType } from '@/core/const/CardPoolType';
import type { ModuleKey } from '@/core/openModule';

/** What the character window is opened with. */
export interface CharacterParams {
  /** The first tab: 0 overview, 1 skills, 2 oath, 3 story, 4 voice, 5 skins. */
  tab1?: number;
  /** The character. */
  tab2?: number | string;
  /** Where back leads: a module and its parameters. */
  tab3?: { groupName: ModuleKey; index?: unknown };
  /** Set for a preview from the gacha. */
  tab4?: unknown;
  /** Set for a preview from a self-select window; `tab6` as well from the special one. */
  tab5?: unknown;
  tab6?: unknown;
}

/** The module that the back button opens. */
export function wayBack({ tab3, tab4, tab5, tab6 }: CharacterParams, id: number): [key: ModuleKey, params: unknown] {
  if (tab4) return ['chouka', { index: CardPoolType.RoleCZ, sp: 1 }];
  if (!tab3) return ['jueseentry', id];
  if (tab6) return ['chouka', { index: tab3.index, openSqRoleSelectWin: tab6 }];
  if (tab5) return ['chouka', { index: tab3.index, openRoleSelectWin: tab5 }];
  return [tab3.groupName, tab3.index ?? undefined];
}
