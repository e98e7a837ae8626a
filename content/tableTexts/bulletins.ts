/** The bulletins of the main city, and the floating city's cards. */
export default {
  派遣委托: 'Errands',
  黑雾再临: 'The mist returns',
  '幽谷深处又亮起了灯。\n带上同伴，去看看是谁在等你。':
    'A light burns deep in the valley again.\nGather your party and see who waits.',
  '旅途还愉快吗？': 'Enjoying the trip?',
  '留下你的评价，酒馆请客。': 'Leave a review, and the tavern will treat you.',
  旅人集会: 'Meet fellow travellers',
  '攻略、同人画和第一手消息，都在官方社区。': 'Guides, fan art and the latest news are all in our community.',
};
