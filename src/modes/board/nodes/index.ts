/*
 * Puts the windows of the board nodes into the registry, mostly one entry for each of the two
 * boards. A window class is shared by both boards and takes its profile as constructor argument;
 * binding that argument here lets whoever looks up a name construct the window without knowing
 * which board it belongs to. The character picker needs no profile, so the same class stands under
 * both names.
 */
import { type Provided, provide } from '@/core/registry';
import { ChoiceBox } from '../../shared/boxes/ChoiceBox';
import { InvitationBox } from '../../shared/boxes/InvitationBox';
import { type BoardProfile, DICE_BOARD, SANDS_BOARD } from '../profiles';
import { BagWindow } from './BagWindow';
import { BlessingPanel } from './BlessingPanel';
import { BlessingWindow } from './BlessingWindow';
import { CharacterPicker } from './CharacterPicker';
import { CurseWindow } from './CurseWindow';
import { DiceTip } from './DiceTip';
import { FightWindow } from './FightWindow';
import { QuestionPopUp } from './QuestionPopUp';
import { WayShop } from './WayShop';

type Made<W> = new () => W;
/**
 * `new` on a bound class ignores the null and still makes an instance of the class itself, so
 * `constructor.name` is the same on both boards.
 */
const dice = <W>(Window: new (board: BoardProfile) => W) => Window.bind(null, DICE_BOARD) as Made<W>;
const sands = <W>(Window: new (board: BoardProfile) => W) => Window.bind(null, SANDS_BOARD) as Made<W>;
/**
 * The pack stays 'dafuweng' for both boards; only the path of the skins differs, such as
 * 'sands/tongqizhe'.
 */
const boxOf = <W>(Box: new (pack: 'dafuweng', skins: string) => W, { folder }: BoardProfile) =>
  Box.bind(null, 'dafuweng', `${folder}/tongqizhe`) as Made<W>;

const classes = provide({
  DaFunWengFightSub: dice(FightWindow),
  SandsFightSub: sands(FightWindow),
  DaFuWengPopSub: dice(QuestionPopUp),
  SandsPopSub: sands(QuestionPopUp),
  FuWengCurse: dice(CurseWindow),
  SandsCurse: sands(CurseWindow),
  FuWengTips_sel1: boxOf(InvitationBox, DICE_BOARD),
  SandsTips_sel1: boxOf(InvitationBox, SANDS_BOARD),
  FuWengTips_sel2: boxOf(ChoiceBox, DICE_BOARD),
  SandsTips_sel2: boxOf(ChoiceBox, SANDS_BOARD),
  DaFunWengBuffSub: dice(BlessingWindow),
  SandsBuffSub: sands(BlessingWindow),
  DafuwengBagSub: dice(BagWindow),
  SandsBagSub: sands(BagWindow),
  DafuwengBagBuffSub: dice(BlessingPanel),
  FuWengSelectCharacter: CharacterPicker,
  SandsSelectCharacter: CharacterPicker,
  DafuwengShopSub: dice(WayShop),
  SandsShopSub: sands(WayShop),
  DiceLack: dice(DiceTip),
  SandsDiceLack: sands(DiceTip),
});
/**
 * Merging the types here lets `use` know these names; a new entry above needs no second
 * declaration.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
