import { useLingui } from '@lingui/react';
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { useMeantPress } from '~/app/atoms/AppPressable/useMeantPress';
import { AppTag } from '~/app/atoms/AppTag/AppTag';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { dateService } from '~/core/dates/dateService';
import type { FragmentOf } from '~/core/graphql';
import { AnnouncementBadge } from '~/features/catalogue/cards/CardBadge';
import { CardPicture } from '~/features/catalogue/cards/CardPicture';
import type { AppListRecipeFragment } from '~/features/catalogue/documents';
import { FavoriteContentType } from '~/features/favorites/FavoriteContentType';
import { ListFavoriteButton } from '~/features/favorites/ListFavoriteButton';
import { PlanButton } from '~/features/planner/planning/PlanButton';
import { AddToShoppingListButton } from '~/features/shoppingList/AddToShoppingListButton';
import { AddToShoppingListButtonWithIcon } from '~/features/shoppingList/AddToShoppingListButtonWithIcon';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { device } from '~/platform/device';
import { RecipeDurations } from './RecipeDurations';
import { ShareRecipeButton } from './ShareRecipeButton';

type Recipe = FragmentOf<typeof AppListRecipeFragment>;
type RecipeTag = Recipe['recipeTags'][number];

/** How the card puts the recipe on the shopping list. */
type RecipeCardButtonType =
  | 'addToShoppingListIconButton'
  /** In full width: the list is what the user is about. */
  | 'addToShoppingListButton'
  /** Not at all: the user is planning. */
  | 'planButton';

/** For a list of recipes that another page has opened. */
export function getRecipeCardButtonType(fromPage?: 'shoppingList' | 'planner'): RecipeCardButtonType {
  if (fromPage === 'shoppingList') return 'addToShoppingListButton';
  return fromPage === 'planner' ? 'planButton' : 'addToShoppingListIconButton';
}

type RecipeCardProps = {
  recipe: Recipe;
  /** The content that wraps the recipe. Only with one can it be planned and bookmarked. */
  content?: { id: string; isFavorite: boolean; publicationDate?: string | null };
  categoryId?: string;
  pageContext: NavigationTabRef;
  buttonType?: RecipeCardButtonType;
  /** "yyyy-MM-dd": the day for which it is planned. */
  date?: string;
  withListSpacing?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A recipe wherever recipes are listed. */
export const RecipeCard = memo(
  ({
    recipe,
    content,
    categoryId,
    pageContext,
    buttonType = 'addToShoppingListIconButton',
    date,
    withListSpacing = false,
    style,
  }: RecipeCardProps) => {
    const { id, displayName, thumbnail, recipeTags, defaultServings } = recipe;
    const name = displayName.localized;
    const open = () => navigate('Recipe', { id, categoryId, pageContext });
    const openFromFreeArea = useMeantPress(open);
    return (
      <Surface noPadding $hasListSpacing={withListSpacing} style={style}>
        {/* The card opens between its buttons too. Screen readers have the named opener. */}
        <Pressable style={StyleSheet.absoluteFill} accessible={false} tabIndex={-1} onPress={openFromFreeArea} />
        <Opener accessibilityLabel={name} activeOpacity={0.8} onPress={open}>
          <Name $isTablet={device.isTablet}>{name}</Name>
          {date && <DateLabel date={date} />}
          <View>
            <CardPicture url={thumbnail.appListUrl || thumbnail.url} aspectRatio={16 / 9} />
            <AnnouncementBadge publicationDate={content?.publicationDate} />
          </View>
          <DurationsRow recipe={recipe} />
          {recipeTags.length > 0 && <Tags recipeTags={recipeTags} />}
        </Opener>
        {buttonType === 'addToShoppingListButton' && <AddToShoppingListSection recipe={recipe} />}
        <Line />
        <Actions>
          {content && (
            <>
              <ListFavoriteButton
                contentId={content.id}
                contentType={FavoriteContentType.Recipe}
                isFavorite={content.isFavorite}
                withActionLabel
              />
              <PlanButton type="PlannerRecipeEvent" contentId={content.id} />
            </>
          )}
          {buttonType === 'addToShoppingListIconButton' && defaultServings > 0 && (
            <AddToShoppingListButtonWithIcon recipeId={id} defaultServings={defaultServings} origin="recipeCard" />
          )}
          <ShareRecipeButton recipeId={id} recipeName={name} socialImage={thumbnail.url} />
        </Actions>
      </Surface>
    );
  },
);

/** "Mon 3 March 2025" */
function DateLabel({ date }: { date: string }) {
  const weekday = dateService.formatISOStringDateAbbreviatedDayOfWeek(date);
  const label = `${weekday} ${dateService.format(date, 'd MMMM yyyy')}`;
  return <CardText>{label}</CardText>;
}

function AddToShoppingListSection({ recipe: { id, defaultServings } }: { recipe: Recipe }) {
  const { i18n } = useLingui();
  return (
    <Section>
      {defaultServings ? (
        <AddToShoppingListButton recipeId={id} defaultServings={defaultServings} />
      ) : (
        <SoonAddable>{i18n._('Recipe will soon be addable to shopping list')}</SoonAddable>
      )}
    </Section>
  );
}

function DurationsRow({ recipe }: { recipe: Recipe }) {
  const { fonts, colors } = useTheme();
  return (
    <RecipeDurations
      recipeDurations={recipe}
      iconSize={16}
      iconColor={colors.text.iconOverCard}
      textStyle={[fonts.body_M.textStyle, { color: colors.text.card }]}
    />
  );
}

const SHOWN_TAGS = 2;

function Tags({ recipeTags }: { recipeTags: RecipeTag[] }) {
  const { title_XS } = useTheme().fonts;
  return (
    <TagRow>
      {recipeTags.slice(0, SHOWN_TAGS).map(recipeTag => (
        <AppTag key={recipeTag.id} context="overCard" name={getReadableRecipeTagName(recipeTag)} />
      ))}
      {recipeTags.length > SHOWN_TAGS && (
        <AppTag
          context="overCard"
          inverted
          name={`+${recipeTags.length - SHOWN_TAGS}`}
          textStyle={title_XS.textStyle}
        />
      )}
    </TagRow>
  );
}

/** What a recipe can be made into is named as such: "can be vegan". */
export function getReadableRecipeTagName({ isOption, tag }: RecipeTag) {
  const optionName = isOption ? tag.recipeTagInfo?.optionDisplayName?.localized : undefined;
  return optionName ?? tag.displayName.localized;
}

const Surface = styled(Card)<{ $hasListSpacing: boolean }>`
  margin-bottom: ${({ theme, $hasListSpacing }) => ($hasListSpacing ? theme.margins.x8 : 0)}px;
`;

const Opener = styled(AppPressable)`
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Name = styled(AppText)<{ $isTablet: boolean }>`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
  ${({ $isTablet }) => ($isTablet ? 'min-height: 48px; text-align: center;' : '')}
`;

const CardText = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
`;

const Section = styled.View.attrs({ pointerEvents: 'box-none' })`
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px;
`;

const SoonAddable = styled(CardText)`
  text-align: center;
`;

const TagRow = styled.View`
  flex-direction: row;
  flex-wrap: wrap;
  margin-top: -${({ theme }) => theme.margins.x2}px;
`;

const Line = styled.View`
  height: 1px;
  margin: 0 ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

const Actions = styled.View.attrs({ pointerEvents: 'box-none' })`
  flex-direction: row;
  justify-content: space-evenly;
  padding: ${({ theme }) => theme.margins.x4}px;
`;
