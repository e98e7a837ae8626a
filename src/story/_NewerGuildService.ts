import { GConst } from '@/core/const/GConst';
import { provide, use } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _NewerGuildService: typeof _NewerGuildService;
  }
}

// TODO(story): a stand-in with only the requests and records that other features need so far.
/** The newcomer guide. */
export class _NewerGuildService extends serviceWith({ req1001: [1001, 'id', 'type'], req1002: [1002, 'id'] }) {
  /** False while a step of the main guide runs. */
  MainXinShouState = true;
  isMainXinshou = false;
  /** The step of the main guide line. */
  jiemian_index = 0;
  /** The stage of the one-time line-up guide. */
  once_guild_status = 1;

  constructor() {
    super();
    this.listenSocketCmd(1001, 1002, 1420, 1421, 1422);
  }

  override parseData(cmd: number, type: number, data: object): void {
    if (cmd === 1001 && GConst.XINSHOU_FIRST_REQ) {
      GConst.XINSHOU_FIRST_REQ = false;
      use('MainPopUpMgr').I.nextPopUp();
    }
    if (cmd === 1002) this.once_guild_status = Number(Reflect.get(data, 'status'));
    super.parseData(cmd, type, data);
  }
}

provide({ _NewerGuildService });
