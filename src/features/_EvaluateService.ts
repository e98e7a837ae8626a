import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _EvaluateService: typeof _EvaluateService;
  }
}

// TODO(features): a stand-in with only the requests and records that other features need so far.
/** Questionnaire and rating prompt. */
export class _EvaluateService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(12720);
  }
}

provide({ _EvaluateService });
