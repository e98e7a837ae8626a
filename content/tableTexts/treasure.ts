/** The lords as the points treasure lists them. */
export default {
  '{雾主}': '{Lord of the Mist}',
  '{回声女王}': '{Queen of Echoes}',
  '{永动机}': '{Perpetual Engine}',
  '{守灯人}': '{Lantern Keeper}',
  '{骨园丁}': '{Bone Gardener}',
  '{落雷者}': '{Thunderbringer}',
  '{菌后}': '{Spore Queen}',
  '{余温之王}': '{King of Embers}',
  '{吞月者}': '{Moon Eater}',
  '{无声主教}': '{Silent Bishop}',
  '{倒影}': '{Reflection}',
  '{魔王}': '{Demon King}',
  节日礼包: 'Holiday Gift',
};
