import { use } from '@/core/registry';

/**
 * Throws that players give each other travel on the connection of chat and friends; there is no service before that has
 * let the player in.
 */
export const friends = () => use('ChatService').fris;
