/*
 * Holds what the characters say and what is told about them, as plain data with a Chinese and an
 * English text in each pair. A persona is found by character id, and its `manner` leads to a set
 * of nine lines that it shares with others. Texts and their headings sit in separate lists and are
 * tied together only by their place: shared lines to `SITUATIONS`, a character's own lines to
 * `OWN_SITUATIONS`, the parts of `about` to `STORY_TITLES`. Reordering one list without its
 * partner puts texts under the wrong heading, and the compiler does not notice.
 */
import type { Words } from './words';

/** What a character is like, beside what `cast.ts` tells. */
export interface Persona {
  /** Places in RACES and CAMPS. */
  race: 1 | 2 | 3 | 4;
  /**
   * Counts from 1, because place 0 of CAMPS does not stand for a camp and the type leaves it out.
   * Camp 3 of character 12 is thus '圣堂', and camp 2 of character 25 is '骑士团'. It is independent of
   * `race`: the three characters of race 4, with ids 28, 35 and 38, belong to camps 2, 4 and 3.
   * The range is written out by hand, so a fifth camp has to be added both to CAMPS and to this
   * type, and a new name belongs at the end of CAMPS, since one in the middle would move
   * characters to another camp.
   */
  camp: 1 | 2 | 3 | 4;
  /** Voice actor, and how he speaks. */
  cv: Words;
  /**
   * Chooses the nine everyday and battle lines that the character shares with all others of the
   * same manner; only the three in `lines` are its own. Characters 5, 23 and 40 are all 'playful',
   * so each has '呜……好痛……' at place 5, which SITUATIONS marks as defeat, kind 8, in battle.
   * Rewording a line in MANNERS therefore changes it for the whole group. To let one character
   * speak differently, give it another manner or add a new one, not a changed line in the shared
   * set.
   */
  manner: Manner;
  /** Ultimate, main and two follower skills. */
  skills: readonly [Words, Words, Words, Words];
  /** Who he is, what was, and what he hopes for. */
  about: readonly [Words, Words, Words];
  /** When he is first met, touched, and when he has won. */
  lines: readonly [Words, Words, Words];
}

/**
 * The names come from the keys of MANNERS, so a new manner is allowed in a persona as soon as its
 * lines are there, and a misspelt one does not compile. This rests on `as const satisfies` below:
 * with a plain annotation as `Record<string, readonly Words[]>` the keys would widen to `string`
 * and any word would pass. The check covers the shape of the lines but not their count. A manner
 * with eight lines would compile and have nothing for the last situation, and one left out in the
 * middle would shift those after it, so that the words for defeat were said on joining a party.
 */
export type Manner = keyof typeof MANNERS;

