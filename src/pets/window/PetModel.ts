import type { PetRow } from '@/config/tables/petRows';
import type { UIComponent } from '@/engine/ui';
import { ModelHolder, type ModelPlace } from '@/ui/widgets/ModelHolder';

const DARKENED = 0x110000;
/** Pets of this quality have large skeletons. */
const BOSS = 2;
const SCALES = { boss: 1.5, other: 2 };

const hasSecondIdle = (cloth: number) => cloth >= 20019 && cloth <= 20024;
const opensWhenTouched = (cloth: number) => cloth >= 20025 && cloth <= 20030;

/** A pet's figure, standing at the middle of the lower edge of an area unless it is given a place. */
export class PetModel {
  private readonly holder: ModelHolder;
  private cloth = 0;

  constructor(
    private readonly area: UIComponent,
    private readonly scales = SCALES,
  ) {
    this.holder = new ModelHolder(area);
  }

  show({ cloth, quality }: PetRow, isLit = true, place: Partial<ModelPlace> = {}): void {
    this.cloth = Number(cloth);
    if (!(this.cloth > 0)) return;
    this.holder.show(this.cloth, {
      x: this.area.width / 2,
      y: this.area.height,
      scale: Number(quality) === BOSS ? this.scales.boss : this.scales.other,
      shadow: true,
      idle: hasSecondIdle(this.cloth) ? 'idle02' : 'idle',
      tint: isLit ? 0 : DARKENED,
      ...place,
    });
  }

  /** Plays the animation that answers a tap. */
  react(): void {
    this.holder.playOnce(opensWhenTouched(this.cloth) ? 'open' : 'stuck');
  }

  /** Waits for the skeleton if that is still loading. */
  celebrate(): void {
    this.holder.whenBuilt(() => this.holder.playOnce('skill') || this.holder.playOnce('attack'));
  }

  release(): void {
    this.holder.release();
  }
}
