import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import type { UIWindow } from '@/engine/ui';
import { MainLayer } from '../loader/MainLayer';
import type { Scope } from './Scope';

/**
 * For a panel that leaves the hub in play: it is out of sight while the hub is. A visible window above the hub would keep
 * the hub from coming back when a module window closes.
 */
export function followHub(panel: UIWindow, eL: Scope): void {
  const hub = MainLayer.getInstance().getMainUI();
  panel.visible = true;
  eL.addNotifyEvent(GEvent.CITY_VIEW, () => {
    panel.visible = GConst.BIG_CITY === 1 || !hub?.isShowing || hub.visible;
  });
}
