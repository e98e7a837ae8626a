import { clock } from '@/engine/clock';
import { on } from '../api';
import { fly, place } from '../scene';

on(1400, (session) => {
  const { player, server } = session;
  const { host, chatPort } = server.addresses;
  const { mapid, x, y } = place(player);
  session.after(0, () => fly(player, mapid, x, y));
  return { ...player.detail, time: clock.wall(), chatip: host, chatport: chatPort };
});

on(1408, ({ player }) => player.push(1401, { time: clock.wall() }));
