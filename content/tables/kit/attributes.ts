/** Extra attributes that equipment may carry, with the values of its grades in percent. */
export const EXTRA_ATTRIBUTES = [
  { name: '攻击', field: 'attack_per' },
  { name: '防御', field: 'def_per' },
  { name: '生命', field: 'hp_per' },
  { name: '暴击率', field: 'violent_per' },
  { name: '暴击伤害', field: 'beilv_per' },
  { name: '攻击速度', field: 'attack_speed_per' },
  { name: '技能伤害', field: 'skillhurt_per' },
  { name: '对首领伤害', field: 'gwdam_per' },
  { name: '爆率', field: 'bl_per' },
  { name: '闪避', field: 'shanbi' },
  { name: '移动速度', field: 'speed_per' },
  { name: '召唤物伤害', field: 'pethurt_per' },
].map((one, i) => ({ ...one, id: i + 1, values: [2 + i, 4 + i] }));
