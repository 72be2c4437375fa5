const plain = '[^<>()[\\]\\\\.,;:\\s@"]+';
const email = new RegExp(
  `^(${plain}(\\.${plain})*|".+")@(\\[\\d{1,3}(\\.\\d{1,3}){3}\\]|([a-zA-Z\\d-]+\\.)+[a-zA-Z]{2,})$`,
);

export const isEmail = (text: string) => email.test(text);

/** Whether the text holds both a letter and a digit, as a password must. */
export const isAlphabeticAndNumeric = (text: string) => /[a-z]/i.test(text) && /\d/.test(text);

export const isAlphanumeric = (text: string) => /^[a-z\d]+$/i.test(text);

/** Any way of writing a number will do: Alipay itself knows its members' numbers. */
export const isAlipayPhoneNumber = (text: string) =>
  text.trim() !== '' && Number.isFinite(Number(text)) && text.length >= 6 && text.length <= 15;

/** The address, unless it is the placeholder of an account without one. */
export const checkEmail = (text: string) => (text.startsWith('To@Update@Email@') ? '' : text);

/** An Australian Business Number */
export const isABN = (text: string) => /^\d{11}$/.test(text);

/** Whether there is nothing to read in the value. The number 0 is something. */
export const isEmptyOrWhiteSpace = (value: unknown) => String(value ?? '').trim() === '';

/** Whether it is what the server shows in place of a photo. */
export const isDefaultPhoto = (url: string) => url.includes('default.jpg');

/** Whether the address leads to a photo of the person's own. */
export const isOwnPhoto = (url?: string | null) => !!url && !isDefaultPhoto(url);

/** An amount such as "1,250.50" */
export const isPrice = (text: string) => /^\d+(,\d{3})*(\.\d{1,2})?$/.test(text);

const number = '(25[0-5]|2[0-4]\\d|1\\d{2}|[1-9]?\\d)';
const webAddress = new RegExp(
  [
    '^(https?|ftp)://',
    '([a-zA-Z\\d.-]+(:[a-zA-Z\\d.&%$-]+)*@)*',
    `((?!0)${number}(\\.${number}){3}|([a-zA-Z\\d-]+\\.)+[a-zA-Z]{2,})`,
    '(:\\d+)*',
    "(/($|[a-zA-Z\\d.,?'\\\\+&%$#=~_-]+))*$",
  ].join(''),
);

export const isValidURl = (text: string) => webAddress.test(text);
