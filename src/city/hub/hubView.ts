/*
 * Binds four components of the a_zhucheng package and derives their types from createInstance, so
 * the town's type follows the hub's; townOf reaches the nested town.
 */
import { view } from '@/engine/ui';

export const HUB = view('a_zhucheng', 'Component2');
export const BOTTOM_ITEM = view('a_zhucheng', 'baseItem');
export const LEFT_ITEM = view('a_zhucheng', 'leftItem');
export const FINGER = view('a_zhucheng', 'yindao');

export type HubView = ReturnType<typeof HUB.createInstance>;
export type TownView = HubView['m_bglist']['m_com_function'];
export type FingerView = ReturnType<typeof FINGER.createInstance>;

export const townOf = (hub: HubView): TownView => hub.m_bglist.m_com_function;
