import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import type { Incoming, Keeper } from '@/core/net/messages';
import { ByteArray } from '@/engine/ByteArray';
import { BagChecks } from './service/BagChecks';
import { BagUpdates, readFullPage } from './service/BagUpdates';
import type { bagMessages, Delta } from './service/bagMessages';
import { handleItemSystem } from './service/itemSystems';

const LOGGED_IN_DEBUG = [1711, 1737, 1741, 1755, 1763, 1764, 1766, 1781];

/**
 * Everything that the player owns. Records are replaced, never edited, and windows keep no copies. Each base adds one
 * concern: `BagRequests`, `BagContainers` (queries), `BagRecords` (item systems), `BagChecks` (red points).
 */
export class _BagService extends BagChecks implements Keeper<typeof bagMessages> {
  static DEBUG_WEAR = false;

  /** Timers of the debounced checks; -1 when none waits. */
  calcbagTimer = -1;
  calcbagTimer2 = -1;
  calcbagTimer3 = -1;
  calcbagTimer4 = -1;
  private readonly updates = new BagUpdates(this);

  override parseData(...[cmd, , data]: Incoming<1711 | 1715 | 1732>): void {
    if (GConst.DEBUG && LOGGED_IN_DEBUG.includes(cmd)) console.log(`= > [_BagService] ${cmd}`, data);
    switch (cmd) {
      case 1711:
        this.handle(data);
        break;
      case 1715:
        this.updates.currency(Number(data.entry), Number(data.num));
        break;
      case 1732:
        if (CSSocket.IS_BYTE && data instanceof ByteArray) this.updates.fullPage(readFullPage(data), false);
        else this.updates.fullPage(data, true);
        break;
      default:
        handleItemSystem(this, cmd, data);
    }
  }

  /** Applies one delta. */
  handle(message: Delta): void {
    this.updates.delta(message);
  }
}
