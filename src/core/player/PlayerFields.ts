/** What the server reports about the player and nothing here reads; all are numbers and begin at 0. */
// biome-ignore format: many short names
const CARRIED = [
  'sceneid', 'x', 'y', 'clothtid', 'swordid', 'horseid', 'shildid', 'headid', 'groupid', 'group', 'title', 'pk',
  'minac', 'maxac', 'minmac', 'maxmac', 'mindc', 'maxdc', 'maxdc_delta', 'minmc', 'maxmc', 'minsc', 'maxsc', 'mindef',
  'maxdef', 'maxdef_base', 'maxdef_delta', 'blood', 'blood_base', 'blood_delta', 'huihun_base', 'huihun_delta',
  'ignore_attack_base', 'ignore_attack_delta', 'liehuo', 'liehuo_hurt', 'maxhp_delta', 'mp_ext', 'accurate', 'lucky',
  'soul', 'bgold', 'bingot', 'minNohurt', 'maxNohurt', 'totem', 'min_noattack', 'max_noattack', 'min_dddef',
  'max_dddef', 'lukydef', 'brave', 'power', 'honour', 'factioncontribution', 'lianyaolevel', 'experience',
  'achievement', 'ring_debris', 'diamond_debris', 'gem_debris', 'blood_debris', 'forcesoul', 'fairy_magic', '_zhanli',
  'vigour', 'skill_fw', 'crit_hurt', 'crit_hurt_base', 'crit_hurt_delta', 'crit_base', 'crit_delta', 'skill_point',
  'buy_point_times', 'book', 'subpct', 'rexrate', 'zhanfalevel', 'total_gem_level', 'mincradam', 'maxcradam',
  'dodgerate', 'ignore_avoidhurt', 'sunderarmor', 'mcmethods', 'castlescore', 'fruit_debris', 'soul_debris',
  'qi_wu_ji_fen', 'qi_wu_jin_hua', 'dragon_bless', 'extra_power_cut', 'marry_ring_debris', 'good_luck_clothes',
  'good_luck_sword', 'good_luck_wing', 'marry_sword', 'value_101', 'value_102', 'value_103', 'value_104', 'value_105',
  'gongxun', 'kill_time', 'broadcast_intervaltime', 'pay_ingot_day', 'use_ingot_day', 'off_line', 'hefu_time',
  'gonghui_gongxian', 'gonghui_jungong', 'room_id', 'gz_jifen', 'baoku', 'mogai_jieshu', 'old_jieshu',
  'attack_per', 'def_per', 'hp_per', 'bl_per', 'attack_speed_per', 'huihun', 'skillhurt_per', 'myhurt_per', 'dam',
  'gw_dam', 'hurt_fantan', 'ignore_attack', 'ignore_attack_per', 'speed_per', 'shanbi', 'mingzhong', 'pk_hurt',
  'gwdam_per', 'pethurt_per', 'mabi_per', 'mabimianyi_per', 'suck_per', 'fssuck_per', 'bd_rj', 'bd_xxzr', 'bd_shqh',
  'break_per', 'wq_per', 'yf_per', 'jz_per', 'sz_per', 'xl_per', 'xz_per', 'tk_per', 'xf_per', 'sb_gjgl', 'shuangbao',
  'chetui', 'view_black_range', 'door_show', 'shijian_all_show', 'chatport',
] as const;

type Carried = { [K in (typeof CARRIED)[number]]: number };

const CarriedFields = class {
  constructor() {
    for (const name of CARRIED) (this as unknown as Carried)[name] = 0;
  }
} as unknown as new () => Carried;

/** The fields of the player's record with their defaults. A message fills the lower-case ones by name. */
export class PlayerFields extends CarriedFields {
  guid = 0;
  /** What rank rows, binding dialogs and role reports name the player by. */
  roleid = 0;
  name = '';
  original_name = '';
  sex = 0;
  job = 0;
  server = 0;

  level = 0;
  /** Second and third level scales of equipment requirements; the first is `level`. */
  zslevel = 0;
  max_jieshu = 0;
  chengshenlevel = 0;
  exp = 0;
  /** Experience at which the next level begins. */
  needexp = 0;
  /** Experience just gained. */
  addexp = 0;
  /** Combat power. */
  fight = 0;

