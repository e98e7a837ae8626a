import { onChat } from '#server/api';

// The chat login carries no key. It counts for an account that is in the game, from the same address with the same
// signature.
onChat(1300, (session, { accout, sign = '' }) => {
  const account = session.server.accounts.get(accout);
  const game = account?.roles.find((role) => role.session?.open)?.session;
  if (!account || game?.peer !== session.peer || game.sign !== sign) return { result: -1 };
  session.account = account;
  return { result: 0 };
});

onChat(1304, (session, { uid }) => {
  const role = session.account?.roles.find(({ id }) => id === Number(uid));
  if (!role) return { result: 1 };
  session.join(role);
  return { result: 0 };
});

onChat(1310, () => undefined);
