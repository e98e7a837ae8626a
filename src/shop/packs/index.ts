/*
 * Registers the pack window and derives the registry's typing from the same object.
 */
import { type Provided, provide } from '@/core/registry';
import { GiftBagLaunchWindow } from './GiftBagLaunchWindow';

const classes = provide({ GiftBagLaunchWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
