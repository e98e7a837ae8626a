/**
 * Actors and effects by style or id:
 *   st_<id>             milliseconds of one pass through the frames
 *   st_x_<id>, st_y_<id>  drawing offsets in pixels
 *   topy_<style>        height at which an actor carries its bars and bubbles, above its feet (negative)
 * What isn't here takes the client's own values; the plain human body has none.
 */
export default {
  st_1000: 800,
};
