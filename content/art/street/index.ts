import { dormitory, HOUSES } from './houses';
import { ORNAMENTS } from './ornaments';

/** The pictures of the pieces that stand on the home's street. */
export const STREET_PIECES = { dormitory: dormitory(2), ...HOUSES, ...ORNAMENTS };

export type StreetPiece = keyof typeof STREET_PIECES;
