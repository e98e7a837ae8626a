import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RoleRow } from '@/config/tables/roleRows';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import type { UIComponent, UIObject } from '@/engine/ui';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { LazyPage } from '@/ui/windows/LazyPage';
import type { RoleRecord } from '../roleMessages';
import { wornPortrait } from './characterViews';

const LIGHTS_EFFECT = 7018;
const AIRFLOW_EFFECT = 7015;
const LIGHTS = [
  ['roleEff', 50],
  ['roleEff2', 250],
  ['roleEff3', 450],
] as const;
const PORTRAIT_PLACE = [550, 670, 0.55] as const;

/** A tab of the character window; it shows the role service's `currId`. */
export abstract class CharacterPage<V extends UIComponent> extends LazyPage<V> {
  /** Set by the read-only variants, which show every value at its maximum and hear no records. */
  protected readonly isPreview: boolean = false;
  private portrait: LihuiItem | null = null;

  override stopEvent(): void {
    this.portrait?.recly();
    this.portrait = null;
    super.stopEvent();
  }

  protected get id(): number {
    return GameService.role.currId;
  }

  /** The window opens only for characters that have a row. */
  protected get row(): RoleRow {
    return LocalConfig.mRole.getRoleById(this.id)!;
  }

  protected picture(file: string): string {
    return this.skin('juese', file);
  }

  /** Draws from the shown character's detail record, now or once it has come, and again with every new one. */
  protected followDetail(draw: (record: RoleRecord) => void): void {
    const { role } = GameService;
    const drawOwn = (): boolean => {
      if (role.currRoleInfo?.js_id !== this.id) return false;
      draw.call(this, role.getRoleById(this.id) ?? role.currRoleInfo);
      return true;
    };
    this.eL.addServicCommand(Cmd.req12332, drawOwn, role);
    if (!drawOwn()) role.req12332(this.id);
  }

  protected dress(glow: { m_role_g1: UIObject }, circle: UIObject): void {
    glow.m_role_g1.icon = this.picture('role_g1.png');
    circle.icon = this.picture('role_g.png');
  }

  /** Loads it once for each showing of the tab. */
  protected showPortrait(area: UIComponent): void {
    if (this.portrait) return;
    const { row } = this;
    const [id, pieces] = this.isPreview ? [row.lgid, row.lgnum] : wornPortrait(row);
    this.portrait = new LihuiItem(area);
    this.portrait.preload(id, pieces, ...PORTRAIT_PLACE);
  }

  protected playLights(top: number): void {
    for (const [key, x] of LIGHTS) this.eL.loopEffect(this.view, LIGHTS_EFFECT, x, top + 100, key, 1500, 25_000);
  }

  protected playAirflow(x: number, y: number, scale = 20_000): void {
    this.eL.loopEffect(this.view, AIRFLOW_EFFECT, x, y, 'qiliuEff', 1500, scale);
  }
}
