import { DatedPassData } from './DatedPassData';

// The passes of the events that share one state (12593): each has tables and dates of its own.

export class FuWengZhanlingData extends DatedPassData {
  static readonly I = new FuWengZhanlingData();
}

export class SandsZhanlingData extends DatedPassData {
  static readonly I = new SandsZhanlingData();
}

export class LingJianZhanlingData extends DatedPassData {
  static readonly I = new LingJianZhanlingData();
}

export class XingHongZhanlingData extends DatedPassData {
  static readonly I = new XingHongZhanlingData();
}
