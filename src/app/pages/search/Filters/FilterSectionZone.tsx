import type { ReactNode } from 'react';
import { View } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ToggleButton } from '~/app/atoms/ToggleButton/ToggleButton';
import type { SearchContentType } from '~/core/schemaEnums';
import { getCoachName } from '~/features/catalogue/presentation/coaches';
import type {
  CoachFilterSection,
  FilterSection,
  MultipleChoicesFilterSection,
  SingleCheckboxFilterSection,
} from '~/features/search/filters/documents';
import { SelectableButton } from '~/features/search/filters/SelectableButton';
import {
  useCoachFilter,
  useMultipleChoicesFilters,
  useSingleCheckboxFilter,
} from '~/features/search/filters/useFilterToggles';

type ZoneProps<Section> = { filterSection: Section; type: SearchContentType };

/** One section of filters, as its kind wants to be chosen from. */
export function FilterSectionZone({ filterSection, type }: ZoneProps<FilterSection>) {
  switch (filterSection.__typename) {
    case 'SingleCheckboxFilterSection':
      return <SingleCheckboxZone filterSection={filterSection} type={type} />;
    case 'MultipleChoicesFilterSection':
      return <MultipleChoicesZone filterSection={filterSection} type={type} />;
    case 'CoachFilterSection':
      return <CoachZone filterSection={filterSection} type={type} />;
    default:
      return null;
  }
}

function SingleCheckboxZone({ filterSection, type }: ZoneProps<SingleCheckboxFilterSection>) {
  const { isSingleCheckboxSelected, toggleSingleCheckbox } = useSingleCheckboxFilter(type, filterSection.id);
  const label = filterSection.checkboxDisplayName.localized;
  return (
    <CheckboxRow>
      <ToggleButton isToggled={isSingleCheckboxSelected} accessibilityLabel={label} onPress={toggleSingleCheckbox} />
      <CheckboxLabel numberOfLines={4}>{label}</CheckboxLabel>
    </CheckboxRow>
  );
}

function MultipleChoicesZone({ filterSection, type }: ZoneProps<MultipleChoicesFilterSection>) {
  const { id, displayName, description, choices } = filterSection;
  const { selectedFilterChoicesIds = [], toggleChoice } = useMultipleChoicesFilters(type, id);
  return (
    <ButtonsZone title={displayName.localized} description={description?.localized}>
      {choices.map(choice => (
        <SelectableButton
          key={choice.id}
          title={choice.displayName.localized}
          isSelected={selectedFilterChoicesIds.includes(choice.id)}
          onPress={() => toggleChoice(choice.id)}
        />
      ))}
    </ButtonsZone>
  );
}

function CoachZone({ filterSection: { id, displayName, coaches }, type }: ZoneProps<CoachFilterSection>) {
  const { selectedCoachesIds = [], toggleCoach } = useCoachFilter(type, id);
  return (
    <ButtonsZone title={displayName.localized}>
      {coaches.map(coach => (
        <SelectableButton
          key={coach.id}
          title={getCoachName(coach.name)}
          isSelected={selectedCoachesIds.includes(coach.id)}
          onPress={() => toggleCoach(coach.id)}
        />
      ))}
    </ButtonsZone>
  );
}

type ButtonsZoneProps = { title: string; description?: string; children: ReactNode };

/** The description follows the title in one paragraph. */
function ButtonsZone({ title, description, children }: ButtonsZoneProps) {
  const continuation = description && ` ${description}`;
  return (
    <View>
      <Title accessibilityRole="header">
        {title}
        <Description>{continuation}</Description>
      </Title>
      <Buttons>{children}</Buttons>
    </View>
  );
}

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  margin-bottom: ${({ theme }) => theme.margins.x3}px;
`;

const Description = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  font-weight: ${({ theme }) => theme.fontWeights.regular};
`;

const Buttons = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const CheckboxRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
`;

const CheckboxLabel = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
`;
