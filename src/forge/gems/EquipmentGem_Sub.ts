/*
 * Shows one piece with its three gem holes and sends the requests to punch a hole, put a gem in or
 * take one out. Piece and gem arrive from the picker as bus events: putIn stores the piece, and
 * inlay joins the gem with the hole that was clicked last. The requests change nothing on the page
 * themselves. Instead onPage fetches the piece from the bag service again, compares its holes with
 * those shown before and animates the ones that changed.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { UIText } from '@/engine/ui';
import { itemRow } from '@/ui/widgets';
import type { Piece } from '../picker/target';
import { EFFECT_PACE, flash, toast } from '../smithy/feedback';
import { PickingPage } from '../smithy/PickingPage';
import { CLOSED, EMPTY, GemHole, INLAY_PAGE, type InlayPage } from './GemHole';

const { equip_bag_wear: WORN, equip_bag_cangku: BAG, equip_win_GemSel: GEM_PICKER } = BasicRule;
const PIECE_PICKER = BAG;
const DECORATION_EFFECT = 7041;
const INLAY_EFFECT = 7040;

/**
 * The position is part of the field name, so hole 2 reads baoshi_2. No piece or no such field
 * counts as CLOSED, while a 0 stays 0 because ?? replaces just null and undefined.
 */
const valueIn = (piece: Piece | null, hole: GemHole): number => piece?.[`baoshi_${hole.position}`] ?? CLOSED;

/** The inlay tab: punches the holes of a piece, puts gems in and takes them out. */
export class EquipmentGem_Sub extends PickingPage<InlayPage> {
  /** Shows the last pick, request and answer on the page. */
  static DEBUG_XQ = false;

  private piece: Piece | null = null;
  private holes: readonly GemHole[] = [];
  /**
   * The hole clicked last, by its button or its panel. inlay relies on it, as it takes the gem
   * alone from the event.
   */
  private actedHole: GemHole | null = null;
  private traceLine: UIText | null = null;
  /**
   * The latest line of each kind, so a new pick replaces the old one instead of adding a line.
   */
  private readonly traces: Record<string, string> = {};

  constructor() {
    super(INLAY_PAGE);
  }

