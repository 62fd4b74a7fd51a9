import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

it.each<Os>(['android', 'ios'])(
  'leads a newcomer on %s to the tabs, and straight there at the next start',
  async os => {
    const phone = await openPhoneSignedIn(os);
    phone.restart();
    for (const label of ['Profile', 'My account', 'Change my theme']) await phone.press(label);
    await phone.see('Depends on system settings');
  },
);
