import type { HubView } from '../hub/hubView';

/** TODO(city): the strip of the main quest. */
export class RenWuZhuXian {
  initDisplayObject(_strip: HubView['m_n75'], _currencies: HubView['m_huobi']): void {}
}
