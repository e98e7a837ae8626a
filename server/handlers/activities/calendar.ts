import { dayHandlers, on, onEnter } from '#server/api';
import { eventDates, listedActivities, tellEvents } from '#server/calendar';
import { countDay } from '#server/days';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';

const SECOND = 1000;

on(Cmd.req2037, ({ player }) => listedActivities(player));
on(Cmd.req3500, ({ player }) => eventDates(player));

// Looks for a new day each second: a timer for midnight would be wrong after a change of the clock, or after sleep.
onEnter((session) => {
  const { player } = session;
  session.every(SECOND, () => {
    if (!countDay(player)) return;
    // Send the time first: the client's clock is a little behind, and would take the next messages for yesterday's.
    player.push(Cmd[1401], { time: clock.wall() });
    tellEvents(player);
    for (const renewDay of dayHandlers) renewDay(player);
  });
});
