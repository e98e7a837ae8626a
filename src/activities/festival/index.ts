/*
 * Hands the data, window and portrait classes of this folder to the registry under their own
 * names, and merges their types into `Registry` so that the typed names follow the list given to
 * `provide`. `ChunJieCom` is imported only for the effect of loading it.
 */
import { type Provided, provide } from '@/core/registry';
import './ChunJieCom';
import { ChunJieBoxData } from './ChunJieBoxData';
import { ChunJieBoxWindow_BGA } from './ChunJieBoxWindow_BGA';
import { ChunJieHuoBiData } from './ChunJieHuoBiData';
import { HuoDongBoxWindow } from './HuoDongBoxWindow';
import { HuoDongBoxWindow_BGA } from './HuoDongBoxWindow_BGA';
import { HuoDongZaiLinData } from './HuoDongZaiLinData';
import { ChunJieBoxRuiXue_Sub, HuoDongBoxRuiXue_Sub_BGA } from './PortraitPanel';

const classes = provide({
  ChunJieBoxData,
  ChunJieBoxRuiXue_Sub,
  ChunJieBoxWindow_BGA,
  ChunJieHuoBiData,
  HuoDongBoxRuiXue_Sub_BGA,
  HuoDongBoxWindow,
  HuoDongBoxWindow_BGA,
  HuoDongZaiLinData,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
