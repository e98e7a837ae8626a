import { vi } from 'vitest';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { UIWindow } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { ButtonWalk } from '../journeys/ButtonWalk';
import { mapId } from '../journeys/moves';
import { drive } from '../kit/driver';
import { leaveDungeon } from '../kit/dungeon';
import { given, OPENING, pass } from '../kit/scenes';
import type { Screen } from './catalogue';
import { clear, describe, onRoot, watchLog } from './visit';

const HEARTBEAT = 1408;

/** Taps that rightly show nothing, by the button's name. Those of one feature are `intended` in its file of `test/shots`. */
const QUIET: Readonly<Record<string, RegExp>> = {
  'figures, which answer with a gesture':
    /\/(role_touch|com_role|style_com\w*|8_shizhuang\/n(11|20)|content\/lanmu1\/n15|lanmu19\/touch|shop_ui\/touch)$/,
  'what is chosen already, or shows its lock':
    /\/(map\/btn\d+|btn_gq\d|(UI_)?huodong\d\/tracks\/#\d|nandu_ty\/list\/#\d\/picture|list_furnace\/#\d|RDomain_ui\/slot\d|zhaohuan\/n0\/n4\/#\d|view_layer\/huodong1\/n8\/#\d+|wuguangshenyuan\/(n27|n29\/n\d+))$/,
  'steps beyond the end of a range':
    /\/(pager\/btn_\w+|8rltc_1\/btn_(far\w+|previous|next)|numShow\/btn_\w+|6hecheng\/btn_(plus|minus)|sx_ty\/btn_clear|zhengfuzhilu\/n[68]|content\/lanmu1\/n1[01])$/,
  'an empty choice, message or code': /(js_xq_ty\/btn_ok|liaotian\/n9|(6_jhm|huodong2)\/n7)$/,
  'what is bought, in force or at rest already':
    /(lanmu3_ty\/bowl|lanmu13\/parts\/#\d+|lanmu8(_1)?\/btn_start|xuanshang\/btn_unlock|3_mingzhishi\/n15\/n32)$/,
  'only shown, or there to keep a tap from closing the window':
    /(qfss_tc\/n0\/n1|jiesuanmain\/n0\/goodList|dixiacheng_fuben\/n14\/#\d)$/,
  'what closes an open menu': /\/view_layer\/cuangku\/list$/,
  'what the launch page answers': /xiazai_sg\/n3$/,
};
export const isQuiet = (button: string): boolean => Object.values(QUIET).some((pattern) => pattern.test(button));

/** Counts requests, tips, voices and links: what a tap may cause beside a change of the window. */
export function watchSigns(): () => number {
  let count = 0;
  // The test runner would keep its own spies, and with them the client, until the process ends.
  const watch = <K extends string>(
    target: Record<K, (...args: never[]) => unknown>,
    name: K,
    isSign = (..._: unknown[]) => true,
  ) => {
    const original = target[name];
    target[name] = function (this: unknown, ...args) {
      if (isSign(...args)) count++;
      return Reflect.apply(original, this, args);
    };
  };
  const sounds = use('GameSoundManager');
  const noVoice: unknown[] = [undefined, sounds.SOUND_TYPE_EFFECT, sounds.SOUND_TYPE_BG];
  watch(CSSocket.getInstance(), 'sendData', (cmd) => cmd !== HEARTBEAT);
  watch(sounds.I, 'playSND', (_, kind) => !noVoice.includes(kind));
  watch(SystemAlert.getInstance(), 'showTip');
  watch(SystemAlert.getInstance(), 'showTipByEmpty');
  const openLink = () => void count++;
  vi.stubGlobal('window', { open: openLink });
  vi.stubGlobal('location', { reload: openLink });
  return () => count;
}

/**
 * Taps every button of the screens, and of the pop-ups that those open, once. A tap must send, change its window or show a
 * tip, and nothing may fail.
 */
export class Taps {
  /** What went wrong since the last tap, and by the button that was tapped. */
  private readonly log: string[] = [];
  private readonly faults: string[] = [];
  private readonly walk: ButtonWalk;

  /** `tapped` has the buttons that need no further tap. Module windows are tapped where they are opened themselves. */
  constructor(
    tapped: Set<string>,
    private readonly modules: ReadonlySet<string>,
    private readonly serverFaults: () => string[],
  ) {
    const check = (button: string, error?: unknown) => {
      if (error) this.log.push(describe(error));
      for (const fault of [...this.log.splice(0), ...serverFaults()]) this.faults.push(`a tap on ${button}: ${fault}`);
    };
    this.walk = new ButtonWalk(watchSigns(), check, tapped);
  }

  /**
   * `stuck` says why the screen didn't open again. Mostly the taps have used up what it needs; a fresh client can go on
   * from there.
   */
  async on(screen: Screen): Promise<{ faults: string[]; stuck?: string }> {
    const before = onRoot();
    const others = new Set([...before.map((one) => one.constructor.name), ...this.modules]);
    const added = () => onRoot().filter((one) => !before.includes(one));
    let undo: unknown;
    let subject: string | undefined;
    const leave = async () => {
      if (typeof undo === 'function') await undo();
      undo = undefined;
      if (mapId() !== GConst.ID_MAP_CITY) await leaveDungeon();
      await clear(added, false);
    };
    const open = async () => {
      await leave();
      await given('taps.refreshed');
      const start = clock.now;
      undo = await screen.open();
      await pass(Math.max(0, start + OPENING - clock.now));
      // Only a window in front is the scene's subject: scenes may play on a module that isn't their own.
      const front = added().findLast((one) => one instanceof UIWindow);
      subject ??= front?.constructor.name ?? '';
    };
    const isOwn = (window: string) => window === subject || !others.has(window);
    const unwatch = watchLog((fault) => this.log.push(fault));
    const steps = this.walk.from(open, (name) => isOwn(name.split('/')[0]!));
    const count = this.walk.tapped.size;
    let stuck: string | undefined;
    try {
      while (!(await drive(() => steps.next())).done);
      await drive(leave);
    } catch (error) {
      // Not stuck, but over, when the last opening has brought no new button within reach.
      const isOver = subject !== undefined && this.walk.tapped.size === count;
      if (!isOver) stuck = describe(error);
    }
    unwatch();
    const dead = this.walk.dead.splice(0).filter((name) => !isQuiet(name));
    const found = [
      ...this.faults.splice(0),
      ...dead.map((name) => `the button ${name} does nothing`),
      ...this.log.splice(0),
      ...this.serverFaults(),
    ];
    const isMeant = (fault: string) => screen.intended.some((pattern) => pattern.test(fault));
    return { faults: [...new Set(found)].filter((fault) => !isMeant(fault)), stuck };
  }
}
