/*
 * Opens the dispatch map and taps full paths in order, so a later path may lie in a window that an
 * earlier tap brought up, as in the mission scenes. The traits filter is opened through its
 * manager instead.
 */
import { open, type Scene, tap } from '#test/kit/scenes';
import { PaiQianPanelMgr } from '@/home/dispatch/PaiQianPanelMgr';

const onMap =
  (...paths: string[]): Scene =>
  async () => {
    await open('jiayuanxitong');
    for (const path of paths) await tap(path);
  };

export default {
  missions: onMap('jiayuan_pqWin/n19'),
  mission: onMap('jiayuan_pqWin/n29', 'jiayuan_pq_rw/n19/#0', 'jiayuan_pq_rw/n19/#1'),
  missionNeeds: onMap('jiayuan_pqWin/n29', 'jiayuan_pq_rw/n67'),
  recall: onMap('jiayuan_pqWin/n26'),
  won: onMap('jiayuan_pqWin/n23'),
  lost: onMap('jiayuan_pqWin/n24'),
  dispatchSkills: onMap('jiayuan_pqWin/n2'),
  traits: async () => {
    await open('jiayuanxitong');
    PaiQianPanelMgr.I.openFilterRoleWin();
  },
} satisfies Record<string, Scene>;
