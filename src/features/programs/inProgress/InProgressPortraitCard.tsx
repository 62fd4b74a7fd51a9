import { useLingui } from '@lingui/react';
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ProgressionBar } from '~/app/atoms/ProgressionBar/ProgressionBar';
import { CardPicture } from '~/features/catalogue/cards/CardPicture';
import {
  CardSurface,
  GRADIENT_COLORS,
  GRADIENT_LOCATIONS,
  overPictureStyle,
  THUMBNAIL_RATIO,
} from '~/features/catalogue/cards/cardSurface';

const WIDTH = 220;

type InProgressPortraitCardProps = {
  /** For screen readers: the picture shows it. */
  title: string;
  imageUrl?: string;
  progressionPercentage?: number;
  goToPage: () => void;
  resumeContent: () => void;
  /** Takes the width of its place. */
  isFullWidth?: boolean;
  /** Has no room for a bar, nor for anything beside the button. */
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** What the user follows, how far they are, and a way straight to what comes next. */
export function InProgressPortraitCard({
  title,
  imageUrl = '',
  progressionPercentage = 0,
  goToPage,
  resumeContent,
  isFullWidth = false,
  compact = false,
  style,
}: InProgressPortraitCardProps) {
  const { i18n } = useLingui();
  const { fonts, colors } = useTheme();
  const resume = i18n._('Resume');
  const percentage = `${progressionPercentage}%`;
  return (
    <View style={[{ width: isFullWidth ? '100%' : WIDTH }, style]}>
      <CardSurface accessibilityLabel={title} onPress={goToPage}>
        <CardPicture url={imageUrl} aspectRatio={THUMBNAIL_RATIO}>
          <LinearGradient
            colors={GRADIENT_COLORS}
            locations={GRADIENT_LOCATIONS}
            style={StyleSheet.absoluteFill}
            pointerEvents="none"
          />
        </CardPicture>
      </CardSurface>
      <Footer $compact={compact}>
        {compact ? (
          <Percentage>{percentage}</Percentage>
        ) : (
          <Bar
            progressionValue={progressionPercentage}
            withText
            textStyle={[fonts.title_S.textStyle, { color: colors.text.overMedia }]}
          />
        )}
        <AppButton
          buttonSize="SMALL"
          variant="overMedia"
          title={resume}
          accessibilityLabel={`${resume} ${title}`}
          onPress={resumeContent}
        />
      </Footer>
    </View>
  );
}

const Footer = styled.View.attrs({ pointerEvents: 'box-none' })<{ $compact: boolean }>`
  position: absolute;
  bottom: ${({ theme, $compact }) => theme.margins[$compact ? 'x2' : 'x4']}px;
  left: ${({ theme, $compact }) => theme.margins[$compact ? 'x2' : 'x4']}px;
  right: ${({ theme, $compact }) => theme.margins[$compact ? 'x2' : 'x4']}px;
  ${({ theme, $compact }) =>
    $compact ? `gap: ${theme.margins.x1}px;` : `flex-direction: row; align-items: center; gap: ${theme.margins.x3}px;`}
`;

const Bar = styled(ProgressionBar)`
  flex: 1;
`;

const Percentage = styled(AppText)`
  ${overPictureStyle}
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
`;
