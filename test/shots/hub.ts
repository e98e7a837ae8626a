/*
 * Shows the main city itself: its red points, a conversation, the western end of the street, and
 * the city while an event runs. Events are started through a helper that returns their end, and
 * the undo calls all of those ends. The other scenes work on the live city view, which stays
 * between scenes.
 */
import { DefConst } from '@/core/const/DefConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { runEvent } from '../kit/events';
import { OPENING, pass, type Scene, tap } from '../kit/scenes';

const event = (id: number) => async () => {
  const { HUANGHUN_ID } = use('huodongRule');
  // The second event is set alongside with no fields and 0, unless it's the very one asked for,
  // which would otherwise be set twice.
  const others = id === HUANGHUN_ID ? [] : [runEvent(HUANGHUN_ID, {}, 0)];
  const ends = [runEvent(id), ...others];
  await pass(OPENING);
  return () => {
    for (const end of ends) end();
  };
};

export default {
  town: async () => {
    for (const key of [DefConst.RP_MAIL, DefConst.RP_ZHS, DefConst.RP_MX] as const)
      GameService.myDetail.redP.redPChange(key, 1);
    await pass(10_000);
  },
  talking: async () => {
    await tap('NewMainCity/role2');
    await tap('NewMainCity/huobi/n16');
  },
  west: async () => {
    await tap('NewMainCity/n58/n6');
    const hub = use('MainLayer').getInstance().getMainUI()!;
    const pane = hub.view.m_bglist.scrollPane!;
    // The city view outlives the scene, so its scroll position is noted here and restored in the
    // undo.
    const start = pane.posX;
    pane.setPosX(160);
    await pass(OPENING);
    return () => {
      pane.setPosX(start);
      hub.player.closeTips();
    };
  },
  summoning: event(1),
  diceBoard: event(2),
  fogIsland: event(3),
} satisfies Record<string, Scene>;

export const intended = { '*': [/txt_name.* is Chinese/] };
