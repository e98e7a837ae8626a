/*
 * Gathers panes, components and the screen into the package bdjn_re and adds its type to
 * UIPackages. Lists and nested nodes find components by key, so renaming passiveCard or
 * currentText here means renaming it there too.
 */
import { component, definePackage } from '@/engine/ui/author';
import { frameA, screen } from '../kit';
import { adventureComponents } from './bdjn/adventure';
import { panes } from './bdjn/parts';
import { passiveCard, passiveChildren } from './bdjn/passive';
import { PAGE_SIZE } from './juese/parts';

/** The skill window. Its pictures lie with the package "bdjn". */
const bdjn_re = definePackage('bdjn_re', {
  ...panes,
  ...adventureComponents,
  passiveCard,
  lanmu: component(PAGE_SIZE, passiveChildren),
  bdjn_ui: screen({ bg: frameA() }),
});
export default bdjn_re;

declare module '@/engine/ui/view' {
  interface UIPackages {
    bdjn_re: typeof bdjn_re;
  }
}
