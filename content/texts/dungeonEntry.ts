/** The dungeon window and the loading screen. */
export default {
  '失败 , 服务器数据为空': 'Still loading. Please try again in a moment.',
  '奖励倍数[color=#f7e394]x{0}[/color]': 'Rewards [color=#f7e394]×{0}[/color]',
  '减少倍数失败 , 服务器数据为空': 'Still loading. Please try again in a moment.',
  '增加倍数失败 , 服务器数据为空': 'Still loading. Please try again in a moment.',
  '未获取到数据，退出后重进': 'This could not be loaded. Please close it and come back.',
  '购买[color=#ffec19]曙光祝福[/color]或通关第三章[color=#ffec19]恸哭回廊[/color]开启三倍消耗':
    'Buy the [color=#ffec19]Dawn Blessing[/color] or clear [color=#ffec19]Chapter 3[/color] to unlock ×3',
  '购买[color=#ffec19]曙光祝福[/color]或通关第六章[color=#ffec19]亡骸乐土[/color]开启五倍消耗':
    'Buy the [color=#ffec19]Dawn Blessing[/color] or clear [color=#ffec19]Chapter 6[/color] to unlock ×5',
  '稍等 , 正在检测游戏地图': 'One moment, checking the map',
  等待地图信息中: 'Waiting for the map',
  '---- 剧情严重错误 , 请联系客服 , id 12392': '---- Story error, please contact support, id 12392',
  剧情已修复: 'The story has been restored',
  '---- 剧情数据丢失 , 即将尝试重新登录以恢复数据': '---- Story data is missing. Logging in again to restore it',
  精英词条: 'Elite affix',
  开始冒险: 'Start',
  地下城: 'Dungeon',
};
