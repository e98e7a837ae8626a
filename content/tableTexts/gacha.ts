/**
 * English for the prayer names and the pet prayer's rules. The odds are written out as prose, so
 * changed odds mean editing key and value.
 */
export default {
  祈祷: 'Fate Shrine',
  召唤兽祈祷: 'Pet Prayer',
  '每次祈祷有2%的几率得到首领召唤兽，12%的几率得到普通召唤兽，其余为道具。算上保底，约为2.4%和16%。\n每10次祈祷必得召唤兽，90次内必得首领召唤兽。\n选定一只首领召唤兽后，首领召唤兽有一半的几率就是它；若不是，下一只必定是。':
    "Each prayer has a 2% chance of a boss pet and a 12% chance of another pet. All others bring items. With the guarantees it is about 2.4% and 16%.\nEvery 10 prayers bring a pet, and every 90 a boss pet.\nOnce you have chosen a boss pet, half of the boss pets are that one. If one isn't, the next will be.",
};
