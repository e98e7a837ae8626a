import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';

export const PACKAGE = 'zhanling';
export const MAIN = view('zhanling', 'zhanling1_sg');
export const TAB = view('zhanling', 'tab');
export const OPENING = view('zhanling', 'new_zhanling');
export const SEASON = view('zhanling', '2_zhalingjiangli');
export const TASKS = view('zhanling', '1_zhalingrenwu');
export const TASK = view('zhanling', 'task');
export const BOX = view('zhanling', 'box');
export const ROTATING = view('zhanling', '2_zhalingjiangli_com');
export const EXP_OFFER = view('zhanling', 'tc_1_com');

export type LevelBarView = ShownBy<typeof SEASON>['m_top'];
export type BookView = ShownBy<typeof SEASON>['m_book'];

/** The address of a picture of the pass; the window releases them all when it closes. */
export const passPicture = (file: string): string => cacheCDN.UI_Group_zhanling().markUrl(file);

/** The look of the offers of paid tracks. */
export const OFFER_LOOK = {
  offer: view('zhanling', 'tc'),
  privilege: view('zhanling', 'privilege'),
  picture: passPicture,
};
