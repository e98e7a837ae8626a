/** A building on the street. */
export class HouseBagData {
  /** Its id in the bag. */
  id = 0;
  squX = 0;
  squY = 0;
  /** The place at which it was saved. */
  squX_doc = 0;
  squY_doc = 0;
  /** The building leaves with the refresh that is under way. */
  w_del = true;
  /** It overlaps another building of its layer. */
  collideing = false;
  /** Put there since the last save. */
  isTemp = false;
  /** It stands where it was saved. */
  isSave = false;
  jzsx_x1_type = 0;
  jzsx_x2_layer = 0;
  /** Width and height in squares. */
  jzfg_row = 0;
  jzfg_col = 0;
  icon = 0;
  entry = 0;

  reset(): void {
    this.id = this.squX = this.squY = this.squX_doc = this.squY_doc = 0;
    this.w_del = true;
    this.collideing = this.isTemp = this.isSave = false;
  }

  /** It was saved at that square. */
  settle(squX: number, squY: number): void {
    this.squX = this.squX_doc = squX;
    this.squY = this.squY_doc = squY;
    this.isSave = true;
    this.isTemp = this.w_del = false;
  }

  getPos_for12482(): [squX: number, squY: number] {
    return [this.squX, this.squY];
  }
}
