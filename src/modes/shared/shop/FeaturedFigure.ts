/*
 * Shows the skin or the pet that a shop features and lets it react to taps. `show` splits a
 * description into kind, id and answer, and makes the area of that kind visible. `touch` depends
 * on what the last `show` stored: a pet plays its animation, a skin plays an action and a voice
 * line, with a pause between taps. The widgets for both kinds are made in the constructor and held
 * until `release`.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIObject } from '@/engine/ui';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { ModelHolder } from '@/ui/widgets/ModelHolder';

const A_SKIN = 1;
const A_PET = 2;
const PORTRAIT = { x: 190, y: 660, scale: 0.5 };
const PET = { x: 212, y: 470, scale: 1.3 };
/** Pets by skeleton whose idle animation has another name. */
const IDLE_2 = { from: 20019, to: 20024, name: 'idle02' };
const PAUSE = 3000;

/** The skin or the pet that a shop advertises; it answers taps. */
export class FeaturedFigure {
  private readonly portrait: LihuiItem;
  private readonly pet: ModelHolder;
  private kind = 0;
  /** The skin's voice line, or the pet's animation for taps. */
  private answer = '';
  /**
   * Lets the first tap through: the time since minus infinity is infinite and so never below
   * `PAUSE`.
   */
  private lastTap = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly portraitArea: UIComponent,
    private readonly petArea: UIComponent,
    readonly touchArea: UIObject,
  ) {
    this.portrait = new LihuiItem(portraitArea);
    this.pet = new ModelHolder(petArea);
  }

  /** Takes "1;skin;voice line" or "2;pet;animation"; false for another kind. */
  show(description: string): boolean {
    // "1;205;88" gives a skin with the id "205" and the answer "88". A kind other than 1 or 2
    // hides both areas and returns false.
    const [kind, id = '', answer = ''] = toParts(description);
    this.kind = Number(kind);
    this.answer = answer;
    if (this.kind === A_SKIN) this.showSkin(id);
    if (this.kind === A_PET) this.showPet(id);
    this.portraitArea.visible = this.kind === A_SKIN;
    this.petArea.visible = this.kind === A_PET;
    return this.kind === A_SKIN || this.kind === A_PET;
  }

  touch({ stageX, stageY }: TouchInfo): void {
    if (this.kind === A_PET) this.pet.playOnce(this.answer);
    if (this.kind !== A_SKIN) return;
    // A refused tap does not change `lastTap`, so tapping on does not prolong the wait: after a
    // tap at 0 ms, one at 2900 is refused and one at 3000 is taken.
    if (clock.now - this.lastTap < PAUSE) {
      projUtils.showTip(gettext('点击太频繁 , 请稍后'));
      return;
    }
    this.lastTap = clock.now;
    this.portrait.touchLihuiPlayAction(stageX, stageY);
    const { music } = LocalConfig.mRole.getRoleMusicDataById(this.answer);
    const sounds = use('GameSoundManager');
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
  }

  release(): void {
    this.portrait.recly();
    this.pet.release();
  }

  private showSkin(id: string): void {
    const skin = LocalConfig.mSkin.getSkinByPfid(id);
    // Skips a skeleton that is already loaded. The loaded id is compared as text, hence the
    // `String`.
    if (!skin || this.portrait.getLgid_load() === String(skin.lihui)) return;
    const { x, y, scale } = PORTRAIT;
    this.portrait.preload(skin.lihui, skin.lgnum, x, y, scale, null, null, null, 1, 'open', 1);
  }

  private showPet(id: string): void {
    const cloth = LocalConfig.mPet._petData?.[id]?.cloth;
    if (!cloth) return;
    // Both ends belong to the range: 20019 and 20024 use `idle02`, 20018 and 20025 use `idle`.
    const isSecond = Number(cloth) >= IDLE_2.from && Number(cloth) <= IDLE_2.to;
    this.pet.show(cloth, { ...PET, idle: isSecond ? IDLE_2.name : 'idle' });
  }
}
