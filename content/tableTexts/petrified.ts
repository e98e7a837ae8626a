/**
 * Name and effect of one status, open to lookup by any string.
 */
export default { 石化: 'Petrified', '变成石头，无法行动': 'Turned to stone and unable to act' } as Record<
  string,
  string
>;
