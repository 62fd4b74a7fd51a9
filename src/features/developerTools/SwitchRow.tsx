import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ToggleButton } from '~/app/atoms/ToggleButton/ToggleButton';

type SwitchRowProps = { label: string; isOn: boolean; onToggle: () => void; disabled?: boolean };

export const SwitchRow = ({ label, isOn, onToggle, disabled }: SwitchRowProps) => (
  <Row $isDimmed={!!disabled}>
    <Label>{label}</Label>
    <ToggleButton accessibilityLabel={label} isToggled={isOn} onPress={onToggle} disabled={disabled} />
  </Row>
);

const Row = styled.View<{ $isDimmed: boolean }>`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x2}px 0;
  opacity: ${({ $isDimmed }) => ($isDimmed ? 0.4 : 1)};
`;

/** Breaks the long names of flags. */
const Label = styled(AppText)`
  flex: 1;
  min-width: 0;
`;
