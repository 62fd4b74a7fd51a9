import { useLingui } from '@lingui/react';
import type { ComponentType } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ExclamationMark } from '~/app/atoms/ExclamationMark/ExclamationMark';
import { Page } from '~/app/atoms/Page/Page';
import { useBottomInset } from '~/app/atoms/PageScrollView/useBottomInset';

export type ErrorPageProps = {
  refetch: () => void;
  /** "Retry" shows its spinner and takes no presses. */
  isRefetching?: boolean;
  subtitle?: string;
  hideCheckConnectionText?: boolean;
  /** Stands below "Retry". */
  AdditionalButton?: ComponentType;
  style?: StyleProp<ViewStyle>;
};

/** What a page shows when its data failed to load. */
export function ErrorPage({
  refetch,
  isRefetching,
  subtitle,
  hideCheckConnectionText = false,
  AdditionalButton,
  style,
}: ErrorPageProps) {
  const { i18n } = useLingui();
  return (
    <Spread $bottomInset={useBottomInset()} style={style}>
      {/* Holds the message midway between the page's top and the buttons. */}
      <View />
      <Message accessibilityLiveRegion="polite">
        <ExclamationMark size={56} />
        <Title accessibilityRole="header">{i18n._('Oops...')}</Title>
        <Subtitle>{subtitle ?? i18n._('There was an issue')}</Subtitle>
        {!hideCheckConnectionText && <Hint>{i18n._('Check your connection')}</Hint>}
      </Message>
      <Buttons>
        <AppButton title={i18n._('Retry')} loading={isRefetching} onPress={() => refetch()} />
        {AdditionalButton && <AdditionalButton />}
      </Buttons>
    </Spread>
  );
}

const Spread = styled(Page)<{ $bottomInset: number }>`
  align-items: center;
  justify-content: space-between;
  padding: 0 ${({ theme }) => theme.margins.x8}px;
  padding-bottom: ${({ theme: { margins }, $bottomInset }) => Math.max(margins.x8, $bottomInset + margins.x4)}px;
`;

const Message = styled.View`
  align-items: center;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  margin-top: ${({ theme }) => theme.margins.x6}px;
  text-align: center;
`;

const Subtitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  margin: ${({ theme }) => theme.margins.x4}px 0 ${({ theme }) => theme.margins.x2}px;
  text-align: center;
`;

const Hint = styled(AppText)`
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
  text-align: center;
`;

const Buttons = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
  width: 100%;
`;
