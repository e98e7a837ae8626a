/*
 * Describes the highlighted buttons of the guide; the jiemian tables pick these steps by id.
 */
import { table } from './kit/table';

/**
 * One button name fills both Button and shou. The mask is 1 only in mode 3, the default, so step 9
 * with mode 1 has none.
 */
const step = (id: number, window: string, button: string, text: string, mode = 3) => ({
  id,
  Interface: window,
  Button: button,
  shou: button,
  list: -1,
  gaoliang: mode,
  mask: mode === 3 ? 1 : 0,
  shouopen: 1,
  shoutxt: text,
  effect: '',
});

export default table('gaoliang', [
  step(1, 'main', 'm_btn_juese', '看看同伴们'),
  step(2, 'juese', 'm_btn_shengji', '点这里升级'),
  step(3, 'juese', 'm_btn_close', '回到城里'),
  step(4, 'main', 'm_btn_chouka', '召唤新的同伴'),
  step(5, 'chouka', 'm_btn_one', '试试手气'),
  step(6, 'main', 'm_btn_dixiacheng', '出发吧'),
  step(7, 'dungeons', 'm_btn_enter', '选择黑雾幽谷'),
  step(8, 'kzzb', 'm_n3', '准备好了'),
  step(9, 'kzzb', 'm_btn_21', '带上宠物', 1),
]);
