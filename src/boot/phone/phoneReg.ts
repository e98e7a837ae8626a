declare module '@/core/registry' {
  interface Registry {
    phoneReg: typeof phoneReg;
  }
}

/** Sends accounts without a phone number to the shell's binding screen before they recharge or open their mail. */
export declare class phoneReg {
  static readonly I: phoneReg;
  static USE_REG_PHONE_COST: boolean;
  static BAN_RELEASE_PHONE: boolean;
  COST_WITH_PHONE: boolean;
  MAIL_WITH_PHONE: boolean;
  IS_MASTER: boolean;
  /** The gate before a recharge. */
  ablePhoneReg(): boolean;
  isPhoneRegPay(): void;
  runPhoneRegPay(): void;
  /** The gate before mail; `runPhoneRegistMail` is the prompt when it is closed. */
  isPhoneRegistMail(): boolean;
  runPhoneRegistMail(): void;
  /** The main city was entered: the next press warns again. */
  resettoMail(): void;
  resetNEW(): void;
  isMaster(): boolean;
  runReleasePhone(): void;
}
