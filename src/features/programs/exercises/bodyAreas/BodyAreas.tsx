import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppTag } from '~/app/atoms/AppTag/AppTag';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { TagType } from '~/core/schemaEnums';
import type { ExerciseTag } from '../exerciseSet';
import { BackBodyAreasIcon, FrontBodyAreasIcon } from './bodyFigures';
import { getFillColorByBodyMuscleMap } from './muscles';

/** The muscles that an exercise works: on a body seen from both sides, and by name. */
export function BodyAreas({ tags }: { tags: readonly ExerciseTag[] }) {
  const { i18n } = useLingui();
  const { BodyAreaDefault, BodyAreaMain, BodyAreaSecondary } = useTheme().colors.background.components;
  const mainTags = tags.filter(({ type }) => type === TagType.BodyMuscle);
  const secondaryTags = tags.filter(({ type }) => type === TagType.SecondaryBodyMuscle);
  const figure = {
    fillColorByBodyMuscleMap: getFillColorByBodyMuscleMap(
      { BodyAreaDefault, BodyAreaMain, BodyAreaSecondary },
      mainTags,
      secondaryTags,
    ),
    defaultColor: BodyAreaDefault,
  };
  return (
    <Row>
      <FrontBodyAreasIcon {...figure} />
      <Spacer horizontalUnit={1} />
      <BackBodyAreasIcon {...figure} />
      <Names>
        <Muscles title={i18n._('Main')} tags={mainTags} color={BodyAreaMain} />
        <Muscles title={i18n._('Secondary')} tags={secondaryTags} color={BodyAreaSecondary} />
      </Names>
    </Row>
  );
}

function Muscles({ title, tags, color }: { title: string; tags: readonly ExerciseTag[]; color: string }) {
  const { fonts, colors } = useTheme();
  const names = [...new Set(tags.map(({ displayName }) => displayName.localized))];
  if (names.length === 0) return null;
  return (
    <>
      <Title>{title}</Title>
      <Chips>
        {names.map(name => (
          <AppTag
            key={name}
            context="overCard"
            name={name}
            style={{ marginTop: 0, backgroundColor: color }}
            textStyle={[fonts.body_S.textStyle, { color: colors.text.overLightMedia }]}
          />
        ))}
      </Chips>
    </>
  );
}

const Row = styled.View`
  flex-direction: row;
`;

const Names = styled.View`
  flex: 1;
  gap: ${({ theme }) => theme.margins.x2}px;
  margin-left: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
`;

const Chips = styled.View`
  flex-flow: row wrap;
  row-gap: ${({ theme }) => theme.margins.x2}px;
`;
