import { provide } from '@/core/registry';
import { send, serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _EvaluateService: typeof _EvaluateService;
  }
}

// TODO(features): a stand-in with only the requests and records that other features need so far.
/** Questionnaire and rating prompt. */
export class _EvaluateService extends serviceWith({ req12721: [12721, 'type'], req12723: [12723, 'type'] }) {
  req12722(xing: number, text = '', phone = ''): void {
    send(12722, { xing, text, phone });
  }

  constructor() {
    super();
    this.listenSocketCmd(12720);
  }
}

provide({ _EvaluateService });
