import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppLinkTouchable } from '~/app/atoms/AppLink/AppLinkTouchable';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { Program } from '~/features/programs/documents';
import type { ProgramProgression } from '~/features/programs/programProgression';
import { HORIZONTAL_PADDING, WeekTabs } from './WeekTabs';

type ProgramTabProps = {
  program: Program;
  categoryId?: string;
  progression: ProgramProgression;
  showUnenrollModal: () => void;
};

/** The sessions of a program, week by week, and how many are left. */
export function ProgramTab({
  program,
  categoryId,
  progression: { programState, nextSession, remainingRegularSessionsCount = 0 },
  showUnenrollModal,
}: ProgramTabProps) {
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  const nextWeek = program.weeks.find(({ sessions }) => sessions.some(({ id }) => id === nextSession?.id));
  const canLeave = programState !== 'unenrolled' && programState !== 'finished';
  return (
    <>
      <WeekTabs program={program} initialWeekId={nextWeek?.id} categoryId={categoryId} />
      {canLeave && (
        <EnrolledUserBlock>
          <Line />
          {remainingRegularSessionsCount > 0 && (
            <Remaining>
              {i18n._(
                "{remainingRegularSessionsCount, plural, one {Only {remainingRegularSessionsCount} session left before the end! Don't give up 💪} other {Only {remainingRegularSessionsCount} sessions left before the end! Don't give up 💪}}",
                { remainingRegularSessionsCount },
              )}
            </Remaining>
          )}
          <AppLinkTouchable
            text={i18n._('Unsubscribe from the program')}
            color={overPage}
            onPress={showUnenrollModal}
          />
        </EnrolledUserBlock>
      )}
    </>
  );
}

const EnrolledUserBlock = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${HORIZONTAL_PADDING}px;
`;

const Line = styled.View`
  width: 100%;
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

const Remaining = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
`;
