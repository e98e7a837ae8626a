import type { Container } from 'pixi.js';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { stage } from '@/engine/stage';
import { atEachSize } from '@/engine/ui/atEachSize';
import { UIComponent } from '@/engine/ui/UIComponent';
import { UIGroup } from '@/engine/ui/UIGroup';
import { UIList } from '@/engine/ui/UIList';
import { UIObject } from '@/engine/ui/UIObject';

/** A view's content stays at least this wide beside a notch. */
const LEAST_WIDTH = 1280;

/** How far what lies beside an edge of the stage stays away from it. */
export function sideInset(): number {
  const room = Math.max(0, Math.floor((stage.stageWidth - LEAST_WIDTH) / 2));
  return stage.reachesSides ? Math.min(Math.max(0, WebParamInfo.getInfo().screenTop), room) : 0;
}

/** The views that look after their own sides: pages within others do. */
const cleared = new WeakSet<Container>();

/**
 * Keeps the content of a view that fills the stage out of a notch's reach, at both sides, as the device may be turned
 * around. What lies beside an edge moves inwards, what is as wide as the view grows narrower, and what touches the edge,
 * such as a background, goes on doing so.
 */
export function clearSides(view: UIComponent): void {
  let inset = 0;
  cleared.add(view);
  atEachSize(view, () => {
    const wanted = sideInset();
    if (wanted !== inset) moveInwards(view, wanted - inset);
    inset = wanted;
  });
}

function moveInwards(view: UIComponent, by: number): void {
  for (let i = 0; i < view.numChildren; i++) {
    const child = view.childAt<Container>(i);
    // Groups follow their members.
    if (!(child instanceof UIObject) || child instanceof UIGroup || cleared.has(child)) continue;
    const left = child.leftEdge;
    const right = left + child.width;
    if (left <= 0 && right >= view.width) {
      // A landscape passes the notch while it is scrolled: what lies on it stays where it is painted.
      if (child instanceof UIComponent && child.scrollPane?.isLandscape) continue;
      // The frame of a window, or a part that lies over all of it.
      if (child.constructor === UIComponent) moveInwards(child as UIComponent, by);
      // Its rows pass the notch while they are scrolled, and come to rest beside it.
      else if (child instanceof UIList) child.pad(by);
    } else if (left > 0 && right < view.width) {
      // A page that its window keeps in the middle.
      const isPage = child instanceof UIComponent && !child.relations.length;
      if (isPage && Math.abs(left + right - view.width) <= 1) continue;
      child.parentResized(-2 * by, 0);
      child.drift(by, 0);
    } else if (child.relations.includes('height') && !child.relations.includes('center')) {
      // A strip along the side; one that goes with the middle stays behind what lies there.
      if (left > 0) child.drift(-by, 0);
      child.width += by;
    }
  }
}
