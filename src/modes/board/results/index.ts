/*
 * Offers the two result windows by name, each bound to one of two boards so that it is constructed
 * without arguments, and adds those names to the registry's type. Loading it also hooks up message
 * 12913.
 */
import { type Provided, provide } from '@/core/registry';
import { keepReplies } from '@/core/services/shared';
import { boardInPlay, DICE_BOARD, SANDS_BOARD } from '../profiles';
import { FightResult } from './FightResult';
import { RunResult } from './RunResult';

const classes = provide({
  DafuwengSettleSub: RunResult.bind(null, DICE_BOARD) as new () => RunResult,
  SandsSettleSub: RunResult.bind(null, SANDS_BOARD) as new () => RunResult,
  FuWengSettlement: FightResult.bind(null, DICE_BOARD) as new () => FightResult,
  SandsSettlement: FightResult.bind(null, SANDS_BOARD) as new () => FightResult,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}

// The result of a fight ends it, wherever the player is.
keepReplies({ 12913: (result) => boardInPlay().com().showSettlement(result) });
