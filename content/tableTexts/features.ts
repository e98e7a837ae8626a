/** Notices and the collection manual. */
export default {
  '每两周有一位五星同伴降临命运神祠，出现几率限时提升。':
    'Every two weeks another five-star companion comes to the Fate Shrine, and appears far more often.',
  旅途补给: 'Road supplies',
  '走得够远的旅人，都能领到一份补给。': 'Every traveller who has come far enough gets a share.',
  圣所的馈赠: "The Sanctum's gift",
  '通关无言圣所，宝箱就是你的。': 'Clear the Silent Sanctum and the chest is yours.',
  图鉴: 'Collection',
  '见过的，都记在这里。': 'All you have seen is written here.',
  防具: 'Armour',
  饰品: 'Trinkets',
};
