/** The agreements of the login screen, a paragraph an entry. Operators put their own files in place of them. */

type Document = Readonly<Record<string, string>>;

/**
 * Each key is a whole Chinese paragraph, punctuation included, so after a change of one character
 * a lookup by the old wording finds nothing. Headings need a fixed beginning on both sides, a
 * Chinese numeral with 、 in the key and a digit, full stop and space in the value, because
 * `marked` knows them by that alone. The seven sections here use up the numerals in its pattern:
 * an eighth, 八、, would stay plain in Chinese while its English `8. ` was marked, so the pattern
 * has to grow first.
 */
export const privacy: Document = {
  '我们非常重视您的个人信息和隐私。本政策说明我们会收集哪些信息、如何使用和保护这些信息，以及您可以如何管理它们。请在开始游戏之前仔细阅读。':
    'Your personal information matters to us. This policy tells you which information we collect, how we use and protect it, and how you can manage it. Please read it carefully before you play.',
  '一、我们收集的信息': '1. What we collect',
  '为了让您登录并保存游戏进度，我们会记录您的账号标识、所选择的服务器、角色名称以及游戏过程中产生的数据。':
    'To let you log in and to keep your progress, we record your account identifier, the server that you choose, the name of your character, and the data that your play produces.',
  '为了让游戏在您的设备上正常运行，我们会读取设备型号、系统版本、屏幕尺寸和网络状态。这些信息不会用来识别您的身份。':
    'To make the game run well on your device, we read its model, system version, screen size and network state. None of this is used to identify you.',
  '当您购买游戏内的商品时，付款由您所在渠道的支付服务处理。我们只会收到订单编号、金额和结果，不会接触您的银行卡信息。':
    'When you buy something in the game, the payment service of your store handles the payment. We only receive the order number, the amount and the result, never your card details.',
  '根据法律法规的要求，您可能需要完成实名认证。您提交的姓名和证件号码仅用于认证，不会在游戏中显示。':
    'The law may require you to verify your real name. The name and identity number that you enter are used for that check only and never shown in the game.',
  '二、我们如何使用信息': '2. How we use it',
  '我们使用上述信息来提供和改进游戏服务、保障账号安全、处理您反馈的问题，以及防止作弊和其他破坏公平的行为。':
    'We use this information to provide and improve the game, to keep accounts safe, to answer your reports, and to prevent cheating and other unfair behaviour.',
  '未经您的同意，我们不会把您的个人信息用于本政策没有说明的用途，也不会向您推送与游戏无关的广告。':
    'Without your consent we use your personal information for no purpose that this policy does not name, and we send you no advertising that has nothing to do with the game.',
  '三、信息的共享': '3. Who else sees it',
  '您的角色名称、等级、阵容和排行成绩会展示给同一服务器的其他玩家。您在聊天频道中发送的内容对该频道的玩家可见。':
    'Other players on your server can see the name, level, line-up and rankings of your character. What you write in a chat channel is visible to the players of that channel.',
  '我们只会与为游戏提供登录、支付和客服支持的合作方共享完成服务所必需的信息，并要求他们以同样的标准保护这些信息。':
    'We share only what is needed with the partners that provide login, payment and customer support for the game, and we require them to protect it to the same standard.',
  '除法律法规另有规定外，我们不会向任何其他第三方提供您的个人信息。':
    'Unless the law requires it, we give your personal information to no other third party.',
  '四、信息的保存与保护': '4. How we keep it safe',
  '您的信息保存在运营方的服务器上，保存期限以实现本政策所述目的所必需的时间为限。账号注销后，我们会删除您的个人信息或将其匿名化。':
    'Your information is kept on the servers of the operator, and only for as long as the purposes of this policy need it. Once an account has been closed, we delete your personal information or make it anonymous.',
  '我们使用加密传输、访问控制等措施来防止信息被泄露、篡改或丢失。如果发生安全事件，我们会及时通知您。':
    'We use encrypted connections, access control and other measures against leaks, changes and loss. Should a security incident happen, we will tell you without delay.',
  '五、您的权利': '5. Your rights',
  '您可以在游戏中查看和修改角色名称等信息，也可以随时通过登录界面提交账号注销申请，或者联系客服查询、更正和删除您的个人信息。':
    'You can see and change information such as the name of your character in the game. At any time you can ask to close your account on the login screen, or contact customer support to see, correct or delete your personal information.',
  '您可以在设备的系统设置中关闭已经授予的权限。关闭之后，相应的功能可能无法使用，但不会影响游戏的其他部分。':
    'You can take back permissions in the system settings of your device. The features that need them may then stop working; the rest of the game is not affected.',
  '六、未成年人保护': '6. Protection of minors',
  '如果您未满十八周岁，请在监护人的陪同下阅读本政策，并在征得监护人同意之后使用我们的服务。':
    'If you are under eighteen, please read this policy together with your guardian, and use our services only with their consent.',
  '未成年玩家的游戏时间和消费金额会受到限制。监护人如果对未成年人的个人信息有疑问，可以随时与我们联系。':
    'Playing time and spending of minors are limited. Guardians who have questions about the personal information of a minor can contact us at any time.',
  '七、政策的更新': '7. Changes of this policy',
  '我们可能会适时更新本政策。发生重要变更时，我们会在您登录时再次征求您的同意。':
    'We may update this policy from time to time. When something important changes, we will ask for your consent again when you log in.',
};

