export default {
  召唤兽祈祷: 'Pet Prayer',
  '每10次必得召唤兽，90次内必得首领召唤兽。\n首领召唤兽有一半的几率是指定的那一只；若不是，下一只必定是。':
    "Every 10 prayers bring a pet, and every 90 a boss pet.\nHalf of the boss pets are the chosen one. If one isn't, the next will be.",
};