  gold = 0;
  ingot = 0;
  diamond = 0;
  /** Counts of the digital currencies by key; a missing key is 0. */
  shuzi_huobi: Record<string, number> = {};
  /** Free premium currency earned, and what of it was collected. */
  yb = 0;
  yb_hasget = 0;

  /** Total paid; 0 means never. */
  pay_ingot = 0;
  pay_ingot_real = 0;
  pay_ingot_zxfl = 0;
  login_day = 0;
  /** Days since registration. */
  day_reg = 0;
  /** Registration and opening of the server, in milliseconds of server time. */
  time_reg = 0;
  open_time = 0;
  /** The server clock in milliseconds; advances by itself. */
  server_time = 0;

  gonghui_id = 0;
  gonghui_name = '';
  /** Post in the guild; only post 2 can impeach. */
  gonghui_pos = 0;
  faction = '';
  factionclass = -1;

  hp = 0;
  maxhp = 0;
  mp = 0;
  maxmp = 0;
  shield = 0;
  /** The two followers on the map, with their energy. */
  zhiyuan_robot_id_2 = 0;
  zhiyuan_mp_2 = 0;
  zhiyuan_maxmp_2 = 0;
  zhiyuan_robot_id_3 = 0;
  zhiyuan_mp_3 = 0;
  zhiyuan_maxmp_3 = 0;
  /** Least milliseconds between two attacks. */
  attack_speed = 0;
  maxdc_base = 0;
  maxhp_base = 0;
  /** Percentage that scales the numbers in skill texts. */
  beilv_per = 0;
  /** Added chance to capture, in hundredths of a percent. */
  catch_per = 0;
  /** Weapon and armour styles of the player's actor. */
  dc_style = 0;
  def_style = 0;
  /** Weapon skin worn, as the text of its id. */
  swordid_f = '';

  /** Dungeon stamina and its cap. */
  dxc_tili = 0;
  max_dxc_tili = 0;
  tili_check_cishu = 0;
  /** Revives left in the dungeon. */
  dxc_relife = 0;
  /** 0 until the plot of the first death has played. */
  first_die = 1;
  /** 1 while frozen in battle. */
  freeze = 0;
  /** 1 while the ultimate skill runs. */
  skill_fight = 0;
  /** Above 0: monsters show no health bars. */
  cant_see_hpbar = 0;
  heiwu_time = 0;
  heiwu_time_per = 0;
  /** Above 0: the fog covers, or reveals, the whole map. */
  map_all_hide = 0;
  map_all_show = 0;
  /** 1 or more: the minimap marks these kinds of objects. */
  re_jyg_show = 0;
  re_sl_show = 0;
  re_bx_show = 0;
  re_mp_show = 0;
  re_hp_show = 0;
  re_yuyan_show = 0;
  xjl_found = 0;
  max_pet_num = 0;
  item_rec_mp_2_hp = 0;
  js18_re_item = -1;
  /** Above 0: skills of the player, the follower, the assistants are disabled. */
  skill_no = 0;
  skill_no_suicong = 0;
  skill_no_zhuzhan = 0;

  shilianta_energy = 0;
  shilianta_maxEnergy = 0;
  wjsl_energy = 0;
  wjsl_cfd = 0;
  wjsl_cfd_temp = 0;
  wjsl_cfd_temp_kill = 0;
  shenyuan_highest = 0;
  /** Campaign chapter reached. */
  chapter = 0;
  zhanyi_juben2_id = 0;
  zhanyi_win_1 = 0;
  new_xinshou = 0;
  mwjx_status = 0;
  mowang_equip_open = -1;
  mowang_equip_2_open = -1;
  ronglu_equip_open = -1;
  taozhuangjianyi = 0;
  qingdian_first = 1;
  isLongwang = false;
  cjdlw = -1;
  pingjia = -1;

  violent_per = 0;
  violent_per_ew = 0;
  crit_hurt_ew = 0;
  skill_per_ew = 0;
  attack_ew = 0;
  def_ew = 0;
  attack_per_ew = 0;
  attack_speed_per_ew = 0;

  /** Address of the chat server. */
  chatip: string | null = null;

  old_fight = -1;
  old_violentper = 0;
  _upTimerId = -1;
  nowalk_time = 0;
  online_pass = 0;
  _time = 0;
}
