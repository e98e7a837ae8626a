import { type Provided, provide } from '@/core/registry';

/** Switches of the autumn festival. */
export class GqbbConst {
  /** Logs of the card board. */
  static DEBUG_LOG = false;
  /** The festival's records start anew with the city. */
  static STATE_ACTIV = true;
}

const classes = provide({ GqbbConst });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
