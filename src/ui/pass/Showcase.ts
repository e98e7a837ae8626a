/*
 * Shows a character's portrait that speaks and moves when tapped, with a button that leads to the
 * character window. showSkin looks up the skin, notes its wearer for both the voice and the
 * button, and loads the portrait if the skin has one. Taps arrive on a separate touch area and
 * reuse what showSkin stored. Stopping the events gives the portrait back and drops the late voice
 * sound.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type ModuleKey, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIObject } from '@/engine/ui';
import { LihuiItem } from '../widgets/LihuiItem';
import { ScreenPart } from '../windows/ScreenPart';

const VOICE_WHEN_TOUCHED = 14;
const SPARKLE = 7221;

export function speak(character: number | string, situation: number): void {
  // A situation without a recording yields no music, and then nothing is played.
  const { music } = use('JueseManager').getJueseMusic(character, situation);
  const sounds = use('GameSoundManager');
  if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
}

/** The character whose skin it is. */
export const wearerOf = (skin: { yxID: number | string }): number =>
  Number(LocalConfig.mRole.getRoleInfoById(skin.yxID)?.id ?? 0);

/** The featured character beside the rewards: it answers taps, and its button opens the character window. */
export class Showcase extends ScreenPart {
  /** The character behind the button; 0 for none. */
  roleId = 0;
  /**
   * Kept apart from the public roleId, so setting that from outside redirects the button without
   * changing the voice.
   */
  private speaker = 0;
  private readonly portrait: LihuiItem;

  constructor(
    private readonly area: UIComponent,
    private readonly touchArea: UIObject,
    private readonly roleButton: UIObject,
    /** The module that the character window leads back to. */
    private readonly home: ModuleKey,
    /** What that is opened with then. */
    private readonly homeParams: unknown = null,
  ) {
    super();
    this.portrait = new LihuiItem(area);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.touchArea, this.answerTouch);
    this.eL.addClick(this.roleButton, this.openRole);
    this.eL.atStop(() => {
      this.portrait.recly();
      use('GameSoundManager').I.dropLateNpcSound();
    });
  }

  /** Returns the skin's name. */
  showSkin(id: number | string): string {
    const skin = LocalConfig.mSkin.getSkinByPfid(id);
    // An unknown skin leaves the previous speaker, button target and portrait as they were.
    if (!skin) return '';
    this.speaker = this.roleId = wearerOf(skin);
    if (Number(skin.lihui) && Number(skin.lgnum)) this.portrait.preload(skin.lihui, skin.lgnum, 1160, 750, 0.57);
    return skin.pfname;
  }

  sparkle(over: UIComponent): void {
    this.eL.loopEffect(over, SPARKLE, 969, 222, 'eff1', 1000, 2);
  }

  private answerTouch({ stageX, stageY }: TouchInfo): void {
    // The touch area is another object than the portrait's area, so it needs this check to ignore
    // taps while the portrait is hidden.
    if (!this.area.visible) return;
    speak(this.speaker, VOICE_WHEN_TOUCHED);
    this.portrait.touchLihuiPlayAction(stageX, stageY);
  }

  private openRole(): void {
    if (!this.roleId) return;
    // The role data is requested only when none is held yet, and the window opens without waiting
    // for the answer.
    if (!GameService.role.currRoleInfo) GameService.role.req12332(this.roleId);
    openModule('juese', { tab1: 0, tab2: this.roleId, tab3: { groupName: this.home, index: this.homeParams } });
  }
}
