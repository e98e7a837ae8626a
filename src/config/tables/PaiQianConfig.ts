/** Strongholds, missions and settings of the dispatch. */
export class PaiQianConfig {}
