import { useLingui } from '@lingui/react';
import { StyleSheet, View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { CardSurface } from '../cards/cardSurface';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';

type NextContentButtonProps = {
  goToCategory: () => void;
  nextCategoryOrContentOrSession: CategoryOrContentOrSessionInfo;
};

/** Ends a row that doesn't show all: the picture of what comes next, and the way there. */
export function NextContentButton({ goToCategory, nextCategoryOrContentOrSession }: NextContentButtonProps) {
  const { i18n } = useLingui();
  const { overMedia } = useTheme().colors.text;
  const { thumbnailUrl } = nextCategoryOrContentOrSession;
  return (
    <Tile onPress={goToCategory}>
      <Picture>
        {thumbnailUrl ? <AppImage source={thumbnailUrl} style={StyleSheet.absoluteFill} /> : null}
        <Veil />
        {/* In a browser a bare icon lies under the picture. */}
        <View>
          <RightArrowIcon width={22} height={22} color={overMedia} />
        </View>
        <Label>{i18n._('See more')}</Label>
      </Picture>
    </Tile>
  );
}

const Tile = styled(CardSurface)`
  width: 96px;
`;

const Picture = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Veil = styled.View`
  position: absolute;
  inset: 0;
  opacity: 0.6;
  background-color: ${({ theme }) => theme.colors.background.dimmer};
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
