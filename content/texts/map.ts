/**
 * Map and portal messages. The question 是否{0} becomes a closing question mark: Retry would read
 * Retry?
 */
export default {
  '地图数据异常 ': 'Invalid map data ',
  '主角不见了 , 无法执行1500': 'Your hero is missing: cannot enter the scene',
  '地图数据sceneid异常 ': 'Invalid map scene ',
  '地图加载失败，是否返回主城？': 'The map failed to load. Return to the city?',
  返回主城: 'To the City',
  战斗进行中: 'A battle is under way',
  '是否{0}': '{0}?',
  进入传送门: 'Enter the portal',
  重试: 'Retry',
} as Record<string, string>;
