/**
 * Stands in for the card gateway's scripts: the same calls, answered in the page. One file serves as all three of them.
 * Cards: 4111 1111 1111 1111 and 5555 5555 5555 4444 are good, 4000 1111 1111 1115 is refused when the server charges
 * it, 4000 0000 0000 0002 by the gateway. The client token "unavailable" makes the gateway fail.
 */
(() => {
  const nonces = {
    4111111111111111: 'fake-valid-visa-nonce',
    5555555555554444: 'fake-valid-mastercard-nonce',
    4000111111111115: 'fake-processor-declined-visa-nonce',
  };

  /** What the customer can mend or has chosen is of the type CUSTOMER. */
  const failure = (type, code, message) => Object.assign(new Error(message), { name: 'BraintreeError', type, code });

  const isCardNumber = digits =>
    /^\d{12,19}$/.test(digits) &&
    [...digits].reverse().reduce((sum, digit, place) => {
      const value = Number(digit) * ((place % 2) + 1);
      return sum + (value > 9 ? value - 9 : value);
    }, 0) %
      10 ===
      0;

  function isFuture(expiry) {
    const [, month, year] = /^(\d\d?)\s*\/?\s*(?:20)?(\d\d)$/.exec(expiry) ?? [];
    return month >= 1 && month <= 12 && new Date(2000 + Number(year), Number(month)) > new Date();
  }

  const checks = {
    number: value => isCardNumber(value.replace(/\s/g, '')),
    expirationDate: isFuture,
    cvv: value => /^\d{3,4}$/.test(value),
  };

  const client = {
    async create({ authorization }) {
      if (!authorization) throw failure('MERCHANT', 'CLIENT_AUTHORIZATION_INVALID', 'There is no client token.');
      if (authorization === 'unavailable')
        throw failure('NETWORK', 'CLIENT_GATEWAY_NETWORK', 'The gateway cannot be reached.');
      return {};
    },
  };

  const hostedFields = {
    async create({ fields, styles = {} }) {
      const inputs = Object.entries(fields).map(([name, { selector, placeholder = '' }]) => {
        const box = document.querySelector(selector);
        const input = Object.assign(document.createElement('input'), {
          placeholder,
          inputMode: 'numeric',
          autocomplete: 'off',
        });
        input.setAttribute('aria-label', document.querySelector(`label[for="${box.id}"]`)?.textContent ?? name);
        input.style.cssText = 'width: 100%; height: 100%; padding: 0; border: 0; outline: 0; background: none;';
        Object.assign(input.style, { fontSize: styles.input?.['font-size'] });
        input.oninput = () => box.classList.remove('braintree-hosted-fields-invalid');
        input.onfocus = () => box.classList.add('braintree-hosted-fields-focused');
        input.onblur = () => box.classList.remove('braintree-hosted-fields-focused');
        box.append(input);
        return { name, box, input };
      });
      return {
        async tokenize() {
          const invalid = inputs.filter(({ name, box, input }) =>
            box.classList.toggle('braintree-hosted-fields-invalid', !checks[name](input.value.trim())),
          );
          if (inputs.every(({ input }) => !input.value))
            throw failure('CUSTOMER', 'HOSTED_FIELDS_FIELDS_EMPTY', 'All fields are empty.');
          if (invalid.length) throw failure('CUSTOMER', 'HOSTED_FIELDS_FIELDS_INVALID', 'Some fields are invalid.');
          const number = inputs.find(({ name }) => name === 'number').input.value.replace(/\s/g, '');
          if (number === '4000000000000002')
            throw failure('CUSTOMER', 'HOSTED_FIELDS_FAILED_TOKENIZATION', 'The card is refused.');
          return {
            nonce: nonces[number] ?? 'fake-valid-nonce',
            type: 'CreditCard',
            details: { lastFour: number.slice(-4) },
          };
        },
      };
    },
  };

  const paypal = {
    create: async () => ({
      tokenize: () =>
        new Promise((resolve, reject) => {
          const dialog = Object.assign(document.createElement('dialog'), {
            innerHTML: '<p>This dialog stands in for PayPal.</p><button>Agree and Pay</button> <button>Cancel</button>',
          });
          const [agree, cancel] = dialog.querySelectorAll('button');
          agree.onclick = () => {
            dialog.remove();
            resolve({ nonce: 'fake-paypal-billing-agreement-nonce', type: 'PayPalAccount', details: {} });
          };
          cancel.onclick = dialog.oncancel = () => {
            dialog.remove();
            reject(failure('CUSTOMER', 'PAYPAL_POPUP_CLOSED', 'The person closed PayPal.'));
          };
          document.body.append(dialog);
          dialog.showModal();
        }),
    }),
  };

  window.braintree = { client, hostedFields, paypal };
})();
