/** Ids of the general attributes, as constants of `AttributeType`. */
export class AttributeIds {
  // The base ones, as amounts and in percent.
  /** Attack. */
  static readonly ATTR1 = 1;
  /** Life. */
  static readonly ATTR2 = 2;
  /** Defence. */
  static readonly ATTR3 = 3;
  /** Critical chance. */
  static readonly ATTR4 = 4;
  /** Critical damage. */
  static readonly ATTR5 = 5;
  /** Pure damage. */
  static readonly ATTR6 = 6;
  /** Life drained from hits. */
  static readonly ATTR7 = 7;
  /** Life that comes back by itself. */
  static readonly ATTR8 = 8;
  /** The same eight in percent. */
  static readonly ATTR11 = 11;
  static readonly ATTR12 = 12;
  static readonly ATTR13 = 13;
  static readonly ATTR14 = 14;
  static readonly ATTR15 = 15;
  static readonly ATTR16 = 16;
  static readonly ATTR17 = 17;
  static readonly ATTR18 = 18;

  /** Damage. */
  static readonly DAM = 20;
  /** Less damage taken. */
  static readonly SHOW_DAM = 21;
  /** Chance to petrify. */
  static readonly SHIHUA = 22;
  /** Less damage from monsters. */
  static readonly GW_DAM = 23;
  /** Combat power. */
  static readonly ZHANLI = 24;
  /** Damage of a kind of skill. */
  static readonly SKILL_TYPE = 25;
  /** A skill. */
  static readonly SKILL = 26;
  /** Life at which a curse kills. */
  static readonly ZUZHOU = 27;
  /** More damage. */
  static readonly HURT_PER = 28;
  /** Dodging. */
  static readonly SHANBI = 29;
  /** Hitting. */
  static readonly MINGZHONG = 30;
  /** More damage to players. */
  static readonly PK_REDUCE = 31;
  /** More damage to monsters. */
  static readonly GWDAM = 32;
  /** More drops. */
  static readonly BAOLV = 33;
  /** Stronger skills. */
  static readonly SKILL_PER = 34;
  /** More damage of pets. */
  static readonly PET_HURT = 35;
  /** Chance to petrify, of equipment. */
  static readonly MABI_PER = 36;
  /** Chance to curse. */
  static readonly ZUZHOU_PER = 37;
  /** Life at which such a curse kills. */
  static readonly ZUZHOU_MIAO = 38;
  /** Chance to withstand petrifying. */
  static readonly MABI_MIANYI = 39;
  /** Damage thrown back. */
  static readonly FANTAN = 40;
  /** Attack speed. */
  static readonly ATTACK_SPEED = 41;
  /** More damage of one's own. */
  static readonly MYHURT_PER = 42;

  // Those without a name of their own.
  static readonly ATTR43 = 43;
  static readonly ATTR44 = 44;
  static readonly ATTR45 = 45;
  static readonly ATTR46 = 46;
  static readonly ATTR47 = 47;
  static readonly ATTR48 = 48;
  static readonly ATTR49 = 49;
  static readonly ATTR50 = 50;
  static readonly ATTR51 = 51;
  static readonly ATTR52 = 52;
  static readonly ATTR53 = 53;
  static readonly ATTR54 = 54;
  static readonly ATTR55 = 55;
  static readonly ATTR56 = 56;
  static readonly ATTR57 = 57;
  static readonly ATTR58 = 58;
  static readonly ATTR59 = 59;
  static readonly ATTR61 = 61;
  static readonly ATTR62 = 62;
  static readonly ATTR63 = 63;
  static readonly ATTR64 = 64;
  static readonly ATTR65 = 65;
  static readonly ATTR66 = 66;
  static readonly ATTR67 = 67;
  static readonly ATTR68 = 68;
  static readonly ATTR69 = 69;
  static readonly ATTR70 = 70;
  static readonly ATTR71 = 71;
  static readonly ATTR72 = 72;
  static readonly ATTR73 = 73;
  static readonly ATTR74 = 74;
  static readonly ATTR75 = 75;
  static readonly ATTR76 = 76;
  static readonly ATTR77 = 77;
  static readonly ATTR78 = 78;
  static readonly ATTR79 = 79;
  static readonly ATTR80 = 80;
  static readonly ATTR81 = 81;
  static readonly ATTR82 = 82;
  static readonly ATTR83 = 83;
  static readonly ATTR84 = 84;
  static readonly ATTR85 = 85;
  static readonly ATTR86 = 86;
  static readonly ATTR87 = 87;
  static readonly ATTR88 = 88;
  static readonly ATTR89 = 89;
  static readonly ATTR90 = 90;
  static readonly ATTR91 = 91;
  static readonly ATTR92 = 92;
  static readonly ATTR93 = 93;
  static readonly ATTR94 = 94;
  static readonly ATTR95 = 95;
  static readonly ATTR96 = 96;
  static readonly ATTR97 = 97;
  static readonly ATTR98 = 98;
  static readonly ATTR99 = 99;
  static readonly ATTR100 = 100;
  static readonly ATTR101 = 101;
  static readonly ATTR102 = 102;
  static readonly ATTR103 = 103;
  static readonly ATTR104 = 104;
  static readonly ATTR105 = 105;
  static readonly ATTR106 = 106;
  static readonly ATTR107 = 107;
  static readonly ATTR108 = 108;
  static readonly ATTR109 = 109;
  static readonly ATTR110 = 110;
  static readonly ATTR111 = 111;
  static readonly ATTR112 = 112;
  static readonly ATTR113 = 113;
  static readonly ATTR114 = 114;
  static readonly ATTR115 = 115;
  static readonly ATTR116 = 116;
  static readonly ATTR117 = 117;
  static readonly ATTR118 = 118;
  static readonly ATTR119 = 119;
  static readonly ATTR120 = 120;
  static readonly ATTR121 = 121;
  static readonly ATTR122 = 122;
  static readonly ATTR123 = 123;
  static readonly ATTR124 = 124;
  static readonly ATTR125 = 125;
  static readonly ATTR126 = 126;
  static readonly ATTR127 = 127;
  static readonly ATTR128 = 128;
  static readonly ATTR129 = 129;
  static readonly ATTR130 = 130;
  static readonly ATTR131 = 131;
  static readonly ATTR132 = 132;
  static readonly ATTR1001 = 1001;
  static readonly ATTR1002 = 1002;
  static readonly ATTR2001 = 2001;
  static readonly ATTR2002 = 2002;
  static readonly ATTR2003 = 2003;
  static readonly ATTR2004 = 2004;
  static readonly ATTR2005 = 2005;
  static readonly ATTR2006 = 2006;
  static readonly ATTR2007 = 2007;
  static readonly ATTR2008 = 2008;
  static readonly ATTR2009 = 2009;
  static readonly ATTR2010 = 2010;
  static readonly ATTR2011 = 2011;
  static readonly ATTR2012 = 2012;
  static readonly ATTR2013 = 2013;
  static readonly ATTR2014 = 2014;
  static readonly ATTR2015 = 2015;
  static readonly ATTR2016 = 2016;
  static readonly ATTR2017 = 2017;
  static readonly ATTR2018 = 2018;
  static readonly ATTR2019 = 2019;
  static readonly ATTR2020 = 2020;
  static readonly ATTR2021 = 2021;
  static readonly ATTR2022 = 2022;
  static readonly ATTR2023 = 2023;
}
