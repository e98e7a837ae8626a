/*
 * Registers the track window and adds its type to the registry's interface.
 */
import { type Provided, provide } from '@/core/registry';
import { XuanShangLingWindow } from './XuanShangLingWindow';

const classes = provide({ XuanShangLingWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
