import { GEvent } from '@/core/events/GEvent';
import { type Provided, provide, use } from '@/core/registry';
import { hasCompressedPictures, isNewer } from '../shared/packs';
import { ResExtra } from './ResExtra';
import { ResExtraSet } from './ResExtraSet';

const NONE = -1;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    RES_EXREA_MAP: [map: number];
  }
}

/** Fetches the picture pack of the map that the player enters, before its tiles are loaded. */
export class ResExtraZipMap {
  private static made: ResExtraZipMap | null = null;
  /** The map that was asked for last, while its pack is being fetched. */
  private last_xls_mapid = NONE;

  static get I(): ResExtraZipMap {
    return (ResExtraZipMap.made ??= new ResExtraZipMap());
  }

  will_toDownZipMap(mapId: number): boolean {
    const { resExtra_start, sdk_canzip_map } = use('ConfigUtil');
    const scene = ResExtraSet.getKeyFolder(mapId);
    if (!resExtra_start) console.log('= > [ResExtraZipMap] 没开启sdk ', mapId);
    else if (!sdk_canzip_map) console.log('= > [ResExtraZipMap] 没开启地图种类下载 ', mapId);
    else if (scene === NONE) console.error('= > [ResExtraZipMap] 没哟地图设定 willCheck ', mapId);
    else if (this.checkCDN_byFolder(scene)) console.warn('= > [ResExtraZipMap] 已经有新地图更新了');
    else return ResExtra.actZip_toDown_map(scene);
    return false;
  }

  /**
   * Raises `RES_EXREA_MAP` with the map id when the pack has landed, failed or isn't needed, unless another map has been
   * asked for since.
   */
  startMapDownLoad(mapId: number): void {
    const scene = ResExtraSet.getKeyFolder(mapId);
    if (scene === NONE) {
      console.error('= > [ResExtraZipMap] startMapDownLoad 没哟地图设定 ', mapId);
      return;
    }
    const needed = this.will_toDownZipMap(mapId);
    this.last_xls_mapid = mapId;
    if (needed) ResExtra.I.able_zip_map(scene, this.step_Ready, this);
    else this.step_Ready(`ditu/${scene}.zip`, ResExtraSet.TYPE_ZIP_map);
  }

  /** The content server has newer tiles than the app and its packs. */
  checkCDN_byFolder(scene: number | string): boolean {
    return isNewer(`assets/scene3/${scene}/0_0${hasCompressedPictures() ? '_j.ktx' : '.jpg'}`);
  }

  zipUrl_map_HasNewVer(mapId: number): boolean {
    if (use('ConfigUtil').sdk_canzip_map) return this.checkCDN_byFolder(ResExtraSet.getKeyFolder(mapId));
    console.log('= > [GameLoad] zip zipUrl_map 不使用常规小包种类');
    return false;
  }

  private step_Ready(pack: string, type: number): void {
    const mapId = this.last_xls_mapid;
    if (type !== ResExtraSet.TYPE_ZIP_map) console.error('= > [ResExtraZipMap] 加载种类异常 ', type);
    if (ResExtraSet.fn_zip_parse(pack) !== String(ResExtraSet.getKeyFolder(mapId))) {
      console.log('= > [ResExtraZipMap] 不再等待 ', pack, mapId);
      return;
    }
    this.last_xls_mapid = NONE;
    GEvent.event.notifyEvent(GEvent.RES_EXREA_MAP, mapId);
  }
}

const classes = provide({ ResExtraZipMap });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
