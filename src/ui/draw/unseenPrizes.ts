import type { Command } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import type { BaseService } from '@/core/services/BaseService';

/** Where a draw's prizes come from, for players who leave its page before they are shown. */
export interface PrizeSource {
  service(): BaseService;
  /** The command that brings them. */
  result: Command;
  /** Those of the last draw, as they are stored. */
  prizes(): readonly { entry: number; num: number }[];
}

const GAIN = 1;
/** What lists the prizes of draws that are still on their way, by the command that brings them. */
const expected = new Map<Command, () => void>();

/** Lists the prizes of the last draw. */
export function listPrizes({ prizes }: PrizeSource): void {
  const gains = prizes();
  if (gains.length) moduleLoader().openGetItemPanel(GAIN, gains);
}

/** Lists the prizes once they come, unless the page is there again by then. */
export function expectPrizes(source: PrizeSource): void {
  forgetPrizes(source);
  const list = () => {
    forgetPrizes(source);
    listPrizes(source);
  };
  expected.set(source.result, list);
  source.service().registCommand(source.result, list, null);
}

/** The page is there, and shows them itself. */
export function forgetPrizes({ service, result }: PrizeSource): void {
  const list = expected.get(result);
  if (list) service().removeRegist(result, list);
  expected.delete(result);
}
