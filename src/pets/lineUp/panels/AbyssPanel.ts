import { ModePanel } from './ModePanel';

/** A floor of the abyss; it keeps the component's own description. */
export class AbyssPanel extends ModePanel {
  setUp(): string {
    this.showBeiShu(this.host.args.type);
    return this.host.pictures.loadUI('wuguangshenyuan', 'bg1.jpg');
  }
}
