/*
 * Puts a modal dialog on the page and gives the account picked or typed in it, or rejects with
 * "CANCELED". Each way out ends in one inner function, which takes the dialog away and settles the
 * promise. The dialog, its style and its form are built anew for each call and leave the page
 * together, so no choice carries over to the next one.
 */
import { i18n } from '~/core/translations/i18n';
import type { SocialProvider } from './types';

type Account = { email: string; firstName: string };

const names: Record<SocialProvider, string> = {
  'google.com': 'Google',
  'apple.com': 'Apple',
  'facebook.com': 'Facebook',
};

/** What stands for the accounts that a browser would be signed in to. */
const accounts: Account[] = [
  { firstName: 'Camille', email: 'camille@mail.example' },
  { firstName: 'Noah', email: 'noah@mail.example' },
];

/**
 * While the dialog is open this style applies to the whole document. Each selector is therefore
 * tied to `data-accounts`, or the app's own buttons and headings would change too.
 */
const STYLE = `
  dialog[data-accounts] { box-sizing: border-box; width: min(360px, calc(100vw - 32px)); padding: 24px; border: 0; border-radius: 20px;
    font: 15px/1.4 Figtree, sans-serif; color: #1c1c1c; background: #fff; box-shadow: 0 12px 40px rgb(0 0 0 / .35) }
  dialog[data-accounts]::backdrop { background: rgb(0 0 0 / .5) }
  [data-accounts] :is(h2, p) { margin: 0 0 4px }
  [data-accounts] h2 { font-size: 20px }
  [data-accounts] p { margin-bottom: 16px; color: #5a5a5a }
  [data-accounts] :is(button, input) { box-sizing: border-box; width: 100%; min-height: 48px; margin-top: 8px;
    padding: 8px 16px; border: 1px solid #c1c1c1; border-radius: 12px; font: inherit; color: inherit; background: #fff;
    text-align: left }
  [data-accounts] button { cursor: pointer }
  [data-accounts] button:hover { background: #f5f5f5 }
  [data-accounts] small { display: block; color: #5a5a5a }
  [data-accounts] form { margin-top: 16px }
  [data-accounts] form button { border-color: #1c1c1c; font-weight: 700; text-align: center; color: #fff;
    background: #1c1c1c }
  [data-accounts] form + button { border: 0; text-align: center }
`;

type Elements = Pick<HTMLElementTagNameMap, 'button' | 'dialog' | 'form' | 'h2' | 'input' | 'p' | 'small' | 'style'>;

/**
 * Sets DOM properties, not attributes, which is why handlers can be passed as functions. A string
 * child becomes a text node, so markup in it isn't interpreted.
 */
function create<Name extends keyof Elements>(
  name: Name,
  properties: Partial<Elements[Name]>,
  ...children: (HTMLElement | string)[]
): Elements[Name] {
  const element = Object.assign(document.createElement(name), properties);
  element.append(...children);
  return element;
}

/**
 * Stands for the page on which a provider asks with which account to go on. It is no part of the app's screens, so it
 * doesn't look like them.
 */
export function chooseAccount(provider: SocialProvider) {
  return new Promise<Account>((resolve, reject) => {
    // The Escape key closes a dialog without a press on any button. Without `onclose` the promise
    // would then stay open for good.
    const dialog = create('dialog', { ariaModal: 'true', onclose: () => leave() });
    dialog.dataset.accounts = provider;

    function leave(account?: Account) {
      dialog.remove();
      if (account) resolve(account);
      else reject(new Error('CANCELED'));
    }

    const email = create('input', {
      type: 'email',
      required: true,
      placeholder: i18n._('Email address'),
      ariaLabel: i18n._('Email address'),
    });
    const form = create('form', {}, email, create('button', { type: 'submit' }, i18n._('Continue')));
    form.onsubmit = event => {
      // Otherwise the browser would send the form and load the page anew, and the waiting promise
      // would be lost with it.
      event.preventDefault();
      // Nobody typed a name. The empty one makes `signIn` of the web leave `userInfo` out.
      leave({ email: email.value, firstName: '' });
    };

    dialog.append(
      create('style', {}, STYLE),
      create('h2', {}, i18n._('Choose an account')),
      create('p', {}, i18n._('Stands in for {provider} on this machine', { provider: names[provider] })),
      ...accounts.map(account =>
        create(
          'button',
          { type: 'button', onclick: () => leave(account) },
          account.firstName,
          create('small', {}, account.email),
        ),
      ),
      form,
      create('button', { type: 'button', onclick: () => leave() }, i18n._('Cancel')),
    );
    // `showModal` throws for a dialog that isn't in the document yet.
    document.body.append(dialog);
    dialog.showModal();
  });
}
