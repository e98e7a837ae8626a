import { type Provided, provide } from '@/core/registry';
import { FuWengZhanlingData, LingJianZhanlingData, SandsZhanlingData, XingHongZhanlingData } from './data/eventPasses';
import { MiWuZhanlingData } from './data/MiWuZhanlingData';
import './passMessages';

const classes = provide({
  FuWengZhanlingData,
  LingJianZhanlingData,
  MiWuZhanlingData,
  SandsZhanlingData,
  XingHongZhanlingData,
});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
