/** The opening plot and the campaign. A capital X in a line stands for the player's name. */
export default {
  亚里亚: 'Ariya',
  陌生的声音: 'A Strange Voice',
  '很久以前，七颗星守着这片大地。有星光的地方，黑雾就进不来。':
    'Long ago, seven stars watched over this land. Where their light fell, the black mist could not go.',
  '人们太习惯这份光亮，渐渐不再抬头。': 'People grew so used to the light that they stopped looking up.',
  '只有一个人每晚都在数星星。他坐在没有灯的王座上，等了一千年。':
    'Only one still counted the stars each night. On a throne without a lamp, he waited a thousand years.',
  '然后，在同一个夜里，七颗星全都掉了下来。': 'Then, in a single night, all seven fell.',
  '所有人都在逃。只有你朝着星星落下的地方跑去。':
    'Everybody fled. You alone ran towards the place where they came down.',
  '……醒醒。你还听得见吗？': '…Wake up. Can you still hear me?',
  '太好了。我叫亚里亚，是看守[color=#ffd873]星火[/color]的人。':
    'Thank goodness. I am Ariya, keeper of the [color=#ffd873]star-fire[/color].',
  '你用双手接住了最后一颗星。从来没有人这么做过。':
    'You caught the last star in your bare hands. Nobody has ever done that.',
  '这里是哪里？': 'Where am I?',
  '我死了吗？': 'Am I dead?',
  '这里是两次心跳之间。外面的世界，正停下来等你。':
    'Between two heartbeats. The world outside has stopped to wait for you.',
  '差一点。那颗星钻进了你的胸口，替你把心跳续上了。':
    'Very nearly. The star slipped into your chest and kept your heart going.',
  '另外六颗被黑雾卷走了。失去它们，雾会一直漫到最后一座城。':
    'The mist took the other six. Without them it will creep on until it reaches the last city.',
  '那座城叫洛瑟。那里的人还点着灯，还在等天亮。':
    'There people still keep their lamps lit, and still wait for the dawn.',
  '我离不开这里。能把星星带回天上的，只有你。':
    'I cannot leave this place. Only you can bring the stars back to the sky.',
  '交给我吧。': 'Leave it to me.',
  '可我只是个普通人。': "But I'm nobody special.",
  '答应得真快。难怪它选了你。': 'That was quick. No wonder it chose you.',
  '普通人会逃走，而你跑向了它。何况，你不会是一个人。':
    "The others ran away, and you ran towards it. Besides, you won't be alone.",
  '来，握住我的手。我送你回去。': 'Come, take my hand. I will send you back.',
  '暖意顺着指尖流遍全身。你听见了风声，还有自己的心跳。':
    'Warmth flows from your fingertips through your whole body. You hear the wind, and your own heart.',
  '你会在幽谷里醒来。沿着路往前走，别停在雾里。':
    'You will wake in the valley. Follow the path, and never linger in the mist.',
  '最后一件事。让我看清你的样子，再告诉我，你叫什么名字？':
    'One last thing. Let me see your face, and tell me: what is your name?',
  '去吧，X。星火会为你照路。': 'Go, X. The star-fire will light your way.',

  '七颗星坠落的那一夜，亚里亚把最后一点星火交到了你手里。':
    'On the night when the seven stars fell, Ariya put the last of the star-fire into your hands.',
  走出幽谷: 'Find the way out of the valley',
  不灭的余烬: 'Undying Embers',
  '村庄的火烧了七天还没有熄灭。找到幸存者，解开封印，看看火里究竟藏着什么。':
    'The village has been burning for seven days. Find the survivor, break the seal, and see what hides in the fire.',
  '解开封印，击败余温之王': 'Break the seal and defeat its lord',
  '整个村子只有这眼泉水还是凉的。': 'This spring is the only cool thing left in the village.',
  '村口的警钟。敲响它，火里的东西都会听见。': 'The village alarm bell. Ring it, and everything in the fire will hear.',
  '逃难的人丢下了两个钱袋，大的那个还在发烫。': 'Somebody dropped two purses while fleeing. The big one is still hot.',
  '废墟下压着一只没有烧坏的箱子。': 'Under the rubble lies a chest that the fire has spared.',
  '火焰从这块石头里流出来。星火靠近时，它裂开了。':
    'The flames pour from this stone. It cracks as the star-fire comes near.',
  'X，就是这里。七天了，连雨都浇不灭这场火。':
    'This is the place, X. Seven days, and not even the rain can put it out.',
  '地上有脚印，很小，往北边去了。还有人活着！': 'Footprints, small ones, heading north. Somebody is still alive!',
  '你的身后交给我们。你需要什么？': 'We have your back. Is there anything you need?',
  '给我些补给。': 'Some supplies.',
  '照顾好自己。': 'Just take care of yourselves.',
  '我去把人带回来。': "I'll bring them back.",
  '别、别过来！我有铲子！……咦，你是活人？': "S-stay back! I have a trowel! …Oh. You're alive?",
  '往村口跑，那边安全。这火是怎么回事？': 'Run to the gate, it is safe there. What started this fire?',
  '东边掉下来一块红色的石头，火就是从那里流出来的。石头里有东西在呼吸。':
    'A red stone fell in the east, and the fire flows out of it. Something is breathing in there.',
  '这个给你，是我从店里抢出来的。一定要回来啊！': 'Take this, I saved it from the shop. And do come back!',
  '谁……拿走了我的被子？': 'Who… took my blanket?',
  '啊，是星火。把它给我，我就能再烧一千年。':
    'Ah, star-fire. Give it to me, and I shall burn for another thousand years.',
  '你已经烧得够久了。': 'You have burned long enough.',
  '火一处接一处地熄了。灰烬里，有什么东西在发光。': 'One by one the fires go out. Something is shining in the ashes.',
  '是第二颗星。做得好，X。还剩五颗。': 'The second star. Well done, X. Five to go.',

  '一支商队消失在黑雾幽谷里，只留下了求救的声音。你接下委托，和同伴一起走进雾中。':
    'A caravan has vanished in Black Mist Valley and left only its cries for help. You take the job and walk into the mist with your companions.',
  '先谈谈报酬。': "Let's talk about the pay first.",
  '这是定金。剩下的，等你活着回来再说。': 'Here is the advance. You get the rest if you come back alive.',
  '跟紧我，X。雾里别回头。': 'Stay close, X. Never look back in the mist.',
};
