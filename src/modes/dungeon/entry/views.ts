/*
 * Names the main view and derives its types from that definition.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const MAIN = view('dixiacheng', 'mainui');
export type MainView = ShownBy<typeof MAIN>;
export type PanelView = MainView['m_panel'];
