import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { IconButton, type IconButtonProps } from '~/app/atoms/IconButton/IconButton';
import { Spacer } from '~/app/atoms/Spacer/Spacer';

export type IconButtonWithLabelProps = Omit<IconButtonProps, 'accessibilityLabel'> & {
  label: string;
  secondLabel?: string;
  textColor: string;
};

export function IconButtonWithLabel({ label, secondLabel, textColor, ...props }: IconButtonWithLabelProps) {
  return (
    <Column>
      <IconButton accessibilityLabel={secondLabel ? `${label} ${secondLabel}` : label} {...props} />
      <Spacer verticalUnit={1} />
      <Label $color={textColor}>{label}</Label>
      {!!secondLabel && <Label $color={textColor}>{secondLabel}</Label>}
    </Column>
  );
}

const Column = styled.View`
  align-items: center;
  justify-content: center;
  max-width: 100%;
`;

/** Screen readers hear it from the button. */
const Label = styled(AppText).attrs({ numberOfLines: 1, 'aria-hidden': true })<{ $color: string }>`
  ${({ theme }) => theme.fonts.body_XS.css}
  text-align: center;
  color: ${({ $color }) => $color};
`;
