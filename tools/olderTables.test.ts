/*
 * Checks that the client's code still leads to each text in KEYS. A catalogue is loaded in which
 * every key is translated to a marker with its own index, then all texts gathered from the sources
 * under `src` and `content/ui` are looked up in it. The markers that come back tell which keys
 * were reached, so a key that no text reaches is reported by itself.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { Catalogue } from '@/core/text/Catalogue';
import { ROOT } from './content/paths';
import { sources } from './layers';
import { literalTexts, shownTexts } from './texts';

/** Texts as the tables of operators have them. The client may look them up with their values around them. */
const KEYS = [
  '没有网络数据 ',
  '剩余时间：',
  '版本：',
  '尝试询问登陆中 ',
  '正在尝试登陆 : ',
  'BFR - 请正确填写信息:',
  '再按背景',
  '成功',
  '次关闭窗口',
  '正在申请解绑手机',
  '解绑手机',
  '游戏需要重新登录 : ',
  '后礼包消失',
  '源初石',
  '秒',
  '层',
  '凡尼币增加:[color=#efcb7d]+ {0}[/color]',
  '挑战积分:[color=#efcb7d]+ {0}[/color]',
  '经验增加:[color=#82fb85]+ {0}[/color]',
  '艾咪炼金工坊额外增加凡尼币:[color=#efcb7d]+ {0}[/color]',
  '觉醒技能·',
  '主战角色',
  '召唤兽',
  '开始战斗',
  '完成冒险任务前无法分解',
  '装备位置满了, 需要先卸下一个',
  '生成概率',
  '品阶：',
  '类型装备无法洗练',
  '命运商店',
  '[点击任意区域关闭]',
  '当前领取次数:',
  '原价: ',
  '消耗梦境点:',
  '{深渊{0}层}',
  '{破败{0}层}',
  '{迷雾{0}层}',
  '排名：',
  '本周累计获取时沙羁约：',
  '累计获取时沙羁约：',
  ' [/color]地图，是否确认重置地图进度，并挑战当前所选[color=#c34a28] 难度',
  '正在挑战[color=#c34a28] 难度',
  '本轮获得时沙羁约:',
  '难度',
  '同契者数量：',
  '玩家名：',
  '{时沙羁约{0}}',
  '已完成[color=#b75a49]({0}/{1}次)[/color]',
  '分',
  '当前难度：',
  '出售获得',
  '回收可获得：',
  '回收宝器可获得',
  '当前未鉴定宝器:',
  '消耗 ',
  '今日获取{0}：',
  '累计击败{0}：',
  '普通',
  '无法放置, 这种类型数量已经到达上限',
  '这种唯一家具街道上已经有一个:',
  '必出进度',
  ' 购买',
  '房屋数量上限:',
  '收益加成:',
  '装饰数量上限:',
  '角色容纳上限:',
  '雕像数量上限:',
  '(挂机时间已满)',
  '小时',
  '挂机效率时间上线：',
  '挂机效率：',
  '已获得',
  '剩余：',
  '活动倒计时:[color=#a6f7d8]{0}[/color]时[color=#a6f7d8]{1}[/color]分后结束',
  '我的回流码：',
  '当前累计积分：',
  '点数 + ',
  '发件人:',
];

test('texts of older tables are found by what the client looks up, whatever its context', () => {
  const catalogue = new Catalogue('en-US', () => 0);
  // The third key, '版本：', has index 2 and becomes "#2#". Keys must differ: of two equal ones only
  // the later marker would remain, and the earlier would count as not found.
  catalogue.load('', Object.fromEntries(KEYS.map((key, i) => [key, `#${i}#`])));
  const files = ['src', 'content/ui'].flatMap((top) => sources(join(ROOT, top)).map((file) => join(ROOT, top, file)));
  const code = files.map((file) => readFileSync(file, 'utf8'));
  const shown = [...code.flatMap(literalTexts), ...code.flatMap(shownTexts)];
  // The marker may have other text around it, so the pattern isn't anchored. Only the first marker
  // of a result counts; a text without one adds a harmless undefined.
  const found = new Set(shown.map((text) => /#(\d+)#/.exec(catalogue.find('', 'context', text, '', 1))?.[1]));
  expect(KEYS.filter((_, i) => !found.has(String(i)))).toEqual([]);
});
