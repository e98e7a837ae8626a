import { type Provided, provide } from '@/core/registry';
import type { UIWindow } from '@/engine/ui';

// TODO(features): a stand-in with only what the main city needs of it.
/** When the player is asked for a rating, and what was chosen. */
export class EvaluateData {
  static readonly I = new EvaluateData();
  readonly plhd01 = { iosUrl: '', tapUrl: '', bibiUrl: '', hwljios: '', hwljaz: '' };
  xingNum = 0;
  getItem = false;
  /** The most stars of a character drawn since the start. */
  roleXing = 0;

  showXing(): void {}

  setCallBack(_open: () => void, _owner: object): void {}

  get_xls_plhd02_byid(id: number): { time: number; kftp: string[]; wxtp: string[]; hwtp: string } | null {
    return { time: id, kftp: ['1', '2'], wxtp: ['2'], hwtp: '1' };
  }

  getChatPopUpState(_id: number): boolean {
    return false;
  }
}

interface Prompt<Start extends unknown[]> extends UIWindow {
  mStart(...callbacksAndOwner: [...Start, owner: object]): void;
  mHide(): void;
}
type Choice = () => void;
type Feedback = (text: string, phone: string) => void;

const classes = provide({ EvaluateData });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {
    EvaluateUI1: new () => Prompt<[close: Choice, later: Choice, rate: Choice]>;
    EvaluateUI2: new () => Prompt<[close: Feedback, submit: Feedback]>;
  }
}
