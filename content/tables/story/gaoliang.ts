/*
 * Builds highlight steps through one helper that fills the shared defaults, so a row states its
 * window, button path and text, plus what differs. The `jiemian` tables point at these ids in
 * their own `gaoliang` column, so renumbering a step means changing them too.
 */
import { table } from '../kit/table';

/**
 * `more` is spread last and so wins over the defaults: step 102 keeps `Button` at `list` but moves
 * `shou` to `list|lb_btn`, and `remark` replaces both `gaoliang` and `effect`.
 */
const step = (id: number, window: string, path: string, text: string, more = {}) => ({
  id,
  Interface: window,
  Button: path,
  shou: path,
  list: -1,
  gaoliang: 3,
  mask: 0.8,
  shouopen: 1,
  shoutxt: text,
  effect: '',
  ...more,
});
/** Any tap goes on. */
const remark = { gaoliang: 1, effect: '2' };

/** The client gives ids up to 24 behaviours of their own. */
export default table('gaoliang', [
  step(101, 'main', 'leftlist|list', '打开冒险手册', { list: 0 }),
  step(102, 'maoxianshouce', 'list', '领取你的第一份奖励', { shou: 'list|lb_btn', list: 0 }),
  step(103, 'maoxianshouce', 'btn_close', '其余的任务稍后再做，先回到城里'),
  step(104, 'main', 'baseSystem|list', '看看你的同伴们', { list: 0 }),
  step(105, 'jueseentry', 'btn_close', '冒险日记能让同伴升级。先回城吧！'),
  step(106, 'main', 'bglist|com_function|btn_dxc', '地下城的入口就在这里'),
  step(107, 'dungeons', 'map|btn1', '选择第一章'),
  step(108, 'dungeons', 'panel|btn_start', '整队出发！'),
  step(109, 'kzzb', 'n0|n3', '准备好了就出发吧！', remark),
  step(110, 'kzzb', 'n0|btn_21', '点击这里，让召唤兽上阵', remark),
]);
