/*
 * Shows the home street, its residents and its layout editor. `atHome` opens the street, hides the
 * explanation and waits before it taps, and the longer scenes run it first and then drag or raise
 * events. `middleOf` turns a building's place on the street into a point on the stage where a drag
 * can start.
 */
import { loader, open, pass, type Scene, tap } from '#test/kit/scenes';
import { drag, EDITOR } from '#test/kit/street';
import { GEvent, raise } from '@/core/events/GEvent';
import { HouseData } from '@/home/HouseData';
import { StreelMgr } from '@/home/street/StreelMgr';

const RESIDENTS = 'jiayuanWindow/menuBottom/#1';

const atHome =
  (...paths: string[]): Scene =>
  async () => {
    await open('jiayuanxitong2');
    loader().hideExplaint1();
    await pass(2500);
    for (const path of paths) await tap(path);
  };

/** The middle of a building on the stage. */
function middleOf(id: number): [x: number, y: number] {
  // The road's offset is added to x alone; half of the row and column sizes moves the point from
  // the building's corner to its middle.
  const view = StreelMgr.mgr_splace;
  const { squX, jzfg_row, jzfg_col } = HouseData.I.getBulidByID(id)!;
  return [view.viewPosX(squX + jzfg_row / 2) + view.roadPosX, view.viewPosY(jzfg_col / 2)];
}

export default {
  street: atHome(),
  farStreet: async () => {
    await atHome()();
    await drag([300, 460], 900);
    await pass(2500);
  },
  residentTalks: async () => {
    await atHome()();
    const { role_id, squX } = HouseData.I.role_byOrd(1)!;
    // The street is moved to the resident before the talk is raised, so that the talk happens in
    // view.
    StreelMgr.I.moveToSqu(squX);
    await pass(1500);
    raise(GEvent.STREEL_ROLE_TALK_click, role_id);
    await pass(700);
  },
  layoutEditor: atHome(EDITOR),
  layoutOrnaments: atHome(EDITOR, 'HouseWin_Build/kind1'),
  pieceSelected: atHome(EDITOR, 'HouseWin_Build/pieces/#1'),
  piecesClash: async () => {
    await atHome(EDITOR, 'HouseWin_Build/pieces/#1')();
    const piece = HouseData.I.getBulidByID(StreelMgr.I.getFocusID())!;
    const behind = HouseData.I.getAry_streelBulid().filter(({ jzsx_x2_layer }) => jzsx_x2_layer === 102);
    // `filter(Boolean)` drops distances of 0, which have no direction to drag in.
    const distances = behind.map(({ squX }) => squX - piece.squX).filter(Boolean);
    // Compares sizes without signs; on a tie the earlier one stays. With no distances left,
    // `reduce` throws, as it has no start value.
    const nearest = distances.reduce((a, b) => (Math.abs(b) < Math.abs(a) ? b : a));
    // Stops two units short of the nearest building's position: a distance of 6 gives 50 * (6 - 2)
    // = 200, and -6 gives -200.
    await drag(middleOf(piece.id), 50 * (nearest - 2 * Math.sign(nearest)));
  },
  residents: atHome(RESIDENTS),
  residentPicker: atHome(RESIDENTS, 'HouseWin_SetRole/slots/#0'),
} satisfies Record<string, Scene>;
