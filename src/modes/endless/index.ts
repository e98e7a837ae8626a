/*
 * Puts the endless mode's classes into the registry when it is imported, so other code can reach
 * them by name through `use`.
 */
import { type Provided, provide } from '@/core/registry';
import { _EndlessService } from './_EndlessService';
import { EndlessBuffTc } from './popups/EndlessBuffTc';
import { EndlessCommon } from './popups/EndlessCommon';
import { EndlessWin } from './window/EndlessWin';

const classes = provide({ _EndlessService, EndlessBuffTc, EndlessCommon, EndlessWin });
/**
 * The types follow from the object above.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
