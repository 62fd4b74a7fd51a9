import { useLingui } from '@lingui/react';
import { type ImageRequireSource, StyleSheet } from 'react-native';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Separator } from '~/app/atoms/Separator/Separator';
import shopQrnNutrition from '~/assets/images/shopQrnNutrition.webp';
import shopQrnTraining from '~/assets/images/shopQrnTraining.webp';
import { overPictureStyle } from '~/features/catalogue/cards/cardSurface';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { env } from '~/platform/env';

type Shop = { shopName: 'training' | 'nutrition'; url: string; title: string; picture: ImageRequireSource };

/** The shops where the rewards are spent. Nothing at all in a build that knows none. */
export function ShopsSection() {
  const { i18n } = useLingui();
  const shops: Shop[] = [
    { shopName: 'training', url: env.SHOP_URL, title: 'QRN Training', picture: shopQrnTraining },
    { shopName: 'nutrition', url: env.FOOD_URL, title: 'QRN Nutrition', picture: shopQrnNutrition },
  ];
  const open = shops.filter(({ url }) => url);
  if (open.length === 0) return null;
  return (
    <>
      <Separator />
      <Title accessibilityRole="header">{i18n._('Our shops')}</Title>
      <Row>
        {open.map(shop => (
          <ShopTile key={shop.shopName} {...shop} />
        ))}
      </Row>
    </>
  );
}

function ShopTile({ shopName, url, title, picture }: Shop) {
  function goToShop() {
    void analytics.clickGoToShop({ shopName });
    void checkAndOpenUrl(url);
  }
  return (
    <Tile activeOpacity={0.8} accessibilityRole="link" accessibilityLabel={title} onPress={goToShop}>
      <AppImage source={picture} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Veil>
        <ShopName>{title}</ShopName>
      </Veil>
    </Tile>
  );
}

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
`;

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Tile = styled(AppPressable)`
  flex: 1;
  max-width: 150px;
  aspect-ratio: 0.7921348314606742;
  overflow: hidden;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;

const Veil = styled.View`
  flex: 1;
  align-items: center;
  justify-content: center;
  background-color: rgba(0, 0, 0, 0.3);
`;

const ShopName = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
  ${overPictureStyle}
  text-align: center;
`;
