import '@/core/registry';

/** Types, names, paths and states of zip packs. */
export declare class ResExtraSet {
  static readonly TYPE_ZIP_unknow = 0;
  static readonly TYPE_ZIP_map = 1;
  static readonly TYPE_ZIP_dragonBone = 2;
  static readonly TYPE_ZIP_avate = 3;
  static readonly TYPE_ZIP_eff = 4;
  static readonly TYPE_ZIP_snd = 5;
  static readonly TYPE_ZIP_ini = 6;
  static readonly TYPE_ZIP_mdu = 7;
  static readonly TYPE_ZIP_total = 8;
  static readonly STATE_ZIP_DL_version = 0;
  static readonly STATE_ZIP_DL_ver_old = -1;
  static readonly STATE_ZIP_DL_no_down = -2;
  static readonly STATE_ZIP_DL_downing = -3;
  static readonly STATE_ZIP_DL_err_zip = -4;
  static readonly RESULT_OK = 0;
  static readonly RESULT_SKIP = -1;
  static cdnZip(name: string, type: number): string | null;
  static asset(name: string, type: number): string | null;
  static assetFolder(type: number): string | null;
  static strZip_parse(path: string): { fn_zip: string; type_zip: number };
  static folderType(folder: string): number;
  static fn_zip_parse(text: string | number): string;
  static fn_zip_parse_snd(text: string | number): string;
  static indexOf_num(text: string): number;
  static parse_version(answer: unknown): number;
  static mapState_str(state: number | null | undefined): string;
  static sdkState_str(mode: number): string;
  static resState_wasdown(state: number | null | undefined): boolean;
  static resState_downing(state: number | null | undefined): boolean;
  static resState_no_down(state: number | null | undefined): boolean;
  static resState_error(state: number | null | undefined): boolean;
  static getKeyFolder(mapId: number | string): number;
  static getZipMapPath_byMapID(mapId: number | string): string;
  static showTip(text: string): void;
}

declare module '@/core/registry' {
  interface Registry {
    ResExtraSet: typeof ResExtraSet;
  }
}
