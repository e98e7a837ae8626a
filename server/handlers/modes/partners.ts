/*
 * Handles partners for two events, the boss event and the board in play, with the same nine chat
 * messages each. The handlers look up the event for the player at each request and leave the rules
 * to the partners module, apart from turning down requests. Entering the chat also starts timers
 * that gather from rivals and later bring a request for a pact.
 */
import { onChat, onChatEnter, onNewDay } from '#server/api';
import { eventOf, isUnlocked } from '#server/calendar';
import { boardInPlay, bossEvent } from '#server/modes/eventPoints';
import {
  accept,
  askForPact,
  bondsOf,
  gatherFromRivals,
  invite,
  lookUp,
  readList,
  readRequests,
  remove,
  renewList,
  tellAgain,
} from '#server/modes/partners';

/**
 * The order of the ids matters: the loop below takes them apart by position, from the list to the
 * clearing of requests.
 */
const FAMILIES = [
  { ids: [12700, 12701, 12702, 12703, 12704, 12705, 12706, 12707, 12708], event: bossEvent },
  { ids: [12950, 12951, 12952, 12953, 12954, 12955, 12956, 12957, 12958], event: boardInPlay },
] as const;

for (const { ids, event } of FAMILIES) {
  const [list, removal, requests, search, invitation, acceptance, refusal, refusing, clearing] = ids;
  onChat(list, ({ player }) => readList(player, event(player)));
  onChat(removal, ({ player }, { uid }) => {
    remove(player, event(player), uid);
    return uid;
  });
  onChat(requests, ({ player }) => readRequests(player, event(player)));
  onChat(search, ({ player }, { uid }) => lookUp(player, event(player), uid));
  onChat(invitation, ({ player }, { uid }) => {
    invite(player, event(player), uid);
    return {};
  });
  onChat(acceptance, ({ player }, { uid }) => {
    accept(player, event(player), uid);
    return { uid: String(uid) };
  });
  onChat(refusal, ({ player }, { uid }) => {
    // Turning down a request only deletes it; deleting one that isn't there does nothing.
    bondsOf(player, event(player)).requests.delete(uid);
    return uid;
  });
  onChat(refusing, ({ player }, { invite: state }) => {
    const bonds = bondsOf(player, event(player));
    // Only 1 turns refusing on, any other value turns it off. The reply shows what was stored.
    bonds.isRefusing = state === 1;
    return { invite: Number(bonds.isRefusing) };
  });
  onChat(clearing, ({ player }) => {
    bondsOf(player, event(player)).requests.clear();
    return {};
  });
}

/** Partners of yesterday can be removed now. */
onNewDay((player) => {
  for (const event of [boardInPlay(player), bossEvent(player)]) {
    // Events that are closed, or still locked for this player, are passed over.
    if (eventOf(player, event).isOpen && isUnlocked(player, event)) renewList(player, event);
  }
});

/** After so long in the game, somebody else wants to be a partner. */
const MEETS = 120_000;
const MINUTE = 60_000;
onChatEnter((session) => {
  const { player } = session;
  // A function, not a list, because the timers below call it later, when an event may have opened,
  // closed or been unlocked.
  const events = () =>
    [boardInPlay(player), bossEvent(player)].filter((one) => eventOf(player, one).isOpen && isUnlocked(player, one));
  for (const event of events()) tellAgain(player, event);
  const gather = () => {
    for (const event of events()) gatherFromRivals(player, event);
  };
  // Gathers once at entry, since the timer first fires a minute later.
  gather();
  session.every(MINUTE, gather);
  session.after(MEETS, () => {
    // Only the first event gets a request, so the board comes before the boss event when both are
    // open. With none open nothing happens.
    const [event] = events();
    if (event) askForPact(player, event);
  });
});