/**
 * The numbering starts again at 一, which does no harm because the whole heading is the key: 一、账号
 * and 一、我们收集的信息 stay two entries when the documents are merged. A paragraph worded exactly as in
 * `privacy` would share one key with it, and the translation given here would replace the other in
 * the default export. Figures are written out in both languages, such as 六十天 and sixty days, and
 * nothing compares them, so change key and value together. Minors are treated here and in section
 * six of `privacy`; keep the two in agreement.
 */
export const agreement: Document = {
  '欢迎来到游戏世界。本协议是您与游戏运营方之间关于使用游戏服务的约定。勾选同意并进入游戏，即表示您已经阅读并接受本协议的全部内容。':
    'Welcome to the game. This agreement is made between you and the operator of the game about your use of its services. By ticking the box and entering the game you confirm that you have read and accept all of it.',
  '一、账号': '1. Your account',
  '您需要使用账号登录游戏。请妥善保管账号和密码，不要把它们转借、出售或者告诉他人。因您保管不善造成的损失由您自行承担。':
    'You need an account to play. Please keep its name and password safe, and do not lend, sell or tell them to anybody. Losses that come from careless keeping are your own.',
  '如果您发现账号被他人使用，请立即联系客服。在核实您的身份之后，我们会协助您找回账号。':
    'If you find that somebody else uses your account, contact customer support at once. After checking that you are its owner, we will help you to get it back.',
  '二、游戏内容与虚拟物品': '2. Game content and virtual items',
  '游戏中的角色、装备、货币等虚拟物品是游戏服务的一部分。您可以在游戏规则允许的范围内使用它们，但不能将它们兑换成现实货币。':
    'Characters, equipment, currencies and other virtual items are part of the game service. You may use them as the rules of the game allow, but you cannot exchange them for real money.',
  '抽取类玩法的概率会在对应界面中公示。请根据自己的经济能力理性消费。':
    'The odds of all draws are shown on their screens. Please spend with care and within your means.',
  '我们可能会为了游戏平衡调整角色、装备和活动的数值，并通过公告提前告知您。':
    'For the balance of the game we may change the figures of characters, equipment and events. We will announce such changes in advance.',
  '三、玩家行为规范': '3. Rules of conduct',
  '请友善对待其他玩家。不得发布违法、侮辱、骚扰他人或者泄露他人隐私的内容，也不得冒充运营方工作人员。':
    'Be kind to other players. Do not post anything that is illegal, insulting or harassing or that exposes the private life of others, and do not pretend to be staff of the operator.',
  '不得使用外挂、脚本、修改器或者利用程序漏洞获取不正当的利益。发现漏洞时，请向客服反馈，我们会给予奖励。':
    'Do not use cheats, scripts or modified clients, and do not take advantage of errors in the game. If you find an error, report it to customer support and we will reward you.',
  '对于违反规范的行为，我们会根据情节轻重采取警告、禁言、扣除不当所得、限制登录直至封停账号的措施，并告知您原因。':
    'Depending on how serious a violation is, we may warn you, mute you, take back unfair gains, restrict your login or close the account, and we will tell you why.',
  '四、服务的变更与中断': '4. Changes and interruptions',
  '我们会定期停机维护，并提前发布公告。因不可抗力、网络故障或者紧急修复造成的中断，我们会尽快恢复服务。':
    'The servers go down for regular maintenance, which we announce in advance. After interruptions by force majeure, network failures or urgent repairs we will restore the service as soon as we can.',
  '如果我们决定停止运营，会至少提前六十天公告，并说明尚未使用的付费货币如何处理。':
    'Should we decide to end the game, we will announce it at least sixty days before, together with what happens to paid currency that has not been used.',
  '五、知识产权': '5. Intellectual property',
  '游戏中的文字、图像、音乐、程序和商标归运营方或者相应的权利人所有。您可以录制和分享自己的游戏过程，但不得用于商业用途。':
    'Texts, pictures, music, programs and trademarks of the game belong to the operator or to their owners. You may record and share your own play, but not for commercial purposes.',
  '六、健康游戏': '6. Healthy play',
  '请合理安排游戏时间，注意休息。未成年玩家应当遵守法律规定的游戏时段，并在监护人的指导下进行游戏和消费。':
    'Plan your playing time sensibly and take breaks. Minors have to keep to the hours that the law allows, and should play and spend under the guidance of their guardians.',
  '七、争议解决': '7. Disputes',
  '因本协议产生的争议，我们会首先与您友好协商。协商不成的，任何一方都可以向运营方所在地有管辖权的法院提起诉讼。':
    'We will first try to settle any dispute about this agreement with you in good faith. If that fails, either side may turn to the competent court at the seat of the operator.',
};

