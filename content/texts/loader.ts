/** What the module loader tells the player. */
export default {
  '有玩家登陆您账号，请刷新游戏\n并检查账号安全':
    'Someone else has logged in to your account.\nPlease reload the game and check that your account is safe.',
  '服务器已关闭，请稍后再登陆': 'The server is closed. Please log in again later.',
  '游戏需要重新登录 : {0}': 'Please log in again. Reason: {0}',
  '网络不给力，请检查网络连接后重试': 'The connection is lost. Please check your network and try again.',
  '资源加载失败，正在重试···': "This didn't load. Trying again…",
  '资源加载失败，请稍后重试': "This didn't load. Please try again later.",
  '资源加载失败，是否返回主城？': "This didn't load. Return to the city?",
  '{0}界面的前置资源{1}还没加载完': '{0} is still waiting for {1} to load',
  当前装备信息: 'Worn now',
  '物品配置问题{0}': 'Item {0} is unknown',
  不允许没关闭就打开新战役对话: 'Please finish this scene first',
  '中止战役ID  [{0}]': 'Scene {0} was stopped',
};
