/*
 * Hands three classes to the registry and merges their types into its `Registry` interface, so
 * typed lookups know them.
 */
import { type Provided, provide } from '@/core/registry';
import { _ActivityService } from './_ActivityService';
import { CommonItemList_zhanling } from './CommonItemList_zhanling';
import { ZhanlingWindow } from './window/ZhanlingWindow';

const classes = provide({ _ActivityService, CommonItemList_zhanling, ZhanlingWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
