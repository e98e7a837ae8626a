import { MonthCardWindows } from './MonthCardWindows';
import { type Provided, provide } from '@/core/registry';

const classes = provide({ MonthCardWindows });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
