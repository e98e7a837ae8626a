/*
 * Asks for a rating and remembers the answer for two follow-up prompts. One state record per
 * player feeds `stateOf`, which turns it into the three flags that the client reads. The flags go
 * out on entry, after each draw and after a rating. Dismissing a prompt changes the record without
 * an answer that carries the flags.
 */
import { on, onEnter, perPlayer } from '#server/api';
import { award } from '#server/award';
import { onDeed } from '#server/deeds';
import { sendMail } from '#server/features/mail/mail';
import { count, row } from '#server/kit';
import type { Player } from '#server/Player';
import { Cmd } from '@/core/net/messages';

const MOST_STARS = 5;
const GOOD_RATING = 4;
const VETERAN_DAYS = 60;
const REWARDED = 3;
const PopUp = { FEEDBACK: 2, VETERAN: 3 } as const;

const rating = perPlayer(() => ({ stars: 0, owesService: false, declinedService: false }));

function stateOf(player: Player, type = 0) {
  const { stars, owesService, declinedService } = rating(player);
  // The prompt needs at least 60 registered days and lasts until the player declines it.
  const isVeteran = Number(player.detail.day_reg) >= VETERAN_DAYS && !declinedService;
  return { type, status_1: Number(stars > 0), status_2: Number(owesService), status_3: Number(isVeteran) };
}

on(Cmd.req12720, ({ player }) => stateOf(player));
onEnter(({ player }) => player.push(Cmd.req12720, stateOf(player)));
// Send the state again: a draw may lead to the prompt, and the client may have missed it while loading.
onDeed('draw', (player) => player.push(Cmd.req12720, stateOf(player)));

// The client repeats its claim until it is answered; the reward is given once.
on(Cmd[12722], ({ player }, { xing }) => {
  const state = rating(player);
  // Zero stars means not rated yet, so this test is what limits the reward to one. A later claim
  // with other stars changes nothing.
  if (state.stars === 0) {
    state.stars = count(xing, MOST_STARS);
    // Four or five stars give the reward directly. One to three send it by mail with a note of
    // thanks and leave the feedback prompt due: 3 < 4 sets `owesService`.
    state.owesService = state.stars < GOOD_RATING;
    const reward = row('mGift.parseData', row('EvaluateData.parsePlhd01', 1).rewards).item;
    if (state.owesService)
      sendMail(player, { title: '感谢您的反馈', detail: '您的意见我们已经收到，一点心意请收下。', reward });
    else award(player, reward);
  }
  // Outside the condition on purpose: a repeated claim also needs an answer, or the client would
  // go on asking.
  player.push(Cmd.req12720, stateOf(player, REWARDED));
});

on(Cmd.req12721, ({ player }, { type }) => {
  if (type === PopUp.VETERAN) rating(player).declinedService = true;
});
on(Cmd.req12723, ({ player }, { type }) => {
  if (type === PopUp.FEEDBACK) rating(player).owesService = false;
});