/**
 * Merged last, so its translation wins over the other two documents if a paragraph is ever worded
 * the same. The curly quotation marks around 账号注销 belong to the key; with straight ones it would
 * be a different key and the lookup would miss. The English repeats the quoted words as “Close
 * account”, so a change of that term touches both sides. The term of fifteen working days likewise
 * stands once in the key and once in the value. Its three headings follow the same numbering as
 * the longer documents and are marked in the same way.
 */
export const deletion: Document = {
  '如果您不再需要游戏账号，可以申请注销并删除与它有关的数据。':
    'If you no longer need your game account, you can ask us to close it and to delete the data that belong to it.',
  '一、如何申请': '1. How to ask for it',
  '请在游戏内的设置界面联系客服，选择“账号注销”，并提供您的账号标识和角色名称。':
    'Contact customer support in the settings of the game, choose “Close account”, and give your account identifier and the name of your character.',
  '为了保护您的账号，客服会核实您的身份，处理申请最多需要十五个工作日。':
    'To protect your account, customer support will check that you are its owner. Requests take up to fifteen working days.',
  '二、注销之前': '2. Before you go',
  '请先使用账号中剩余的付费货币，并确认没有未完成的订单。注销之后，角色、装备、货币和所有进度都无法恢复。':
    'Use up the paid currency that is left on the account, and make sure that no order is open. Once the account is closed, your characters, equipment, currencies and all progress cannot be restored.',
  '三、注销之后': '3. After that',
  '我们会删除您的个人信息。法律法规要求保留的交易记录会在规定的期限之后删除。':
    'We delete your personal information. Records of purchases that the law requires us to keep are deleted when their term has ended.',
};

/** A paragraph as it stands in the texts that may have colours: headings stand out. */
export const marked = (text: string): string =>
  /^(?:[一二三四五六七]、|\d\. )/.test(text) ? `[size=26][color=#8a3a14][b]${text}[/b][/color][/size]` : text;

/**
 * The plain pairs of all three documents in one new object; the exported documents themselves stay
 * unchanged and can still be used one by one. Where a key occurs twice the later spread wins, in
 * the order privacy, agreement, deletion. It is kept apart from the default export because the
 * marked pairs are computed from it: each pair is read once in its plain form, so no heading is
 * wrapped twice. A new document has to be spread in here to reach the default export in either
 * form.
 */
const all = { ...privacy, ...agreement, ...deletion };
/**
 * Offers each heading under two keys, plain and with its colour tags, so that both spellings find
 * a translation in the matching form. 一、账号 gives `1. Your account`, and
 * `[size=26][color=#8a3a14][b]一、账号[/b][/color][/size]` gives the English inside the same tags. Key
 * and value are tested separately by `marked`, so a heading must be recognisable in both
 * languages, or only one side gets tags. For other paragraphs `marked` returns the text as it is,
 * and the second spread merely writes the same pair again. The seventeen headings therefore add
 * seventeen entries.
 */
export default {
  ...all,
  ...Object.fromEntries(Object.entries(all).map(([source, english]) => [marked(source), marked(english)])),
} as Record<string, string>;
