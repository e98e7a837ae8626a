import { type Provided, provide, tryUse } from '@/core/registry';

/** Keeps the device's reports of free memory, in megabytes. */
export class ResControl {
  static _startRAM = 0;
  static _nowRAM = 1000;
  /** The last report in whole hundredths of the first. */
  static _pRAM = 100;

  static receiveRam(event: { data?: unknown } | null): void {
    const megabytes = Number(event?.data);
    if (!megabytes) return;
    if (!ResControl._startRAM) {
      ResControl._startRAM = megabytes;
      return;
    }
    ResControl._nowRAM = megabytes;
    ResControl._pRAM = Math.floor((megabytes / ResControl._startRAM) * 100);
    const { _startRAM, _nowRAM, _pRAM } = ResControl;
    tryUse('versionTip')?.I.setEnd(`----startRam:${_startRAM},nowRam:${_nowRAM},p:${_pRAM}`);
  }
}

const classes = provide({ ResControl });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
