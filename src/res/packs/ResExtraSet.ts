import { LocalConfig } from '@/config/archive/LocalConfig';
import { zipModeText } from '@/core/host/zipModes';
import { type Provided, provide } from '@/core/registry';
import { projUtils } from '@/core/util/projUtils';
import { UIPackage } from '@/engine/ui/UIPackage';

/** Folder of the packs at the host and folder of their files in the client, by pack type. */
const FOLDERS: readonly (readonly [cdn: string, asset: string])[] = [
  ['', ''],
  ['ditu', 'assets/scene3/'],
  ['lg', 'assets/kvl_dragonbone/'],
  ['avt', 'assets/avatar_morvathel/'],
  ['eff', 'assets/eff/'],
  ['snd', 'sound_korvanil/'],
  ['ini', 'mapdata/'],
  ['mdu', 'module_zip_kvl/'],
];

type State = number | null | undefined;

/** Types, names, paths and states of zip packs. */
export class ResExtraSet {
  static readonly TYPE_ZIP_unknow = 0;
  static readonly TYPE_ZIP_map = 1;
  static readonly TYPE_ZIP_dragonBone = 2;
  static readonly TYPE_ZIP_avate = 3;
  static readonly TYPE_ZIP_eff = 4;
  static readonly TYPE_ZIP_snd = 5;
  static readonly TYPE_ZIP_ini = 6;
  static readonly TYPE_ZIP_mdu = 7;
  static readonly TYPE_ZIP_total = 8;

  /** Landed: this version and above. */
  static readonly STATE_ZIP_DL_version = 0;
  /** Landed, at a host that tells no version. */
  static readonly STATE_ZIP_DL_ver_old = -1;
  static readonly STATE_ZIP_DL_no_down = -2;
  static readonly STATE_ZIP_DL_downing = -3;
  static readonly STATE_ZIP_DL_err_zip = -4;

  /** Of a finished download; above 0 it is tried again after so many milliseconds. */
  static readonly RESULT_OK = 0;
  static readonly RESULT_SKIP = -1;

  static cdnZip(name: string, type: number): string | null {
    const folder = FOLDERS[type]?.[0];
    if (folder) return `${folder}/${name}.zip`;
    ResExtraSet.showTip(`d:[ResExtraDebug] 调用zip下载失败${type}`);
    return null;
  }

  static cdnZip_map = (name: string) => ResExtraSet.cdnZip(name, ResExtraSet.TYPE_ZIP_map);
  static cdnZip_ske = (name: string) => ResExtraSet.cdnZip(name, ResExtraSet.TYPE_ZIP_dragonBone);
  static cdnZip_avr = (name: string) => ResExtraSet.cdnZip(name, ResExtraSet.TYPE_ZIP_avate);
  static cdnZip_eff = (name: string) => ResExtraSet.cdnZip(name, ResExtraSet.TYPE_ZIP_eff);
  static cdnZip_snd = (name: string) => ResExtraSet.cdnZip(name, ResExtraSet.TYPE_ZIP_snd);
  static cdnZip_ini = (name: string) => ResExtraSet.cdnZip(name, ResExtraSet.TYPE_ZIP_ini);
  static cdnZip_mdu = (name: string) => ResExtraSet.cdnZip(name, ResExtraSet.TYPE_ZIP_mdu);

  /** Where the files of an unpacked pack lie. */
  static asset(name: string, type: number): string | null {
    const folder = ResExtraSet.assetFolder(type);
    if (folder) return folder + name;
    ResExtraSet.showTip(`d:[ResExtraDebug] 未知的路径类型${type}`);
    return null;
  }

  static assetFolder(type: number): string | null {
    return FOLDERS[type]?.[1] || null;
  }

  static cdnFolder(type: number): string {
    return FOLDERS[type]?.[0] ?? '';
  }

  static folderType(folder: string): number {
    return Math.max(0, folder ? FOLDERS.findIndex(([cdn]) => cdn === folder) : 0);
  }

  static strZip_parse(path: string): { fn_zip: string; type_zip: number } {
    const name = path.slice(path.lastIndexOf('/') + 1).split('.')[0]!;
    return { fn_zip: name, type_zip: ResExtraSet.folderType(path.split('/')[0]!) };
  }

  /** The pack a file belongs to: its name up to the first "_" and the first ".". */
  static fn_zip_parse(text: string | number): string {
    const segment = String(text);
    return segment
      .slice(segment.lastIndexOf('/') + 1)
      .split('_')[0]!
      .split('.')[0]!;
  }

  /** Sounds are packed by the letters before their number, those of the windows one by one. */
  static fn_zip_parse_snd(text: string | number): string {
    const segment = String(text).slice(String(text).lastIndexOf('/') + 1);
    if (segment.includes('_')) return ResExtraSet.fn_zip_parse(segment);
    const name = segment.split('.')[0]!;
    const letters = name.slice(0, Math.max(0, ResExtraSet.indexOf_num(name)));
    return letters && letters !== 'jiemian' ? letters : name;
  }

  /** Position of the first digit, -1 without one. */
  static indexOf_num(text: string): number {
    return text.search(/\d/);
  }

  /** The state that a host's answer stands for. */
  static parse_version(answer: unknown): number {
    if (answer === undefined || answer === null) return ResExtraSet.STATE_ZIP_DL_err_zip;
    const text = String(answer);
    if (text === 'true') return ResExtraSet.STATE_ZIP_DL_ver_old;
    if (text === 'false') return ResExtraSet.STATE_ZIP_DL_no_down;
    if (text === 'downloading') return ResExtraSet.STATE_ZIP_DL_downing;
    return Number(text) || 0;
  }

  static mapState_str(state: State): string {
    if (state === undefined || state === null) return `[未询问过:${state}]`;
    switch (state) {
      case ResExtraSet.STATE_ZIP_DL_ver_old:
        return '[旧版sdk]';
      case ResExtraSet.STATE_ZIP_DL_no_down:
        return '[没下载]';
      case ResExtraSet.STATE_ZIP_DL_downing:
        return '[下载中]';
      case ResExtraSet.STATE_ZIP_DL_err_zip:
        return '[缺少这个ZIP]';
      default:
        return `[${state}]`;
    }
  }

  static sdkState_str(mode: number): string {
    return zipModeText(mode);
  }

  static resState_wasdown(state: State): boolean {
    return typeof state === 'number' && (state >= 0 || state === ResExtraSet.STATE_ZIP_DL_ver_old);
  }

  static resState_downing(state: State): boolean {
    return state === ResExtraSet.STATE_ZIP_DL_downing;
  }

  static resState_no_down(state: State): boolean {
    return state === ResExtraSet.STATE_ZIP_DL_no_down;
  }

  static resState_error(state: State): boolean {
    return state === ResExtraSet.STATE_ZIP_DL_err_zip;
  }

  static getKeyFolder(mapId: number | string): number {
    return Number(LocalConfig.getMapData(mapId)?.sceneid ?? -1);
  }

  static getZipMapPath_byMapID(mapId: number | string): string {
    const scene = ResExtraSet.getKeyFolder(mapId);
    return scene === -1 ? '' : `ditu/${scene}.zip`;
  }

  /** Toasts need the package "common"; before that the text is only logged. */
  static showTip(text: string): void {
    if (UIPackage.get('common')) projUtils.showTip(text);
    else console.log(`= > [SystemAlert] ${text}`);
  }
}

const classes = provide({ ResExtraSet });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
