import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _YuYinService: typeof _YuYinService;
  }
}

export const voiceRequests = { req1403: [1403, 'type'] } as const;

/** Sounds that the server asks for, and whether the greeting has been heard. */
export class _YuYinService extends serviceWith(voiceRequests) {
  private answers: Record<number, unknown> = {};

  constructor() {
    super();
    this.listenSocketCmd(1403, 1648);
  }

  /** The last answer of a command id. */
  getMusiccState(cmd: number): unknown {
    return this.answers[cmd];
  }

  override parseData(cmd: number, _type: number, data: object): void {
    this.answers[cmd] = data;
    this.notify(`get${cmd}`, cmd, data);
  }
}

provide({ _YuYinService });
