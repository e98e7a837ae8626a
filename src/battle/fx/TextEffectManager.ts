import type { Callback } from '@/engine/events';
import { callWith } from './StoredCallback';
import { TextEffect2, type TextField } from './TextEffect2';

type Key = string | number;

/** Runs one typewriter for each key that a window chooses. */
export class TextEffectManager {
  private static readonly playingDic = new Map<string, TextEffect2>();
  /** Spare typewriters, oldest first. */
  static readonly effDic: TextEffect2[] = [];

  /** Starts a reveal from the first character. Without a callback, that of a running reveal under the key stays. */
  static playOnceUIEffect(
    key: Key,
    field: TextField,
    text = '',
    interval = 1500,
    callback: Callback | null = null,
    owner: object | null = null,
    args: unknown = null,
  ): void {
    const { playingDic, effDic } = TextEffectManager;
    const writer = playingDic.get(String(key)) ?? effDic.shift() ?? new TextEffect2();
    writer.restart();
    if (callback) writer.setCallback(callback, owner, args);
    writer.playTxtOnce(String(key), field, text, interval);
    writer.setPlayDoneFun(TextEffectManager.playEffOver, TextEffectManager);
    playingDic.set(String(key), writer);
  }

  /** Pauses; the field keeps the part shown. */
  static stopOnceUIEffect(key: Key = ''): void {
    TextEffectManager.playingDic.get(String(key))?.pause();
  }

  /** Ends without the callback; the field keeps the part shown. */
  static cleanOnceUIEffect(key: Key = ''): void {
    TextEffectManager.playingDic.get(String(key))?.cleanTxtEffect();
    TextEffectManager.recycleEff(key);
  }

  /** Skips to the whole text, without the callback. */
  static cleanSetTxtEffect(key: Key = ''): void {
    TextEffectManager.playingDic.get(String(key))?.setTxt();
    TextEffectManager.cleanOnceUIEffect(key);
  }

  static playEffOver(writer: TextEffect2): void {
    const [callback, owner, args] = [writer.getCallbackFun(), writer.getArgThis(), writer.getArgs()];
    // The key is freed first: a callback often starts the next line under the same key.
    TextEffectManager.recycleEff(writer.KEY);
    callWith(callback, owner, args);
  }

  static recycleEff(key: Key = ''): void {
    const { playingDic, effDic } = TextEffectManager;
    const writer = playingDic.get(String(key));
    if (!writer) return;
    playingDic.delete(String(key));
    writer.recycle();
    if (!effDic.includes(writer)) effDic.push(writer);
  }
}
