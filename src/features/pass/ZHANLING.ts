/** What the season's golden track is sold as. */
export class ZHANLING {
  static readonly zl_HuangjinPayId = 970;
  /** The gift that comes at once. */
  static readonly zl_Huangjingift = 970001;
}
