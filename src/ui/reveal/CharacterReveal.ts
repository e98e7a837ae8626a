/*
 * Fills the reveal window for one character and times the show to the portrait. present resets the
 * window, sets texts and scene, and starts the spoken line at once, while the backdrops and the
 * fanfare wait until the portrait has loaded. Whatever it starts has its cleanup registered with
 * eL, so closing early also undoes it.
 */
import type { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { Tween } from '@/engine/Tween';
import type { view } from '@/engine/ui';
import { LihuiItem } from '../widgets/LihuiItem';
import type { ShownBy } from '../windows/createView';
import { darken, emerge } from './actors';
import { backdropFor, NAME_COLORS, RevealWindow, revealSkin } from './RevealWindow';

type CharacterView = ShownBy<ReturnType<typeof view<'chouka', 'first'>>>;
type Character = ReturnType<typeof LocalConfig.mRole.getRoleInfoById>;

export interface Presentation {
  isNew: boolean;
  /** In place of the set that goes with the stars. */
  backdrop?: number | undefined;
  onClose?: (() => void) | null;
}

const FIRST_MEETING = 7;
const LINE = { key: 'revealLine', ms: 1000 };
const PORTRAIT = { y: 650, from: 0.8, to: 0.48 };

/** The reveal of a character, shared by the gacha and the battle pass: portrait, name, voice actor and a spoken line. */
export abstract class CharacterReveal extends RevealWindow<CharacterView> {
  /** Without a character the window stays empty, and still closes. */
  protected present(role: Character, { isNew, backdrop, onClose = null }: Presentation): void {
    const { m_n69: name, m_n18: voiceActor, m_new: badge, m_n38: holder, m_n68: behind } = this._viewComp;
    this.begin(onClose);
    name.alpha = 0;
    if (!role) return;
    const stars = Number(role.star);
    this.setScene(Number(role.att), stars);
    name.text = role.name;
    name.color = NAME_COLORS[Number(role.att)] ?? 0;
    voiceActor.text = role.cv;
    badge.url = revealSkin('new');
    badge.visible = isNew;
    this.speak(role);

    const portrait = new LihuiItem(holder);
    // Read afresh on each call, since the parts may not exist before the portrait has loaded.
    const parts = () => Object.values(portrait.getmvDic() ?? {});
    const loaded = () => {
      const sounds = use('GameSoundManager');
      this.perform(backdrop ?? backdropFor(stars), behind);
      sounds.I.playSND(stars === 4 ? sounds.CHOUKA_ROLESHOW2_EFFECT : sounds.CHOUKA_ROLESHOW1_EFFECT);
      for (const part of parts()) emerge(part, PORTRAIT.to);
    };
    // Tweens go first so that none keeps changing a part after it is given back. Closing can also
    // interrupt emerge before it restores the colours, so that is done here.
    this.eL.atStop(() => {
      for (const part of parts()) {
        Tween.removeTweens(part);
        darken(part, false);
      }
      portrait.recly();
    });
    const worn = use('RoleSkin').getLihuiInfo(role);
    // Id and count are taken as a pair, from the worn skin if it has an id and otherwise from the
    // character itself.
    const [id, count] = worn.lgid ? [worn.lgid, worn.num ?? 0] : [role.lgid, role.lgnum];
    portrait.preload(id, count, holder.width / 2, PORTRAIT.y, PORTRAIT.from, loaded, this);
  }

  private speak(role: NonNullable<Character>): void {
    const { music, txt } = use('JueseManager').getJueseMusic(role.music, FIRST_MEETING);
    const sounds = use('GameSoundManager');
    const typewriter = use('TextEffectManager');
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
    // One second is shared out among the characters: a line of 20 gets 50 ms for each.
    if (txt) typewriter.playOnceUIEffect(LINE.key, this._viewComp.m_n16, txt, Math.floor(LINE.ms / txt.length));
    this.eL.atStop(() => {
      typewriter.cleanOnceUIEffect(LINE.key);
      sounds.I.cleanNpcSound();
    });
  }
}
