/*
 * Registers the two window classes of this folder and adds their types to the Registry interface.
 */
import { type Provided, provide } from '@/core/registry';
import { ExchangeGet_Tip } from './ExchangeGet_Tip';
import { ExchangeWindow } from './ExchangeWindow';

const classes = provide({ ExchangeGet_Tip, ExchangeWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
