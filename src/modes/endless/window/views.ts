import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const ENDLESS_VIEW = view('wujin', 'wujin_ui');
export type EndlessView = ShownBy<typeof ENDLESS_VIEW>;

/** Gives the address of a picture of the endless package, held by the window. */
export type Skin = (name: string) => string;
