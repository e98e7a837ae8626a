/*
 * Keeps one shared group per folder name, which maps picture keys to addresses, and fetches single
 * pictures through `res`. A caller takes a group, has it record a picture and loads the address it
 * gets back; cleaning the group later destroys what was recorded. Recording loads nothing and
 * fetching records nothing, so a picture fetched by an unrecorded address is not freed by a group.
 * Fetches of one address share a waiting list that is independent of the groups.
 */
import type { Texture } from 'pixi.js';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide } from '@/core/registry';
import { res } from '@/engine/res';
import { Waiters } from '../shared/Waiters';
import { UrlManager } from '../urls/UrlManager';

/** Remembers which pictures of a UI package a screen or mode has used, so that one call frees them all. */
export class cacheCDN {
  private static readonly group = new Map<string, cacheCDN>();
  private static readonly _waitingRes = new Waiters();
  /** Addresses by folder and file. */
  private readonly keys = new Map<string, string>();

  /** A group is shared by all who use the folder: take it with `getGroup`. */
  constructor(private readonly _strFolder: string) {}

  static getGroup(name: string): cacheCDN {
    let group = cacheCDN.group.get(name);
    // Two objects for one folder would each know only part of its pictures, and cleaning one would
    // leave the rest loaded.
    if (!group) cacheCDN.group.set(name, (group = new cacheCDN(name)));
    return group;
  }

  /**
   * These shortcuts are functions, so a group is made at the first call and not when the class is
   * set up; later calls get the same object.
   */
  static battle = () => cacheCDN.getGroup('dixiacheng_fuben');
  static battle_icon = () => cacheCDN.getGroup('dixiacheng_fuben_icon_s');
  static battle_layer = () => cacheCDN.getGroup('tempbag');
  static city = () => cacheCDN.getGroup('a_zhucheng');
  static common = () => cacheCDN.getGroup('common');
  static UI_Group_juese = () => cacheCDN.getGroup('juese');
  static UI_Group_jueseentry = () => cacheCDN.getGroup('jueseentry');
  static UI_Group_kzxt = () => cacheCDN.getGroup('kaizhanxitong');
  static UI_Group_chouka = () => cacheCDN.getGroup('chouka');
  static UI_Group_juqing = () => cacheCDN.getGroup('juqing');
  /** The address of a picture of worn equipment, recorded in its group. */
  static UI_Group_ZBwear_markUrl = (file: string) => cacheCDN.getGroup('zhuangbeichuandai').markUrl(file);
  static UI_Group_xinghong = () => cacheCDN.getGroup('xinghongmingtan');
  static UI_Group_xinhongphb = () => cacheCDN.getGroup('xinhongphb');
  static UI_Group_xinghongbox = () => cacheCDN.getGroup('xinghongbaoxiang');
  static UI_Group_huodongbox = () => cacheCDN.getGroup('huanghunbaoxiang');
  static UI_Group_zhanling = () => cacheCDN.getGroup('zhanling');
  static UI_Group_gqbb = () => cacheCDN.getGroup('guoqinghuodong');
  static UI_Group_xinshouhuodong = () => cacheCDN.getGroup('xinshouhuodong');
  static UI_Group_jiayuanxitong_2 = () => cacheCDN.getGroup('jiayuanxitong_2');
  static UI_Group_dafuweng = () => cacheCDN.getGroup('dafuweng');
  /** The group of the dice board. */
  static UI_Group_sands = () => cacheCDN.UI_Group_dafuweng();
  static UI_Group_mainUI = () => cacheCDN.getGroup('mainUI');
  static UI_Group_huodong_new = () => cacheCDN.getGroup('huodong_new');
  static UI_Group_changzhuhuodong = () => cacheCDN.getGroup('changzhuhuodong');
  static UI_Group_yuandanhuodong = () => cacheCDN.getGroup('yuandanhuodong');
  static UI_Group_chunjiehuodong = () => cacheCDN.getGroup('chunjiehuodong');
  static UI_Group_miwuqundao = () => cacheCDN.getGroup('miwuqundao');
  static UI_Group_RDomain = () => cacheCDN.getGroup('RDomain');
  static UI_Group_zhuangbei = () => cacheCDN.getGroup('zhuangbei');
  static UI_Group_zhengfuzhilu = () => cacheCDN.getGroup('zhengfuzhilu');
  static UI_Group_lingjian = () => cacheCDN.getGroup('lingjian');
  static UI_Group_lingjianphb = () => cacheCDN.getGroup('lingjianphb');
  static UI_Group_tips = () => cacheCDN.getGroup('tips');

