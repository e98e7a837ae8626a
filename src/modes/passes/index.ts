/*
 * Hands both pass classes to the registry and merges their types into `Registry`.
 */
import { type Provided, provide } from '@/core/registry';
import { MiWuZhanlingData } from './MiWuZhanlingData';
import { XingHongZhanlingData } from './XingHongZhanlingData';

const classes = provide({ MiWuZhanlingData, XingHongZhanlingData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
