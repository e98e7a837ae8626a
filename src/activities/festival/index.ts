import { type Provided, provide } from '@/core/registry';
import './ChunJieCom';
import { ChunJieBoxData } from './ChunJieBoxData';
import { ChunJieBoxWindow_BGA } from './ChunJieBoxWindow_BGA';
import { ChunJieHuoBiData } from './ChunJieHuoBiData';
import { HuoDongBoxWindow } from './HuoDongBoxWindow';
import { HuoDongBoxWindow_BGA } from './HuoDongBoxWindow_BGA';

const classes = provide({
  ChunJieBoxData,
  ChunJieBoxWindow_BGA,
  ChunJieHuoBiData,
  HuoDongBoxWindow,
  HuoDongBoxWindow_BGA,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
