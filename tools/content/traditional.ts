import { ConverterFactory, Locale } from 'opencc-js';

/** The counter of animals, which is written as the adverb "only" in simplified Chinese. */
const COUNTER = /(?<=[\dX一二两三四五六七八九十几每这那哪某半]|\{\d\})只(?![有要是能会剩靠在收认])/g;

/**
 * What a conversion by characters leaves to be put right: words that players in Taiwan have others for, and characters
 * that only the game's own words decide. The conversion's own list of words is made for texts about computers.
 */
// biome-ignore format: a list
const WORDS = {
  賬: '帳', 登錄: '登入', 登陸: '登入', 用戶: '使用者', 用戶名: '使用者名稱', 激活: '啟用', 激活碼: '兌換碼',
  服務器: '伺服器', 網絡: '網路', 連接: '連線', 鏈接: '連結', 信息: '資訊', 短信: '簡訊', 數據: '資料', 加載: '載入',
  屏幕: '螢幕', 界面: '介面', 窗口: '視窗', 設置: '設定', 默認: '預設', 保存: '儲存', 搜索: '搜尋', 文件: '檔案',
  程序: '程式', 硬件: '硬體', 字符: '字元', 字符串: '字串', 社區: '社群', 發佈: '發布', 知識產權: '智慧財產權',
  概率: '機率', 幾率: '機率', 卸載: '卸下', 傢俱: '家具', 迴流: '回流', 迴歸: '回歸', 回覆生命: '回復生命',
  巖: '岩', 克制: '剋制', 菌後: '菌后', 天后藥水: '天後藥水', 城里: '城裡', 沉鍾: '沉鐘', 修鍾: '修鐘', 抽一簽: '抽一籤',
  噼啪: '劈啪', 周禮: '週禮', 天后開: '天後開', 下游玩: '下遊玩', 斷舍離: '斷捨離', 防御: '防禦', 復制: '複製', 面包: '麵包', 面包含: '面包含', 面包括: '面包括',
  充值: '儲值', 在線: '上線', 早上好: '早安', 反饋: '回饋', 運營: '營運', 所在渠道: '所在平臺', 獲取驗證碼: '取得驗證碼', 客戶端: '用戶端',
  內存: '記憶體', 手機號: '手機號碼', 手機號碼: '手機號碼', 訪問控制: '存取控制', 客服支持: '客服支援', 系統消息: '系統訊息',
  屏蔽: '封鎖', 屏蔽召喚獸: '隱藏召喚獸', 屏蔽隨從: '隱藏隨從', 系在: '繫在', 是松的: '是鬆的', 還沒幹: '還沒乾', 喂到: '餵到',
  首充: '首儲', 累充: '累儲', 連充: '連儲', 連衝祥瑞: '連儲祥瑞', 返利: '回饋', 爆率: '掉寶率', 批量: '批次', 獲取: '取得', 圖標: '圖示', 身份: '身分', 揹負: '背負',
  洗煉: '洗練', 時間上線: '時間上限', 倒計時: '倒數', 發件人: '寄件人', '“': '「', '”': '」',
};

const convert = ConverterFactory(Locale.from.cn, Locale.to.tw, [Object.entries(WORDS)]);

/** Simplified Chinese as it is written in Taiwan. Slow to load: import it only when it is needed. */
export const toTraditional = (text: string): string => convert(text.replace(COUNTER, '隻'));
