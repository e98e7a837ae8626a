import { GConst } from '@/core/const/GConst';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { toInt } from '../archive/cells';

/** The types of maps, and what can be done on the current one. */
export class DungeonsRule {
  /** The main city. */
  static readonly TYPE_MAP_City = 6;
  /** The dungeon, and its boss. */
  static readonly TYPE_MAP_dungeons = 8;
  static readonly TYPE_MAP_BOSS = 9;
  /** The abyss, and its bosses. */
  static readonly TYPE_MAP_WuGuang = 10;
  static readonly TYPE_MAP_WuGuang_BOSS = 11;
  /** The trial tower. */
  static readonly TYPE_MAP_TrialTower = 13;
  /** The endless mode. */
  static readonly TYPE_MAP_Endless = 15;
  /** The tutorial. */
  static readonly TYPE_MAP_XINSHOU = 16;
  /** The boss of the scarlet event. */
  static readonly TYPE_MAP_XingHong = 17;
  /** The fights of both boards. */
  static readonly TYPE_MAP_FuWeng = 18;
  /** The fog island. */
  static readonly TYPE_MAP_MiWu = 19;
  /** The ruined domain. */
  static readonly TYPE_MAP_RDomain = 20;
  /** The boss of the event of the gods. */
  static readonly TYPE_MAP_LingJian = 21;

  private static made: DungeonsRule | null = null;

  static get I(): DungeonsRule {
    return (DungeonsRule.made ??= new DungeonsRule());
  }

  mapType_atCity(): boolean {
    return isOn(DungeonsRule.TYPE_MAP_City);
  }

  mapType_Endless(): boolean {
    return isOn(DungeonsRule.TYPE_MAP_Endless);
  }

  mapType_TrialTower(): boolean {
    return isOn(DungeonsRule.TYPE_MAP_TrialTower);
  }

  mapType_MiWu(): boolean {
    return isOn(DungeonsRule.TYPE_MAP_MiWu);
  }

  mapType_RDomain(): boolean {
    return isOn(DungeonsRule.TYPE_MAP_RDomain);
  }

  /** Pets can't be captured here; tells the player so. */
  noCatchPet(): boolean {
    const type = Number(GameService.scene.mapType);
    let tip = '';
    if (type === DungeonsRule.TYPE_MAP_TrialTower) tip = GetTextUtil.gettext('月神梦境无法进行捕获');
    else if (type === DungeonsRule.TYPE_MAP_Endless) tip = GetTextUtil.gettext('无尽噩梦无法进行捕获');
    else if (type >= DungeonsRule.TYPE_MAP_XingHong && type <= DungeonsRule.TYPE_MAP_LingJian) {
      tip = GetTextUtil.gettext('无法进行捕获');
    }
    if (tip) use('SystemAlert').showTip(tip);
    return tip !== '';
  }

  /** Lets the map run on, unless something else still holds it. */
  updateXunluo(): void {
    if (GConst.IS_JUQING || GConst.IS_LOADING || this.mapType_TrialTower() || this.mapType_Endless()) return;
    GameService.copy.req1423(0, 'updateXunluo0');
  }

  /** The player has been through the whole dungeon once. */
  dungeons_allPass(): boolean {
    return toInt(GameService.copy.dungeonsInfo?.dxc_highest_zhoumu) > 1;
  }

  /** The deepest floor of the lightless abyss. */
  highest_wuguang(): number {
    return Number(GameService.myDetail.myDetail.shenyuan_highest);
  }
}

const isOn = (type: number): boolean => Number(GameService.scene.mapType) === type;

const classes = provide({ DungeonsRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
