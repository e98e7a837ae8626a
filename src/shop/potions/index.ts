/*
 * Registers the potion service and its window, with the registry typed from the same object.
 */
import { type Provided, provide } from '@/core/registry';
import { _GongFangService } from './_GongFangService';
import { GongFangWin } from './GongFangWin';

const classes = provide({ _GongFangService, GongFangWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
