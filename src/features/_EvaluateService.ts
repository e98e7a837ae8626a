import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _EvaluateService: typeof _EvaluateService;
  }
}

/** Questionnaire and rating prompt. */
export class _EvaluateService extends serviceWith({}) {
  constructor() {
    super();
    this.listenSocketCmd(12720);
  }
}

provide({ _EvaluateService });
