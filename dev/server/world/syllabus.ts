/*
 * Builds the whole list of exam pieces once, when the module loads, and answers questions about
 * it. Each instrument gets its own entries from a shared repertoire, with id and grade worked out
 * from the position there. The lookups search this one array, while the naming functions turn its
 * ids and texts into a single language. Instrument ids count from 1 and grade ids from 0, so the
 * two are turned into array indexes differently.
 */
import { grades, instrumentNames, musicTypes } from './reference';
import { inLang, type Lang, type Texts } from './texts';

/** A piece that can be played in an exam. */
export type SyllabusPiece = {
  id: number;
  /**
   * Position in `instrumentNames` plus 1, so reordering the names there would move pieces to other
   * instruments.
   */
  instrumentId: number;
  /**
   * Index into `grades`, where 0 is a real grade and not a missing one.
   */
  gradeId: number;
  /**
   * Also the key into `repertoire`, so a new type needs a list there before an instrument can use
   * it.
   */
  musicTypeId: number;
  name: Texts;
  composer: Texts;
};

/**
 * Fills all three languages with the same text, for names that are not translated.
 */
const plain = (text: string): Texts => [text, text, text];

/** Two pieces for each grade, the easiest first. */
// prettier-ignore
const repertoire: Record<number, [composer: string | Texts, name: string | Texts][]> = {
  1: [
    ['Türk', 'Youthful Joy'], ['Gurlitt', 'Morning Greeting'], ['Petzold', 'Minuet in G major'], ['L. Mozart', 'Bourrée in E minor'], ['Schumann', 'Melody'],
    ['Purcell', 'Rigaudon'], ['Clementi', 'Sonatina in C major, Op. 36 No. 1'], ['Schumann', 'The Happy Farmer'], ['Burgmüller', 'Arabesque'], ['Kuhlau', 'Sonatina in G major, Op. 55 No. 2'],
    ['Beethoven', 'Für Elise'], ['Gossec', 'Gavotte'], ['Tchaikovsky', 'Sweet Dream'], ['Handel', 'Sonata in F major: Allegro'], ['Mozart', 'Sonata in C major, K. 545: Allegro'],
    ['Grieg', 'Arietta'], ['Chopin', 'Nocturne in E flat major, Op. 9 No. 2'], ['J. S. Bach', 'Partita No. 3: Gigue'], ['Debussy', 'Clair de lune'], ['Brahms', 'Intermezzo in A major, Op. 118 No. 2'],
    ['Schubert', 'Impromptu in G flat major'], ['Liszt', 'Consolation No. 3'], ['Ravel', 'Pavane'], ['Fauré', 'Après un rêve'], ['J. S. Bach', 'Chaconne in D minor'], ['Chopin', 'Ballade No. 1 in G minor'],
  ],
  2: [
    ['Traditional', 'Hot Cross Buns'], ['Pierpont', 'Jingle Bells'], ['Traditional', 'Auld Lang Syne'], ['Foster', 'Oh! Susanna'], ['Newton', 'Amazing Grace'],
    ['Traditional', 'When the Saints Go Marching In'], ['Traditional', 'Scarborough Fair'], ['Paterson', 'Waltzing Matilda'], ['Traditional', 'Greensleeves'], ['Traditional', 'Loch Lomond'],
    ['Liliʻuokalani', 'Aloha ʻOe'], ['Traditional', 'Danny Boy'], ['Traditional', 'Shenandoah'], ['Foster', 'Beautiful Dreamer'], ['di Capua', 'O sole mio'],
    ['Yradier', 'La Paloma'], ['Joplin', 'The Entertainer'], ['Traditional', 'Deep River'], ['Joplin', 'Maple Leaf Rag'], ['Handy', 'St. Louis Blues'],
    ['Joplin', 'Solace'], ['Albéniz', 'Tango in D'], ['Joplin', 'Magnetic Rag'], ['Nazareth', 'Odeon'], ['Joplin', 'Bethena'], ['Gottschalk', 'The Banjo'],
  ],
  3: [
    ['Two Tigers', '两只老虎', '兩隻老虎'], ['Jasmine Flower', '茉莉花', '茉莉花'], ['Fengyang Flower Drum', '凤阳花鼓', '鳳陽花鼓'], ['Lady Meng Jiang', '孟姜女', '孟姜女'], ['Purple Bamboo Melody', '紫竹调', '紫竹調'],
    ['Kangding Love Song', '康定情歌', '康定情歌'], ['Flowing Stream', '小河淌水', '小河淌水'], ['Bright Moon Tonight', '良宵', '良宵'], ['Spring on the Western Lake', '西湖春', '西湖春'], ['Fishing Song', '渔歌', '漁歌'],
    ['Joyful Harvest', '丰收', '豐收'], ['Singing of the Birds', '空山鸟语', '空山鳥語'], ['Fisherman’s Song at Dusk', '渔舟唱晚', '漁舟唱晚'], ['Autumn Moon over the Calm Lake', '平湖秋月', '平湖秋月'], ['Horse Racing', '赛马', '賽馬'],
    ['Moon Reflected in the Second Spring', '二泉映月', '二泉映月'], ['High Mountains, Flowing Water', '高山流水', '高山流水'], ['Colourful Clouds Chasing the Moon', '彩云追月', '彩雲追月'], ['Moonlight on the Spring River', '春江花月夜', '春江花月夜'], ['Dance of the Yao People', '瑶族舞曲', '瑤族舞曲'],
    ['Ambush from Ten Sides', '十面埋伏', '十面埋伏'], ['Guangling San', '广陵散', '廣陵散'], ['River Water', '江河水', '江河水'], ['Night on the Grassland', '草原之夜', '草原之夜'], ['Three Variations on Plum Blossom', '梅花三弄', '梅花三弄'], ['Wild Geese on the Sandbank', '平沙落雁', '平沙落雁'],
  ].map(name => [['Traditional', '传统乐曲', '傳統樂曲'], name as unknown as Texts]),
};

