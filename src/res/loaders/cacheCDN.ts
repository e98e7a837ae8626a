import type { Texture } from 'pixi.js';
import '@/core/registry';

/** Remembers which pictures of a UI package a screen or mode has used, so that one call frees them all. */
export declare class cacheCDN {
  constructor(folder: string);
  static getGroup(name: string): cacheCDN;
  static battle(): cacheCDN;
  static battle_icon(): cacheCDN;
  static battle_layer(): cacheCDN;
  static city(): cacheCDN;
  static common(): cacheCDN;
  static UI_Group_juese(): cacheCDN;
  static UI_Group_jueseentry(): cacheCDN;
  static UI_Group_kzxt(): cacheCDN;
  static UI_Group_chouka(): cacheCDN;
  static UI_Group_juqing(): cacheCDN;
  /** The address of a picture of "zhuangbeichuandai", recorded there. */
  static UI_Group_ZBwear_markUrl(file: string): string;
  static UI_Group_xinghong(): cacheCDN;
  static UI_Group_xinhongphb(): cacheCDN;
  static UI_Group_xinghongbox(): cacheCDN;
  static UI_Group_huodongbox(): cacheCDN;
  static UI_Group_zhanling(): cacheCDN;
  static UI_Group_gqbb(): cacheCDN;
  static UI_Group_xinshouhuodong(): cacheCDN;
  static UI_Group_jiayuanxitong_2(): cacheCDN;
  static UI_Group_dafuweng(): cacheCDN;
  static UI_Group_sands(): cacheCDN;
  static UI_Group_mainUI(): cacheCDN;
  static UI_Group_huodong_new(): cacheCDN;
  static UI_Group_changzhuhuodong(): cacheCDN;
  static UI_Group_yuandanhuodong(): cacheCDN;
  static UI_Group_chunjiehuodong(): cacheCDN;
  static UI_Group_miwuqundao(): cacheCDN;
  static UI_Group_RDomain(): cacheCDN;
  static UI_Group_zhuangbei(): cacheCDN;
  static UI_Group_zhengfuzhilu(): cacheCDN;
  static UI_Group_lingjian(): cacheCDN;
  static UI_Group_lingjianphb(): cacheCDN;
  static UI_Group_tips(): cacheCDN;
  /** The address of an item icon, recorded in its icon group. */
  static icon_Group_300_mark(icon: number | string): string;
  static icon_Group_110_mark(icon: number | string): string;
  static icon_Group_40_mark(icon: number | string): string;
  static battle_Group_clean(): void;
  static icon_Group_clean(): void;
  /** One fetch for all who wait; the callback gets the address and the picture, or nothing. */
  static getResByUrl(
    address: string,
    callback: (address: string, picture?: Texture | null) => void,
    owner: object | null,
  ): void;
  markUrl(file: string): string;
  markUrl_otherFolder(folder: string, file: string): string;
  recordUrl(key: string, address: string): string;
  cleanRes(): void;
  isResDone(): boolean;
}

declare module '@/core/registry' {
  interface Registry {
    cacheCDN: typeof cacheCDN;
  }
}
