/*
 * Turns region kinds into screen boxes, dims the screen lightly and draws a captioned frame around
 * each box. The first tap ends the display and asks for the guide's next step. Frames and
 * listeners are tied to the window's stop, so a new call or a resize can build everything again
 * from the same two strings.
 */
import { GEvent } from '@/core/events/GEvent';
import { moduleLoader } from '@/core/openModule';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { type UIObject, view } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { partsOf } from '../../plot/lineText';
import { NEvent } from '../NEvent';
import { type Box, boxOf, dimAround } from '../onScreen';
import { NGRegionShow } from '../page/NGRegionShow';

const FRAME = view('xinshou', 'regionView');
const ROLE = { width: 140, height: 180 };
const MARGIN = 8;

const hud = () => moduleLoader().getBattleView()?.view;
const around = (part: UIObject | null | undefined): Box | null => (part ? boxOf(part) : null);

/**
 * The player's position is taken as the middle of the box's lower edge. Feet at (500, 400) give a
 * box from (430, 220), 140 wide and 180 high.
 */
function aroundRole(): Box | null {
  const feet = GameSceneManager.getPlayer()?.getGlobalPosition();
  return feet ? { x: feet.x - ROLE.width / 2, y: feet.y - ROLE.height, ...ROLE } : null;
}

/** By region kind; null while the battle view doesn't show that part. */
const REGIONS: Readonly<Record<number, (() => Box | null) | undefined>> = {
  // The entries are functions, so a control is looked up when its region is shown and may be
  // absent until then.
  1: () => around(hud()?.m_test_joy),
  2: () => around(hud()?.m_com_skill.m_pro_hp),
  3: () => around(moduleLoader().getBossHpBuffPanel()?.contentPane?.getChild('boss_hpprogress')),
  4: () => around(hud()?.m_com_skill.m_pro_mp),
  5: () => around(hud()?.m_com_skill.m_skill1_1),
  6: () => around(hud()?.m_com_skill.m_dj_1),
  7: () => around(hud()?.m_n14),
  8: () => around(hud()?.m_map),
  9: aroundRole,
};

/** The older guide's highlight, which can also frame regions of the battle view until the next tap. */
export class NewGuildRegionShow extends NGRegionShow {
  /** Kinds and their captions are joined by "|". */
  setData(kinds: string, captions: string): void {
    const { _viewComp: overlay, eL } = this;
    // Boxes that can't be found stay in the array as null, so that each caption keeps the index of
    // its kind.
    const boxes = partsOf(kinds).map((kind) => REGIONS[Number(kind)]?.() ?? null);
    this.hideView();
    this.initEvent();
    overlay.visible = true;
    overlay.m_finger.visible = overlay.m_caption.visible = overlay.m_extra.visible = false;
    dimAround(overlay.m_dimmer, null);
    overlay.m_dimmer.alpha = 0.3;
    for (const [i, box] of boxes.entries()) if (box) this.frame(box, partsOf(captions)[i] ?? '');
    stage.capture(Ev.TAP, this.endRegions, this);
    eL.atStop(() => stage.uncapture(Ev.TAP, this.endRegions, this));
    // The boxes are fixed screen coordinates, so a new stage size needs them measured again.
    eL.addEvent(stage, Ev.RESIZE, () => this.setData(kinds, captions));
    this.show();
  }

  private frame({ x, y, width, height }: Box, caption: string): void {
    const frame = this._viewComp.addChild(FRAME.createInstance());
    const { m_kuang: border, m_rim: rim, m_note: note } = frame;
    border.url = this.loadUI('xinshou', 'kuang.png');
    for (const part of [border, rim]) {
      // The frame stands out by MARGIN on each side: a box of 100 by 50 at (200, 300) gets a frame
      // of 116 by 66 at (192, 292).
      part.setXY(x - MARGIN, y - MARGIN);
      part.setUISize(width + 2 * MARGIN, height + 2 * MARGIN);
    }
    const above = border.y - note.height;
    note.visible = caption !== '';
    note.m_text.text = caption;
    // Centred on the box but kept on the stage; a note wider than the stage starts at 0. It goes
    // below the frame when there isn't room above.
    note.x = Math.max(0, Math.min(x + (width - note.width) / 2, stage.stageWidth - note.width));
    note.y = above >= 0 ? above : border.y + border.height;
    this.eL.atStop(() => frame.dispose());
  }

  private endRegions(): void {
    // Hidden before the event is sent, since the next step may want to show this overlay again.
    this.hideView();
    GEvent.event.notifyEvent(NEvent.XINSHOU_NEXTSTEP);
  }
}
