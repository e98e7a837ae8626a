import { on } from '#server/api';
import { fly, place } from '#server/scene';
import { enterScene, noteArrival, runOf } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';

on(Cmd[1500], ({ player }, { sceneid }) => {
  const { mapid, x, y } = place(player);
  // A client that asks for another map is sent back to its own.
  if (sceneid === mapid) enterScene(player);
  else fly(player, mapid, x, y);
});

on(Cmd[1503], ({ player }, { x, y }) => {
  noteArrival(player);
  runOf(player)?.walk({ x, y });
});

// The sample's maps have no ports, NPCs to search for or plain drops: loot is picked up by distance.
const NOT_THERE = 2;
on(Cmd[1505], () => ({ result: NOT_THERE }));
on(Cmd[1512], () => ({ result: NOT_THERE }));
on(Cmd.thansferNpc, () => ({ result: NOT_THERE, npcid: 0 }));
on(Cmd[1532], () => ({ npcid: 0, flag: 0 }));
on(Cmd.reqAutoFindXsBoss, (_, { id }) => ({ state: 0, id }));

// Reports that need no answer.
for (const cmd of [1506, 1508, 1509, 1521] as const) on(cmd, () => undefined);
