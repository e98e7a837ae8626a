/** The workshop, the lodge and the pass of the home base. */
export default {
  英雄雕像: 'Hero Statue',
  传说房屋: 'Legendary House',
  传说装饰: 'Legendary Decor',
  史诗房屋: 'Epic House',
  史诗装饰: 'Epic Decor',
  精英装饰: 'Elite Decor',
  一车魔木: 'Cart of Timber',

  '魔木收益提高20%': '20% more Magic Timber',
  '星尘收益提高20%': '20% more Stardust',
  挂机时间上限延长4小时: 'Gathers for 4 hours longer',
  每天在建造工坊免费打造一次: 'One free build each day',
  家园权限: 'Home Pass',

  长明灯: 'Evening Lamp',
  '挂机时间上限延长120分钟。夜里也有人干活。': 'Gathers for 120 minutes longer. Some like to work at night.',
  好斧头: 'A Good Axe',
  '魔木收益提高10%。斧头是艾咪磨的。': '10% more Magic Timber. Amy has sharpened it.',
  上下铺: 'Bunk Beds',
  '街道上可以多住一名角色。上铺归猫。': 'One more resident. The cat has the upper bed.',
  天窗: 'Skylight',
  '星尘收益提高20%。躺着就能数星星。': '20% more stardust. You can count stars in bed.',

  '消耗星尘打造家具，一次打造十件更划算。\n奖池里有房屋、装饰和雕像，品质越高越稀有。标有进度的奖励，打造次数一到必定出现。\n雕像每种只有一座，全部得到之后就不会再出现。\n拥有家园权限时，每天可以免费打造一次。':
    'Stardust builds furniture. Ten pieces at once cost less.\nThere are houses, ornaments and statues, and the better ones are rare. A prize with a bar comes for sure when its bar is full.\nEvery statue exists only once, and none are left when you have them all.\nWith the Home Pass one build a day is free.',
  '这条街道属于你。在“家具放置”里摆放房屋、装饰和雕像，街上的家具会让主战角色变得更强。\n同伴可以住进街道，好感度越高，干活越卖力。他们找到的宝箱，点一下就能领取。\n宿舍旁边的木堆会随时间变高，别忘了去收。魔木用来扩建宿舍，星尘用来打造家具。':
    'This street is yours. Put up houses, ornaments and statues with "Furnish": they make your leader stronger.\nCompanions can live here, and work the harder the more they like you. Tap the chests that they have found.\nThe timber beside the lodge grows with time, so come and fetch it. Timber extends the lodge, stardust builds furniture.',
};