/**
 * Compared with the first text of each instrument name, so the spelling has to match exactly.
 */
const chineseInstruments = ['Guzheng', 'Erhu'];
/**
 * With 26 pieces in each list this gives 13 grades, 0 to 12. Another value would regrade the whole
 * repertoire.
 */
const PIECES_EACH = 2;

const pieces: SyllabusPiece[] = instrumentNames.flatMap(([instrument], place) => {
  // The Chinese instruments have no pieces of type 1. The order here is also the order in which
  // the pieces of an instrument are listed.
  const types = chineseInstruments.includes(instrument) ? [3, 2] : [1, 2, 3];
  // The third instrument, type 2, order 5 gives id 3 * 1000 + 2 * 100 + 5 = 3205 and grade floor(5
  // / 2) = 2. Ids stay unique while types are below 10 and no list has more than 100 pieces. A
  // piece inserted in the middle shifts the ids and grades of all that follow it in its list.
  return types.flatMap(musicTypeId =>
    repertoire[musicTypeId].map(([composer, name], order) => ({
      id: (place + 1) * 1000 + musicTypeId * 100 + order,
      instrumentId: place + 1,
      gradeId: Math.floor(order / PIECES_EACH),
      musicTypeId,
      name: typeof name === 'string' ? plain(name) : name,
      composer: typeof composer === 'string' ? plain(composer) : composer,
    })),
  );
});

/**
 * A missing or zero instrument or type matches everything. A missing grade does not: `findPieces`
 * takes it as grade 0, which covers all grades only together with `above`.
 */
type Place = { instrumentId?: number; gradeId?: number; musicTypeId?: number };

/** The pieces of some place in the syllabus, also `above` its grade. */
export const findPieces = ({ instrumentId, gradeId = 0, musicTypeId }: Place, above = false) =>
  pieces.filter(
    piece =>
      (!instrumentId || piece.instrumentId === instrumentId) &&
      (!musicTypeId || piece.musicTypeId === musicTypeId) &&
      (above ? piece.gradeId >= gradeId : piece.gradeId === gradeId),
  );
/**
 * The same array that the lookups use, not a copy, so sorting or changing it would change their
 * results too.
 */
export const allPieces = pieces;
/**
 * Undefined for an unknown id, which the caller has to handle.
 */
export const pieceBy = (id: number) => pieces.find(piece => piece.id === id);

/**
 * Keeps the order of `musicTypes` and drops types without a piece for the instrument, so an
 * unknown instrument gives an empty list.
 */
export const musicTypesOf = (instrumentId: number, lang: Lang) =>
  musicTypes(lang).filter(({ id }) =>
    pieces.some(piece => piece.instrumentId === instrumentId && piece.musicTypeId === id),
  );

/**
 * An id outside the list gives an empty name instead of an error.
 */
export const gradeName = (gradeId: number, lang: Lang) => grades(lang)[gradeId]?.gradeName ?? '';
/**
 * Ids start at 1, hence the subtraction. Id 0 looks up index -1, finds nothing and ends as an
 * empty name.
 */
export const instrumentName = (instrumentId: number, lang: Lang) =>
  inLang(lang, instrumentNames[instrumentId - 1] ?? plain(''));
/**
 * Gives for example "Schumann: Melody".
 */
export const titleOf = ({ composer, name }: SyllabusPiece, lang: Lang) =>
  `${inLang(lang, composer)}: ${inLang(lang, name)}`;
