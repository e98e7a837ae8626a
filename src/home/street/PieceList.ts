import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import type { L_Item } from '@/config/tables/L_Item';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BoundList } from '@/ui/widgets/BoundList';
import { LongPress } from '@/ui/widgets/LongPress';
import { ScreenPart, type ShownBy } from '@/ui/windows';
import { HouseData } from '../HouseData';
import { StreelSet } from '../StreelSet';
import type { EditorView } from './HouseWin_Build';
import { pieceOrder } from './pieceOrder';

const PIECE = view('jiayuanxitong2', 'piece');
const HOLD_TIME = 300;
/** A finger that moves further scrolls the list. */
const STILL = 5;
const NONE = StreelSet.ID_TOUCH_EMPTY;

type Handler = (piece: number) => void;

/** The furniture of one kind in the bag: a tap chooses a piece, a long press shows what it does. */
export class PieceList extends ScreenPart {
  private readonly cells = new BoundList<number, ShownBy<typeof PIECE>>(this.view.m_pieces, PIECE, this, {
    draw: this.draw,
    tap: this.onBtn_bulid,
  });
  private readonly items = new Map<number, L_Item>();
  private kind = 0;
  /** The piece that is selected on the street. */
  private focus_id = NONE;
  /** The piece that a finger rests on, and where it came down and is now. */
  private focusBuild_id: number = StreelSet.BLOCK_V_EMPTY;
  private readonly hold = new LongPress('bulid_detail', HOLD_TIME, () => this.timeOutDetail());
  private readonly point_s = { x: 0, y: 0 };
  private readonly point_m = { x: 0, y: 0 };

  constructor(
    private readonly view: EditorView,
    private readonly choose: Handler,
    private readonly look: Handler,
  ) {
    super();
    const group = cacheCDN.UI_Group_jiayuanxitong_2();
    view.m_pieces.setVirtual();
    view.m_emptyPicture.url = group.markUrl('dk10.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addEvent(this.view.m_pieces, Ev.TOUCH_MOVE, this.onBtn_bulid_Move);
    this.eL.addEvent(this.view.m_pieces, Ev.TOUCH_CANCEL, this.drop);
    this.eL.atStop(this.drop);
  }

  /** Shows the pieces of that kind, in their order. */
  show(kind = this.kind): void {
    this.kind = kind;
    this.items.clear();
    for (const { id, entry } of GameService.bag.records(BasicRule.equip_bag_jiaju)) {
      const item = LocalConfig.getItemLInfo(entry);
      if (item?.jzsx_x1_type() === kind) this.items.set(id, item);
    }
    const pieces = [...this.items.keys()].sort((a, b) => a - b);
    const onStreet = HouseData.I.getDic_streelBulid();
    this.cells.show(
      pieceOrder(
        pieces,
        (id) => id in onStreet,
        (id) => Number(this.items.get(id)!.level),
      ),
    );
    const { m_emptyPicture, m_emptyText } = this.view;
    m_emptyPicture.visible = m_emptyText.visible = !pieces.length;
  }

  select(piece: number): void {
    if (piece === this.focus_id) return;
    this.focus_id = piece;
    this.cells.show();
  }

  private draw(id: number, cell: ShownBy<typeof PIECE>): void {
    const item = this.items.get(id)!;
    cell.m_ground.url = cacheCDN.UI_Group_jiayuanxitong_2().markUrl(HouseData.I.imgStr_jzBg(item.level));
    cell.m_icon.url = item.getIconUrl_300();
    cell.m_placed.visible = cell.m_placedSign.visible = HouseData.I.getBulidByID(id) !== undefined;
    cell.m_chosen.visible = id === this.focus_id;
    this.eL.addEvent_autoFilte(Ev.TOUCH_BEGIN, cell, this.onBtn_bulid_start);
  }

  private onBtn_bulid_start({ currentTarget, stageX, stageY }: TouchInfo): void {
    const piece = this.cells.items[this.view.m_pieces.indexOfView(currentTarget as ShownBy<typeof PIECE>)];
    this.drop();
    if (piece === undefined) return;
    this.point_s.x = this.point_m.x = stageX;
    this.point_s.y = this.point_m.y = stageY;
    this.focusBuild_id = piece;
    this.hold.begin();
  }

  private onBtn_bulid_Move({ stageX, stageY }: TouchInfo): void {
    if (!this.focusBuild_id) return;
    this.point_m.x = stageX;
    this.point_m.y = stageY;
    if (!this.isStill()) this.drop();
  }

  private isStill(): boolean {
    const { point_s, point_m } = this;
    return Math.abs(point_m.x - point_s.x) <= STILL && Math.abs(point_m.y - point_s.y) <= STILL;
  }

  private timeOutDetail(): void {
    const piece = this.focusBuild_id;
    this.drop();
    if (piece) this.look(piece);
  }

  /** The finger was lifted in time. */
  private onBtn_bulid(piece: number): void {
    const isPressed = this.focusBuild_id === piece;
    this.drop();
    if (isPressed) this.choose(piece);
  }

  private drop(): void {
    this.focusBuild_id = StreelSet.BLOCK_V_EMPTY;
    this.hold.end();
  }
}