  protected initComp(page: InlayPage): void {
    page.m_bg.url = this.skin('zhuangbei', 'bg.png');
    this.holes = ([1, 2, 3] as const).map((no) => new GemHole(no, page[`m_hole${no}`], page[`m_panel${no}`]));
    for (const { panel } of this.holes) panel.m_frame.url = this.skin('zhuangbei', 'tanchaung.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { bag } = GameService;
    // The page starts without a piece each time its events are set up.
    this.takeOut();
    for (const part of [view.m_slot, view.m_txt_name]) eL.addClick(part, this.pickPiece);
    for (const hole of this.holes) {
      // A hole has two places to click: the hole itself opens the gem picker, and the button on
      // its panel punches or takes out.
      eL.addClick(hole.button, () => this.pickGem(hole));
      eL.addClick(hole.panel.m_btn, () => this.act(hole));
    }
    eL.addServicCommand(Cmd[1711], this.onBagChange, bag);
    eL.addServicCommand(Cmd.reqBag, this.onPage, bag);
    eL.addNotifyEvent(GEvent.SELECTED_EQUIP, this.putIn);
    eL.addNotifyEvent(GEvent.SELECTED_BAOSHI, this.inlay);
    eL.addNotifyEvent(GEvent.UPLOAD_EQUIP, this.takeOut);
    eL.atStop(this.stopAnimations);
    const missing = [WORN, BAG].find((page) => !bag.getContainer(page));
    // Tested against undefined so that a page number of 0 would be requested as well.
    if (missing !== undefined) bag.reqBag(missing);
    eL.loopEffect(view.m_decoration, DECORATION_EFFECT, -58, -52, 'EquipEffId1', ...EFFECT_PACE);
  }

  private stopAnimations(): void {
    for (const { panel } of this.holes) panel.m_t0.stop(true);
    this.view.m_slot.m_t3.stop(true);
  }

  private takeOut(): void {
    this.show(null);
  }

  private putIn(piece: Piece): void {
    this.trace('piece', piece.id);
    this.show(piece);
    for (const { panel } of this.holes) panel.m_t0.play();
    this.view.m_slot.m_t3.play();
  }

  /**
   * All changes of the piece go through here, so the stored piece and the drawing stay together.
   * With null the invitation replaces the gem panels, and the holes behind them are drawn as
   * closed.
   */
  private show(piece: Piece | null): void {
    const { m_slot: slot, m_txt_name: name, m_gem_group: panels, m_idle_group: invitation } = this.view;
    const row = piece && itemRow(piece.entry);
    this.piece = piece;
    panels.visible = piece !== null;
    invitation.visible = slot.m_plus.visible = slot.m_shadow.visible = piece === null;
    slot.m_icon.url = row?.getIconUrl_300() ?? '';
    name.text = row?.getUbbName(piece?.quality) ?? gettext('请添加装备');
    for (const hole of this.holes) hole.show(valueIn(piece, hole));
  }

  private pickPiece(): void {
    this.openPicker(this.piece, PIECE_PICKER);
  }

  private pickGem(hole: GemHole): void {
    // Remembered before the checks, since the gem that the picker sends back has to find its hole
    // here.
    this.actedHole = hole;
    this.trace('hole', hole.position);
    if (!this.piece) toast(gettext('请先添加装备'));
    else if (valueIn(this.piece, hole) === CLOSED) toast(gettext('需要打孔才可以使用该镶嵌孔'));
    else this.openPicker(this.piece, GEM_PICKER, hole.position);
  }

  /**
   * The hole's value selects the request: -1 punches it with 12290, a gem id takes the gem out
   * with 12292, and 0 gives a hint to put a gem in.
   */
  private act(hole: GemHole): void {
    this.actedHole = hole;
    const value = valueIn(this.piece, hole);
    // The piece needs its own test, because valueIn answers CLOSED without one and the code would
    // go on to punch.
    if (!this.piece || value === EMPTY) {
      toast(gettext('请放入宝石'));
      return;
    }
    const place = placeOf(this.piece, hole);
    this.trace('request', value === CLOSED ? 12290 : 12292);
    if (value === CLOSED) GameService.bag.req12290(place.uid, place.pos, place.is_equip);
    else GameService.bag.req12292([place]);
  }

  /**
   * The checks run from the gem to the piece to the hole, and the first one that fails gives its
   * message. Written as !(x > 0), they also catch an id that is undefined or not a number.
   */
  private inlay(gem: Piece | null | undefined): void {
    const { piece, actedHole: hole } = this;
    this.trace('gem', gem?.entry);
    if (!gem) toast(gettext('镶嵌数据为空'));
    else if (!(gem.entry > 0)) toast(gettext('宝石数据异常'));
    else if (!piece || !(piece.id > 0)) toast(gettext('装备数据异常'));
    else if (!hole) toast(gettext('孔数据异常'));
    else GameService.bag.req12291([{ ...placeOf(piece, hole), entry: gem.entry }]);
  }

  /** Redraws also when the hammers change or the whole bag arrives again. */
  private onPage(): void {
    // Kept aside because show replaces this.piece, and the comparison below needs the old values.
    const before = this.piece;
    if (!before) return;
    // A piece that the bag service no longer finds becomes null, which returns the page to the
    // invitation.
    const now = GameService.bag.getEquipByUid(before.id) ?? null;
    this.show(now);
    for (const hole of this.holes) {
      const value = valueIn(now, hole);
      // From -1 to 0 (punched) or from a gem to 0 (taken out) the panel alone plays; from 0 to a
      // gem id the hole flashes as well. Without a piece all values are CLOSED and nothing plays.
      if (value === valueIn(before, hole) || value === CLOSED) continue;
      hole.panel.m_t0.play();
      if (value > 0) flash(hole.button, INLAY_EFFECT, -315, -312, 'EQUIPMENT_GEM_EFFECT');
    }
  }

  /**
   * Plays the slot's animation if the changed record is the piece shown here; the drawing itself
   * is left to onPage.
   */
  private onBagChange(_page: number, _state: number, _index: number | undefined, record: Piece | undefined): void {
    if (!record || record.id !== this.piece?.id) return;
    this.trace('answer', record.id);
    this.view.m_slot.m_t3.play();
  }

  private trace(what: string, value: unknown): void {
    if (!EquipmentGem_Sub.DEBUG_XQ) return;
    this.traces[what] = `${what} ${value} @${Math.round(clock.now)}`;
    // The text line is created at the first trace and reused afterwards.
    this.traceLine ??= this.view.addChild(Object.assign(new UIText(), { fontSize: 20, color: '#00ff00' }));
    this.traceLine.setXY(400, 20);
    this.traceLine.text = Object.values(this.traces).join('\n');
  }
}

/**
 * The position data that the requests share: is_equip is 0 for a piece in the bag and 1 for one on
 * any other page.
 */
const placeOf = ({ id, page }: Piece, { position }: GemHole) => ({
  uid: id,
  pos: position,
  is_equip: page === BAG ? 0 : 1,
});
