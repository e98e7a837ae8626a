import '@/core/registry';

/** Called with the pack's name, its type and whether it has landed. */
export type PackCallback = (name: string, type: number, ok: boolean) => void;

/** Keeps the state of every zip pack, asks the host about packs and has the missing ones downloaded. */
export declare class ResExtra {
  static readonly I: ResExtra;
  /** Whether the pack still has to be obtained through the host before the file is loaded. */
  static actZip_toDown_map(sceneId: number | string): boolean;
  static actZip_toDown_dragonBone(name: number | string): boolean;
  static actZip_toDown_avt(name: number | string): boolean;
  static actZip_toDown_eff(name: number | string): boolean;
  static actZip_toDown_snd(name: number | string): boolean;
  static actZip_toDown_ini(fileId: string): boolean;
  static cdn_new(name: string, type: number): boolean;
  /** The pack a file is to be read from, or false. */
  static zipUrl_ske(file: string, tail: string): string | false;
  static zipUrl_avt(file: string, tail: string): string | false;
  static zipUrl_eff(file: string, tail: string): string | false;
  static zipUrl_snd(file: string, tail: string): string | false;
  static zipUrl_ini(file: string, tail?: string): string | false;
  wasDownLoad(name: string, type: number): boolean;
  able_zip_map(name: number | string, callback: PackCallback, owner: object): void;
  able_zip_dragonBone(name: number | string, callback: PackCallback, owner: object): void;
  able_zip_avt(name: number | string, callback: PackCallback, owner: object): void;
  able_zip_eff(name: number | string, callback: PackCallback, owner: object): void;
  able_zip_snd(name: number | string, callback: PackCallback, owner: object): void;
  able_zip_ini(name: number | string, callback: PackCallback, owner: object): void;
  able_zip_mdu(name: number | string, callback: PackCallback, owner: object): void;
  able_zip_forAny(name: number | string, type: number, callback: PackCallback, owner: object): void;
  /** Parks a value for a pack while it is fetched, and takes it out again. */
  reg_zipCache(name: string, type: number, value: unknown): void;
  get_zipCache(name: string, type: number): unknown;
}

declare module '@/core/registry' {
  interface Registry {
    ResExtra: typeof ResExtra;
  }
}
