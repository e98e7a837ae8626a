import type { UIComponent } from '@/engine/ui';

/** Puts the panel of a dialog a little above the middle of the ground that it lies on, where it stays. */
export function placePanel(panel: UIComponent): void {
  const ground = panel.parentUI!;
  const half = (whole: number, part: number) => Math.trunc((whole - part) / 2);
  panel.setXY(half(ground.width, panel.width), half(ground.height, panel.height) - 50);
  panel.relations = ['center', 'middle'];
}
