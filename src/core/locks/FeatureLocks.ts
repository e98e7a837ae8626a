import type { Callback } from '@/engine/events';
import { UIRoot } from '@/engine/ui';
import { lookup, type Registry, use } from '../registry';
import { GameService } from '../services/GameService';
import { projUtils } from '../util/projUtils';

/** A feature's lock or a guide. */
export type GuideRow = Registry['LocalConfig']['mInitGuide']['_guideSuoDic'][number];

/** Whether a module may open, with its lock row. */
export interface LockDecision {
  flag: boolean;
  info: GuideRow;
}

/** Scene in which new features are presented. */
const CITY = 2;
const LEVEL = '1';
const STAGE = '2';
const ITEM = '3';
const WORN = 0;

const rules = () => use('LocalConfig').mInitGuide;
const whole = (value: unknown) => Number.parseInt(String(value), 10) || 0;

/** Locks of features, and the guides that wait for a window or an item. */
export class FeatureLocks {
  /** Guide rows found open in this run. */
  private static openArrKey: Record<number, true> = {};

  /** The lock decision for a module; null when no lock waits for it. */
  static calcSuoOne(moduleKey: string, _params?: unknown): LockDecision | null {
    const { copy } = GameService;
    if (!copy.dungeonsInfo || !copy.initGuide) return null;
    const info = rules()._guideSuoDic.find((row) => row.activation === moduleKey && isPending(row.id));
    const flag = info && isMet(info.open);
    if (flag === undefined) return null;
    if (flag && opensQuietly(info!)) copy.req1000(info!.id);
    return { flag, info: info! };
  }

  /** Presents the first of the features that have just become open. */
  static calcSuo(): void {
    const { copy, scene } = GameService;
    if (Number(scene.mySceneInfo?.sceneid) !== CITY) return;
    if (!copy.dungeonsInfo) {
      console.log('= > [OtherUtil] 地下城信息为空 , 跳过激活');
      return;
    }
    const locks = rules()._guideSuoDic;
    if (locks.length > 0 && !copy.initGuide) {
      console.log('= > [OtherUtil] 激活词典为空  , 跳过激活');
      return;
    }
    const open = locks.filter((row) => isPending(row.id) && !opensQuietly(row) && isMet(row.open));
    open.sort((a, b) => Number(a.openlevel) - Number(b.openlevel) || Number(a.id) - Number(b.id));
    const loader = use('LoadModuleManager').getInstance();
    // A window that is on its way covers the city soon, and a lesson needs the taps; after either, this is asked again.
    const { mNewerGuild: lessons } = use('LocalConfig');
    const isBusy = loader.curLoading() || lessons.getIsNewer() || lessons.isAwaited;
    if (open.length > 0 && isHubOnTop() && !isBusy) loader.setUnlockWin(open[0]!.id);
  }

  /** Whether a guide row's condition by level or stage is met; once it is, it stays so for the run. */
  static isExplainiconOpen(guideId: number): boolean {
    if (FeatureLocks.openArrKey[guideId]) return true;
    const open = isReached(rules().getGuideById(guideId)?.open);
    if (open) FeatureLocks.openArrKey[guideId] = true;
    return open;
  }

  /** Starts a pending guide (kind 1: a window opened, 2: an item gained), else calls back. */
  static setGuide(
    kind: number,
    value: string | number,
    callback: Callback | null = null,
    receiver: object | null = null,
  ): void {
    const row = rules().getGuideByTypeValue(kind, value);
    if (row && Number(row.shield) !== 1) {
      if (isPending(row.id)) {
        use('LoadModuleManager').getInstance().setGuide(row.id, callback, receiver);
        return;
      }
      const state = GameService.copy.initGuide?.list[row.id];
      console.log('= > [OtherUtil] init Guid is no 0  , _initGuide == 0', kind, value, state);
    }
    callback?.call(receiver);
  }

  /** The same for the guide of an item that was gained. */
  static calcInitGuide(itemId: number, callback: Callback | null = null, receiver: object | null = null): void {
    const ids = Object.keys(GameService.copy.initGuide?.list ?? {}).filter((id) => isPending(Number(id)));
    const items = ids.map((id) => Number(rules().getGuideById(Number(id))?.activation.split('|')[1]));
    if (items.includes(itemId)) FeatureLocks.setGuide(2, String(itemId), callback, receiver);
    else callback?.call(receiver);
  }

  /** Opens a module; two activities are asked first whether they run. */
  static loadModuleRes(key: string, params?: unknown, showLoading = true, hideCity = true): number | undefined {
    const activities = use('huodongRule').I;
    if (key === 'dafuweng' && !activities.isOpen_FuWeng()) return void projUtils.showTip(activities.tips_FuWeng());
    if (key === 'huodongbox' && !activities.isOpen_baoxiang()) {
      return void projUtils.showTip(activities.tips_baoxiang());
    }
    return use('LoadModuleManager').getInstance().loadModuleRes(key, params, showLoading, hideCity);
  }
}

const opensQuietly = (row: GuideRow) => String(row.openeffect) === '0';

/** The server still waits for this guide or unlock. */
function isPending(id: number): boolean {
  const state = GameService.copy.initGuide?.list[id];
  return state !== undefined && Number(state) === 0;
}

/** Whether a lock's condition is met; undefined for a kind that isn't known. */
function isMet(open: string | number): boolean | undefined {
  const { level } = GameService.myDetail.myDetail;
  const [kind, value = ''] = String(open).split('|');
  if (value === '') return level >= Number(kind);
  if (kind === LEVEL) return level >= Number(value);
  if (kind === ITEM) {
    const worn = Object.values(GameService.bag.getContainer(WORN) ?? {});
    return worn.some((item) => Number(item.entry) === Number(value));
  }
  if (kind !== STAGE) return undefined;
  const [chapter, stage] = value.split(';').map(Number);
  const { dxc_highest_zhoumu, dxc_highest_zhangjie, dxc_highest_guanqia } = GameService.copy.dungeonsInfo!;
  const progress = 100 * whole(dxc_highest_zhoumu) + 5 * whole(dxc_highest_zhangjie) + whole(dxc_highest_guanqia);
  return progress >= 100 + 5 * chapter! + stage!;
}

/** The guide rows' own reading of a condition: only level and stage can close it. */
function isReached(open: string | number | undefined): boolean {
  const [kind, value = ''] = String(open).split('|');
  if (kind === LEVEL) return GameService.myDetail.myDetail.level >= Number(value);
  if (kind !== STAGE) return true;
  const [chapter, stage] = value.split(';').map(Number);
  const reached = GameService.copy.dungeonsInfo;
  if (whole(reached?.dxc_highest_zhoumu) > 1) return true;
  const highest = whole(reached?.dxc_highest_zhangjie);
  return highest === chapter ? whole(reached?.dxc_highest_guanqia) >= stage! : highest > chapter!;
}

/** No module window is open, or the main city lies over it. */
function isHubOnTop(): boolean {
  if (!use('LoadModuleManager').getInstance().getCurrWin()) return true;
  const hub = lookup('NewMainCity');
  const top = UIRoot.inst.windows.at(-1);
  return typeof hub === 'function' && top instanceof hub;
}
