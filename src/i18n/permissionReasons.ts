/** What the phone says when it asks for a permission for the app. Built into the app by its configuration. */
export const permissionReasons = {
  en: {
    camera:
      'LUMARIS uses the camera for video lessons, to record your performances, to take photos and to scan QR codes.',
    microphone:
      'LUMARIS uses the microphone so that others hear you in lessons and calls, and to record your performances.',
    photos: 'LUMARIS lets you choose photos and videos for your profile, your lessons and your exams.',
    savePhotos: 'LUMARIS saves pictures and videos to your albums when you ask for it.',
    calendar: 'LUMARIS adds your lessons to your calendar when you ask for it.',
    tracking: 'LUMARIS uses this only to sign you in with Facebook.',
  },
  'zh-Hans': {
    camera: '上视频课、录制演奏、拍照和扫描二维码时，露玛需要使用相机。',
    microphone: '上课和通话时让对方听到您的声音，以及录制演奏时，露玛需要使用麦克风。',
    photos: '为个人资料、课程和考试选择照片和视频时，露玛需要使用相册。',
    savePhotos: '当您选择保存时，露玛会把图片和视频存入您的相册。',
    calendar: '当您选择添加时，露玛会把您的课程加入日历。',
    tracking: '仅用于通过Facebook登录露玛。',
  },
  'zh-Hant': {
    camera: '上視頻課、錄製演奏、拍照和掃描二維碼時，露瑪需要使用相機。',
    microphone: '上課和通話時讓對方聽到您的聲音，以及錄製演奏時，露瑪需要使用麥克風。',
    photos: '為個人資料、課程和考試選擇照片和視頻時，露瑪需要使用相冊。',
    savePhotos: '當您選擇儲存時，露瑪會把圖片和視頻存入您的相冊。',
    calendar: '當您選擇添加時，露瑪會把您的課程加入日曆。',
    tracking: '僅用於通過Facebook登錄露瑪。',
  },
} as const;
