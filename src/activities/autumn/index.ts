/*
 * Loads the modules of the autumn festival and puts its window classes into the registry. The
 * imports without names run for their side effects alone, while the named classes are handed to
 * `provide` together.
 */
import './autumnMessages';
import { type Provided, provide } from '@/core/registry';
import './GqbbConst';
import './GqbbData';
import './GqbbCom';
import './template';
import { BgActivity_Gqbb0_eraser } from './CardPage';
import { Gqbb0_eraserSel, Gqbb0_eraserTask, Gqbb0_eraserTips } from './CardPopUps';
import { Gqbb1_Daily } from './DailyPage';
import { Gqbb4_diceGZ, Gqbb4_diceJL, Gqbb4_diceJump, Gqbb4_diceResult, Gqbb4_diceShare } from './DicePopUps';
import { BgActivity_Gqbb3_Weapon } from './ForgePage';
import { GqbbMainWin } from './GqbbMainWin';
import { BgActivity_Gqbb2_OAR } from './JigsawPage';
import { Gqbb2_OARTips } from './PassQuestion';
import { BgActivity_Gqbb5_tiliUse } from './StaminaPages';
import { BgActivity_Gqbb7_stampChange } from './StampPage';

/**
 * Shorthand properties make each class's own name its key in the registry, so renaming a class
 * here also renames its entry.
 */
const classes = provide({
  BgActivity_Gqbb0_eraser,
  BgActivity_Gqbb2_OAR,
  BgActivity_Gqbb3_Weapon,
  BgActivity_Gqbb5_tiliUse,
  BgActivity_Gqbb7_stampChange,
  Gqbb0_eraserSel,
  Gqbb0_eraserTask,
  Gqbb0_eraserTips,
  Gqbb1_Daily,
  Gqbb2_OARTips,
  Gqbb4_diceGZ,
  Gqbb4_diceJL,
  Gqbb4_diceJump,
  Gqbb4_diceResult,
  Gqbb4_diceShare,
  GqbbMainWin,
});
/**
 * Derives the types from `classes`, so a class added above is typed without a second list.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
