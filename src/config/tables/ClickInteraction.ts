/** What a character says when the exchange and pay tabs are tapped. */
export class ClickInteraction {}
