/*
 * Admits a chat session in two steps: 1300 ties it to an account with a role it may join, then
 * 1304 joins one of that account's roles.
 */
import { onChat } from '#server/api';
import { Cmd } from '@/core/net/messages';

onChat(Cmd[1300], (session, { accout }) => {
  const account = session.server.accounts.get(accout);
  if (!account?.roles.some((role) => session.mayJoin(role))) return { result: -1 };
  session.account = account;
  return { result: 0 };
});

onChat(Cmd[1304], (session, { uid }) => {
  const role = session.account?.roles.find(({ id }) => id === uid);
  if (!role || !session.mayJoin(role)) return { result: 1 };
  session.join(role);
  return { result: 0 };
});

onChat(Cmd[1310], () => undefined);
