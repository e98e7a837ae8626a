/*
 * Lays out a plaque with two countdowns, one to the start of the contest and one to its end. Both
 * use the same place, and each has its own group, so the phase is switched by showing one group
 * and hiding the other.
 */
import { feature } from '#content/art/features';
import { definePackage, group, image } from '@/engine/ui/author';
import { label, panel, picture, roundButton, screen } from '../kit';

/**
 * `name` has to be the key of a `group()` in the same screen. The caption ends at x 690, and the
 * time starts at 694.
 */
const phase = (caption: string, name: string) =>
  label([460, 132, 230, 40], caption, 'gold', { autoSize: 'shrink' }, { group: name });
const time = (name: string) => label([694, 126, 140, 50], '', 'headline', { autoSize: 'shrink' }, { group: name });

/** The countdown of the leader contest, a plaque under the hub's top bar. */
const contest = definePackage('BOSSdaohang2_sg', {
  countTime: screen({
    plaque: panel([340, 108, 520, 168], 'ink'),
    crest: image([352, 140, 100, 100], picture(feature('rank', 100))),
    begin_time: group(),
    begin: phase('开战倒计时：', 'begin_time'),
    title: time('begin_time'),
    end_time: group(),
    end: phase('争夺战结束倒计时：', 'end_time'),
    ctitle: time('end_time'),
    rule: label(
      [460, 178, 380, 84],
      '（盟主争夺战规则：开战后，在争夺战结束时间内存活至最后即为盟主。多个存活则随机盟主）',
      'hint',
      { wrap: true, valign: 'top', autoSize: 'shrink' },
    ),
    btn_close: roundButton(826, 82, 'close'),
  }),
});
export default contest;

declare module '@/engine/ui/view' {
  interface UIPackages {
    BOSSdaohang2_sg: typeof contest;
  }
}
