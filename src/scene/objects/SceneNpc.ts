/*
 * Binds an NPC record to a standing figure and adds the name and the title picture, whose place is
 * measured from the name.
 */
import { GRES } from '@/res/loaders/GRES';
import type { Info_Scene_Npc } from '../records/Info_Scene_Npc';
import { ResConst } from './ResConst';
import { StandingFigure } from './StandingFigure';

const NAME = { x: -84, y: -130, width: 150 };
const TITLE_FROM_NAME = { x: -15, y: -60 };
/** How the table says that there is no name. */
const NO_NAME = '0';

/** A standing NPC with its name and a title picture. */
export class SceneNpc extends StandingFigure {
  override type: string = ResConst.TYPE_NPC;

  override setInfo(record: Info_Scene_Npc | null): void {
    if (!record) return;
    super.setInfo(record);
    this.setName(record.Name);
    // The old title comes off at once; `loadTitleComp` adds the sprite again when the wanted
    // picture arrives.
    this._smTitle.removeFromParent();
    this._npctitleurl = this.titleAddress();
    if (this._npctitleurl) GRES.getGameRes(this._npctitleurl, this.loadTitleComp, this, 'image');
  }

  setName(text: string | null): void {
    // A `py_title` of 20 lifts the name to y -150, and the title then stands at -99, -210.
    const name = this.placeName(NAME.x, NAME.y - (this.mInfo?.py_title ?? 0), NAME.width);
    name.text = text === NO_NAME ? '' : (text ?? '');
    this._smTitle.position.set(name.x + TITLE_FROM_NAME.x, name.y + TITLE_FROM_NAME.y);
  }
}
