import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { CoachInfo } from './CoachInfo';
import { sortCoachesAlphabetically } from './coaches';
import type { Coach } from './documents';

type CoachesPresentationProps = { coaches: Coach[]; label: string };

/** A row of coaches under a label. */
export const CoachesPresentation = ({ coaches, label }: CoachesPresentationProps) => (
  <Column>
    <Label accessibilityRole="header">{label}</Label>
    <Row>
      {sortCoachesAlphabetically(coaches).map(({ id, ...coach }) => (
        <CoachInfo key={id} imageType="SQUARISH" {...coach} />
      ))}
    </Row>
  </Column>
);

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x2}px 0;
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Row = styled.ScrollView.attrs(({ theme: { margins } }) => ({
  ...horizontalScroll,
  contentContainerStyle: { gap: margins.x2, paddingHorizontal: margins.x4 },
}))``;
