/*
 * Lays out a popup with two labelled inputs and one button for the identity check. The number
 * input accepts digits and capital X only, up to 18 characters; the component checks nothing
 * beyond that.
 */
import { button, field, label, popup } from '#content/ui/kit';
import { component } from '@/engine/ui/author';
import type { NodeOptions } from '@/engine/ui/schema';

const middle: NodeOptions = { relate: ['center', 'middle'] };
/**
 * Right aligned and ending at 450, so words of different length keep the same gap of 20 before the
 * inputs at 470.
 */
const word = (y: number, name: string) =>
  label([330, y, 120, 60], name, 'paperTitle', { size: 24, align: 'right' }, middle);

/** Where players prove who they are. */
export const realName = {
  shiming: component(
    [1280, 720],
    {
      ...popup([680, 420], '实名认证'),
      hint: label(
        [340, 190, 600, 60],
        '根据国家规定，请填写真实的姓名与身份证号',
        'paperHint',
        { size: 20, align: 'center' },
        middle,
      ),
      nameWord: word(262, '姓名'),
      ...field('name', [470, 262, 400, 60], { prompt: '请输入姓名', maxLength: 20 }, 'paper'),
      idWord: word(342, '身份证号'),
      ...field('id', [470, 342, 400, 60], { prompt: '请输入身份证号', maxLength: 18, restrict: '0-9X' }, 'paper'),
      btn_sure: button([530, 450, 220, 72], '确定', 'gold', middle),
    },
    { opaque: true },
  ),
};
