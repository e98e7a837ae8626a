import { type Provided, provide } from '@/core/registry';

/** Item types that mean more than their kind: what gems are made of, and the cards that stand for characters. */
export const SYNTYPE = { ForgeBaoshiType: 401, ChouKaRoleType: 106 } as const;

const classes = provide({ SYNTYPE });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
