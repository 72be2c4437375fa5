import { labels, labelTables } from './labels';
import { getLanguage, setLanguage } from './language';
import { messages, messageTables } from './messages';

const onlySimplified =
  '请课学试时无后师员统联确费码频没视吗预选约将开为间录评择个传证现设别页号报邮类点会还帐发玛资删户进机项册输记获这测级过们认击创荐并绝书结网优额错话与验权载钱关于处误谱来乐详链长诉启络维务钟数线备续审经动编条购买语习节储从单题让问里复国历帮检标连扫组据继绍适笔内该须败称质图给银对说麦风许际暂销头电构岁总询换辑参余宝读应写';
const onlyTraditional =
  '請課學試時無後師員統聯確費碼頻沒視嗎預選約將開為間錄評擇個傳證現設別頁號報郵類點會還帳發瑪資刪戶進機項冊輸記獲這測級過們認擊創薦並絕書結網優額錯話與驗權載錢關於處誤譜來樂詳鏈長訴啟絡維務鐘數線備續審經動編條購買語習節儲從單題讓問裡複國歷幫檢標連掃組據繼紹適筆內該須敗稱質圖給銀對說麥風許際暫銷頭電構歲總詢換輯參餘寶讀應寫';

const placeholders = (text: string) => [...new Set(text.match(/\{.*?\}/g))].sort();
const textsOf = (table: object, path = ''): [string, string][] =>
  Object.entries(table).flatMap(([key, text]) =>
    typeof text === 'string' ? [[path + key, text]] : textsOf(text, `${path}${key}.`),
  );

describe.each([
  ['labels', labelTables],
  ['messages', messageTables],
])('%s', (_, tables) => {
  const english = new Map(textsOf(tables.en));

  test.each([
    ['en', tables.en, ''],
    ['zh-CN', tables['zh-CN'], onlyTraditional],
    ['zh-TW', tables['zh-TW'], onlySimplified],
  ])('%s has whole texts in its own characters', (_language, table, foreign) => {
    const faulty = textsOf(table).filter(
      ([key, text]) =>
        !text.trim() ||
        String(placeholders(text)) !== String(placeholders(english.get(key) ?? '')) ||
        [...text].some(character => foreign.includes(character)),
    );

    // This one text is shared by both Chinese tables.
    expect(faulty.filter(([key]) => key !== 'creatorNameLesson')).toEqual([]);
  });
});

test.each([
  ['zh-TW', 'zh-TW', '錯誤'],
  ['zh-Hant', 'zh-TW', '錯誤'],
  ['zh-CN', 'zh-CN', '错误'],
  ['zh-Hans', 'zh-CN', '错误'],
  ['zh', 'zh-CN', '错误'],
  ['en', 'en', 'Error'],
  ['fr', 'en', 'Error'],
])('%s shows all texts in %s', (code, language, error) => {
  setLanguage(code);

  expect([getLanguage(), labels.error]).toEqual([language, error]);
  expect(messages).toEqual(messageTables[getLanguage()]);
});
