import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { AppTag } from '~/app/atoms/AppTag/AppTag';
import { AppText } from '~/app/atoms/AppText/AppText';
import { BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX } from '~/app/atoms/Banner/Banner';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { getHeaderTopSpacing } from '~/app/atoms/PageWithHeader/getHeaderTopSpacing';
import { useSafeSpaces } from '~/app/atoms/PageWithHeader/useSafeSpaces';
import { QRNLogo } from '~/app/atoms/QRNLogo/QRNLogo';
import { overPictureStyle } from '~/features/catalogue/cards/cardSurface';
import type { AppRecipe } from '~/features/recipes/documents';
import { getReadableRecipeTagName } from '~/features/recipes/RecipeCard';
import { RecipeDurations } from '~/features/recipes/RecipeDurations';
import { useShareBottomSheetContext } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { BannerIllustration } from '~/features/video/BannerIllustration/BannerIllustration';

/** The dish, with its name and how long it takes. */
export function RecipeBanner({ recipe }: { recipe: AppRecipe }) {
  const { colors, fonts } = useTheme();
  const { isPreviewLoading } = useShareBottomSheetContext();
  const { displayName, thumbnail, preparationVideo, recipeTags } = recipe;
  return (
    <BannerIllustration
      video={preparationVideo}
      thumbnailUrl={thumbnail.appDetailUrl || thumbnail.url}
      videoAspectRatio="NINE_BY_SIXTEEN"
      videoTypeAnalytics="preparation-video"
    >
      {isPreviewLoading && <Signature />}
      <OverPicture>
        <Name accessibilityRole="header">{displayName.localized}</Name>
        <RecipeDurations
          recipeDurations={recipe}
          iconSize={16}
          textStyle={[fonts.body_M.textStyle, { color: colors.text.overMedia }]}
        />
        {recipeTags.length > 0 && (
          <Tags>
            {recipeTags.map(recipeTag => (
              <AppTag key={recipeTag.id} context="overImage" name={getReadableRecipeTagName(recipeTag)} />
            ))}
          </Tags>
        )}
      </OverPicture>
    </BannerIllustration>
  );
}

/** Shows on pictures that are shared, which don't show the page's header. */
function Signature() {
  const theme = useTheme();
  const { top } = useSafeAreaInsets();
  const { hasTopNotch } = useSafeSpaces();
  return (
    <SignatureRow $top={top + getHeaderTopSpacing(theme, hasTopNotch)}>
      <QRNLogo color={theme.colors.text.overMedia} />
    </SignatureRow>
  );
}

const SignatureRow = styled.View<{ $top: number }>`
  position: absolute;
  top: ${({ $top }) => $top}px;
  left: 0;
  right: 0;
  align-items: center;
`;

const OverPicture = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
  width: 100%;
  padding: 0 ${({ theme }) => theme.margins.x4}px
    ${({ theme }) => BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX + theme.margins.x4}px;
`;

const Name = styled(AppText)`
  ${overPictureStyle}
  ${({ theme }) => theme.fonts.title_XXL.css}
`;

/** Scrolls below the page's margins, up to the edges of the picture. */
const Tags = styled.ScrollView.attrs(({ theme }) => ({
  ...horizontalScroll,
  bounces: false,
  contentContainerStyle: { paddingHorizontal: theme.margins.x4 },
}))`
  flex: none;
  margin: 0 -${({ theme }) => theme.margins.x4}px;
`;
