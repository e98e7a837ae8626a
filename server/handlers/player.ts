import { clock } from '@/engine/clock';
import { on } from '../api';

on(1400, ({ player, server }) => {
  const { host, chatPort } = server.addresses;
  return { ...player.detail, time: clock.wall(), chatip: host, chatport: chatPort };
});

on(1408, ({ player }) => player.push(1401, { time: clock.wall() }));
