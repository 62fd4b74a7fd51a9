import { useLingui } from '@lingui/react';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { ComponentPresentationTooltip } from '~/app/atoms/ComponentPresentationTooltip/ComponentPresentationTooltip';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import { useProgramContext } from '~/features/programs/ProgramContext';
import { useSessionContext } from '~/features/programs/SessionContext';

/** Starts to time the session. */
export function StickyFooter({ activeTimeTimerId }: { activeTimeTimerId: string }) {
  const { i18n } = useLingui();
  const { program } = useProgramContext();
  const { session } = useSessionContext();
  const { create } = useStopwatchTimer(activeTimeTimerId, { preventBackgroundKill: false });

  function start() {
    create({ startDate: new Date(), persist: true });
    void analytics.logStartSession({
      programId: program.id,
      programName: program.title.localized,
      sessionId: session.id,
      sessionName: session.name.localized,
    });
  }

  return (
    <BottomSheet smallPadding>
      <ComponentPresentationTooltip
        persistedToolTipKey={AsyncStorageKey.hasAlreadySeenStartSessionTooltip}
        tipMessage={i18n._('Start session')}
        tipDescription={i18n._('To calculate your training time')}
      >
        <AppButton title={i18n._('Start session')} onPress={start} />
      </ComponentPresentationTooltip>
    </BottomSheet>
  );
}
