/*
 * Provides the main abyss view and the types its parts share.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { PACKAGE } from '../abyssData';

export const MAIN = view(PACKAGE, 'wuguangshenyuan');
export type AbyssView = ShownBy<typeof MAIN>;
export type Skin = (file: string) => string;
