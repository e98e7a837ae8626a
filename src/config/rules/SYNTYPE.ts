import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    SYNTYPE: typeof SYNTYPE;
  }
}

/** Item types that mean more than their kind: what gems are made of, and the cards that stand for characters. */
export const SYNTYPE = { ForgeBaoshiType: 401, ChouKaRoleType: 106 } as const;

provide({ SYNTYPE });
