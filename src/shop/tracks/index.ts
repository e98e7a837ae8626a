import { XuanShangLingWindow } from './XuanShangLingWindow';
import { type Provided, provide } from '@/core/registry';

const classes = provide({ XuanShangLingWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
