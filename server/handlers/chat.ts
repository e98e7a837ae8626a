import { onChat } from '../api';

// The chat link carries no key of its own: only accounts that are in the game may join.
onChat<{ accout: string }>(1300, (session, { accout }) => {
  const account = session.server.accounts.get(accout);
  if (!account?.roles.some((role) => role.session?.open)) return { result: -1 };
  session.account = account;
  return { result: 0 };
});

onChat<{ uid: number }>(1304, (session, { uid }) => {
  const role = session.account?.roles.find(({ id }) => id === Number(uid));
  if (!role) return { result: 1 };
  session.join(role);
  return { result: 0 };
});

onChat(1310, () => undefined);
