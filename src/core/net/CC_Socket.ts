/** Command ids by name: `CC_Socket.cc_1300` is 1300. */
export const CC_Socket = new Proxy({} as { readonly [id: `cc_${number}`]: number }, {
  get: (_, name) => Number(String(name).slice(3)),
});
