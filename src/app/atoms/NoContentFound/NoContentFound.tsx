import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppButton, type AppButtonProps } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';

/** Of the icon that callers give, in px. */
export const DEFAULT_NO_CONTENT_FOUND_ICON_SIZE = 56;

type NoContentFoundProps = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Without an `onPress` there is no button. */
  buttonProps?: AppButtonProps;
  buttonStyle?: StyleProp<ViewStyle>;
  bottomComponent?: ReactNode;
};

/** Stands in for a page or tab that has nothing to show. */
export const NoContentFound = ({
  title,
  titleStyle,
  subtitle,
  subtitleStyle,
  icon,
  style,
  buttonProps,
  buttonStyle,
  bottomComponent,
}: NoContentFoundProps) => (
  <Column style={style}>
    {icon}
    {!!title && <Title style={titleStyle}>{title}</Title>}
    {!!subtitle && <Subtitle style={subtitleStyle}>{subtitle}</Subtitle>}
    {buttonProps?.onPress && (
      <ButtonBox style={buttonStyle}>
        <AppButton {...buttonProps} />
      </ButtonBox>
    )}
    {bottomComponent}
  </Column>
);

const Column = styled.View`
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  width: 65%;
  text-align: center;
`;

const Subtitle = styled(AppText)`
  width: 60%;
  text-align: center;
`;

const ButtonBox = styled.View`
  padding: ${({ theme }) => theme.margins.x4}px 0;
`;
