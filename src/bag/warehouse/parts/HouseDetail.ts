import type { UIObject } from '@/engine/ui';

/** Shows and hides a panel for the details of a building. */
export class HouseDetail {
  constructor(private readonly panel: UIObject) {}

  show(): void {
    this.panel.visible = true;
  }

  hide(): void {
    this.panel.visible = false;
  }
}
