import { checkPaymentMethodField, isPaymentMethodComplete } from './paymentMethod';

const none = {
  paymentMethodTypeId: null,
  bankCountryId: null,
  name: 'Ann Lee',
  alipayUsername: '',
  paypalEmail: '',
  bankAccNo: '',
  bsb: '',
  bankIban: '',
  bankSwift: '',
  bankName: '',
  bankAddress: '',
};
const bank = (bankCountryId: string | null, details: object) => ({
  ...none,
  paymentMethodTypeId: 3 as const,
  bankCountryId,
  ...details,
});
const iban = 'NO9386011117947';

test.each([
  ['nothing chosen', none, false],
  ['Alipay by number', { ...none, paymentMethodTypeId: 1, alipayUsername: '13800138000' }, true],
  ['Alipay by e-mail', { ...none, paymentMethodTypeId: 1, alipayUsername: 'ann@example.com' }, true],
  ['Alipay by a short number', { ...none, paymentMethodTypeId: 1, alipayUsername: '12345' }, false],
  ['PayPal without a name', { ...none, paymentMethodTypeId: 2, name: ' ', paypalEmail: 'ann@example.com' }, false],
  ['a bank without a country', bank(null, { bankAccNo: '12345', bankSwift: 'DNBANOKK' }), false],
  ['an Australian bank', bank('AU', { bankAccNo: '12345', bsb: '062000' }), true],
  ['a BSB with a sign', bank('AU', { bankAccNo: '12345', bsb: '-62000' }), false],
  ['an account number of blanks', bank('AU', { bankAccNo: '      ', bsb: '062000' }), false],
  ['a bank abroad by IBAN', bank('NO', { bankIban: iban, bankSwift: 'DNBANOKK' }), true],
  ['a bank abroad by neither IBAN nor number', bank('NO', { bankSwift: 'DNBANOKK' }), false],
  [
    'a bank abroad with a wrong IBAN beside the number',
    bank('NO', { bankAccNo: '12345', bankIban: 'NO93', bankSwift: 'DNBANOKK' }),
    false,
  ],
] as const)('%s is complete: %#', (_, details, isComplete) =>
  expect(isPaymentMethodComplete(details)).toBe(isComplete),
);

test('an account number may be missing abroad only', () => {
  expect(checkPaymentMethodField('bankAccNo', bank('NO', {}))).toBe('');
  expect(checkPaymentMethodField('bankAccNo', bank('AU', {}))).toBe('Please enter a valid bank account number.');
});