/** What is said in the same way by many, in the order of `SITUATIONS`. */
export const MANNERS = {
  brave: [
    ['早上好！今天也要去冒险吗？', 'Good morning! Are we off on an adventure again?'],
    ['回来了！城里的空气真好。', "We're back! The city air feels wonderful."],
    ['由我走在最前面！', "I'll take the lead!"],
    ['后方交给我吧。', 'Leave the rear to me.'],
    ['一起上，别落下！', 'Together now, keep up!'],
    ['还没……结束……', "It's not… over yet…"],
    ['它露出破绽了，就是现在！', 'It left an opening. Now!'],
    ['看招！', 'Take this!'],
    ['这点伤不算什么。', 'That was nothing.'],
  ],
  gentle: [
    ['你来了，要喝杯热茶吗？', 'There you are. Would you like some hot tea?'],
    ['平安回来就好。', 'I am glad that you are home safe.'],
    ['请跟在我身后，不会有事的。', 'Stay behind me. All will be well.'],
    ['我会看着大家的。', 'I will watch over everyone.'],
    ['我陪你去。', 'I will go with you.'],
    ['对不起……让你担心了……', 'I am sorry… that I made you worry…'],
    ['小心，它的样子变了。', 'Careful, something about it has changed.'],
    ['失礼了。', 'Forgive me.'],
    ['不要紧，还能坚持。', 'It is all right. I can go on.'],
  ],
  cool: [
    ['有事？', 'Yes?'],
    ['到了。解散吧。', "We're here. Dismissed."],
    ['跟上，别说话。', 'Follow me. Quietly.'],
    ['背后没有死角。', 'Nothing gets behind us.'],
    ['知道了。', 'Understood.'],
    ['……大意了。', '…Careless of me.'],
    ['时机到了。', 'This is the moment.'],
    ['结束。', 'Done.'],
    ['哼，不过如此。', 'Hm. Is that all?'],
  ],
  playful: [
    ['嘿嘿，找我玩吗？', 'Hehe, do you want to play?'],
    ['回家啦！晚饭吃什么？', "Home at last! What's for dinner?"],
    ['今天我当队长！', "I'm the captain today!"],
    ['我就在后面捣乱啦。', "I'll make mischief from the back."],
    ['带上我，带上我！', 'Take me along, take me along!'],
    ['呜……好痛……', 'Ow… that hurts…'],
    ['咦，它是不是生气了？', 'Oh, did we make it angry?'],
    ['嘿！打中了！', 'Hey! Got you!'],
    ['哎呀，你耍赖！', 'Ouch, no fair!'],
  ],
  rough: [
    ['哟，站那儿干嘛，坐！', "Hey, don't just stand there, sit down!"],
    ['总算回来了，老子要喝一杯。', 'Back at last. I need a drink.'],
    ['都让开，我来开路！', "Step aside, I'll clear the way!"],
    ['谁敢绕过来，我就揍谁。', 'Whoever sneaks up on us gets a beating.'],
    ['行，算我一个。', 'Fine, count me in.'],
    ['可恶……腿不听使唤……', "Damn… my legs won't listen…"],
    ['这家伙不对劲，留神！', 'Something is off with this one. Watch out!'],
    ['吃我一记！', 'Have some of this!'],
    ['就这点力气？', "Is that all you've got?"],
  ],
} as const satisfies Record<string, readonly Words[]>;

/** When each line of a manner is said: title, kind of the voice table, and 1 everyday or 2 in battle. */
export const SITUATIONS: readonly (readonly [title: Words, kind: number, where: 1 | 2])[] = [
  [['问候', 'Greeting'], 1, 1],
  [['归来', 'Homecoming'], 3, 1],
  [['出战', 'Taking the lead'], 4, 1],
  [['支援', 'In support'], 5, 1],
  [['随行', 'At your side'], 6, 1],
  [['战败', 'Defeat'], 8, 2],
  [['时机', 'The moment'], 10, 2],
  [['进攻', 'Attack'], 11, 2],
  [['受伤', 'Hurt'], 12, 2],
];
/** The same for a character's own lines. */
export const OWN_SITUATIONS: typeof SITUATIONS = [
  [['初见', 'First meeting'], 7, 1],
  [['触碰', 'A touch'], 14, 1],
  [['胜利', 'Victory'], 13, 2],
];

/**
 * Headings for the three parts of a persona's `about`, in the same order: for character 9,
 * `about[1]`, the tale of the shared biscuit, belongs under '往事'. Unlike the situations above, a
 * title has no kind number beside it, so its place is the only link to its text. `about` is a
 * tuple of exactly three, while this list may have any length as far as its type goes. A fourth
 * title would compile and find no text, so both have to grow together, and with them each persona.
 */
export const STORY_TITLES: readonly Words[] = [
  ['档案', 'Profile'],
  ['往事', 'The past'],
  ['心愿', 'A wish'],
];

/**
 * Keys are character ids from `cast.ts`, not places in CHARACTERS: they have gaps, such as 4, 6
 * and 8, and each of the twenty characters there has an entry here. The type accepts any number as
 * a key, so the compiler reports neither a character without a persona nor a persona without a
 * character; add and remove them in both files together. Name, star, element and title stay in
 * `cast.ts`, but the Chinese names are also written into these texts, for example in `lines[0]`,
 * so a renamed character needs its lines and tales searched as well.
 */
