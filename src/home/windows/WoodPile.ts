/*
 * Places the wood pile on the scrolling street and picks its picture and effect by the time it has
 * gathered. Two inputs meet in showStage: get12488 works out the stage from the time, and follow
 * tells from the street's position whether the pile is on screen. Until follow has run, the pile
 * counts as off screen and stays hidden.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { UIComponent, UILoader } from '@/engine/ui';
import { ScreenPart } from '@/ui/windows';
import { HouseConfig } from '../HouseConfig';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import { StreelMgr } from '../street/StreelMgr';
import { homePicture } from './homePictures';
import { FULL_STAGE, NO_STAGE, woodStage } from './woodStage';

type PileView = UIComponent & { m_picture: UILoader };

const EFFECT = 'homeWood';
const MINUTE = 60_000;
/** Squares between the pile and the dormitory. */
const BEFORE_DORMITORY = 7;

/** The idle wood on the street: the longer it has gathered, the higher it lies. */
export class WoodPile extends ScreenPart {
  private square = 0;
  private readonly top: number;
  private woodView = false;
  /**
   * The stage the time calls for, whereas curWood is the one drawn last. They differ while the
   * pile is off screen.
   */
  private willWood = NO_STAGE;
  private curWood = NO_STAGE;

  constructor(private readonly pile: PileView) {
    super();
    this.top = pile.y;
    // What stands behind the pile takes the taps above its logs.
    pile.hitArea = { contains: (x, y) => y >= (pile.m_picture.content?.y ?? 0) && pile.containsPoint({ x, y }) };
  }

  override initEvent(): void {
    super.initEvent();
    this.pile.visible = false;
    this.eL.addServicCommand(Cmd.req_12488, this.get12488, GameService.smallGame);
    this.eL.addNotifyEvent(GEvent.STREEL_MOVE_ROAD, this.follow);
    this.square = HouseConfig.I.get_jiayuanxt_jzsz_01_squX() - BEFORE_DORMITORY;
    // Shows a little wood until the answer with the real amount comes.
    if (HouseData.I.get12488()) this.get12488();
    else this.willWood = 0;
    this.eL.every(MINUTE, this.get12488);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.woodView = false;
    // If curWood kept its old stage, the comparison in showStage could return early after a
    // restart and leave the pile hidden.
    this.willWood = this.curWood = NO_STAGE;
    this.pile.visible = false;
    use('EffectManager').removeLoopEffect(EFFECT);
  }

  private get row() {
    return HouseConfig.I.get_jiayuanxt_guaji_01_ById(1);
  }

  private get12488(): void {
    const seconds = Math.floor(GameService.getServerTime() / 1000) - HouseData.I._12488_time();
    // Without a known start time the difference is NaN and counts as 0 seconds.
    this.willWood = woodStage(this.row, Number.isNaN(seconds) ? 0 : seconds);
    if (this.willWood === FULL_STAGE) HouseData.I._12488_full();
    this.showStage();
  }

  private follow(): void {
    const { pile, top } = this;
    const street = StreelMgr.mgr_splace;
    const x = StreelMgr.pos_camera + street.viewPosX(this.square);
    // It grows with the street on a taller screen.
    const scale = street.stageH / StreelSet.VIEW_PORT_H;
    pile.scale.set(scale);
    // top is the y the pile had when this part was made: a top of 400 at scale 1.5 lands at 600.
    pile.setXY(x, top * scale);
    // In view while some of its scaled width overlaps the stage: with a width of 200 at scale 1.5,
    // x has to be above -300.
    this.woodView = x > -pile.width * scale && x < street.stageW;
    this.showStage();
  }

  /** A hidden pile has no effect either. */
  private showStage(): void {
    const stage = this.woodView ? this.willWood : NO_STAGE;
    // follow comes here with each move of the street; returning early keeps the effect from
    // restarting each time.
    if (stage === this.curWood) return;
    this.curWood = stage;
    use('EffectManager').removeLoopEffect(EFFECT);
    const { row, pile } = this;
    // Stages 0 to 2 pick one of the row's three looks. Without a row, or for a stage outside that
    // range, looks is undefined and the pile is hidden.
    const looks = row && [row.getXianShi0(), row.getXianShi1(), row.getXianShi2()][stage];
    pile.visible = looks !== undefined;
    if (!looks) return;
    const [, , picture = '', effect] = looks;
    pile.m_picture.url = homePicture(picture);
    use('EffectManager').playLoopEffect_anchor(pile, Number(effect), pile.width / 2, pile.height / 2, EFFECT);
  }
}
