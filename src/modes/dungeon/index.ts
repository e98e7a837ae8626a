import { type Provided, provide } from '@/core/registry';
import { DungeonsWindow } from './entry/DungeonsWindow';
import { DxcLoading } from './loading/DxcLoading';

const classes = provide({ DungeonsWindow, DxcLoading });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