export const PERSONAS: Readonly<Record<number, Persona>> = {
  1: {
    race: 1,
    camp: 1,
    cv: ['林远', 'Lin Yuan'],
    manner: 'brave',
    skills: [
      ['破晓一剑', 'Daybreak Blade'],
      ['断剑回响', 'Echo of the Broken Sword'],
      ['旅人的步伐', "Traveller's Stride"],
      ['星火', 'Spark'],
    ],
    about: [
      [
        '在城门口醒来的旅人，除了一把断剑什么都不记得。布鲁诺说他睡相很差，所以一定是个好人。',
        'A traveller who woke at the city gate and remembers nothing but a broken sword. Bruno says that whoever sleeps so badly must be a good man.',
      ],
      [
        '剑柄上刻着半个名字。他问遍了城里的铁匠，每个人都说：另一半在剑尖上。',
        'Half a name is carved into the hilt. Every smith in town told him the same: the other half is on the tip.',
      ],
      [
        '他不再急着找回记忆了。“反正现在的我，也有人记得。”',
        'He no longer hurries to find his memory. “Whoever I am now, somebody remembers me.”',
      ],
    ],
    lines: [
      ['我叫罗恩。至少剑上是这么写的。', "I'm Ron. At least that's what the sword says."],
      ['别碰剑尖，那里……还没有剑尖。', 'Mind the tip of the sword. There… is none yet.'],
      ['我们赢了！快看，天亮了。', 'We won! Look, the sun is coming up.'],
    ],
  },
  2: {
    race: 1,
    camp: 1,
    cv: ['苏晓', 'Su Xiao'],
    manner: 'brave',
    skills: [
      ['流星礼赞', 'Ode to Falling Stars'],
      ['星光束', 'Starlight Beam'],
      ['引路之光', 'Guiding Light'],
      ['许愿', 'A Wish'],
    ],
    about: [
      [
        '追着一颗流星走了三年的少女。流星落地的地方什么也没有，她却说自己找到了。',
        'A girl who followed a falling star for three years. Where it came down there was nothing, and yet she says that she found it.',
      ],
      [
        '她的地图上没有路，只有她睡过的地方。每一处都画着一颗小小的星。',
        'Her map has no roads, only the places where she has slept. Each is marked with a tiny star.',
      ],
      [
        '“等走遍了所有地方，我就把这张地图送给第一个迷路的人。”',
        '“When I have been everywhere, I will give this map to the first person who is lost.”',
      ],
    ],
    lines: [
      ['我是薇拉！你也在找什么东西吗？', "I'm Vera! Are you looking for something too?"],
      ['嘘，听见了吗？星星在说话。', 'Hush, can you hear it? The stars are talking.'],
      ['把今天也画进地图里吧！', "Let's put today on the map as well!"],
    ],
  },
  3: {
    race: 1,
    camp: 1,
    cv: ['老周', 'Old Zhou'],
    manner: 'rough',
    skills: [
      ['铁砧重击', 'Anvil Smash'],
      ['酒桶冲撞', 'Barrel Charge'],
      ['老板的请客', 'On the House'],
      ['关门谢客', 'Closing Time'],
    ],
    about: [
      [
        '铁砧酒馆的老板，年轻时是个冒险者。他的膝盖会预报下雨。',
        'He runs the Anvil Tavern and was an adventurer once. His knee foretells the rain.',
      ],
      [
        '吧台后面挂着一面破盾牌。喝醉的人问起它，他就说那是锅盖。',
        'A broken shield hangs behind the bar. When drunks ask about it, he says it is the lid of a pot.',
      ],
      [
        '他给老队友们留着一张桌子。十二年了，那张桌子一直擦得很亮。',
        'He keeps one table for his old party. It has been polished every day for twelve years.',
      ],
    ],
    lines: [
      ['欢迎来铁砧酒馆！赊账免谈。', 'Welcome to the Anvil! No credit.'],
      ['别拍肚子，那是肌肉。', "Hands off the belly. That's muscle."],
      ['哈哈！今晚全场我请！……每人一杯。', 'Ha! Tonight the drinks are on me! …One each.'],
    ],
  },
  5: {
    race: 2,
    camp: 1,
    cv: ['叶小满', 'Ye Xiaoman'],
    manner: 'playful',
    skills: [
      ['加急件', 'Express Delivery'],
      ['乘风投递', 'Windborne Post'],
      ['收件人确认', 'Sign Here, Please'],
      ['抄近路', 'Short Cut'],
    ],
    about: [
      [
        '王国最快的信使。她送过的信里，只有一封没有送到。',
        'The fastest courier in the kingdom. Of all the letters she carried, only one was never delivered.',
      ],
      [
        '那封信的地址是一座已经沉进湖底的村庄。她每年都会去湖边等一天。',
        'Its address is a village that sank into a lake. Every year she waits one day on the shore.',
      ],
      [
        '“总有一天水会退的。信我一直带着，没有弄湿。”',
        '“One day the water will go down. I still have the letter, and it is dry.”',
      ],
    ],
    lines: [
      [
        '你的信！……咦，原来是我的自我介绍。莉丝，请签收！',
        'A letter for you! …Oh, it is my own introduction. Lis, please sign!',
      ],
      ['信包不可以翻哦，是秘密。', "No peeking into the bag. It's all secret."],
      ['准时送达！', 'Delivered on time!'],
    ],
  },
  7: {
    race: 1,
    camp: 4,
    cv: ['江行舟', 'Jiang Xingzhou'],
    manner: 'cool',
    skills: [
      ['第八道雷', 'The Eighth Bolt'],
      ['连锁闪电', 'Chain Lightning'],
      ['静电场', 'Static Field'],
      ['逃课', 'Playing Truant'],
    ],
    about: [
      [
        '从落雷塔逃学的优等生。塔顶的雷每天落下七次，他偷走了第八次。',
        'The best pupil of the Thunder Tower, and its only truant. Lightning strikes the tower seven times a day. He stole the eighth.',
      ],
      [
        '老师说雷不能用来发电，只能用来敬畏。第二天，整座塔的灯都亮了。',
        'His teacher said that lightning is there to be feared, not used. The next night every lamp in the tower was burning.',
      ],
      [
        '他还留着学生证。照片上的人在笑，他自己都不记得为什么。',
        'He has kept his school pass. The boy in the picture smiles, and he no longer knows why.',
      ],
    ],
    lines: [
      ['卡西安。别问成绩。', "Cassian. Don't ask about my marks."],
      ['会触电的，我提醒过你了。', 'You will get a shock. I did warn you.'],
      ['这道题，解完了。', 'Problem solved.'],
    ],
  },
  9: {
    race: 3,
    camp: 4,
    cv: ['白露', 'Bai Lu'],
    manner: 'cool',
    skills: [
      ['百鬼夜行', 'Night of a Hundred Shades'],
      ['月影爪', 'Moonshadow Claw'],
      ['狐火', 'Foxfire'],
      ['隐入月色', 'Into the Moonlight'],
    ],
    about: [
      [
        '只在月亮升起后出现的灵狐。她说自己不是来帮忙的，只是顺路。',
        'A spirit fox who appears only after moonrise. She is not here to help, she says, merely passing by.',
      ],
      [
        '小时候有个孩子分给她半块饼。那个孩子已经老得看不清她了，她仍每晚路过他的窗前。',
        'A child once shared half a biscuit with her. He is too old to see her clearly now, and still she passes his window every night.',
      ],
      [
        '“人类的一生太短了，短到我还没想好怎么说谢谢。”',
        '“A human life is so short. I have not yet thought of how to say thank you.”',
      ],
    ],
    lines: [
      ['叫我小夜。天亮之前，我陪你。', "Call me Yoru. I'm with you until dawn."],
      ['……耳朵不行。', '…Not the ears.'],
      ['月亮看见了，你做得不错。', 'The moon saw it. You did well.'],
    ],
  },
  10: {
    race: 1,
    camp: 1,
    cv: ['田野', 'Tian Ye'],
    manner: 'gentle',
    skills: [
      ['南瓜大军', 'Pumpkin Army'],
      ['藤蔓鞭', 'Vine Whip'],
      ['和它谈谈', 'A Word with It'],
      ['丰收', 'Harvest'],
    ],
    about: [
      [
        '会和南瓜说话的农夫。南瓜们说他的笑话很冷。',
        'A farmer who talks to pumpkins. The pumpkins say that his jokes are poor.',
      ],
      [
        '有一年大旱，只有他的田里长出了东西。他把粮食分给全村，说是南瓜们的主意。',
        "In the year of the great drought only his field bore fruit. He shared it with the whole village and said it was the pumpkins' idea.",
      ],
      [
        '他想种出一个能住人的南瓜，送给还没有家的小动物们。',
        'He wants to grow a pumpkin large enough to live in, for small animals without a home.',
      ],
    ],
    lines: [
      ['我是托马，这是大黄，这是二黄。', "I'm Toma. This is Big Yellow, and this is Little Yellow."],
      ['轻一点，它在睡觉。', "Gently. It's asleep."],
      ['今年收成真好！', 'What a fine harvest this year!'],
    ],
  },
  12: {
    race: 1,
    camp: 3,
    cv: ['宁安', 'Ning An'],
    manner: 'gentle',
    skills: [
      ['最后的弥撒', 'The Last Mass'],
      ['圣光裁决', 'Verdict of Light'],
      ['祝福', 'Blessing'],
      ['赦免', 'Absolution'],
    ],
    about: [
      [
        '无言圣所最后的修女。她每天敲钟，虽然已经没有人来。',
        'The last sister of the Silent Sanctum. She rings the bell every day, though nobody comes any more.',
      ],
      [
        '祈祷声停下的那个夜晚，只有她迟到了。她至今没有原谅那只偷走闹钟的猫，也没有忘记感谢它。',
        'On the night when the prayers stopped, she alone was late. She has never forgiven the cat that took her clock, nor forgotten to thank it.',
      ],
      ['“钟声传得很远。总有一个人，会循着它回来。”', '“A bell carries far. Somebody will follow it home.”'],
    ],
    lines: [
      ['愿光与你同行。我是赛琳。', 'May the light walk with you. I am Selene.'],
      ['要忏悔吗？我正好有空。', 'Would you like to confess? I happen to have time.'],
      ['感谢诸位，也感谢今天的天气。', 'Thank you all, and thanks to the weather too.'],
    ],
  },
  13: {
    race: 2,
    camp: 3,
    cv: ['海蓝', 'Hai Lan'],
    manner: 'gentle',
    skills: [
      ['深湖安魂曲', 'Requiem of the Deep'],
      ['潮音', 'Song of the Tide'],
      ['水之镜', 'Mirror of Water'],
      ['摇篮曲', 'Lullaby'],
    ],
    about: [
      [
        '沉睡湖的歌者。湖底的灯，是她一盏一盏唱亮的。',
        'The singer of the Slumbering Lake. She sang the lights on its bed awake, one after the other.',
      ],
      [
        '村庄沉没时她在唱歌，所以没有人感到害怕。从那以后她不敢停下来。',
        'She was singing when the village went under, and so nobody was afraid. Since then she has not dared to stop.',
      ],
      [
        '她想听别人为她唱一次。跑调也没关系。',
        'She would like somebody to sing for her, once. It need not be in tune.',
      ],
    ],
    lines: [
      ['你听见我的歌了？那么，我是奥菲莉亚。', 'You heard my song? Then I am Ophelia.'],
      ['手好暖……湖底很冷的。', 'Your hand is warm… It is cold down in the lake.'],
      ['这一首，送给活着的我们。', 'This one is for us, who are alive.'],
    ],
  },
  15: {
    race: 1,
    camp: 4,
    cv: ['石岩', 'Shi Yan'],
    manner: 'cool',
    skills: [
      ['长眠', 'Long Sleep'],
      ['墓铲', "Gravedigger's Spade"],
      ['守夜', 'Wake'],
      ['无名碑', 'Nameless Stone'],
    ],
    about: [
      [
        '守墓人的徒弟，记得每一块墓碑上的名字，却常常忘记吃饭。',
        "The gravekeeper's apprentice. He knows the name on every stone and often forgets to eat.",
      ],
      [
        '没有名字的墓，他就自己取一个。后来有人来认，名字居然是对的。',
        'When a grave had no name, he gave it one. Later somebody came looking, and the name was right.',
      ],
      [
        '“别急着来这里。我还没有给你准备好位置。”',
        '“Do not hurry to come here. I have not got a place ready for you.”',
      ],
    ],
    lines: [
      ['格雷。放心，今天不是来接你的。', "Gray. Don't worry, I haven't come for you today."],
      ['手上有土，别介意。', "There's earth on my hands. Never mind it."],
      ['让他们好好睡吧。', 'Let them sleep well.'],
    ],
  },
  18: {
    race: 2,
    camp: 3,
    cv: ['青禾', 'Qing He'],
    manner: 'gentle',
    skills: [
      ['世界树之拥', 'Embrace of the World Tree'],
      ['露水箭', 'Dewdrop Arrow'],
      ['妙手回春', "Healer's Hand"],
      ['百草', 'A Hundred Herbs'],
    ],
    about: [
      [
        '世界树的药师。她的药很苦，但她会多给一颗糖。',
        'The apothecary of the World Tree. Her medicine is bitter, but there is always an extra sweet.',
      ],
      [
        '世界树每三百年落一片叶子。她接住过一片，用它救了一个路过的敌人。',
        'The World Tree sheds one leaf in three hundred years. She caught one and used it to save an enemy who was passing by.',
      ],
      [
        '她在等下一片叶子。这一次，她想留给树自己。',
        'She is waiting for the next leaf. This one she means to keep for the tree itself.',
      ],
    ],
    lines: [
      ['我是蒂斯蒂娜。先坐下，让我看看你的伤。', 'I am Tistina. Sit down first and let me see that wound.'],
      ['脉搏有点快哦，怎么了？', 'Your pulse is a little quick. What is the matter?'],
      ['大家都在，这就是最好的药。', 'Everyone is here. There is no better medicine.'],
    ],
  },
  20: {
    race: 2,
    camp: 1,
    cv: ['顾南风', 'Gu Nanfeng'],
    manner: 'cool',
    skills: [
      ['无归之风', 'Wind of No Return'],
      ['穿云箭', 'Cloudpiercer'],
      ['顺风', 'Tailwind'],
      ['风语', 'Whisper of the Wind'],
    ],
    about: [
      [
        '没有故乡的弓手。他说故乡是风起的地方，而风一直在换地方。',
        'An archer without a home. Home, he says, is where the wind begins, and the wind keeps moving.',
      ],
      [
        '他射出的第一支箭至今没有落地。他一直在追。',
        'The first arrow he ever shot has not come down yet. He is still following it.',
      ],
      [
        '“如果哪天它停了，我大概也会停下来，盖一间有窗户的房子。”',
        '“The day it stops I may stop as well, and build a house with windows.”',
      ],
    ],
    lines: [
      ['瑟芬。只是路过，不过可以多留一会儿。', 'Sefin. Only passing through, but I can stay a while.'],
      ['别动，你头发上有片叶子。', 'Hold still, there is a leaf in your hair.'],
      ['风向变了，走吧。', "The wind has turned. Let's go."],
    ],
  },
  23: {
    race: 3,
    camp: 4,
    cv: ['唐豆豆', 'Tang Doudou'],
    manner: 'playful',
    skills: [
      ['偷来的雷霆', 'Stolen Thunder'],
      ['猫步连击', 'Catwalk Combo'],
      ['顺手牵羊', 'Sticky Paws'],
      ['九条命', 'Nine Lives'],
    ],
    about: [
      [
        '偷走雷霆的灵猫。苦主至今没有报案，因为没人相信雷能被偷。',
        'The spirit cat who stole the thunder. Its owner never reported the theft, for who would believe it?',
      ],
      [
        '她偷过王冠、月光和一整座桥。第二天都还了回去，还附上打分。',
        'She has stolen a crown, the moonlight and a whole bridge. All were returned the next day, with a mark out of ten.',
      ],
      [
        '只有一样东西她没有还：有人递给她的一条毛毯。',
        'One thing she never gave back: a blanket that somebody handed to her.',
      ],
    ],
    lines: [
      ['我叫米娅！你的钱包真好看，还你。', "I'm Mia! What a pretty purse you have. Here it is."],
      ['呼噜……没有，我没有打呼噜！', "Purr… no, I wasn't purring!"],
      ['战利品归我，功劳归你，成交？', 'The loot for me, the glory for you. Deal?'],
    ],
  },
  25: {
    race: 1,
    camp: 2,
    cv: ['铁山', 'Tie Shan'],
    manner: 'rough',
    skills: [
      ['不落之城', 'City That Never Falls'],
      ['盾击', 'Shield Bash'],
      ['换我来', 'My Turn'],
      ['举墙', 'Raise the Wall'],
    ],
    about: [
      ['骑士团的城墙。小孩子们真的会拿他当城墙爬。', 'The wall of the knights. Children do climb him like one.'],
      [
        '攻城那天，城门塌了，他站在门洞里。第三天敌人撤退了，他还没有发现。',
        'When the gate fell in the siege, he stood in the gap. On the third day the enemy withdrew. He had not noticed.',
      ],
      [
        '“等没有仗打了，我想去当邮局的门。听说那里天天有人来。”',
        '“When there is no more fighting, I would like to be the door of the post office. They say people come by every day.”',
      ],
    ],
    lines: [
      ['霍克！站我后面，风都吹不着你。', 'Hawk! Stand behind me and not even the wind will reach you.'],
      ['敲吧，结实着呢。', 'Knock away, it is solid.'],
      ['一块砖都没少！', 'Not a single brick is missing!'],
    ],
  },
  28: {
    race: 4,
    camp: 2,
    cv: ['红豆', 'Hong Dou'],
    manner: 'cool',
    skills: [
      ['绯红终幕', 'Crimson Finale'],
      ['余烬剑舞', 'Ember Dance'],
      ['燎原', 'Wildfire'],
      ['残焰', 'Last Flame'],
    ],
    about: [
      [
        '余烬剑舞者。她的舞台烧掉之后，她就把战场当成了舞台。',
        'The ember dancer. When her stage burned down, she made the battlefield her stage.',
      ],
      [
        '那场火里，她跳完了最后一支舞才离开。台下没有观众，她还是谢了幕。',
        'She finished the last dance before she left the fire. There was no audience, and she took her bow all the same.',
      ],
      [
        '她想重建那座剧院，第一排正中的位置要一直空着。',
        'She wants to build the theatre again, and to keep the middle seat of the first row empty.',
      ],
    ],
    lines: [
      ['我是绯月。看好了，这支舞只跳一次。', "I'm Scarlet Moon. Watch closely, I dance this only once."],
      ['小心，余温还在。', "Careful. I'm still warm."],
      ['落幕。掌声可以开始了。', 'Curtain. You may applaud.'],
    ],
  },
  30: {
    race: 1,
    camp: 1,
    cv: ['罗盘', 'Luo Pan'],
    manner: 'rough',
    skills: [
      ['沙海怒潮', 'Tide of the Sand Sea'],
      ['锚击', 'Anchor Swing'],
      ['左满舵', 'Hard to Port'],
      ['船长的直觉', "Captain's Hunch"],
    ],
    about: [
      [
        '把船开进沙漠的船长。他坚持说是地图拿反了。',
        'The captain who sailed his ship into the desert. He maintains that the map was upside down.',
      ],
      [
        '船员们都走了，只有一只螃蟹留下来当大副。它很称职。',
        'The crew left, all but a crab, who is first mate now. It does its duty.',
      ],
      [
        '“海总会回来的。到那时，我的船就停在最好的位置。”',
        '“The sea will be back. And then my ship will have the best berth of all.”',
      ],
    ],
    lines: [
      ['诺亚船长，欢迎登船！脚下是沙子，别在意。', "Captain Noah, welcome aboard! That's sand, pay it no mind."],
      ['别转舵，会晕的！', 'Leave the wheel alone, I get seasick!'],
      ['满载而归！', 'We come home with a full hold!'],
    ],
  },
  32: {
    race: 1,
    camp: 2,
    cv: ['韩烈', 'Han Lie'],
    manner: 'rough',
    skills: [
      ['焚旗', 'Burning Banner'],
      ['冲锋', 'Charge'],
      ['战吼', 'War Cry'],
      ['断后', 'Rearguard'],
    ],
    about: [
      [
        '被逐出军团的旗手。他带走了军旗，因为那上面有所有人的名字。',
        "The standard-bearer whom the legion cast out. He took the banner, for it bears everyone's name.",
      ],
      [
        '命令是撤退，他却举着旗往前走。那天回来的人，比撤退的人多。',
        'The order was to retreat. He raised the banner and went forward. More came home that day than had fled.',
      ],
      [
        '他还在等军团派人来抓他。到时候，他要请来的人喝酒。',
        'He is still waiting for the legion to arrest him. He means to buy the drinks.',
      ],
    ],
    lines: [
      ['凯恩，前军团旗手。旗还在，人也还在。', 'Kane, once of the legion. The banner still stands, and so do I.'],
      ['别扯旗子！……算了，你扯吧。', "Don't pull at the banner! …Fine, go ahead."],
      ['把今天的名字也写上去！', "Write today's names on it too!"],
    ],
  },
  35: {
    race: 4,
    camp: 4,
    cv: ['暮云', 'Mu Yun'],
    manner: 'gentle',
    skills: [
      ['黄昏来信', 'Letter from the Dusk'],
      ['墨痕', 'Trail of Ink'],
      ['封缄', 'Sealed'],
      ['回执', 'By Return of Post'],
    ],
    about: [
      [
        '黄昏的收信人。所有寄不出去的信，最后都到了她手里。',
        'She receives what the dusk brings: every letter that could not be sent ends in her hands.',
      ],
      [
        '她替死者回过信，替孩子回过信，替一条龙回过三百封信。那条龙就是她的母亲。',
        'She has answered for the dead and for children, and three hundred times for a dragon. The dragon was her mother.',
      ],
      [
        '抽屉最里面有一封她自己写的信，收件人一栏还空着。',
        'At the back of the drawer lies a letter of her own. It has no address yet.',
      ],
    ],
    lines: [
      [
        '我是维斯珀。你写过一封没有寄出的信，对吗？',
        'I am Vesper. You once wrote a letter that you never sent, did you not?',
      ],
      ['墨水还没干，别蹭到袖子。', 'The ink is wet. Mind your sleeve.'],
      ['已阅。此致，敬礼。', 'Read and answered. Yours faithfully.'],
    ],
  },
  38: {
    race: 4,
    camp: 3,
    cv: ['陆星河', 'Lu Xinghe'],
    manner: 'brave',
    skills: [
      ['第七星坠落', 'Fall of the Seventh Star'],
      ['星轨斩', 'Orbit Slash'],
      ['引力', 'Gravity'],
      ['遥远的光', 'Distant Light'],
    ],
    about: [
      [
        '坠落的第七颗星。他到现在还不习惯走路，总想飘起来。',
        'The seventh star, fallen. He has never got used to walking and keeps trying to float.',
      ],
      [
        '另外六颗星和他在同一夜坠落。他每晚都朝黑雾挥手，相信它们看得见。',
        'The other six fell on the same night. Every evening he waves at the black mist, sure that they see him.',
      ],
      [
        '“从上面看，人间只有一个亮点。我想知道那是什么，就下来了。是你们的窗户。”',
        '“From above there is one bright spot in the world. I wanted to know what it was, so I came down. It was your windows.”',
      ],
    ],
    lines: [
      ['阿斯特拉，第七颗星。落地时砸坏了你的花园，抱歉！', "Astra, the seventh star. I'm sorry about your garden!"],
      ['会亮的，你看！', 'I glow, look!'],
      ['今晚的天空，缺我一个也没关系。', 'Tonight the sky can do without me.'],
    ],
  },
  40: {
    race: 1,
    camp: 2,
    cv: ['方糖', 'Fang Tang'],
    manner: 'playful',
    skills: [
      ['花海突击', 'Charge of the Flower Sea'],
      ['玫瑰刺', 'Rose Thorn'],
      ['见习骑士的誓言', 'Oath of a Squire'],
      ['浇水时间', 'Watering Time'],
    ],
    about: [
      [
        '花店的见习骑士。她的长枪平时用来晾花。',
        "The flower shop's own squire. Her lance usually holds flowers to dry.",
      ],
      [
        '骑士考试她考了四次。第四次，考官收到了一束花，考题是“保护它到明天”。',
        "She sat the knights' examination four times. The fourth time the examiner got a bunch of flowers, and the task was to keep it safe until morning.",
      ],
      [
        '她想让城墙上开满花，这样敌人来的时候，会先停下来闻一闻。',
        'She wants flowers all along the city wall, so that an enemy would stop and smell them first.',
      ],
    ],
    lines: [
      ['见习骑士黛西，报到！这束花送给你！', 'Squire Daisy, reporting for duty! These flowers are for you!'],
      ['头盔里有花籽，别晃！', "Don't shake the helmet, there are seeds in it!"],
      ['胜利的花，今天开了！', 'The flower of victory is in bloom!'],
    ],
  },
};
