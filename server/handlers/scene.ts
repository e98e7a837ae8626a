import { on } from '../api';
import { fly, place } from '../scene';

on(1500, ({ player }, { sceneid }: { sceneid: number }) => {
  const { mapid, x, y } = place(player);
  // The client enters where it was sent; anything else is put right.
  if (Number(sceneid) !== mapid) {
    fly(player, mapid, x, y);
    return undefined;
  }
  const { name, hp, maxhp, mp, maxmp } = player.detail;
  return { roleid: player.id, sceneid: mapid, x, y, name, hp, maxhp, mp, maxmp, clothtid: 70002, speed: 20, state: 0 };
});

on(1503, ({ player }, { x, y }: { x: number; y: number }) => {
  if (Number.isInteger(x) && Number.isInteger(y)) Object.assign(place(player), { x, y });
});
