/** The making of a role. */
export default {
  选择你的主角: 'Choose Your Hero',
  男主角: 'Hero',
  女主角: 'Heroine',
  '我的名字是……': 'My name is…',
  '名字含有非法字符！请重新输入': 'Letters and digits only: no spaces, no other marks.',
  '该名字带有敏感内容！请重新输入': 'The name contains a word that is not allowed.',
  名字里不能有空格和标点: 'Names have no spaces or punctuation',
  请先输入您的名字: 'Please enter your name first',
  '名字含有过滤字，无法创建！': 'A name cannot have spaces',
  确认名字: 'Confirm Name',
  '从此刻起，世界将记住你的名字': 'From now on the world will know your name',
  再想想: 'Back',
} as Record<string, string>;
