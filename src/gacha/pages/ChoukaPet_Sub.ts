import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { view } from '@/engine/ui';
import { type Actor, darken, releaseActor, takeActor } from '@/ui/reveal/actors';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { petAssignment, skin, viewPet } from '../lookups';
import { loopPetIdle } from '../reveals/petIdle';

const PAGE = view('chouka', 'zhs_ui');
const MODEL = { x: 30, y: 610, scale: 2.5 };
/** Where the circle under its feet lies, from the middle of the ground. */
const FROM_MIDDLE = { x: 330, y: 180 };

/** The pet pool's page: the assigned pet, or the shadow of the period's first one. */
export class ChoukaPet_Sub extends LazyPage<ShownBy<typeof PAGE>> {
  private shownPet = 0;
  private _mv: Actor | null = null;

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.center(true);
    panel.m_bg.url = skin('bg4');
  }

  override initEvent(): void {
    super.initEvent();
    this.coverStage();
    this.eL.addEvent(stage, Ev.RESIZE, this.coverStage);
    this.eL.addClick(this.view.m_n11, () => viewPet(this.shownPet));
    this.eL.addServicCommand(Cmd.req2626, this.setData, GameService.activity);
    this.eL.atStop(this.releaseModel);
  }

  /** The ground reaches beyond the page, which stays in the middle; the pet keeps to its place on it. */
  private coverStage(): void {
    const { m_bg: ground, width, height } = this.view;
    const { stageWidth, stageHeight } = stage;
    ground.setXY((width - stageWidth) / 2, (height - stageHeight) / 2);
    ground.setUISize(stageWidth, stageHeight);
    this.placeModel();
  }

  private placeModel(): void {
    const { m_n14: holder, width, height } = this.view;
    const wider = stage.stageWidth / width - 1;
    const grown = Math.max(wider, stage.stageHeight / height - 1);
    // On a higher stage the middle of the circle comes too near to the edge.
    const x = holder.x + holder.width / 2 + MODEL.x + FROM_MIDDLE.x * wider;
    this._mv?.position.set(x, holder.y + MODEL.y + FROM_MIDDLE.y * grown);
  }

  override setData(): void {
    if (!GameService.activity.petChoukaInfo) return;
    const { m_b_1: badge, m_n11: plate, m_n14: holder } = this.view;
    const { petId, period } = petAssignment();
    const pet = LocalConfig.mPet.getPetConfigById(petId || Number(toParts(period?.zhiding)[0]));
    if (!pet) return;
    this.shownPet = Number(pet.id);
    badge.url = skin(`b_${pet.element}`);
    plate.icon = skin(`n_${pet.element}`);
    plate.title = pet.name;
    plate.visible = petId > 0;

    this.releaseModel();
    const model = takeActor(holder);
    this._mv = model;
    this.placeModel();
    model.scale.set(MODEL.scale);
    const dress = () => {
      loopPetIdle(model, pet.cloth);
      darken(model, petId === 0);
    };
    model.setDStyle(pet.cloth, dress, this);
  }

  private releaseModel(): void {
    if (this._mv) releaseActor(this._mv);
    this._mv = null;
  }
}
