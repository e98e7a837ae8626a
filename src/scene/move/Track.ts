/** An object's straight way from one pixel to another within a time. Records are reused. */
export class Track {
  ID = 0;
  /** Key of its scene object. */
  ServerKey = '';
  /** Start, current point and end, in whole map pixels. */
  sX = 0;
  sY = 0;
  cX = 0;
  cY = 0;
  eX = 0;
  eY = 0;
  /** Duration and elapsed time in milliseconds. */
  timeLen = 0;
  timeCur = 0;

  get isOver(): boolean {
    return this.timeCur >= this.timeLen;
  }

  standAt(x: number, y: number): void {
    this.sX = this.cX = this.eX = Math.trunc(x);
    this.sY = this.cY = this.eY = Math.trunc(y);
    this.timeLen = this.timeCur = 0;
  }

  headFor(x: number, y: number, ms: number): void {
    this.sX = this.cX;
    this.sY = this.cY;
    this.eX = Math.trunc(x);
    this.eY = Math.trunc(y);
    this.timeLen = Math.max(1, ms);
    this.timeCur = 0;
  }

  advance(ms: number): void {
    this.timeCur = Math.min(this.timeLen, this.timeCur + ms);
    const share = this.timeCur / this.timeLen;
    this.cX = Math.trunc(this.sX + (this.eX - this.sX) * share);
    this.cY = Math.trunc(this.sY + (this.eY - this.sY) * share);
  }

  finish(): void {
    this.cX = this.eX;
    this.cY = this.eY;
    this.timeCur = this.timeLen;
  }
}
