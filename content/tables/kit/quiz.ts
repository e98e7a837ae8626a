const ASKED: readonly (readonly [question: string, ...answers: string[]])[] = [
  ['自由之城的名字是？', '洛瑟', '罗恩', '洛雷', '洛塔'],
  ['黑雾幽谷里什么从不散去？', '雾', '雨', '商队', '回声'],
  ['布鲁诺的酒馆叫什么？', '铁砧', '金币', '龙牙', '断剑'],
  ['雷鸣高塔的雷每天落下几次？', '七次', '三次', '十次', '从不'],
  ['火属性克制什么？', '草', '水', '岩', '风'],
  ['水属性克制什么？', '火', '雷', '草', '光'],
  ['预言需要几片碎片？', '五片', '一片', '三片', '七片'],
  ['宝箱怪和宝箱有什么不同？', '会眨眼', '更重', '更亮', '没有锁'],
  ['谁偷走了雷霆？', '米娅', '小夜', '卡西安', '霍克'],
  ['谁会和南瓜说话？', '托马', '黛西', '格雷', '诺亚'],
  ['街灯里住着什么？', '萤火虫', '精灵', '老鼠', '月亮'],
  ['魔王城的门上了几把锁？', '没有锁', '一把', '三把', '七把'],
];

/** Which answer of a question is right, from 1. */
export const rightAnswer = (id: number): number => ((id - 1) % 4) + 1;

/** Questions about the sample world. */
export const QUESTIONS = ASKED.map(([tittle, ...answers], i) => {
  const id = i + 1;
  // The right answer comes first above; here it changes its place from question to question.
  const [ans1, ans2, ans3, ans4] = answers.slice(1).toSpliced(rightAnswer(id) - 1, 0, answers[0]!);
  return { id, tittle, ans1, ans2, ans3, ans4 };
});
