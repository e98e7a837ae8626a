/*
 * Names the former and the new stage of a pet and celebrates the step. The constructor loads the
 * pictures that both kinds share, and `setData` then picks the names, the crest and the title for
 * one kind. An evolution shows its crest and title at once; an awakening hides them and hands
 * `showTitle` to its effect as the callback that reveals them.
 */
import { App } from '@/core/App';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetModel } from '../window/PetModel';
import { PetPopUp } from '../window/PetPopUp';
import { kindOf } from '../window/petRules';
import { awakeningName, evolutionName, PACKAGE, playSound } from '../window/petViews';

const VIEW = view(PACKAGE, 'sj_ty');
const AWAKENING_EFFECT = 7061;

/** An awakening and an evolution; the values number the title pictures. */
export const PetSuccessTipType = { tuPo: 1, shengJie: 2 } as const;
type Kind = (typeof PetSuccessTipType)[keyof typeof PetSuccessTipType];

/** Shows the stage that a pet has just reached; a tap anywhere closes it. */
export class PetSuccessTip extends PetPopUp<ShownBy<typeof VIEW>> {
  private readonly model = new PetModel(this._viewComp.m_figure);

  constructor() {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this._isUseOpenEffect = false;
    const { m_img_mb, m_n5, m_n6, m_n2, m_n12, m_n13, m_n14 } = this._viewComp;
    // The keys are the picture names and go to `picture` as they are.
    const pictures = {
      img_mb: m_img_mb,
      wuyan1: m_n5,
      gaugn: m_n6,
      img_g: m_n2,
      qian: m_n12,
      img_1: m_n13,
      img_2: m_n14,
    };
    for (const [name, loader] of Object.entries(pictures)) loader.url = this.picture(name);
    this.closeBy(this._viewComp);
    this._viewComp.leadsOn = true;
  }

  /** Call it after `open`, since effects don't play on what is hidden. */
  setData(kind: Kind, pet: PetRecord): void {
    const { m_cg: crest, m_title: title, m_n9: before, m_n10: after, m_n2: light } = this._viewComp;
    const isAwakening = kind === PetSuccessTipType.tuPo;
    const [nameOf, stage] = isAwakening ? [awakeningName, pet.juexing] : [evolutionName, pet.jinhua];
    // A pet that has just reached stage 3 gets the names of stages 2 and 3.
    before.text = nameOf(stage - 1);
    after.text = nameOf(stage);
    crest.url = this.picture(`cg_${kind}`);
    title.text = isAwakening ? gettext('突破成功') : gettext('升阶成功');
    // Set on each call, because `StagePage` keeps one tip and shows it again, perhaps for the
    // other kind.
    crest.visible = title.visible = !isAwakening;
    if (isAwakening) {
      const { width, height } = light;
      use('EffectManager').playOneUIEffect(
        light,
        AWAKENING_EFFECT,
        width / 2,
        height / 2,
        600,
        20_000,
        this.showTitle,
        this,
      );
      playSound('TUPO_SUCC_EFFECT');
    }
    const row = kindOf(pet);
    if (row) this.model.show(row);
    this.model.celebrate();
  }

  override destroy(): void {
    this.model.release();
    super.destroy();
  }

  private showTitle(): void {
    // The effect can call back after a tap has closed the tip and its view is gone.
    if (!this.disposed) this._viewComp.m_cg.visible = this._viewComp.m_title.visible = true;
  }
}
