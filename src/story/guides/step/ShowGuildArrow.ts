import { use } from '@/core/registry';
import { isMale } from '../views';
import { DialogEffView } from './DialogEffView';
import { GetPetView } from './GetPetView';
import { L_NewStep } from './L_NewStep';
import { MaskView } from './MaskView';

/** Presents a step of the step guide as a picture, as a caption, or on the mask. */
export class ShowGuildArrow {
  private static made: ShowGuildArrow | null = null;
  private mask: MaskView | null = null;
  private picture: GetPetView | null = null;
  private caption: DialogEffView | null = null;

  static getInstance(): ShowGuildArrow {
    return (ShowGuildArrow.made ??= new ShowGuildArrow());
  }

  showGuild(text: string, arrow: number, x: number, y: number, step: L_NewStep, voice = ''): void {
    if (step.type === L_NewStep.PLAY_ANIMATION) {
      this.mask?.hideGuild();
      (this.picture ??= new GetPetView()).showGuild(step);
    } else if (step.type === L_NewStep.PLAY_TISHI_ANI) {
      (this.caption ??= new DialogEffView()).showGuild(step);
      this.caption.show();
      const sounds = use('GameSoundManager');
      if (Number(voice) > 0) sounds.I.playSND(`${isMale() ? 'nan' : 'nv'}_${voice}`, sounds.SOUND_TYPE_RENWU);
    } else {
      (this.mask ??= new MaskView()).setArrowPos(text, arrow, x, y, step);
      this.mask.show();
    }
  }

  hideGuild(): void {
    // Hide before removing the listeners: otherwise the tap that closes it would reach what lies under it.
    this.mask?.hide();
    this.mask?.hideGuild();
    this.picture?.close();
  }

  isShowing(): boolean {
    return this.mask?.isShowing ?? false;
  }
}
