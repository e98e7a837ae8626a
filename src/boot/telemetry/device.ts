import { judgeSystem, userAgent } from '@/core/launch/page';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { judgeBrand } from '@/core/util/judgeBrand';
import { localStore } from '@/engine/storage';
import { arrModal, iPhones } from './models';

interface DeviceFacts {
  /** 2 iOS, 1 Android, 0 other. */
  os: 0 | 1 | 2;
  /** An iPhone's name, "iPad", or the model code as an Android device writes it, blanks and all. */
  model: string;
  /** Maker of an Android phone. */
  brand: string;
}

let facts: DeviceFacts | null = null;

/** What the player plays on. */
export function MobileInfo(): DeviceFacts {
  onMobilePhone();
  return facts!;
}

/** Finds the device out, once, and keeps its name in the storage. */
function onMobilePhone(): void {
  if (facts) return;
  const { name, ...found } = readDevice();
  localStore.set('model', name || GetTextUtil.gettext('其他型号手机'));
  facts = found;
}

/** With the name that the phone is sold under, where it is known. */
type Named = DeviceFacts & { name?: string };

export function readDevice(): Named {
  const agent = userAgent();
  return judgeSystem() ? readIos(agent) : readAndroid(agent);
}

function readIos(agent: string): Named {
  if (!/iphone|ipod/i.test(agent)) return { os: 2, model: 'iPad', brand: '' };
  const { width, height } = globalThis.screen;
  const name = iPhones[`${width},${height},${globalThis.devicePixelRatio}`] ?? 'iPhone';
  return { os: 2, model: name, brand: '', name };
}

function readAndroid(agent: string): Named {
  if (!/android/i.test(agent)) return { os: 0, model: '', brand: '' };
  const part = agent.split(';').find((one) => one.indexOf('Build/') > 0);
  const model = part?.split('Build/', 1)[0] ?? '';
  const brand = judgeBrand(agent.toLowerCase());
  return { os: 1, model, brand, name: arrModal[brand]?.[model.trim()] };
}
