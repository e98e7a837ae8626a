/*
 * Declares the plot's stage view and derives its types from that one declaration.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

export const PLOT_PACKAGE = 'juqing';
export const STAGE = view('juqing', 'juqing');
export type StageView = ShownBy<typeof STAGE>;
export type SlotView = StageView['m_a1'];
