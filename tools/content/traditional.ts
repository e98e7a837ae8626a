import { ConverterFactory, Locale } from 'opencc-js';

/** The counter of animals, which is written as the adverb "only" in simplified Chinese. */
const COUNTER = /(?<=[\dX一二两三四五六七八九十几每这那哪某半]|\{\d\})只(?![有要是能会剩靠在收认])/g;

/** Hours to go: in traditional Chinese "19時48分" is a time of the day. */
const HOURS = /(?<=\{\d\}(?:\[\/color\])?)时(?=$|后|\{)/g;

/** Many texts have the comma of Latin ones, some between blanks. */
const COMMA = /(?<=\p{Script=Han}|\{\d\}) ?, ?(?=[\p{Script=Han}[])/gu;

/** Some have the narrow colon, question or exclamation mark, beside others on the same screen with the wide one. */
const MARK = /(?<=\p{Script=Han}[?!]*) ?([:?!]) *|(?<=\{\d\}) ?([:?!])(?: +|$|(?=\[))/gu;
const WIDE: Record<string, string> = { ':': '：', '?': '？', '!': '！' };

/**
 * What a conversion by characters leaves to be put right: words that players in Taiwan have others for, and characters
 * that only the game's own words decide. The conversion's own list of words is made for texts about computers.
 */
// biome-ignore format: a list
const WORDS = {
  賬: '帳', 登錄: '登入', 登陸: '登入', 用戶: '使用者', 用戶名: '使用者名稱', 激活: '啟用', 激活碼: '兌換碼',
  服務器: '伺服器', 網絡: '網路', 連接: '連線', 鏈接: '連結', 信息: '資訊', 短信: '簡訊', 數據: '資料', 加載: '載入',
  屏幕: '螢幕', 界面: '介面', 窗口: '視窗', 設置: '設定', 設置有: '設有', 默認: '預設', 保存: '儲存', 搜索: '搜尋', 文件: '檔案',
  程序: '程式', 硬件: '硬體', 字符: '字元', 字符串: '字串', 社區: '社群', 發佈: '發布', 知識產權: '智慧財產權',
  概率: '機率', 幾率: '機率', 卸載: '卸下', 傢俱: '家具', 迴流: '回流', 迴歸: '回歸', 回覆生命: '回復生命',
  巖: '岩', 克制: '剋制', 菌後: '菌后', 天后藥水: '天後藥水', 城里: '城裡', 沉鍾: '沉鐘', 修鍾: '修鐘', 抽一簽: '抽一籤',
  噼啪: '劈啪', 周禮: '週禮', 天后開: '天後開', 下游玩: '下遊玩', 斷舍離: '斷捨離', 防御: '防禦', 復制: '複製', 面包: '麵包', 面包含: '面包含', 面包括: '面包括',
  充值: '儲值', 在線: '上線', 早上好: '早安', 反饋: '回饋', 運營: '營運', 所在渠道: '所在平臺', 獲取驗證碼: '取得驗證碼', 客戶端: '用戶端',
  內存: '記憶體', 手機號: '手機號碼', 手機號碼: '手機號碼', 訪問控制: '存取控制', 客服支持: '客服支援', 系統消息: '系統訊息',
  斷開鏈接: '中斷連線', 網絡鏈接: '網路連線', 配置加載: '設定載入', 屏蔽: '封鎖', 屏蔽召喚獸: '隱藏召喚獸', 屏蔽隨從: '隱藏隨從', 系在: '繫在', 是松的: '是鬆的', 還沒幹: '還沒乾', 喂到: '餵到',
  首充: '首儲', 累充: '累儲', 連充: '連儲', 連衝祥瑞: '連儲祥瑞', 返利: '回饋', 爆率: '掉寶率', 批量: '批次', 獲取: '取得', 獲取到: '取得', 圖標: '圖示', 身份: '身分', 揹負: '背負', 低保進度: '保底進度', 初源石: '源初石',
  間內存活: '間內存活', 售罄: '售完', 快捷購買: '快速購買',
  當前: '目前', 當前面: '當前面', 當前時間段: '目前時段', 聯繫: '聯絡', 丟失: '遺失', 設備: '裝置', 標識: '識別碼', 推送: '推播', 組件: '元件',
  遊客模式: '訪客模式', 查找: '搜尋', 樣例: '範例', 創建: '建立', 正常運行: '正常運作', 性能: '效能', 文本: '文字', 郵箱: '信箱',
  網絡卡頓: '網路延遲', 網絡不給力: '網路不穩定', 計劃: '計畫', 攢滿: '集滿', 無暇: '無瑕', 一隻沒有燒壞: '一個沒有燒壞', 工會: '公會', 地圖消息: '地圖訊息', 玩家消息: '玩家訊息', 消息過多: '訊息過多',
  通過郵件: '透過郵件', 通過登錄: '透過登入', 通過公告: '透過公告', 通過許願: '透過許願', 通過同契: '透過同契',
  跳轉: '前往', 自動跳轉到: '自動前往', 跳轉界面: '切換介面', 捱打: '挨打', 掙脫黑霧的束縛: '掙脫束縛', 被黑霧腐蝕: '被侵蝕', 斷絃: '斷弦', 車伕: '車夫',
  添加裝備: '放入裝備', 添加寶石: '放入寶石', 下級效果: '下一級效果',
  洗煉: '洗練', 時間上線: '時間上限', 我過相關: '我國相關', 盡情期待: '敬請期待', 復活後在上: '復活後再上', 在出發前往: '再出發前往', 已經嘎了: '已經倒下了', 倒計時: '倒數', 皮膚: '造型', 發件人: '寄件人', '“': '「', '”': '」', '。。。': '……',
};

const convert = ConverterFactory(Locale.from.cn, Locale.to.tw, [Object.entries(WORDS)]);

/** Simplified Chinese as it is written in Taiwan. Slow to load: import it only when it is needed. */
export const toTraditional = (text: string): string =>
  convert(
    text
      .replace(COUNTER, '隻')
      .replace(HOURS, '小时')
      .replace(COMMA, '，')
      .replace(MARK, (_, afterWord?: string, afterValue?: string) => WIDE[afterWord ?? afterValue!]!),
  );
