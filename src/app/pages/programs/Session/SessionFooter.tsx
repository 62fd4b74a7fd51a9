import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { useStopwatchTimer } from '~/core/timers/useStopwatchTimer';
import { DoneSessionButton } from '~/features/programs/done/DoneSessionButton';
import { SessionContentType, useSessionContext } from '~/features/programs/SessionContext';
import type { useSession } from '~/features/programs/session/useSession';

type SessionFooterProps = Pick<ReturnType<typeof useSession>, 'shareSessionLink' | 'isLoadingShortLink'> & {
  activeTimeTimerId: string;
};

/** What to do at the session's end. Sets of exercises can be ended here once they were started. */
export function SessionFooter({ shareSessionLink, isLoadingShortLink, activeTimeTimerId }: SessionFooterProps) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  const { session, sessionContentType } = useSessionContext();
  const { status } = useStopwatchTimer(activeTimeTimerId);
  if (!(session.exerciseList?.exerciseSets ?? session.videos)?.length) return null;

  const canBeEnded = sessionContentType === SessionContentType.Videos || !!status || session.isDone;
  return (
    <Rows>
      {canBeEnded && <DoneSessionButton mode="text-button" activeTimeTimerId={activeTimeTimerId} />}
      {shareSessionLink && (
        <AppLinkTouchable
          text={i18n._('Share session')}
          color={overPage}
          loading={isLoadingShortLink}
          onPress={() => void shareSessionLink()}
        />
      )}
    </Rows>
  );
}

const Rows = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px 0;
`;
