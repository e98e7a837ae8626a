/*
 * Defines the page view and its type for the toolbar.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows';

export const PAGE = view('cuangku', 'cuangku');
export type PageView = ShownBy<typeof PAGE>;
