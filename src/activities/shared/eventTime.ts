import { GameService } from '@/core/services/GameService';

/** When an event begins or ends, in milliseconds of the server's clock; 0 when the server doesn't say. */
export const eventTime = (key: string): number => Number(GameService.treasure.activityOpenInfo[key]) * 1000 || 0;
