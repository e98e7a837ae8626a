import { localStore } from '@/engine/storage';
import { DefConst } from '../const/DefConst';
import { GConst } from '../const/GConst';
import { GEvent } from '../events/GEvent';
import { OtherUtil } from '../OtherUtil';
import { tryUse } from '../registry';

/** The switches of `GConst` that mirror the player's numbered settings: on when the setting is 1. */
const SWITCHES = {
  2: 'SET_VOICE',
  3: 'IS_CHANGE_MONSTER',
  4: 'HIDE_SUMMON_BEAST',
  5: 'HIDE_ENTOURAGE',
  6: 'HIDE_PLOT',
  11: 'SKIP_CARD_VIDEO',
  12: 'SETUP_FRAME',
  13: 'HIDE_FLYNUM_BEHIT',
  14: 'HIDE_FLYNUM_LEADER',
  15: 'HIDE_FLYNUM_TRAIN',
  16: 'HIDE_FLYNUM_PET',
  17: 'HIDE_FLYNUM_RECURE',
  18: 'CLOSE_FIGHT_SHAKE',
} as const;

const VALUES = { 7: 'SET_VOLUME', 8: 'SET_YINXIAO', 9: 'SET_YUYIN', 23: 'DROP_MODE', 24: 'CANGKU_PAGE' } as const;
const VOLUMES = { 7: 'changeBgVolume', 8: 'changeYxVolume', 9: 'changeYyVolume' } as const;
const FRAME_RATE = 12;
/** 0 lets the joystick follow the touch. */
const JOYSTICK = 22;
/** Questions whose "Don't ask again" also goes to the server, by setting. The client asks again after a restart. */
export const SAVED_ANSWERS: Readonly<Record<number, number>> = {
  [DefConst.GEM_AUTO_INLAY]: 19,
  [DefConst.GEM_AUTO_UNLOAD]: 20,
};
/** These change how the scene is drawn. */
const SCENE = [3, 4, 5, 23];

const has = <T extends object>(table: T, key: PropertyKey): key is keyof T => Object.hasOwn(table, key);

declare module '@/core/events/GEvent' {
  interface BusEvents {
    SET_SIMPLE_STYLE: [key: number];
  }
}

/** Lets a numbered setting take effect in this client. */
export function applySetting(key: number, value: unknown): void {
  const number = Number(value);
  if (has(SWITCHES, key)) GConst[SWITCHES[key]] = number === 1;
  else if (has(VALUES, key)) GConst[VALUES[key]] = number;
  else if (key === JOYSTICK) GConst.ROCKER_FOLLOW = number === 0;
  if (has(VOLUMES, key)) {
    localStore.set(`cc1418_type_${key}`, String(number));
    tryUse('GameSoundManager')?.I[VOLUMES[key]](number);
  }
  if (key === FRAME_RATE) OtherUtil.setUpFrame();
  if (SCENE.includes(key)) GEvent.event.notifyEvent(GEvent.SET_SIMPLE_STYLE, key);
}
