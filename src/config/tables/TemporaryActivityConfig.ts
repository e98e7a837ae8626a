/** Permanent and timed activities, limited sign-ins and generic battle passes. */
export class TemporaryActivityConfig {}
