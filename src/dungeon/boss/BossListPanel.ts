/*
 * Lists the bosses of the map that the player is on and refuses data for another map. Each row
 * component gets one `BossListItem`, which is kept and filled anew whenever the list draws that
 * row. The items run timers of their own, so they are stopped before new data is shown and when
 * the panel is destroyed.
 */
import type { MapBoss, MapBosses } from '@/battle/service/battleMessages';
import { isSame } from '@/config/archive/cells';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { BOSS_ROW, BossListItem } from './BossListItem';
import { HudPanel } from './HudPanel';

const VIEW = view('BOSSdaohang', 'BOSS_daohang');
type Row = ShownBy<typeof BOSS_ROW>;

/** The bosses of the current map, with a way to each. */
export class BossListPanel extends HudPanel<ShownBy<typeof VIEW>> {
  private readonly rows = new BoundList(this._viewComp.m_list.m_n3, BOSS_ROW, this, { draw: this.drawRow });
  private readonly items = new Map<Row, BossListItem>();

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n0: fold, m_list: list } = this._viewComp;
    this.eL.addClick(fold, () => {
      list.visible = !fold.selected;
    });
    // The list belongs to one map.
    this.eL.addServicCommand(Cmd[1500], this.leaveWithMap, GameService.scene);
  }

  setData(bosses: MapBosses | null): void {
    // An answer that belongs to a map the player has already left hides the panel instead of
    // filling it.
    if (!isSame(bosses?.mapid, GameService.scene.sceneID)) {
      moduleLoader().hideBoss();
      return;
    }
    // Must come before `show`: a shorter list leaves some rows undrawn, and their items would go
    // on counting. Those that are drawn start again in `setInfo`.
    this.stopRows();
    this.rows.show(Object.values(bosses?.list ?? {}));
  }

  override destroy(): void {
    this.stopRows();
    super.destroy();
  }

  private leaveWithMap(): void {
    // Compares the map of the stored boss list with the current scene, so entering the same map
    // again leaves the window open.
    if (!isSame(GameService.battle.mapBoss.mapid, GameService.scene.sceneID)) this.closeWindow();
  }

  /**
   * The items stay in the map, ready for the next drawing of their rows.
   */
  private stopRows(): void {
    for (const item of this.items.values()) item.destroy();
  }

  private drawRow(boss: MapBoss, row: Row): void {
    if (!this.items.has(row)) this.items.set(row, new BossListItem(row));
    this.items.get(row)!.setInfo(boss);
  }
}
