/*
 * Plays the reveal of one pet: `setData` fills in the name and scene, works out the goods and
 * loads the model. Once the model is loaded it emerges and the backdrop performance starts. The
 * goods wait in `bonus` until `showStars` puts them on the list.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { Callback } from '@/engine/events';
import { DESIGN_HEIGHT } from '@/engine/stage';
import { view } from '@/engine/ui';
import { emerge, releaseActor, takeActor } from '@/ui/reveal/actors';
import { backdropFor, NAME_COLORS, RevealWindow } from '@/ui/reveal/RevealWindow';
import type { ShownBy } from '@/ui/windows/createView';
import type { Gain } from '../draws/drawRules';
import { bonusList, GUARD_MS, type PetInfo, takePetBonus } from './bonusRows';
import { loopPetIdle } from './petIdle';

const VIEW = view('chouka', 'first_Pet');
/**
 * A pet of quality 2 is shown with 5 stars.
 */
const STARS_OVER_QUALITY = 3;
const MODEL = { top: 3 / 5, startScale: 1.4 };

/** The reveal of a drawn pet, with the goods that came with it. */
export class ChoukaPetShow extends RevealWindow<ShownBy<typeof VIEW>> {
  protected readonly guardMs = GUARD_MS;
  /**
   * Field initialisers run after `super`, so `_viewComp` already exists here.
   */
  private readonly goods = bonusList(this._viewComp.m_goods, 'getIconUrl_300', (icon) => this.addUrl(icon));
  private bonus: Gain[] = [];

  constructor() {
    super(VIEW);
    this._viewComp.leadsOn = true;
  }

  setData(
    info: PetInfo,
    callback: Callback | null = null,
    receiver: object | null = null,
    args: readonly unknown[] | null = null,
  ): void {
    const { m_n68: name, m_n38: holder, m_n62: behind } = this._viewComp;
    const pet = LocalConfig.mPet.getPetConfigById(info.pet);
    // Comes before the check for a missing pet, so the caller's callback is registered even when
    // there is nothing to draw.
    this.begin(() => callback?.apply(receiver, [...(args ?? [])]));
    name.alpha = 0;
    if (!pet) return;
    const stars = Number(pet.quality) + STARS_OVER_QUALITY;
    // An empty or zero scale counts as 1, so the model cannot vanish.
    const scale = Number(pet.scale) || 1;
    this.setScene(Number(pet.element), stars);
    // Call this once per reveal, because it lowers the shared token count.
    this.bonus = takePetBonus(info, stars);
    name.text = pet.name;
    name.color = NAME_COLORS[Number(pet.element)] ?? 0;

    const model = takeActor(holder);
    const loaded = () => {
      loopPetIdle(model, pet.cloth);
      model.scale.set(scale);
      // The holder itself follows the middle of a higher screen.
      model.position.set(holder.width / 2, model.height + DESIGN_HEIGHT * MODEL.top);
      // The position above is worked out at the final scale; only then is the model enlarged. A
      // pet of scale 0.5 starts at 0.7 and emerges towards 0.5.
      model.scale.set(scale * MODEL.startScale);
      emerge(model, scale);
      this.perform(backdropFor(stars), behind);
    };
    // Registered before loading starts, so a reveal stopped midway still gives its model back.
    this.eL.atStop(() => releaseActor(model));
    model.setDStyle(pet.cloth, loaded, this);
  }

  protected override showStars(): void {
    this.goods.show(this.bonus);
    super.showStars();
  }
}
