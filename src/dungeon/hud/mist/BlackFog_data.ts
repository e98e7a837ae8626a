export type MistMessage = Partial<Record<'time' | 'max_time' | 'hurt_state' | 'time_state', number | string | boolean>>;

/** The last state of the black mist that the server has told. */
export class BlackFog_data {
  private mTime = 0;
  private maxTime = 0;
  private hurtState = false;
  private timeState = false;

  /** Members that the message lacks keep their value. */
  update({ time, max_time, hurt_state, time_state }: MistMessage): void {
    if (time !== undefined) this.mTime = Number(time) || 0;
    if (max_time !== undefined) this.maxTime = Number(max_time) || 0;
    if (hurt_state !== undefined) this.hurtState = !!Number(hurt_state);
    if (time_state !== undefined) this.timeState = !!Number(time_state);
  }

  clear(): void {
    this.update({ time: 0, max_time: 0, hurt_state: 0, time_state: 0 });
  }

  stopTime(): void {
    this.timeState = false;
  }

  getTime(): number {
    return this.mTime;
  }

  getMaxTime(): number {
    return this.maxTime;
  }

  getHurtState(): boolean {
    return this.hurtState;
  }

  getTimeState(): boolean {
    return this.timeState;
  }
}
