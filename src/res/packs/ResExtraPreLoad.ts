/*
 * Reads a JSON list of packs, requests each one through `ResExtra` and calls a single waiting
 * callback once as many answers have come as there are packs. `forInitModule` is the way in: it
 * stores the callback before it starts the batch, because the end of the batch takes the callback
 * from there. Control then passes from the loaded list to the requests, and from their answers to
 * `baseBatchReady`. Flags, counters and callback sit on one shared instance, so overlapping calls
 * join the same batch.
 */
import { type Provided, provide, tryUse, use } from '@/core/registry';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { res } from '@/engine/res';
import { ResExtraSet } from './ResExtraSet';

/** Pack names by pack folder. */
type PackList = Readonly<Record<string, unknown>>;

const LIST = './resource/config/preload_zip.json';

/** Has the packs of the preload list fetched before the game starts; once in a run. */
export class ResExtraPreLoad {
  private static made: ResExtraPreLoad | null = null;

  private isReady_baseMud = false;
  private isWaiting_baseMud = false;
  /**
   * One slot only: a call during a running batch replaces the callback, and the earlier one is
   * then not called.
   */
  private cbFunc_baseMud: (() => void) | null = null;
  private cbObj_baseMud: object | null = null;
  /** Pack names by pack type. */
  private readonly preLoad_Msg = new Map<number, Set<string>>();
  private preLoad_ALL = 0;
  private preLoad_cur = 0;

  static get I(): ResExtraPreLoad {
    return (ResExtraPreLoad.made ??= new ResExtraPreLoad());
  }

  /** Calls back when every listed pack has landed or failed; at once where there is nothing to fetch. */
  static forInitModule(callback: () => void, owner: object | null): void {
    const { stateVer_zipRes, sdk_canzip_mdu } = use('ConfigUtil');
    const { I } = ResExtraPreLoad;
    // Once a batch has ended, later calls skip this branch and are called back at once.
    if (stateVer_zipRes && sdk_canzip_mdu && !I.isReady_baseMud) {
      I.markBase_cbFunc(callback, owner);
      I.start();
      return;
    }
    if (stateVer_zipRes) {
      console.log(`= > [ResExtra] ${sdk_canzip_mdu ? '已经进行过预先的散图下载' : '不需要预先进行散图下载'}`);
    }
    callback.call(owner);
  }

  private markBase_cbFunc(callback: () => void, owner: object | null): void {
    if (this.cbFunc_baseMud) ResExtraSet.showTip('d:ResExtraMud: 刷新回调 , 正在进行 预先的散图下载');
    this.cbFunc_baseMud = callback;
    this.cbObj_baseMud = owner;
  }

  private start(): void {
    if (this.isWaiting_baseMud) {
      ResExtraSet.showTip('d:ResExtraMud: 正在进行过预先的散图下载');
      return;
    }
    console.error('= > [GameLoad] 测试暂停下载中');
    this.stepDownLoad_checkQueue();
  }

  private stepDownLoad_checkQueue(): void {
    tryUse('MainLoadingView')?.setLang(GetTextUtil.gettext('12 散图资源加载中-- 查询'));
    // Set before the request, so that a second `start` doesn't load the list again and
    // `baseBatchReady` finds the batch open.
    this.isWaiting_baseMud = true;
    this.preLoad_cur = 0;
    res.getResByUrl(LIST, this.listLoaded, this, 'json');
  }

  private listLoaded(list: PackList | null): void {
    for (const [folder, names] of Object.entries(list ?? {})) {
      // An unknown folder gives type 0 and is skipped; "lg" gives 2.
      const type = ResExtraSet.folderType(folder);
      // A name that is listed twice is one pack; nobody would ever call back for one without a name.
      if (type && Array.isArray(names)) this.preLoad_Msg.set(type, new Set(names.filter(Boolean).map(String)));
    }
    // The total must be complete before the first request, or an early answer could end the batch
    // too soon. Three names of type 2 and two of type 5 make 5.
    this.preLoad_ALL = [...this.preLoad_Msg.values()].reduce((sum, names) => sum + names.size, 0);
    if (this.preLoad_ALL === 0) {
      this.baseBatchReady();
      return;
    }
    this.showProgress();
    this.stepDownLoad_startQueue();
  }

  private stepDownLoad_startQueue(): void {
    // Requests go out by rising type, 1 to 7, whatever the order in the list.
    for (let type = 1; type < ResExtraSet.TYPE_ZIP_total; type++) {
      for (const name of this.preLoad_Msg.get(type) ?? []) {
        use('ResExtra').I.able_zip_forAny(name, type, this.step_Ready_cbProcess, this);
      }
    }
  }

  /**
   * Runs once for each answered pack and doesn't look at success, so a failed pack can't hold up
   * the start.
   */
  private step_Ready_cbProcess(_name: string, type: number): void {
    console.log('= > [ResExtraPreLoad] 完成了龙骨下载 ');
    if (!this.preLoad_Msg.has(type)) console.error('= > [ResExtraPreLoad] 加载种类异常 ', type);
    this.preLoad_cur++;
    this.showProgress();
    if (this.preLoad_cur === this.preLoad_ALL) this.baseBatchReady();
  }

  private showProgress(): void {
    const screen = tryUse('MainLoadingView');
    screen?.setProgress(this.preLoad_cur, this.preLoad_ALL, screen.RES_PROGRESS_mdu_bind);
  }

  private baseBatchReady(): void {
    if (!this.isWaiting_baseMud || this.isReady_baseMud) {
      const flags = [this.isWaiting_baseMud, this.isReady_baseMud];
      console.error('= > [ResExtraPreLoad] baseBatchReady 数据异常 wait=', ...flags);
    }
    this.isReady_baseMud = true;
    this.isWaiting_baseMud = false;
    // The slot is emptied before the call, so a callback that enters `forInitModule` again finds
    // the batch closed and nothing left over.
    const [callback, owner] = [this.cbFunc_baseMud, this.cbObj_baseMud];
    this.cbFunc_baseMud = this.cbObj_baseMud = null;
    callback?.call(owner);
  }
}

const classes = provide({ ResExtraPreLoad });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
