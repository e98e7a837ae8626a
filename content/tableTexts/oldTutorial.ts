/** The older tutorial. A capital X in a line stands for the player's name. */
export default {
  '你醒了？我是赛琳。听，前面有人在呼救。': "You're awake? I'm Selene. Listen: somebody up ahead is calling for help.",
  '拖动摇杆就能移动。靠近同伴可以交谈，靠近怪物就会开战。':
    'Drag the stick to move. Walk up to a friend to talk, or to a monster to fight.',
  找到呼救的人: 'Find who is calling for help',
  '托马，出来吧，他们不是怪物。': "Come out, Toma. They aren't monsters.",
  '有三只怪物堵在路上……我、我先回城报信！': "Three monsters are blocking the road… I, I'll run and warn the city!",
  '这些你们拿着。我的脚扭了，就在这里等。': "Take this. I've twisted my ankle, so I'll wait here.",
  击败拦路的怪物: 'Defeat the monsters on the road',
  '雾是从那家伙身上冒出来的。打倒它，路就通了。':
    'The mist is coming from that thing. Bring it down and the way is open.',
  击败幽谷的首领: 'Defeat the boss of the valley',
  '它站不稳了。点击右下角的技能，给它最后一击！': "It's reeling. Tap a skill at the bottom right and finish it!",
  '它发怒了！撑不住就喝药水，别硬扛。': "Now it's angry! Drink a potion if you can't hold out.",
  '雾散了。看见远处的灯火了吗？那就是洛瑟。': 'The mist is gone. See those lights in the distance? That is the city.',
  '泉水在石缝里噼啪作响，像一场很小的雷雨。': 'The water crackles between the stones like a very small thunderstorm.',
  '草丛里有一枚温热的蛋，里面有什么在晃动。': 'A warm egg lies in the grass. Something is rocking inside.',
  '小小的墓碑上刻着：等你回家。': 'The little gravestone reads: waiting for you to come home.',
  '水面映出的，是明天的天空。': "The water mirrors tomorrow's sky.",
  '前面那个大家伙可不好对付。要不要做笔交易？': 'The big one up ahead is no easy match. Care for a deal?',
};
