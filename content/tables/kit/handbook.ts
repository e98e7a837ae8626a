type Task = readonly [text: string, kind: number, count: number, module: string];

/** The adventure handbook by chapters; task 2 of all asks for the guide's weapon. */
export const HANDBOOK: readonly (readonly Task[])[] = [
  [
    ['通关黑雾幽谷第一关', 1, 1, 'dungeons'],
    ['装备旅人的断剑', 2, 1, 'cangku'],
    ['升级任意伙伴1次', 3, 1, 'juese'],
    ['召唤1次', 4, 1, 'chouka'],
  ],
  [
    ['通关黑雾幽谷', 1, 5, 'dungeons'],
    ['强化装备5次', 5, 5, 'zhuangbei'],
    ['捕捉1只怪物', 6, 1, 'dungeons'],
    ['伙伴达到10级', 3, 10, 'juese'],
  ],
  [
    ['通关恸哭回廊', 1, 10, 'dungeons'],
    ['镶嵌3颗宝石', 7, 3, 'zhuangbei'],
    ['宠物进化1次', 8, 1, 'chongwuxt'],
    ['完成3次派遣', 9, 3, 'jiayuanxitong'],
  ],
  [
    ['通关锈铁矿坑', 1, 15, 'dungeons'],
    ['到达月神梦境第5层', 10, 5, 'trialtower'],
    ['觉醒1位伙伴', 11, 1, 'juese'],
  ],
  [
    ['通关沉睡湖底', 1, 20, 'dungeons'],
    ['到达无光深渊第10层', 12, 10, 'wuguangshenyuan'],
    ['熔炼20件装备', 13, 20, 'zhuangbei'],
  ],
  [
    ['通关枯骨荒原', 1, 25, 'dungeons'],
    ['通过无尽噩梦第3夜', 14, 3, 'wujinmoshi'],
    ['集齐一套四件套装', 15, 4, 'cangku'],
  ],
];
