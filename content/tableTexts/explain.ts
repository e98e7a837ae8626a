/** Long explanations. */
export default {
  首领召唤: 'Summoned bosses',
  '消耗玉佩召唤一位首领。玉佩由地下城和无光深渊的精英与首领掉落，每天找到5枚，就能再领取1枚更珍贵的，它召唤的首领至少有四星。\n星级越高，首领越强，奖励也越多。每次挑战都会消耗体力，从第一击起限时三分钟。没有击败也不要紧，首领的伤口会留到下一次挑战。\n每天的首领属性都不同，特性则在召唤时随机决定。\n获得的积分决定排行，也会解锁商店的商品。每天0点，当天积分的一半会结算成商店的货币。活动结束后，商店还会开放两天。':
    'A jade summons a boss. Elites and bosses of the dungeon and the Lightless Abyss drop them. Find 5 in a day to claim a rarer jade, whose boss has four stars or more.\nMore stars make a boss stronger, and its rewards richer. Each attempt costs stamina and lasts up to three minutes from the first blow. If you do not beat the boss, its wounds stay for the next attempt.\nEach day brings a boss of another element, and its traits are drawn when it is summoned.\nPoints decide your rank and unlock goods in the shop. At midnight, half of the points of the day are paid out in the currency of the shop. The shop stays open for two days after the event.',
  奖励倍数: 'Reward multiplier',
  '进入地下城之前可以选择奖励倍数。\n倍数越高，消耗的体力越多，获得的[color=#c34a28]经验、凡尼币与材料[/color]也成倍增加。\n首领的首次奖励与剧情奖励不受倍数影响。':
    'Choose a reward multiplier before you enter a dungeon.\nA higher one costs more stamina and multiplies the [color=#c34a28]experience, coins and materials[/color] that you gain.\nFirst rewards of bosses and rewards of the story stay the same.',
  '[color=#c34a28]一、几率[/color]\n每次祈祷有2%的几率得到五星角色，12%的几率得到四星角色，其余为道具。算上保底，五星角色约为2.4%，四星角色约为16%。\n[color=#c34a28]二、保底[/color]\n每10次祈祷必得四星以上角色，90次内必得五星角色。\n祈祷池有当期或选定的角色时，五星角色有一半的几率就是这一位；若不是，下一位必定是。\n[color=#c34a28]三、计数[/color]\n每个祈祷池分别计数，更换角色后仍然保留。\n[color=#c34a28]四、重复的角色[/color]\n每位角色的前5次重复会转化为誓约，之后转化为命运结晶。':
    "[color=#c34a28]1. Chances[/color]\nEach prayer has a 2% chance of a five-star character and a 12% chance of a four-star one. All others bring items. With the guarantees it is about 2.4% and 16%.\n[color=#c34a28]2. Guarantees[/color]\nEvery 10 prayers bring a character of four stars or more, and every 90 one of five stars.\nWhere a character is rated up, half of the five-star ones are that character. If one isn't, the next will be.\n[color=#c34a28]3. Counting[/color]\nEach pool counts on its own, and goes on when its character changes.\n[color=#c34a28]4. Characters that you have[/color]\nThe first 5 of each turn into oaths, any more into Fate Crystals.",
  '五星角色有一半的几率是选定的这一位；若不是，下一位必定是。\n每次祈祷有2%的几率得到五星角色，90次内必得一位。每10次祈祷必得四星以上角色。\n本期选定后不能更换。':
    "Half of the five-star characters are the chosen one. If one isn't, the next will be.\nEach prayer has a 2% chance of five stars, and every 90 are sure to bring them. Every 10 bring four stars or more.\nThe choice is final for the period.",
  '五星角色有一半的几率是选定的这一位；若不是，下一位必定是。\n每次祈祷有2%的几率得到五星角色，90次内必得一位。每10次祈祷必得四星以上角色。\n活动期间可以更换选定的角色。':
    "Half of the five-star characters are the chosen one. If one isn't, the next will be.\nEach prayer has a 2% chance of five stars, and every 90 are sure to bring them. Every 10 bring four stars or more.\nYou can change your choice until the period ends.",
};
