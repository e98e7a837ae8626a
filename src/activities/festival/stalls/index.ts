/*
 * Registers the panels and the tip of this folder under their class names and makes those names
 * known to the type checker.
 */
import { type Provided, provide } from '@/core/registry';
import { ChunJieCunQianGuan_Tip } from './ChunJieCunQianGuan_Tip';
import * as charges from './charges';
import { ChunJieJiJIn_Sub, HuoDongBox_JiJin, HuoDongBox_JiJin_Sub } from './fund';
import { ChunJieBoxGift_Sub, HuoDongBoxGift_Sub, HuoDongBoxGift_Sub_BGA } from './packs';
import { ChunJieCunQianGuan_Sub, HuoDongBox_CunQianGuan_Sub } from './piggyBank';
import { ChunJieBoxSignIn_Sub, HuoDongBox_SignInSub } from './signIn';
import { HuoDongBox_TaskSub, HuoDongBoxTask_Sub } from './tasks';

/**
 * `charges` is spread whole, so a new export there is registered at once; a class from another
 * module has to be imported and listed here.
 */
const classes = provide({
  ...charges,
  ChunJieBoxGift_Sub,
  ChunJieBoxSignIn_Sub,
  ChunJieCunQianGuan_Sub,
  ChunJieCunQianGuan_Tip,
  ChunJieJiJIn_Sub,
  HuoDongBoxGift_Sub,
  HuoDongBoxGift_Sub_BGA,
  HuoDongBoxTask_Sub,
  HuoDongBox_CunQianGuan_Sub,
  HuoDongBox_JiJin,
  HuoDongBox_JiJin_Sub,
  HuoDongBox_SignInSub,
  HuoDongBox_TaskSub,
});
declare module '@/core/registry' {
  // Merges into the registry's own interface; it exists for types only and does nothing at run
  // time.
  interface Registry extends Provided<typeof classes> {}
}
