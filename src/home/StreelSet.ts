// TODO(home): a stand-in with only what other features need so far.
/** Constants of the street. */
export class StreelSet {
  /** The `type` of 12482 that saves the buildings. */
  static readonly TYPE_12482_JZ = 3;
}
