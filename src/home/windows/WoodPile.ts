import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIComponent, UILoader } from '@/engine/ui';
import { ScreenPart } from '@/ui/windows';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { StreelMgr } from '../street/StreelMgr';
import { homePicture } from './homePictures';
import { FULL_STAGE, NO_STAGE, woodStage } from './woodStage';

type PileView = UIComponent & { m_picture: UILoader };

const EFFECT = 'homeWood';
/** It lies so many squares before the dormitory. */
const BEFORE_DORMITORY = 7;

/** The idle wood on the street: the longer it has gathered, the higher it lies. */
export class WoodPile extends ScreenPart {
  private posWoodStart = 300;
  private woodView = false;
  private willWood = NO_STAGE;
  private curWood = NO_STAGE;

  constructor(private readonly pile: PileView) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.pile.visible = false;
    this.eL.addServicCommand(Cmd.req_12488, this.get12488, GameService.smallGame);
    this.eL.addNotifyEvent(GEvent.STREEL_MOVE_ROAD, this.follow);
    const square = HouseConfig.I.get_jiayuanxt_jzsz_01_squX() - BEFORE_DORMITORY;
    this.posWoodStart = StreelMgr.mgr_splace.viewPosX(square);
    // Without an answer yet, a little wood lies there as soon as the street is in place.
    if (HouseData.I.get12488()) this.get12488();
    else this.willWood = 0;
  }

  override stopEvent(): void {
    super.stopEvent();
    this.woodView = false;
    this.willWood = this.curWood = NO_STAGE;
    this.pile.visible = false;
    use('EffectManager').removeLoopEffect(EFFECT);
  }

  private get row() {
    return HouseConfig.I.get_jiayuanxt_guaji_01_ById(1);
  }

  private get12488(): void {
    const seconds = Math.floor(GameService.getServerTime() / 1000) - HouseData.I._12488_time();
    this.willWood = woodStage(this.row, Number.isNaN(seconds) ? 0 : seconds);
    if (this.willWood === FULL_STAGE) HouseData.I._12488_full();
    this.showStage();
  }

  private follow(): void {
    const x = StreelMgr.pos_camera + this.posWoodStart;
    this.pile.x = x;
    this.woodView = x > -this.pile.width && x < StreelMgr.mgr_splace.stageW;
    this.showStage();
  }

  /** A hidden pile has no effect either. */
  private showStage(): void {
    const stage = this.woodView ? this.willWood : NO_STAGE;
    if (stage === this.curWood) return;
    this.curWood = stage;
    use('EffectManager').removeLoopEffect(EFFECT);
    const { row, pile } = this;
    const looks = row && [row.getXianShi0(), row.getXianShi1(), row.getXianShi2()][stage];
    pile.visible = looks !== undefined;
    if (!looks) return;
    const [, , picture = '', effect] = looks;
    pile.m_picture.url = homePicture(picture);
    use('EffectManager').playLoopEffect_anchor(pile, Number(effect), pile.width / 2, pile.height / 2, EFFECT);
  }
}
