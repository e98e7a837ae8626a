/** What the shared questions and notices say by themselves. */
export default {
  确定按钮: 'OK',
  '没有buff！': 'No effects',
  '勾选后,将不再提示！': "Don't ask again",
  '\n[color=#ff5b5b]（跳过新手将不获得局内奖励）[/color]':
    '\n[color=#ff5b5b](Skipping the prologue forfeits its rewards)[/color]',
  '5秒后可以操作': 'You can confirm in 5s',
  '{0}秒后可以操作': 'You can confirm in {0}s',
  '[color=#ff5b5b]该操作不可逆，请谨慎进行！[/color]': "[color=#ff5b5b]This can't be undone. Are you sure?[/color]",
};
