import { GameService } from '@/core/services/GameService';

/** The stages of the one-time line-up guide; any higher status is its end. */
export const OnceGuide = { skills: 0, lastSkill: 1, ready: 2 } as const;

const DONE = 3;

export function reportEntry(): void {
  const { guild } = GameService;
  if (Object.values<number>(OnceGuide).includes(guild.once_guild_status)) guild.req1002(DONE);
}

/** Moves the guide on when the skill picker closes; `slotCount` is the number of keys of its map. */
export function reportSkillPick(slot: number, slotCount: number): void {
  const { guild } = GameService;
  const status = guild.once_guild_status;
  if (status === OnceGuide.skills && slot === 2) guild.req1002(OnceGuide.lastSkill);
  else if (status === OnceGuide.lastSkill && slot === 3 && slotCount === 3) guild.req1002(OnceGuide.ready);
}
