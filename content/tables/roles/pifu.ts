/*
 * Builds the skin table from a default skin for each character, the outfits and one festival skin.
 * The skin function gives a complete row drawn from the character, and the fields written after
 * its spread replace what an outfit changes.
 */
import { bodyOf, CHARACTERS, type Character, cardOf, portraitOf, weaponOf } from '../kit/cast';
import { dateAfter } from '../kit/dates';
import { OUTFIT_STORIES, OUTFITS, outfitBody, outfitCard, outfitPortrait } from '../kit/outfits';
import { product } from '../kit/products';
import { table } from '../kit/table';

/**
 * Price and payment start at 0 for the default skins. An outfit replaces portrait, body and card
 * but keeps the character's weapon and stars. For character 28 it has id 120028 and, with a price,
 * product 828; without one no product is made and payid stays 0.
 */
const skin = (one: Character, pfID: number, pfname: string, miaoshu: string) => ({
  id: pfID,
  pfID,
  yxID: cardOf(one),
  pfname,
  jsname: one.name,
  miaoshu,
  pfxingji: one.star,
  price: 0,
  payid: 0,
  lihui: portraitOf(one),
  lihui_hexie: '',
  lgnum: 1,
  zjmlg: '1',
  paly: 100,
  pfdh: bodyOf(one),
  pfwq: weaponOf(one),
  pfkamian: one.id,
  pfsdkm: one.star,
  sdmz: one.id,
  beijing: '',
  bgtexiao: '',
});

/** Who stands beside the jigsaw of the autumn festival: the moon's priestess. No wardrobe lists it. */
const FEAST_SKIN = 182208;
/**
 * Has to be an id in CHARACTERS, since skin reads the character found at once.
 */
const PRIESTESS = 9;
/**
 * Differs from the 2 that default skins carry.
 */
const UNLISTED = 4;

/** The default skin of every character has the id of its card; the others count up from 120000. */
export default table('mSkin.parseData', [
  ...CHARACTERS.map((one) => ({ ...skin(one, cardOf(one), one.name, one.title), cstype: 2 })),
  ...OUTFITS.map(({ character: id, name, cstype, price }) => ({
    ...skin(CHARACTERS.find((one) => one.id === id)!, 120000 + id, name, OUTFIT_STORIES[name]!),
    lihui: outfitPortrait(id),
    pfdh: outfitBody(id),
    pfkamian: outfitCard(id),
    pfsdkm: outfitCard(id),
    cstype,
    price,
    payid: price ? product(800 + id, name, price, 0, { type: 1 }) : 0,
    hdtj: cstype > 1 ? '限时活动获得' : '',
    kqtime: cstype === 6 ? dateAfter(-30, '10:00:00') : '',
  })),
  {
    ...skin(CHARACTERS.find(({ id }) => id === PRIESTESS)!, FEAST_SKIN, '月下巫女', OUTFIT_STORIES.月下巫女!),
    lihui: outfitPortrait(PRIESTESS),
    pfdh: outfitBody(PRIESTESS),
    cstype: UNLISTED,
  },
]);
