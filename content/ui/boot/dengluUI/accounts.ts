/*
 * Builds the login and registration panels from the same `form`, which places a picture, a title
 * and two labelled inputs relative to a given corner. `account` uses the corner (0, 0) and is
 * nested in `zhudenglu`, while `register` lays the form straight into its own component. `more` is
 * spread over each part, so the parts of a form share one relation to the screen.
 */
import { button, field, label, shade } from '#content/ui/kit';
import { BLEED } from '#content/ui/kit/pictures';
import { component, loader, nest } from '@/engine/ui/author';
import type { NodeOptions } from '@/engine/ui/schema';

/** Where players type an account name and a password. */

const [W, H] = [640, 400];
/**
 * Extra height for the ribbon above the panel: the picture starts 34 higher and is 34 taller, so
 * its lower edge does not move.
 */
const RIBBON = 34;
const middle: NodeOptions = { relate: ['center', 'middle'] };

/** Code loads the panel's picture; its title and its inputs lie over that. */
const form = (x: number, y: number, title: string, more: NodeOptions = {}) => {
  const word = (dy: number, name: string) =>
    label([x + 36, y + dy, 120, 60], name, 'paperTitle', { size: 24, align: 'right', autoSize: 'shrink' }, more);
  const typed = field('id', [x + 176, y + 76, 410, 60], { prompt: '请输入账号', maxLength: 40 }, 'paper');
  const secret = { prompt: '请输入密码', maxLength: 40, password: true };
  // `field` yields two nodes, the ground with the suffix `_bg` and the input itself; both need
  // `more`, or they would drift apart when the screen changes size.
  const hidden = field('password', [x + 176, y + 164, 410, 60], secret, 'paper');
  return {
    zhuce_img: loader(
      [x - BLEED, y - BLEED - RIBBON, W + 2 * BLEED, H + 2 * BLEED + RIBBON],
      { fit: 'scaleFree' },
      { touchable: false, ...more },
    ),
    title: label([x + 180, y - 34, 280, 48], title, 'title', { align: 'center', autoSize: 'shrink' }, more),
    idWord: word(76, '账号'),
    id_bg: { ...typed.id_bg, ...more },
    id: { ...typed.id, ...more },
    passwordWord: word(164, '密码'),
    password_bg: { ...hidden.password_bg, ...more },
    password: { ...hidden.password, ...more },
  };
};

const account = component([W, H], {
  ...form(0, 0, '账号登录'),
  n12: button([340, 286, 240, 72], '登录'),
  n13: button([60, 286, 240, 72], '注册账号', 'blue'),
});

/** Its window stands at ((640 - width) / 2, 400); the middle of the screen lies this far from there. */
const [x, y] = [960 - W / 2, -40 - H / 2];
const right: NodeOptions = { relate: ['right', 'middle'] };

/**
 * For `register` the corner is (640, -240). In a window 1280 wide, placed at (-320, 400), that
 * puts the panel at (320, 160), centred on 1280 by 720.
 */
export const accounts = {
  account,
  zhudenglu: component(
    [1280, 720],
    { shade: shade(), n29: nest([320, 170, W, H], 'account', account, middle) },
    { opaque: true },
  ),
  register: component([1280, 720], {
    ...form(x, y, '注册账号', right),
    n12: button([x + 340, y + 286, 240, 72], '注册', 'gold', right),
    n13: button([x + 60, y + 286, 240, 72], '返回', 'blue', right),
  }),
};
