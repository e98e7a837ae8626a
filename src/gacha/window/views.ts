/*
 * Names the three chouka layouts that the window and its parts are built from.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const MAIN = view('chouka', 'choukaMain');
export const TAB = view('chouka', 'tab');
export const CURRENCY = view('chouka', 'currency');

export type MainView = ShownBy<typeof MAIN>;
