import { loadGroup } from '#test/kit/direct';
import { given, pass, type Scene, tap } from '#test/kit/scenes';
import { lookup } from '@/core/registry';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';

const EVENTS = ['diceBoard', 'sands', 'lingJian', 'xingHong', 'fogIsland'];

const openPass = (name: string, pack: string, event: string) => async () => {
  for (const one of EVENTS) await given(one === event ? 'calendar.begins' : 'calendar.ends', one);
  await loadGroup(pack);
  uiPkgUtils.addPackage(pack);
  const Window = lookup(`${name}Zhanling`) as new () => {
    sortingOrder: number;
    initEvent(): void;
    show(): void;
    destroy(): void;
  };
  const window = new Window();
  window.sortingOrder = 7;
  window.initEvent();
  window.show();
  await pass(900);
  return () => window.destroy();
};
const tab = (open: () => Promise<unknown>, path: string) => async () => {
  const undo = await open();
  await tap(path);
  return undo;
};
const dice = openPass('FuWeng', 'dafuweng', 'diceBoard');
const domain = openPass('RDomain', 'RDomain', 'ruinedDomain');

export default {
  dice,
  diceTasks: tab(dice, 'tabs/#1'),
  diceExp: tab(dice, 'btn_exp'),
  sands: openPass('Sands', 'dafuweng', 'sands'),
  lingJian: openPass('LingJian', 'lingjian', 'lingJian'),
  xingHong: openPass('XingHong', 'xinghongmingtan', 'xingHong'),
  fog: openPass('MiWu', 'miwuqundao', 'fogIsland'),
  domain,
  domainTasks: tab(domain, 'tabs/#1'),
} satisfies Record<string, Scene>;
