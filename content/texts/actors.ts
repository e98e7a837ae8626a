/**
 * English for messages about actors and lost scene data. Spaces before commas and at the ends are
 * part of the keys.
 */
export default {
  '--没有名字--': '--no name--',
  'type2--类型为空': 'type2: empty',
  'type2--没有类型': 'type2: no record',
  '[洛阳] ': '[Capital] ',
  '加载龙骨资源异常 : ': ' failed to load its skeleton: ',
  '离线太久 , 场景信息崩了': 'You were offline too long: the scene data are lost',
  '离线太久 , 地图消息崩了': 'You were offline too long: the map data are lost',
  '离线太久 , 玩家消息崩了': 'You were offline too long: the player data are lost',
} as Record<string, string>;
