/*
 * Turns the table cells of one step into what the player sees, and takes it away again. A step
 * goes in through show, which hands its cells to the helpers that draw them. Then endStep removes
 * the dialogue and regions but doesn't touch figures or camera, while destroy clears those and the
 * story as well. Run endStep before the next show, because a single field holds the pending region
 * timer.
 */
import { GEvent } from '@/core/events/GEvent';
import { needUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { NEvent } from '../NEvent';
import { NewGuildComManager } from '../page/NewGuildComManager';
import type { Guide } from '../page/NGRegionShow';
import { NewGuildCameraMove } from './NewGuildCameraMove';
import { NewGuildGushi } from './NewGuildGushi';
import { NewGuildMove } from './NewGuildMove';
import { NewGuildRegionShow } from './NewGuildRegionShow';
import type { S_NewerGuild } from './S_NewerGuild';

const REGION_DELAY = 10;
const OPENS_HUD = 33;

/** Shows the steps of the older guide: dialogue, figures, camera, regions and story captions. */
export class OlderStage {
  readonly figures = new NewGuildMove();
  private readonly camera = new NewGuildCameraMove();
  private regions: NewGuildRegionShow | null = null;
  private story: NewGuildGushi | null = null;
  private regionTimer: number | undefined;

  constructor(private readonly guide: Guide) {}

  get overlay(): NewGuildRegionShow {
    needUIPackage('xinshou');
    return (this.regions ??= new NewGuildRegionShow(this.guide));
  }

  show({ step, cells }: S_NewerGuild): void {
    // An empty cell becomes [0], so monster is 0 and nothing is placed; '1002;30;40' puts monster
    // 1002 at cell 30, 40.
    const [monster = 0, x = 0, y = 0] = cells.generate.split(';').map(Number);
    // The step ends by its time or its regions; a tap only puts the dialogue away.
    if (cells.name) NewGuildComManager.getInstance().showGuildTalk({ ...cells, id: step }, () => {});
    this.figures.setData(cells.rolemove, Math.max(0, Number(cells.time)));
    this.camera.setData(cells.cameracoordinate);
    if (cells.region)
      this.regionTimer = clock.once(REGION_DELAY, () => this.overlay.setData(cells.region, cells.regiontext));
    if (monster) this.figures.place(monster, { x, y });
    if (step === OPENS_HUD) GEvent.event.notifyEvent(NEvent.XINSHOU_OPEMUI, [OPENS_HUD]);
  }

  showStory(rows: string): void {
    needUIPackage('xinshou');
    (this.story ??= new NewGuildGushi()).setData(rows);
  }

  endStep(): void {
    // A region still waiting for its delay would otherwise appear after its step has ended.
    clock.clear(this.regionTimer);
    this.regions?.hideView();
    NewGuildComManager.getInstance().clearGuild();
  }

  destroy(): void {
    this.endStep();
    this.story?.close();
    this.camera.stop();
    this.figures.destroy();
  }
}
