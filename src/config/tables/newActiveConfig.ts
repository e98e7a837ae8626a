/** New-server activities, investments and secret-area rewards. */
export class newActiveConfig {}
