import { CHARACTERS } from '../tables/kit/cast';
import people from '../tableTexts/people';

/**
 * Typed with an open string index so that a name from CHARACTERS can be looked up directly. The
 * price is that the compiler no longer notices a missing name: the `!` below only silences the
 * type, and the entry would then hold undefined instead of a text. Whoever adds a character of
 * four or more stars must therefore add the name to the people table too. A three-star character
 * fails the test `star > 3` and needs no entry for this.
 */
const inTables: Readonly<Record<string, string>> = people;

/** The gacha. */
export default {
  // The banners name the characters that they show.
  ...Object.fromEntries(CHARACTERS.filter(({ star }) => star > 3).map(({ name }) => [name, inTables[name]!])),
  祈祷: 'Fate Shrine',
  '1次祈祷': 'Pray once',
  '10次祈祷': 'Pray ten times',
  启程祈祷: 'First Steps',
  神契祈祷: 'Divine Pact',
  自选祈祷: 'Your Choice',
  神启祈祷: 'Revelation',
  限定祈祷: 'Limited',
  常驻祈祷: 'Standard',
  新手限定: 'Newcomers only',
  永久开启: 'No end date',
  召唤兽祈祷: 'Pet Prayer',
  '剩余：{0}天{1}时': '{0}d {1}h left',
  '剩余：{0}时{1}分': '{0}h {1}m left',
  '结束时间：{0}': 'Ends {0}',
  剩余祈祷次数: 'Prayers left',
  '剩余祈祷次数：{0}/30': 'Prayers left: {0}/30',
  出现概率提升: 'Rate up',
  神契限定: 'Divine Pact only',
  每10次祈祷必得四星或以上角色: 'Four stars or more in every 10 prayers',
  十连祈祷享受七折优惠: '30% off ten prayers',
  '第[color=#FFD044]三十次[/color]祈祷必获得五星角色':
    'The [color=#FFD044]30th[/color] prayer brings a five-star character',
  '指定一位五星角色，提升其出现概率': 'Choose a five-star character to rate up',
  '指定一只首领召唤兽，提升其出现概率': 'Choose a boss pet to raise its rate',

  '通关无言圣所后解锁召唤兽祈祷！': 'Clear the Silent Sanctum to pray for pets.',
  '当前[color=#f9082a]未指定首领召唤兽[/color]，是否继续进行祈祷? \n [color=#f9082a]（详细规则见命运神池说明！）[/color]':
    'You have [color=#f9082a]not chosen a boss pet[/color]. Pray anyway?\n[color=#f9082a](See the rules of this pool.)[/color]',
  '抽卡点击太频繁 , 请稍后': 'Not so fast. Please wait a moment.',
  '点击太频繁 , 抽卡流程进行中': 'Your prayer is still under way.',
  '网络卡顿 , 抽卡超时 , 建议尝试重新打开页面': 'The prayer timed out. Try opening this screen again.',
  '缺少{0}个{1},是否消耗{2}源初石购买\n(在当前界面，可以使用命定之币兑换神契之币)':
    'You lack {0} × {1}. Buy for {2} Origin Stones?\n(You can also exchange for them on this screen.)',
  '缺少{0}个{1},是否消耗{2}源初石购买': 'You lack {0} × {1}. Buy for {2} Origin Stones?',
  '无法购买 , 源初石不足': 'Not enough Origin Stones.',
  '无法购买 , 正在抽卡中': "You can't buy during a prayer.",
  跳过祈祷动画: 'Skip animation',
  '[点击任意区域关闭]': 'Tap anywhere to close',
  'door\u0004命运商店': 'Fate Shop',
  'cards\u0004[点击任意区域关闭]': 'Tap anywhere to go on',
  '[额外赠送]': '[Bonus]',

  五星自选: 'Five-star pick',
  '当前领取次数:{0}': 'Picks available: {0}',
  进度: 'Progress',
  请选择要领取的角色: 'Choose the character to claim.',
  '是否领取五星角色[color=#179fdf]{0}[/color]？': 'Claim the five-star character [color=#179fdf]{0}[/color]?',

  指定召唤兽: 'Choose a pet',
  指定召唤兽说明: 'Chosen pet',
  '祈祷获得首领召唤兽时，有50%的概率为指定召唤兽；若不是，则下一只首领召唤兽必定为指定召唤兽。\n本池累积的概率提升只在本池生效，与其他祈祷分开计算。\n未指定时，首领召唤兽从本池的全部首领召唤兽中随机获得。':
    "A boss pet from this pool has a 50% chance to be the chosen one. If it isn't, the next one will be.\nThe odds built up here stay here, and count apart from other pools.\nWithout a choice, any boss pet of the pool may come.",
  '*指定召唤兽更换倒计时:[color=#cc5318]{0}[/color]': '*The offer changes in [color=#cc5318]{0}[/color]',
  指定角色: 'Choose a character',
  自选限定角色说明: 'Chosen character',
  自选限定角色: 'Your choice',
  '是否选择{0}为指定up角色?\n(确认后本期自选UP池角色将无法更改!)':
    "Rate up {0}?\n(You can't change this until the period ends.)",
  '是否选择{0}为指定up角色?\n(活动期间内可以自由选择更换UP池角色!)':
    'Rate up {0}?\n(You can change this while the event runs.)',
  '表格数据异常，请检查': 'The rules are missing.',
  '已选中角色，无法更改！': "Your choice is made and can't be changed.",
  已选择角色: 'Character chosen.',
};
