import { dayHandlers, on, onEnter } from '#server/api';
import { eventDates, listedActivities, tellEvents } from '#server/calendar';
import { countDay } from '#server/days';
import { Cmd } from '@/core/net/messages';

const SECOND = 1000;

on(Cmd.req2037, ({ player }) => listedActivities(player));
on(Cmd.req3500, ({ player }) => eventDates(player));

// The day is looked up and not waited for: clocks are set, and machines sleep.
onEnter((session) => {
  const { player } = session;
  session.every(SECOND, () => {
    if (!countDay(player)) return;
    tellEvents(player);
    for (const renewDay of dayHandlers) renewDay(player);
  });
});
