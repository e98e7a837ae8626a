/** Reasons for which the sample server refuses a request. */
export default {
  请求无效: 'Invalid request',
  道具不足: 'Not enough items',
} as Record<string, string>;
