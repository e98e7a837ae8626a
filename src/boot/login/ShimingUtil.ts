import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { askOperator, readObject } from '@/core/net/operator';
import { serviceUrl, settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import type { Callback } from '@/engine/events';

type Answer = Record<string, unknown>;

const FRIDAY = 5;
/** Further days on which minors may play: month to its first and last days. */
const HOLIDAYS: Readonly<Record<number, readonly (readonly [from: number, to: number])[]>> = {
  1: [
    [1, 6],
    [31, 31],
  ],
  4: [
    [3, 5],
    [30, 30],
  ],
  5: [[1, 5]],
  6: [[3, 5]],
  9: [[10, 12]],
  10: [[1, 7]],
};

/** The real-name service of the operator, and the rule for minors. Nothing here logs or keeps what players enter. */
export class ShimingUtil {
  static checkShiming(uid: string, done: Callback, owner: object | null = null): void {
    ask('renzhen/checkrenzhen', { productId: settings.productId, uid }, done, owner);
  }

  static checkZhuce(uid: string, done: Callback, owner: object | null = null): void {
    ask('copyQuickH5Data/iosLogin', registration(uid, ''), done, owner);
  }

  static zhuce(uid: string, done: Callback, owner: object | null = null): void {
    ask('copyQuickH5Data/iosReg', registration(uid, '123ADF'), done, owner);
  }

  static shiming(uid: string, name: string, idNum: string, done: Callback, owner: object | null = null): void {
    const failed = () => GameEventDispatcher.notify('showLoginTips', GetTextUtil.gettext('认证失败'));
    ask('renzhen/renzhen', { productId: settings.productId, uid, name, idNum }, done, owner, failed);
  }

  /** The holder of that identity number has had the 18th birthday. */
  static isAdult(idNum: string): boolean {
    const part = (from: number, to: number) => Number(idNum.slice(from, to));
    // A day that the year doesn't have is the first one of the next month.
    return clock.wall() > new Date(part(6, 10) + 18, part(10, 12) - 1, part(12, 14)).getTime();
  }

  /** True when a minor may not play now. */
  static isJiejiari567(): boolean {
    const now = new Date(clock.wall());
    const evening = now.getHours() === 20 || now.getHours() === 21;
    const weekend = now.getDay() === 0 || now.getDay() >= FRIDAY;
    const day = now.getDate();
    const holiday = HOLIDAYS[now.getMonth() + 1]?.some(([from, to]) => day >= from && day <= to) ?? false;
    return !(evening && (weekend || holiday));
  }
}

const registration = (uid: string, ending: string): Answer => ({
  username: uid,
  password: '',
  productId: settings.productId,
  ip: settings.realNameIp,
  deviceId: `${clock.wall()}${ending}`,
});

function ask(path: string, form: Answer, done: Callback, owner: object | null, failed?: () => void): void {
  askOperator(serviceUrl(settings.realName) + path, { form }, ({ status, text }) => {
    console.log('==', status);
    if (status === 200) done.call(owner, readObject(text) ?? {});
    else {
      console.warn('= > [ShimingUtil] ', path, status);
      failed?.();
    }
  });
}
