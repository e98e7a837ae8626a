import { view } from '@/engine/ui/view';
import type { LookUps } from './LookUps';
import type { PartnerRules } from './PartnerRules';

/** The packages with the looks of partners; all have the same components. */
export type PartnerPackage = 'dafuweng' | 'lingjian' | 'xinghongmingtan';
export const looksOf = (name: PartnerPackage) => {
  const pack = name as 'dafuweng';
  return {
    window: view(pack, 'partnerWindow'),
    tab: view(pack, 'partnerTab'),
    partners: view(pack, 'tqz_1'),
    partner: view(pack, 'partner'),
    requests: view(pack, 'tqz_2'),
    request: view(pack, 'partnerRequest'),
    community: view(pack, 'tqz_3'),
  };
};
export type PartnerLooks = ReturnType<typeof looksOf>;

/** The ids of their messages, which the partner service sends. */
export const BOSS_IDS = {
  list: 12700,
  removal: 12701,
  requests: 12702,
  search: 12703,
  invitation: 12704,
  acceptance: 12705,
  refusal: 12706,
  switch: 12707,
  clearing: 12708,
  news: 12709,
} as const;
export const BOARD_IDS = {
  list: 12950,
  removal: 12951,
  requests: 12952,
  search: 12953,
  invitation: 12954,
  acceptance: 12955,
  refusal: 12956,
  switch: 12957,
  clearing: 12958,
  news: 12959,
} as const;

type Answer = (() => unknown) | null;

/** The registry of a mode's windows, as far as partners call it. */
interface PartnerBoxes {
  showMessage_2sel(text: string, cancel: Answer, confirm: Answer): void;
  showMessage_1sel(lines: readonly string[], confirm: Answer): void;
}

/** All that differs between the partners of the event modes. */
export interface ModePartners {
  pack: PartnerPackage;
  /** The folder of its pictures. */
  folder: string;
  ids: typeof BOSS_IDS | typeof BOARD_IDS;
  /** What developers' warnings call the two lists. */
  records: { partners: string; requests: string };
  lookUps: LookUps;
  rules(): PartnerRules | null;
  /** False once the event is over. */
  isOn(): boolean;
  boxes(): PartnerBoxes;
  close(): void;
  /** Heads of the columns with a partner's points and with what a player has beaten or cleared. */
  pointsHead(): string;
  deedsHead(): string;
  /** Begins the line of the same in the invitation box. */
  deedsLine(): string;
  /** The text colour of the points received. */
  color: string;
}
