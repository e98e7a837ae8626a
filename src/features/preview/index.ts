/*
 * Registers the preview button's controller and the preview window, and merges their types into
 * `Registry`.
 */
import { type Provided, provide } from '@/core/registry';
import { YugaoBtnViewCtrl } from './YugaoBtnViewCtrl';
import { YugaoWindow } from './YugaoWindow';

const classes = provide({ YugaoBtnViewCtrl, YugaoWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
