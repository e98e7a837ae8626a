/*
 * Waits for the answers to character draws (2624) and pet draws (2627) and passes their cards to
 * one shared card screen. Each result brings along a callback that opens the matching list of
 * gains once that screen closes.
 */
import { toNumber } from '@/config/archive/cells';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { CHOUKA } from '../CHOUKA';
import { ChoukaIng } from '../cards/ChoukaIng';
import type { CardEntry } from '../cards/cardRules';
import { ChouKaType, type ResultKind } from '../pools';
import { bestStars, cardsOf, characterGains, petGains, shuffle } from './drawRules';

/** The styles of the item-gain pop-up. */
export const GainStyle = { CHARACTERS: 2, PETS: 3 } as const;

/** Hands each result to the card screen, and lists its gains when that closes. */
export class DrawResults extends ScreenPart {
  private ckIng: ChoukaIng | undefined;

  override initEvent(): void {
    super.initEvent();
    const { activity } = GameService;
    this.eL.addServicCommand(Cmd[2624], this.get2624, activity);
    this.eL.addServicCommand(Cmd[2627], this.get2627, activity);
  }

  destroy(): void {
    // A result still on show runs its callback during this call, so its gains are listed even
    // then.
    this.ckIng?.destroy();
  }

  private get2624(): void {
    // The character result is taken from the service, whereas the pet handler below uses the
    // answer it is given.
    const result = GameService.activity.mingyunChoukaResult;
    if (result) this.deal(cardsOf(result.list), ChouKaType.Role, () => openChoukaResultView(result));
  }

  private get2627(result: AnswerOf<2627> | undefined): void {
    if (!result) return;
    CHOUKA.xshd3Count = toNumber(result.xshd_3) || 0;
    this.deal(cardsOf(result.goods), ChouKaType.Pet, () => openChoukaPetResult(result));
  }

  /** Shuffles the stored list itself: the reveals find their entries in it by the dealt position. */
  private deal(cards: CardEntry[], kind: ResultKind, closed: () => void): void {
    this.ckIng ??= new ChoukaIng();
    this.ckIng.startChou(shuffle(cards), kind, closed, this);
    this.ckIng.show();
  }
}

function openChoukaResultView(result: AnswerOf<2624>): void {
  moduleLoader().openGetItemPanel(GainStyle.CHARACTERS, characterGains(result), () => {
    const rating = use('EvaluateData').I;
    // Raised after the list closes, and not lowered by a weaker draw: a best card of grade 2
    // counts as 4 stars, so an earlier 5 stays.
    rating.roleXing = Math.max(rating.roleXing, bestStars(cardsOf(result.list)));
    CHOUKA.updateSerRoleInfo();
  });
}

function openChoukaPetResult(result: AnswerOf<2627>): void {
  const gains = petGains(result);
  // An answer without a goods list yields no gains, and no panel opens.
  if (gains.length > 0) moduleLoader().openGetItemPanel(GainStyle.PETS, gains);
}
