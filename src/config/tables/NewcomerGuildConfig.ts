/** Guides, steps and stories of the newcomer guide. */
export class NewcomerGuildConfig {}
