import type { Command } from './messages';

/** Command ids by name: `CC_Socket.cc_1300` is 1300. */
export const CC_Socket = new Proxy({} as { readonly [C in Command as `cc_${C}`]: C }, {
  get: (_, name) => Number(String(name).slice(3)),
});
