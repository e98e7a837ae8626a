import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _RoleService: typeof _RoleService;
  }
}

// TODO(roles): a stand-in with only the requests and records that other features need so far.
/** The roster of characters, their skins and stories. */
export class _RoleService extends serviceWith({
  req12331: [12331],
  req12470: [12470],
  req12471: [12471, 'id'],
}) {
  constructor() {
    super();
    this.listenSocketCmd(12331, 12332, 12333, 12334, 12339, 12400, 12470, 12471, 12472, 12473);
  }
}

provide({ _RoleService });
