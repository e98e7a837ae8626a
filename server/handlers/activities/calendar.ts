import { dayHandlers, on, onEnter } from '#server/api';
import { eventDates, listedActivities, tellEvents } from '#server/calendar';
import { countDay } from '#server/days';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';

const SECOND = 1000;

on(Cmd.req2037, ({ player }) => listedActivities(player));
on(Cmd.req3500, ({ player }) => eventDates(player));

// The day is looked up and not waited for: clocks are set, and machines sleep.
onEnter((session) => {
  const { player } = session;
  session.every(SECOND, () => {
    if (!countDay(player)) return;
    // The client's clock is behind by the way of the last answer, and would take what follows for yesterday's.
    player.push(Cmd[1401], { time: clock.wall() });
    tellEvents(player);
    for (const renewDay of dayHandlers) renewDay(player);
  });
});
