/** Kinds of scene movies, as their `type` holds them. */
export const ResConst = { TYPE_AVATAR: 'avatar', TYPE_NPC: 'npc', TYPE_PORTAl: 'portal' } as const;
