/** Values of the column `event` of the campaign's event table; any other is a plain notice. */
export const CampaignEventKind = {
  altar: 101,
  bell: 102,
  tomb: 103,
  egg: 104,
  lifeSpring: 105,
  energySpring: 106,
  fateSpring: 107,
  demon: 108,
  coinBags: 109,
  seal: 110,
} as const;

/** The objects of an event have the ids from this many times its key on. */
export const IDS_AN_EVENT = 100;
