import { on } from '#server/api';
import { refuse } from '#server/kit';
import { guildRequests } from '@/core/player/guildRequests';
import { playerRequests } from '@/core/player/playerRequests';
import { copyRequests } from '@/modes/copyRequests';

/** What the client can ask for and the sample game doesn't have: guilds, conquest, styles and payments through QQ. */
const player = playerRequests;
const copy = copyRequests;
/** Item tips ask for a piece's enchantments. */
const { reqFumoInfo1: _, ...guild } = guildRequests;
const CLOSED = [
  ...Object.values(guild),
  ...[player.reqQQpay, player.reqXinShou, player.reqZhengzhanSkill, player.studyZhengzhanSkill, player.req1812],
  ...[player.reqStyleUp, player.req11702, player.reqStyleWear],
  ...[copy.reqZZFight, copy.reqZZLevel, copy.reqBackZZ, copy.reqDujieBoss, copy.reqSSDLInfo, copy.reqZXGFuben],
  ...[copy.req2543, copy.req3004],
];

for (const [cmd] of CLOSED) on(cmd, () => refuse('功能暂未开启'));
