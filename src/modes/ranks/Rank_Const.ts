/** The rank boards, each also the position of its tab, and where the window's close button leads. */
export const Rank_Const = {
  type_rank_wg: 0,
  type_rank_mw: 1,
  type_rank_pb: 2,
  back_rank_normal: 0,
  back_rank_wg: 1,
  back_rank_mw: 2,
  back_rank_pb: 3,
} as const;
