import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled, { css } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { StarIcon } from '~/app/atoms/icons/interfaceIcons';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { getCoachName } from './coaches';
import type { Coach } from './documents';

type ImageType = 'SQUARISH' | 'CIRCLE';

type CoachInfoProps = Omit<Coach, 'id'> & {
  imageType: ImageType;
  /** Shown without a connection, where the coach's contents can't be opened. */
  offline?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A coach, whose press opens the category that gathers the coach's contents. */
export function CoachInfo({
  imageType,
  name,
  thumbnailUrl,
  isGuest,
  mainCategoryId,
  offline = false,
  style,
}: CoachInfoProps) {
  const categoryName = getCoachName(name);

  function open() {
    if (mainCategoryId) {
      navigate('Category', { categoryId: mainCategoryId, categoryName, pageContext: NavigationTabRef.Training });
    }
  }

  const isPressable = !!mainCategoryId && !offline;
  return (
    <Column
      disabled={!isPressable}
      accessibilityRole={isPressable ? 'button' : 'none'}
      accessibilityLabel={categoryName}
      onPress={open}
      style={style}
    >
      <View>
        <Picture source={thumbnailUrl} $imageType={imageType} $isGuest={isGuest} />
        {isGuest && <Star width={20} height={20} />}
      </View>
      <Name numberOfLines={1}>{categoryName}</Name>
    </Column>
  );
}

/** Wide enough for most names. */
const Column = styled(AppPressable)`
  align-items: center;
  max-width: 110px;
`;

const shapes = {
  SQUARISH: css`
    width: 70px;
    height: 90px;
    border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  `,
  CIRCLE: css`
    width: 40px;
    height: 40px;
    border-radius: 20px;
  `,
};

const Picture = styled(AppImage)<{ $imageType: ImageType; $isGuest: boolean }>`
  ${({ $imageType }) => shapes[$imageType]}
  ${({ $isGuest }) => $isGuest && 'border: 2px solid #ffd000;'}
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

const Star = styled(StarIcon)`
  position: absolute;
  top: ${({ theme }) => theme.margins.x1}px;
  right: ${({ theme }) => theme.margins.x1}px;
`;

const Name = styled(AppText)`
  max-width: 100%;
  margin-top: ${({ theme }) => theme.margins.x1}px;
`;
