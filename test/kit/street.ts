/*
 * Opens the home and works its street by touch. `gripOf` yields a screen point where a touch hits
 * the wanted building, in the form `drag` takes as its start.
 */
import { stage } from '@/engine/stage';
import { HouseData } from '@/home/HouseData';
import { StreelMgr } from '@/home/street/StreelMgr';
import { loader, open, pass, until } from './scenes';

/** The street of the home, by finger. */

export const EDITOR = 'jiayuanWindow/menuBottom/#2';
const STEPS = 4;

export async function openHome(): Promise<void> {
  await open('jiayuanxitong2');
  loader().hideExplaint1();
  await until(() => HouseData.I.get12480(), 'the home is known');
  await pass(1000);
}

export async function drag([x, y]: readonly [x: number, y: number], by: number): Promise<void> {
  stage.touch('begin', 1, x, y);
  // Dragging by 100 moves to 25, 50, 75 and 100 beyond the start, so the release adds no further
  // travel.
  for (let i = 1; i <= STEPS; i++) {
    await pass(33);
    stage.touch('move', 1, x + (by * i) / STEPS, y);
  }
  stage.touch('end', 1, x + by, y);
  await pass(100);
}

/** A point of the building that no other covers. */
export function gripOf(id: number): [x: number, y: number] {
  const view = StreelMgr.mgr_splace;
  const { squX, jzfg_row, jzfg_col } = HouseData.I.getBulidByID(id)!;
  for (let at = 0; at < jzfg_row * jzfg_col; at++) {
    // Goes through the footprint row by row: with squX 5 and jzfg_row 2, step 3 is column 6, row
    // 1.
    const [column, row] = [squX + (at % jzfg_row), Math.floor(at / jzfg_row)];
    if (StreelMgr.mgr_house.touchHouse(column, row) !== id) continue;
    return [view.viewPosX(column + 0.5) + view.roadPosX, view.viewPosY(row + 0.5)];
  }
  throw new Error(`Others cover all of building ${id}`);
}
