/*
 * Registers the shared box classes under a name per event, with the constructor arguments already
 * bound, so a box is created without passing any.
 */
import { type Provided, provide } from '@/core/registry';
import { type BoxPackage, ChoiceBox } from '../../shared/boxes/ChoiceBox';
import { InvitationBox } from '../../shared/boxes/InvitationBox';

/** The message boxes of the boss events, each with pictures of its own. */
const boxOf = <B>(Box: new (pack: BoxPackage, skins: string) => B, pack: BoxPackage) =>
  Box.bind(null, pack, pack) as new () => B;

const classes = provide({
  LingJianTips_sel1: boxOf(InvitationBox, 'lingjian'),
  LingJianTips_sel2: boxOf(ChoiceBox, 'lingjian'),
  XingHongTips_sel1: boxOf(InvitationBox, 'xinghongmingtan'),
  XingHongTips_sel2: boxOf(ChoiceBox, 'xinghongmingtan'),
});
/**
 * Makes the names above known to the registry's types; it adds nothing at run time.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
