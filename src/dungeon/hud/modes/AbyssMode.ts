import { MapMode } from './MapMode';

/** The lightless abyss: a dungeon whose info button explains the floor's curses. */
export class AbyssMode extends MapMode {
  override initEvent(): void {
    super.initEvent();
    this.hud.view.m_n76.visible = true;
  }
}
