import { use } from '@/core/registry';

/** Shows what is wrong with the design data as a tip, and logs it. */
export function showTip(text: string): void {
  use('SystemAlert').showTip(text);
  console.error(text);
}
