/*
 * Joins the helpers for locks, times, power, item cells, purse, host calls and payment into one
 * object and registers it under the name OtherUtil. Code can then reach it by import or through
 * the registry.
 */
import { CombatPower } from './attributes/CombatPower';
import { setzdjnBuff } from './geometry/capturePlace';
import { HostCalls } from './host/HostCalls';
import { FeatureLocks } from './locks/FeatureLocks';
import { ChannelPay } from './pay/ChannelPay';
import { PartnerPay } from './pay/PartnerPay';
import { Payment } from './pay/Payment';
import { RoleReports } from './pay/RoleReports';
import { Purse } from './player/Purse';
import { type Provided, provide } from './registry';
import { ActivityTimes } from './time/ActivityTimes';
import { facade } from './util/facade';
import { ItemCells } from './widgets/ItemCells';

export type { GuideRow, LockDecision } from './locks/FeatureLocks';

/** The general utilities under one name. Each lives in a module of its own. */
export const OtherUtil = facade(
  FeatureLocks,
  ActivityTimes,
  CombatPower,
  ItemCells,
  Purse,
  HostCalls,
  ChannelPay,
  PartnerPay,
  RoleReports,
  Payment,
  { setzdjnBuff },
);

/**
 * Runs when the module is first imported; the registration depends on that import.
 */
const classes = provide({ OtherUtil });
declare module '@/core/registry' {
  // Derives the registry's type from the value registered above, so the two stay in step.
  interface Registry extends Provided<typeof classes> {}
}
