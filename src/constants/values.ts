/** Texts that the server and the phone's services understand. */
export const STRING = {
  TOKEN: 'token',
  PAYPAL_URL_SCHEME: 'com.farnlow.tovanixmobile.payments',
  ALIPAY_URL_SCHEME: 'com.farnlow.tovanixmobile.alipay',
  DEEPLINK_URL_SCHEME: 'lumarisapp',
  EXAM_STATUS: { SI: 'SI', SC: 'SC', RW: 'RW', MI: 'MI', MC: 'MC', EA: 'EA' },
  EXAM_TYPE: {
    CURRENT: 'currentExams',
    REWORK: 'reworkExams',
    APPEAL: 'appealExams',
    COMPLETED: 'completedExams',
    OPEN: 'openExams',
    SUBMITTED: 'submittedExams',
  },
  ROLE: { TEACHER: 'Teacher', STUDENT: 'Student', ADMIN: 'Admin', SUPPORT: 'Support', LUMARIS_ADMIN: 'LumarisAdmin' },
  GENDER: { MALE: 'male', FEMALE: 'female' },
  MUSIC_LIBRARY_SEARCH_OPTIONS: {
    INSTRUMENT_GRADE: 'instrumentAndGrade',
    MUSIC_NAME: 'musicName',
    COMPOSER: 'composer',
  },
  EVENT_RES_TYPE: { IMG_BACKGROUND: 'IBG', LINK_EVENT: 'LEV' },
  AS_KEY: {
    PHYSICAL_COUNTRY: 'PHYSICAL_COUNTRY',
    MSG: 'msg',
    CHATROOM: 'chat_rooms',
    READ_STATUS: 'chat_rooms@read_status',
    LAST_LOGIN_USER: 'last_login_user',
    FORMER_USER: 'former_user',
    UNAUTH_INIT_DATA: 'UNAUTH_INIT_DATA',
    LESSON_EVENT: 'lesson_event',
    GIFT: 'gift',
    BOARD_ACTION: 'board_action',
  },
  ALPHABET: [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'],
  RN_KEYCHAIN_DOWNGRADE_FIXED: 'RN_KEYCHAIN_DOWNGRADE_FIXED',
  TEACHER_STUDENT_RELATIONSHIP_TYPE: { PRIVATE: 'private', LUMARIS_REFERRED: 'lumaris_referred', EXPLORE: 'explore' },
} as const;

export const INTEGER = {
  GRADE_ID: {
    PRELIMINARY: 0,
    GRADE1: 1,
    GRADE2: 2,
    GRADE3: 3,
    GRADE4: 4,
    GRADE5: 5,
    GRADE6: 6,
    GRADE7: 7,
    GRADE8: 8,
    PVMX: 9,
    AVMX: 10,
    LVMX: 11,
    FVMX: 12,
  },
  SYLLABUS_REQUEST_STATUS: { SUBMITTED: 0, ACCEPTED: 1, REJECTED: 2 },
  LESSON_NOTIF_HOUR_OFFSET: 24,
} as const;

/** How many characters a new password needs. */
export const MIN_PASSWORD_LENGTH = 8;

/** HTTP statuses that actions tell apart. */
export const ERROR = { UNAUTHORIZED: 401, NOT_FOUND: 404, CONFLICT: 409 } as const;

export const WIZARD_TYPE = { BY_NAME: 'by_name', BY_QUESTION: 'by_question' } as const;

/** Types of the chat messages that carry lessons and calls. */
export const MSG_TYPE_ID = {
  NEW_PRIVATE_LESSON: 'NEW_PRIVATE_LESSON',
  VIDEO_CALLING: 'VIDEO_CALLING',
  CALLEE_CANCELLED: 'CALLEE_CANCELLED',
  CALLEE_ANSWERED: 'CALLEE_ANSWERED',
  CALL_ENDED: 'CALL_ENDED',
  VIDEO_CALL_SYS_MSG: 'VIDEO_CALL_SYS_MSG',
  LESSON_REQUEST: 'LESSON_REQUEST',
  LESSON_REQUEST_TO_ADMIN: 'LESSON_REQUEST_TO_ADMIN',
} as const;

export const ANY = 'any';
/** No list offers it. */
export const OTHER = 'other';

export const SORT = {
  RELEVANCE: 'relevance',
  LAST_ONLINE: 'last_online',
  HIGHEST_RATING: 'highest_rating',
  HIGHEST_LESSON_FEE: 'highest_lesson_fee',
  LOWEST_LESSON_FEE: 'lowest_lesson_fee',
} as const;

/** The type of a wallet's transactions for gifts. */
export const GIFT_TXN = 15;

export const GIFT_EVENT = { SEND_GIFT: 'send_gift', SEND_MEET_GIFT: 'send_meet_gift' } as const;

/** What `lesson_type_id` says: a lesson that a teacher offers for later, or one that begins now. */
export const LESSON_TYPE = { OFFERED: 2, IMMEDIATE: 3 } as const;

/** How far ahead a lesson is booked, and how long it is at least, unless the server says otherwise. */
export const LEAST_OF_BOOKING = { bookingMinimumBufferInHr: 24, minimumLessonDuration: 30 };

/** What `change_request_status_id` says of a request for another time. */
export const CHANGE_REQUEST = { PENDING: 1, APPROVED: 2, REJECTED: 3 } as const;
