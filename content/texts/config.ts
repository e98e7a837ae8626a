/** Texts of the design tables' rules and of their faults. */
export default {
  '配置加载失败，{0}秒后重试': 'The game data could not be loaded. Trying again in {0} seconds.',

  普通: 'Common',
  罕见: 'Uncommon',
  稀有: 'Rare',
  史诗: 'Epic',
  传说: 'Legendary',
  至宝: 'Treasure',
  神谕: 'Oracle',

  全部: 'All',
  武器: 'Weapon',
  衣服: 'Armour',
  戒指: 'Ring',
  护手: 'Gloves',
  项链: 'Necklace',
  鞋子: 'Shoes',
  头盔: 'Helmet',
  腰带: 'Belt',

  '通关黑雾幽谷第一关解锁！': 'Clear the first stage of Black Mist Valley to unlock this!',
  通关黑雾幽谷第五关解锁: 'Clear the fifth stage of Black Mist Valley to unlock this',
  通关恸哭回廊第五关解锁: 'Clear the fifth stage of the Wailing Cloister to unlock this',
  '仓库装备容量已满，请先前往清理': 'Your warehouse is full of equipment. Please clear it out first.',

  '（恶魔币>[color=#e18156]{0}[/color]个时，每增加[color=#e18156]{1}[/color]个，恶魔币额外[color=#e18156]+{2}[/color]个，上限[color=#e18156]{3}[/color]个）':
    '(Above [color=#e18156]{0}[/color] demon coins, every further [color=#e18156]{1}[/color] earn [color=#e18156]+{2}[/color], up to [color=#e18156]{3}[/color])',
  'shilianta_zo表没有此数据--id:2': 'Table shilianta_zo has no row 2',
  shilianta_zo表的没填写lixi字段: 'Table shilianta_zo has no interest settings',
  shilianta_zo表的利息填写格式不对: 'Table shilianta_zo has interest settings of a wrong form',
  'shilianta_zo表填写的参数有问题！': 'Table shilianta_zo has interest settings that cannot hold',
  'wujinshilian表id:{0}---cifu字段出错': 'Table wujinshilian, row {0}: no currency',
  'wujinshilian表没有此数据--id:': 'Table wujinshilian has no row ',
  'wujinshilian_cifu表没有此数据--id:': 'Table wujinshilian_cifu has no row ',
  'wujinshilian_portal表没有此数据--id:': 'Table wujinshilian_portal has no row ',
  'wujinshilian_gujitan表没有此数据--id:': 'Table wujinshilian_gujitan has no row ',

  '该签到活动奖励数据为空！': 'This sign-in event has no rewards!',
  '表数据为空！': ' has no data!',
  'tujian表数据为空！': 'Table tujian has no data!',

  'aimigongfang表没有此数据--id:': 'Table aimigongfang has no row ',
  'aimigongfang_buff表没有此数据--id:': 'Table aimigongfang_buff has no row ',
  aimigongfang表没有初始化_tipData: 'Table aimigongfang has no tip lines yet',
  '_tipData没有此数据--key:': 'No tip lines of the kind ',
  aimigongfang表的open字段格式错误: 'Table aimigongfang has an unlock condition of a wrong form',
  没获得地下城剧情数据2: 'Your dungeon progress has not arrived yet',
};
