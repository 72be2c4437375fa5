/** Colours by name, sizes and spaces. Screens take them from here and never write their own. */
export const COLOR = {
  LUMARIS_RED: '#C3262F',
  LUMARIS_SECOND: '#EF6461',
  LUMARIS_THIRD: '#E4B363',
  LUMARIS_THEME_PRIMARY_COLOR: '#C0272D',
  LUMARIS_RED_TRANSPARENT: 'rgba(195, 38, 47, 0.25)',
  LUMARIS_RED_LIGHT: '#ffabaf',
  LOGGED_IN_BACKGROUND_COLOR: '#eaeaea',
  SUCCESS: '#00a651',
  FAILED: '#ff0000',
  WARNING: '#ff9c00',
  FAINT_SUCCESS: '#D4FFDE',
  FAINT_FAILED: '#FFE2E2',
  FAINT_WARNING: '#FFFACD',
  REQUIREMENT_TEXT_COLOR: '#00bfff',
  RED: 'rgb(255, 59, 48)',
  LIGHT_RED: 'rgba(255, 59, 48, 0.1)',
  ORANGE: 'rgb(255, 149, 0)',
  /** Under white, for which ORANGE is too bright. */
  DARK_ORANGE: '#B85C00',
  YELLOW: 'rgb(255, 204, 0)',
  /** Stars of a rating. */
  GOLD: '#FFD700',
  GREEN: '#33CC66',
  EMERALD_GREEN: '#1a9360',
  /** Under white letters, for which EMERALD_GREEN is too bright. */
  DARK_GREEN: '#168255',
  DARK_TEAL: '#14787A',
  TEAL_BLUE: 'rgb(90, 200, 250)',
  BLUE: 'rgb(0, 122, 255)',
  COBALT_BLUE: '#3373bd',
  LIGHT_BLUE: 'rgb(237, 248, 255)',
  /** Behind what hasn't been read. */
  UNREAD: '#D9E7FD',
  PURPLE: 'rgb(88, 86, 214)',
  PINK: 'rgb(255, 45, 85)',
  BLACK: 'rgb(34, 2, 0)',
  LIGHT_BLACK: 'rgb(50, 60, 70)',
  WHITE: 'rgb(255, 255, 255)',
  /** Over a picture or a screen. White can be read on it, however bright that is. */
  SHADE: 'rgba(0, 0, 0, 0.55)',
  TRANSPARENT_GREY: 'rgba(55.7, 55.7, 57.6, 0.75)',
  SYSTEM_EXTRA_LIGHT_GRAY: '#EFEFF4',
  SYSTEM_LIGHT_GRAY: '#E5E5EA',
  SYSTEM_LIGHT_MID_GRAY: '#D1D1D6',
  SYSTEM_MID_GRAY: '#C7C7CC',
  SYSTEM_GRAY: '#8E8E93',
  /** Secondary text: the lightest grey that stays readable on white and on the light greys. */
  QUIET_TEXT: '#63636A',
  /** Error text: FAILED is too bright to read on white. */
  ERROR_TEXT: '#C01B1B',
  /** The same for SUCCESS. */
  SUCCESS_TEXT: '#007D3E',
  /** By the codes of `BookingStatus`. */
  LESSON_STATUS_COLOR: {
    CF: '#447AD0',
    CP: '#00A651',
    CSL: '#999999',
    CSM: '#999999',
    CT: '#999999',
    CTT: '#999999',
    IP: '#862D63',
    RJ: '#FF0000',
    RQ: '#FD6A02',
    EX: '#555555',
    CSE: '#999999',
    CL: '#999999',
  },
} as const;

/** Look of the labelled inputs. */
export const INPUT = {
  HEIGHT: 52,
  EDIT_BLUE: '#185a9d',
  CONTENT_TEXT: 'rgba(0, 0, 0, 0.87)',
  ACTIVE_LABEL: 'rgba(228, 179, 99, 1.0)',
  ACTIVE_BORDER: 'rgba(228, 179, 99, 1.0)',
  INACTIVE_LABEL: 'rgba(0, 0, 0, 0.6)',
  INACTIVE_BORDER: 'rgba(0, 0, 0, 0.1)',
} as const;

/** Distances between and inside the parts of a screen. */
export const space = { xs: 4, s: 8, m: 16, l: 24, xl: 40 } as const;

/** Sizes of text. */
export const fontSize = { caption: 12, small: 14, body: 16, subtitle: 18, title: 22, display: 30 } as const;

export const radius = { s: 6, m: 10, l: 16, round: 999 } as const;

/**
 * Pictures of people and things: four in the place of one, in a line of text, in a row, side by side in a strip, in a
 * cell of a grid. Only a profile shows its own larger.
 */
export const pictureSize = { xs: 24, s: 32, m: 48, strip: 60, l: 80, profile: 146 } as const;

/** The least height and width of anything that is pressed. */
export const TOUCH_SIZE = 44;

/** Content stays this narrow on tablets and in wide windows. */
export const MAX_CONTENT_WIDTH = 640;
