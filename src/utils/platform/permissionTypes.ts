export type AndroidPermission =
  'WRITE_EXTERNAL_STORAGE' | 'READ_EXTERNAL_STORAGE' | 'CAMERA' | 'RECORD_AUDIO' | 'WRITE_CALENDAR' | 'READ_CALENDAR';

/** What the person answered, by permission. True alone stands for phones that give all permissions at installation. */
export type AndroidAnswers = Partial<Record<AndroidPermission, string>> | boolean;
