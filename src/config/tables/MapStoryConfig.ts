/** The scripted story of the tutorial maps. */
export class MapStoryConfig {}
