/*
 * Registers the window and its service, and adds both to the registry's types.
 */
import { type Provided, provide } from '@/core/registry';
import { _TitleService } from './_TitleService';
import { TitleWindow } from './TitleWindow';

const classes = provide({ TitleWindow, _TitleService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
