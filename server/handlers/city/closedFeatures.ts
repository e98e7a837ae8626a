import { on } from '#server/api';
import { refuse } from '#server/kit';
import { Cmd, sentIn } from '@/core/net/messages';
import { guildMessages } from '@/core/player/guildMessages';

/** What the client can ask for and the sample game doesn't have: guilds, conquest, styles and payments through QQ. */
const CLOSED = [
  // Item tips ask for a piece's enchantments.
  ...sentIn(guildMessages).filter((cmd) => cmd !== Cmd.reqFumoInfo1),
  ...[Cmd[2812], Cmd[2817], Cmd[2818], Cmd.req2871],
  ...[Cmd.reqQQpay, Cmd.reqXinShou, Cmd.reqZhengzhanSkill, Cmd.studyZhengzhanSkill, Cmd.req1812],
  ...[Cmd.reqStyleUp, Cmd.req11702, Cmd.reqStyleWear],
  ...[Cmd.reqZZFight, Cmd.reqZZLevel, Cmd.reqBackZZ, Cmd.reqDujieBoss, Cmd.reqSSDLInfo, Cmd.reqZXGFuben],
  ...[Cmd.req2543, Cmd.req3004],
];

for (const cmd of CLOSED) on(cmd, () => refuse('功能暂未开启'));