  /** The address of an item icon, recorded in its icon group. */
  static icon_Group_300_mark(icon: number | string): string {
    // The key is the bare icon number. The three icon sizes use the same numbers, so they need
    // separate groups: in one group the first size recorded would answer for the others.
    return cacheCDN.getGroup('icon').recordUrl(String(icon), UrlManager.getItemIconUrl(icon));
  }

  static icon_Group_110_mark(icon: number | string): string {
    return cacheCDN.getGroup('icon_110').recordUrl(String(icon), UrlManager.getItemIconUrl_110(icon));
  }

  static icon_Group_40_mark(icon: number | string): string {
    return cacheCDN.getGroup('smallIcon').recordUrl(String(icon), UrlManager.getItemSmallIconUrl(icon));
  }

  static battle_Group_clean(): void {
    for (const group of [cacheCDN.battle(), cacheCDN.battle_icon(), cacheCDN.battle_layer()]) group.cleanRes();
  }

  static icon_Group_clean(): void {
    for (const name of ['icon', 'smallIcon', 'icon_110']) cacheCDN.getGroup(name).cleanRes();
  }

  /** One fetch for all who wait; the callback gets the address and the picture, or undefined. */
  static getResByUrl(
    address: string,
    callback: (address: string, picture: Texture | null) => void,
    owner: object | null = null,
    priority = 0,
  ): void {
    // A picture that is already loaded is handed over before this method returns, so the caller
    // must be ready for its callback at once.
    const loaded = res.getRes<Texture>(address);
    if (loaded) {
      callback.call(owner, address, loaded);
      return;
    }
    const waiting = cacheCDN._waitingRes;
    // Only the caller for whom `join` answers true starts the fetch; the others just wait for its
    // result.
    if (!waiting.join(address, callback, owner)) return;
    const arrived = (picture: Texture | null): void => {
      if (!picture) console.error('= > [cacheCDN] 加载资源失败 : ', address);
      // The first address is the key of the waiting list, the second is the first argument of the
      // callbacks. After a failure they are still called, with null as the picture.
      waiting.answer(address, address, picture);
    };
    res.awaitResByUrl(address, arrived, null, 'image', priority);
  }

  markUrl(file: string): string {
    return this.markUrl_otherFolder(this._strFolder, file);
  }

  markUrl_otherFolder(folder: string, file: string): string {
    // The folder is part of the key, so `bg.png` from `fog` and from `common` are two entries. A
    // picture from another folder still belongs to this group and is freed with it.
    return this.recordUrl(`${folder}/${file}`, UrlManager.getMView_Skin(folder, file));
  }

  /** The first address of a key stays. */
  recordUrl(key: string, address: string): string {
    const known = this.keys.get(key);
    if (known === undefined) this.keys.set(key, address);
    else if (known !== address && WebParamInfo.APP_VERTYPE >= 2) {
      // Only reported, and only from this `APP_VERTYPE` upwards: the new address is neither
      // recorded nor returned, so the caller goes on with the known one.
      console.error('= > [cacheCDN] 有个重名的资源在 ', this._strFolder, key, known, address);
    }
    return known ?? address;
  }

  /**
   * Destroys the recorded resources whether or not somebody still shows them, so call it once the
   * screen is gone. The group itself stays usable, and pictures marked afterwards are recorded
   * anew.
   */
  cleanRes(): void {
    for (const address of this.keys.values()) res.destroyRes(address);
    this.keys.clear();
  }

  /**
   * Starts no loading, it only looks. A group with nothing recorded counts as done, so mark the
   * pictures before asking.
   */
  isResDone(): boolean {
    return [...this.keys.values()].every((address) => res.getRes(address) !== null);
  }
}

const classes = provide({ cacheCDN });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
