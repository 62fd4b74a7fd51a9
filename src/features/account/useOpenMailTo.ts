import { useLingui } from '@lingui/react';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { systemLinks } from '~/platform/systemLinks';

async function openLink(link: string) {
  try {
    await systemLinks.open(link);
    return true;
  } catch {
    return false;
  }
}

/** Starts a mail, or tells the address to a user whose device has no mail app. */
export function useOpenMailTo({ link, email }: { link: string; email: string }) {
  const { i18n } = useLingui();

  const [openMailTo, isOpeningMail] = useLoadingCallback(async () => {
    if (await openLink(link)) return;
    toast.showError(
      i18n._('You can contact support at the address: {email}. (Impossible to open your mails)', { email }),
      { numberOfLines: 4 },
    );
  });

  return { openMailTo, isOpeningMail };
}
