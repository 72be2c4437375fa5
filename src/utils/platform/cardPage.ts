import { settings } from '@/constants/settings';
import { COLOR, fontSize, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { quote, sender } from './webPageTypes';

const script = (name: string) =>
  `<script src="${settings.braintreeScripts}${name}.min.js" onerror="fail('SCRIPT_NOT_LOADED')"></script>`;

/** The form for a card or PayPal. What is typed stays in the gateway's own frames; the page learns only the nonce. */
export const getCardPage = (clientToken: string, returnLink: string) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  body { margin: 0 auto; max-width: ${MAX_CONTENT_WIDTH}px; padding: ${space.m}px; font: ${fontSize.body}px system-ui, sans-serif; color: ${COLOR.BLACK} }
  form { display: flex; flex-wrap: wrap; gap: ${space.m}px }
  form[hidden] { display: none }
  .wide { flex: 1 0 100% }
  .half { flex: 1 1 120px }
  label { display: block; margin-bottom: ${space.xs}px; font-size: ${fontSize.small}px; color: ${COLOR.QUIET_TEXT} }
  .field { height: 48px; padding: 0 12px; border: 1px solid ${COLOR.SYSTEM_GRAY}; border-radius: ${radius.s}px; box-sizing: border-box }
  .braintree-hosted-fields-focused { border-color: ${COLOR.BLACK} }
  .braintree-hosted-fields-invalid { border-color: ${COLOR.ERROR_TEXT} }
  #error { margin: 0; color: ${COLOR.ERROR_TEXT} }
  button { min-height: 48px; border-radius: ${radius.round}px; border: 1px solid ${COLOR.LUMARIS_RED}; background: ${COLOR.LUMARIS_RED}; color: white; font: inherit; font-weight: 600 }
  button.plain { border-color: ${COLOR.SYSTEM_GRAY}; background: white; color: ${COLOR.BLACK} }
  button:disabled { opacity: 0.5 }
</style>
<form id="form" hidden>
  <div class="wide"><label for="number">${labels.cardNumber}</label><div id="number" class="field"></div></div>
  <div class="half"><label for="expiry">${labels.expiryDate}</label><div id="expiry" class="field"></div></div>
  <div class="half"><label for="code">${labels.securityCode}</label><div id="code" class="field"></div></div>
  <p id="error" class="wide" role="alert" hidden>${messages.checkCardDetails}</p>
  <button id="pay" class="wide">${labels.pay}</button>
  <button id="paypal" class="wide plain" type="button" hidden>${labels.paypal}</button>
</form>
<script>
  ${sender}
  function fail(code) { send({ type: 'failed', code: code }); }
  if (window.ReactNativeWebView) {
    window.popupBridge = {
      getReturnUrlPrefix: function () { return ${quote(returnLink)}; },
      open: function (url) { send({ type: 'open', url: url }); },
    };
    addEventListener('message', function (event) {
      if (event.data && event.data.returned !== undefined) popupBridge.onComplete(null, event.data.returned);
    });
  }
</script>
${['client', 'hosted-fields', 'paypal'].map(script).join('\n')}
<script>
  var form = document.getElementById('form'), error = document.getElementById('error');
  var pay = document.getElementById('pay'), paypal = document.getElementById('paypal');

  function ask(work) {
    pay.disabled = paypal.disabled = error.hidden = true;
    work().then(function (answer) { send({ type: 'nonce', nonce: answer.nonce }); }, function (reason) {
      pay.disabled = paypal.disabled = false;
      // What the customer can mend, or has chosen, leaves the form open.
      if (reason.type !== 'CUSTOMER') fail(reason.code);
      else error.hidden = reason.code === 'PAYPAL_POPUP_CLOSED';
    });
  }

  braintree.client.create({ authorization: ${quote(clientToken)} }).then(function (client) {
    return braintree.hostedFields.create({
      client: client,
      styles: { input: { 'font-size': '${fontSize.body}px' } },
      fields: { number: { selector: '#number' }, expirationDate: { selector: '#expiry', placeholder: 'MM/YY' }, cvv: { selector: '#code' } },
    }).then(function (fields) {
      form.onsubmit = function (event) {
        event.preventDefault();
        ask(function () { return fields.tokenize(); });
      };
      form.hidden = false;
      send({ type: 'ready' });
      return braintree.paypal.create({ client: client });
    }).then(function (account) {
      paypal.hidden = false;
      paypal.onclick = function () {
        ask(function () { return account.tokenize({ flow: 'vault', displayName: ${quote(settings.merchantName)} }); });
      };
    }, function (reason) {
      // Cards work without PayPal, which not every country has.
      if (form.hidden) throw reason;
    });
  }).catch(function (reason) { fail(reason.code); });
</script>`;
