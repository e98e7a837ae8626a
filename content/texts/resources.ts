/** Maps and resource packs on their way. */
export default {
  '地图加载中 , 稍候': 'Loading the map, one moment',
  '地图图片异常 : ': 'A part of the map is late: ',
  '加载地图材质失败 : ': 'A part of the map did not load: ',
  '12 散图资源加载中-- 查询': 'Looking for resource packs…',
  'ResExt:关键文件缺失:{0}': 'An important file is missing: {0}',
  'ResExt:文件缺失 [{0}]': 'A file is missing [{0}]',
  '网络波动 ,[{0}]秒后重试动态资源文件:{1}': 'The network is unsteady; next try in {0}s: {1}',
  '网络很糟糕 , 跳过动态资源文件[{0}] , 重启游戏后再尝试':
    'The network is poor; [{0}] is left out until the game is started again',
};
