import { WebParamInfo } from '../launch/WebParamInfo';
import { S_MyDetail } from '../player/S_MyDetail';
import { use } from '../registry';
import { GameService } from '../services/GameService';

type Id = number | string;

const info = (): WebParamInfo => WebParamInfo.getInfo();

/** The payment that is under way, and what hosts are sent about it. */
export class Payment {
  /** Pay id; 0 once the host has reported success. */
  static Pay_ProduceId: Id = 0;
  /** Yuan, or dollars overseas, after the discount. */
  static Pay_Money = 0;
  static Pay_ProduceName = '';
  static Order_Id_9G: Id = '';
  /** True while the operator's services prepare the payment; false once the channel has it and shows its own page. */
  static isUnderWay = false;

  /** Comes back from the payment service with the money: who paid, and for what. */
  static passThrough(payId: Id): string {
    return [info().hefu_serverid, GameService.myDetail.myDetail.name, info().uid, payId, 1].join(';');
  }

  static payServer(): Id {
    return GameService.myDetail.myDetail.server || info().select_serverid;
  }

  static isMainCity(): boolean {
    const scene = GameService.scene.mySceneInfo?.sceneid ?? 0;
    return Number(use('LocalConfig').getMapData(scene)?.type) === S_MyDetail.INFOTYPE_MAP_CITY;
  }
}
