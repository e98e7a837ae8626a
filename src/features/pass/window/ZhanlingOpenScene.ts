/*
 * Greets the player with the season's first featured character, as a portrait and a voice line.
 * All of this happens in the constructor, which also reports the scene as seen, so creating an
 * instance already counts as showing it. When the events stop, portrait and voice end too.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { speak, wearerOf } from '@/ui/pass/Showcase';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { OPENING, passPicture } from '../views';
import { seasonLook } from './passParts';

const VOICE_AT_FIRST_SIGHT = 7;

/** Presents a new season once; any tap ends it. */
export class ZhanlingOpenScene extends PopUpWin<ShownBy<typeof OPENING>> {
  private readonly portrait = new LihuiItem(this._viewComp.m_portrait);

  constructor() {
    super(OPENING, App.FUI_LAYER_SORT_6);
    const view = this._viewComp;
    view.m_bg.url = passPicture('nbg_1.png');
    view.m_p1.url = passPicture('p1.png');
    view.m_p2.url = passPicture('p2.png');
    view.m_p3.url = passPicture('p3.png');
    this.closeBy(view);
    playUISound('POPUP_WIN_EFFECT');
    this.showFeatured();
    GameService.myDetail.req2010();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.atStop(() => {
      this.portrait.recly();
      use('GameSoundManager').I.cleanNpcSound();
    });
  }

  private showFeatured(): void {
    // Only the skin id, the first part of `gift_show1`, matters here; without a known skin the
    // scene stays without portrait and voice.
    const [id = ''] = String(seasonLook()?.gift_show1 ?? '').split('|');
    const skin = LocalConfig.mSkin.getSkinByPfid(id);
    if (!skin) return;
    // The portrait needs both numbers to be set, while the voice plays for any known skin.
    if (Number(skin.lihui) && Number(skin.lgnum)) this.portrait.preload(skin.lihui, skin.lgnum, 730, 820, 0.7);
    speak(wearerOf(skin), VOICE_AT_FIRST_SIGHT);
  }
}
