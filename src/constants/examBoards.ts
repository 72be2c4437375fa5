/** Other boards that examine musicians, with their web sites. */
export const examBoards = [
  { name: 'AMEB', fullName: 'Australian Music Examinations Board', color: '#00558C', site: 'https://www.ameb.edu.au/' },
  {
    name: 'ABRSM',
    fullName: 'Associated Board of the Royal Schools of Music',
    color: '#B5121B',
    site: 'https://www.abrsm.org/en/home',
  },
  { name: 'Trinity', fullName: 'Trinity College London', color: '#1D3C6E', site: 'https://www.trinitycollege.com/' },
  {
    name: 'RCM',
    fullName: 'The Royal Conservatory of Music',
    color: '#7A1F3D',
    site: 'https://www.rcmusic.com/examinations',
  },
  { name: 'LCM', fullName: 'London College of Music', color: '#4A2E83', site: 'https://lcme.uwl.ac.uk/' },
  {
    name: 'ANZCA',
    fullName: 'Australian and New Zealand Cultural Arts',
    color: '#1F6F54',
    site: 'https://www.anzca.com.au/training/examinations',
  },
  {
    name: 'IMEB',
    fullName: 'International Music Examinations Board',
    color: '#6B3FA0',
    site: 'https://www.imeb.com.au/home.php',
  },
  {
    name: 'Yamaha',
    fullName: 'Yamaha Grade Examination System',
    color: '#4B1E78',
    site: 'https://www.yamaha-mf.or.jp/english/grade/',
  },
  {
    name: 'St Cecilia',
    fullName: 'St. Cecilia School of Music',
    color: '#8A5A00',
    site: 'https://www.st-cecilia.com.au/',
  },
  {
    name: 'AGME',
    fullName: 'Australian Guild of Music Education',
    color: '#0B6B74',
    site: 'https://www.guildmusic.edu.au/',
  },
  { name: 'CCM', fullName: '中央音乐学院', color: '#9C2A20', site: 'https://www.ccom.edu.cn/' },
  { name: 'SCM', fullName: '上海音乐学院', color: '#27508A', site: 'https://www.shcmusic.edu.cn/' },
  { name: 'CMA', fullName: '中国音乐家协会', color: '#A4501A', site: 'http://www.chnmusic.org/yykj/' },
] as const;
