/*
 * Builds a record of an outage from what the caller passes in, adds product, player and version,
 * and posts it. The shared instance keeps one request object, made on first need and used again
 * for later reports; after `destroy` the next report makes a new one.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSHttpMsg } from '@/core/net/CSHttpMsg';
import { type Provided, provide } from '@/core/registry';
import { serviceUrl, settings } from '@/core/settings';
import { versionTip } from '../versionTip';

/** Reports outages of the game connection to the operator. */
export class SocketMark {
  static DEBUG_LOG = false;
  private static made: SocketMark | null = null;
  private request: CSHttpMsg | null = null;

  static get I(): SocketMark {
    return (SocketMark.made ??= new SocketMark());
  }

  /**
   * Calling this again loses nothing, since `reset` only makes the request where there is none.
   */
  static create(): SocketMark {
    SocketMark.I.reset();
    return SocketMark.I;
  }

  /** Number of reconnects, the time, the seconds without data, and where it was noticed. */
  send(reLinkNum: string, reLinkDate: string, reLinkRange: string, reLinkSite: string): void {
    const record = this.stepData(reLinkNum, reLinkDate, reLinkRange, reLinkSite);
    console.log('= > [SocketMark] send ', JSON.stringify(record));
    // Has to come before the post: the request is null at first and after `destroy`, and the next
    // line relies on its being there.
    this.reset();
    this.request!.send(`${serviceUrl(settings.business)}apiLog/reportLog`, record);
  }

  stepData(reLinkNum: string, reLinkDate: string, reLinkRange: string, reLinkSite: string) {
    const version = `${WebParamInfo.APP_VER_BIG}.${WebParamInfo.APP_VER_HEX}`;
    const productId = Number(settings.productId);
    // `uid` is the name that `versionTip` holds, an empty string until one is set there.
    return { productId, uid: versionTip.playerName, version, reLinkNum, reLinkDate, reLinkRange, reLinkSite };
  }

  reset(): void {
    this.request ??= CSHttpMsg.create(logAnswer);
  }

  destroy(): void {
    this.request?.destroy();
    this.request = null;
  }
}

function logAnswer(answer: string, ok: boolean): void {
  if (SocketMark.DEBUG_LOG) console.log('= > [SocketMark] ', ok, answer);
}

const classes = provide({ SocketMark });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
