/*
 * Serves the endless mode: its state, stage gifts, entry, blessings, altars and fruits. What lasts
 * between runs is kept in the player's endlessProgress, while an EndlessNode is the mode of the
 * run being played. A stage is begun outside a run, entry then starts a run, and offers are drawn
 * and chosen within it. Handlers that act on the node get it through onNode, and those that change
 * gifts or the stage push a fresh overview.
 */
import { on, onNewDay } from '#server/api';
import { award } from '#server/award';
import { count, refuse, row } from '#server/kit';
import { needFeature } from '#server/locks';
import { eatFruit, heldFruit, moveFruit } from '#server/modes/endless/fruits';
import {
  beginStage,
  clearsToday,
  endlessProgress,
  nodeRow,
  overview,
  partyStatus,
  payCoins,
  settings,
} from '#server/modes/endless/progress';
import type { Player } from '#server/Player';
import { lineUp } from '#server/roles/lineUp';
import { drawOffer, EndlessNode } from '#server/world/modes/endless';
import { activeRun, checkEntry, runOf, startRun } from '#server/world/runs';
import { Cmd } from '@/core/net/messages';
import { ALL_GIFTS, OfferRequest, StateKind, TOOL_SLOTS, ToolMove } from '@/modes/endless/endlessMessages';
import { bossNodeOf, firstNodeOf, getNextId, isBossNode, isStageCleared, stageOf } from '@/modes/endless/nodes';

/**
 * Narrows the active run to one of this mode; a run of another mode is refused.
 */
function onNode(player: Player) {
  const run = activeRun(player);
  return { run, node: run.mode instanceof EndlessNode ? run.mode : refuse('请求无效') };
}

on(Cmd.req12450, ({ player }, request) => {
  const id = Number(request.id);
  if (id === StateKind.party) return { id, js: partyStatus(player) };
  if (id !== StateKind.blessings) return overview(player);
  const mode = runOf(player)?.mode;
  // During a run the node's own blessings are shown, otherwise the ones in the progress.
  return { id, buff: (mode instanceof EndlessNode ? mode : endlessProgress(player)).blessings };
});

/** The clears of the new day. */
onNewDay((player) => player.push(Cmd.req12450, overview(player)));

on(Cmd.req12451, ({ player }, { id }) => {
  const { highest, claimed } = endlessProgress(player);
  const isAll = id === ALL_GIFTS;
  if (!isAll && !isBossNode(nodeRow(id).id)) refuse('请求无效');
  // With highest in stage 3, asking for all gives stages 1, 2 and 3. The filter below then drops
  // those not yet cleared or already claimed.
  const asked = isAll ? Array.from({ length: stageOf(highest) }, (_, i) => i + 1) : [stageOf(id)];
  const due = asked.filter((stage) => isStageCleared(stage, highest) && !claimed.has(stage));
  if (!due.length) refuse('请求无效');
  // Marked before the award, so a second request finds nothing due.
  for (const stage of due) claimed.add(stage);
  award(player, due.map((stage) => row('mGift.parseData', nodeRow(bossNodeOf(stage)).gift).item).join('|'));
  player.push(Cmd.req12450, overview(player, isAll ? StateKind.allGifts : StateKind.gift));
});

on(Cmd.req12452, ({ player }) => {
  needFeature(player, 'wujinmoshi');
  checkEntry(player);
  const { select, highest, wounds, passed } = endlessProgress(player);
  if (passed.has(stageOf(select))) refuse('当前节点已通关');
  // The daily limit holds only for nodes beyond the highest one; going back to an earlier node
  // isn't held up by it.
  if (select > highest && clearsToday(player).count >= Number(settings().cishu)) refuse('当前剩余通关次数不足!');
  // Wounds are kept by role id. A role without an entry passes, since undefined isn't 0.
  if (Object.values(lineUp(player).js).some((id) => wounds[id]?.hp === 0)) refuse('主战角色已阵亡，无法进入无尽噩梦');
  startRun(player, new EndlessNode(player));
});

on(Cmd.req12453, ({ player }) => {
  const run = runOf(player);
  if (!(run?.mode instanceof EndlessNode)) refuse('请求无效');
  run.end();
});

on(Cmd.req12454, ({ player }, request) => {
  const id = Number(request.id);
  const progress = endlessProgress(player);
  // A pending request only asks for the offer; a refresh or a choice needs a node and an offer to
  // act on.
  if (id !== OfferRequest.pending) {
    const { run, node } = onNode(player);
    if (!progress.offer.length) refuse('请求无效');
    // A refresh costs coins but leaves picks as they are; a choice uses up one pick.
    if (id === OfferRequest.refresh) payCoins(player);
    else {
      if (!progress.offer.includes(id)) refuse('请求无效');
      progress.blessings.push(id);
      progress.picks--;
      node.bless(run, id);
    }
    // Cleared after a refresh and a choice alike, so that a new offer can be drawn below.
    progress.offer = [];
  }
  if (!(runOf(player)?.mode instanceof EndlessNode)) return { id, ret: [], num: 0 };
  // An offer that still stands is sent again unchanged, so asking twice doesn't redraw it. With
  // picks at 2, num is 1; after a choice picks is 1, a new offer is drawn and num is 0; after the
  // next one ret is empty and num stays 0.
  if (progress.picks > 0 && !progress.offer.length) progress.offer = drawOffer();
  return { id, ret: progress.offer, num: Math.max(0, progress.picks - 1) };
});

on(Cmd.req12455, ({ player }, { sjid }) => {
  const { run, node } = onNode(player);
  node.activateAltar(run, sjid);
});

on(Cmd.req12457, ({ player }, { id }) => {
  const { id: node, type: stage } = nodeRow(id);
  if (runOf(player)) refuse('正在冒险中');
  // A stage begins at its first node, which may lie no further than the one following the highest.
  if (node !== firstNodeOf(stage) || node > getNextId(endlessProgress(player).highest)) refuse('请求无效');
  beginStage(player, stage);
  player.push(Cmd.req12450, overview(player, StateKind.reset));
});

on(Cmd.req12459, ({ player }) => ({ bag: endlessProgress(player).bag }));

on(Cmd.req12460, ({ player }, { type, pos, entry }) => {
  const slot = count(pos, TOOL_SLOTS);
  const item = heldFruit(player, entry);
  const isUp = count(type, ToolMove.down) === ToolMove.up;
  // Taking a fruit down must name the slot it is in. It then moves to position 0, which is no tool
  // slot.
  if (!isUp && item.pos !== slot) refuse('请求无效');
  moveFruit(player, item, isUp ? slot : 0);
});

// Eating needs a run on a node, unlike moving a fruit between slots.
on(Cmd.req12462, ({ player }, { entry }) => eatFruit(onNode(player).run, heldFruit(player, entry)));
