/*
 * Turns a short list of role colours into a complete theme. `createTheme` receives the tones with
 * a variant and an appearance, and passes the tones to `createButtonsColors` and `createColors`,
 * which hand each colour to the elements of its role and fill the rest from `shared`. The
 * appearance picks the settings of what the system draws and the set of body part names. To
 * recolour one theme, change its tones; to move an element to another role in all themes, change
 * the mapping here.
 */
import { baseAppTheme, type ShadowName } from './baseAppTheme';
import { baseTheme, colorPalette } from './baseTheme';
import { FONT_FAMILY } from './fonts';
import type { FixedThemeVariant } from './ThemeVariant';

/**
 * These do not depend on the tones. `createColors` spreads them at the top level of `colors`, next
 * to the deprecated keys that do.
 */
export const oldBaseColors = {
  deprecated_white: colorPalette.white,
  deprecated_lightSeaGreen: colorPalette.lightSeaGreen,
  deprecated_pink: colorPalette.pink,
  deprecated_blueUndo: colorPalette.blueUndo,
  deprecated_lightOrange: colorPalette.lightOrange,
  deprecated_sunYellow: colorPalette.sunYellow,
  deprecated_cyan: colorPalette.cyan,
  deprecated_pastelPurple: colorPalette.pastelPurple,
};

/** Colours that mean the same in every theme. */
const shared = {
  black0: '#000000',
  grey10Nero: '#1C1C1C',
  white100: '#FFFFFF',
  red100Salmon: '#FF7C7C',
  orange100Apricot: '#FFAF82',
  yellow94Saffron: '#F2C14B',
  green89Pastel: '#85E475',
  green92Celadon: '#A7EBB9',
  cyan79Monte: '#80CBC4',
  blue80Steel: '#8DAFCE',
  blue89Sky: '#75BDE5',
  purple85Lavender: '#B39DDB',
  pink100Orchid: '#FF93EE',
  imageVeil: 'rgba(0,0,0,0.3)',
};

/** What a theme decides: one colour for each role. `createTheme` gives every element the colour of its role. */
type ThemeTones = {
  /** The surfaces: the page, what lies on it, and the features' coloured areas. */
  page: string;
  /**
   * Headers, modals and the tab list take this colour too, so a change here reaches well beyond
   * cards.
   */
  card: string;
  /**
   * Training and nutrition areas share it, and both carry `ink`, so the two have to contrast.
   */
  feature: string;
  /**
   * Carries `ink`, and its status bar follows the appearance: a dark theme needs a dark colour
   * here.
   */
  splashscreen: string;
  /** Sunken surfaces: the track of a progress bar, the place of a missing photo. */
  well: string;
  /** Surface of a chosen day. */
  selected: string;
  /** Chips and round buttons that carry white text. */
  chip: string;
  /**
   * Only for areas that are neither main nor secondary; those two are red and orange in every
   * theme.
   */
  bodyArea: string;

  /** The main button, and what stands out as much but carries small text or icons. */
  main: string;
  /**
   * Carries `overMain` at small sizes, so it may need to be darker than `main`: the beige theme
   * has '#C4B7AA' for `main` and '#6F5D4D' here.
   */
  emphasis: string;
  /**
   * One colour serves on both `main` and `emphasis`; the readability test pairs it with
   * `emphasis`.
   */
  overMain: string;
  /**
   * Fills the secondary button and the secondary icon button, both under `ink`.
   */
  secondaryButton: string;
  /** Quiet buttons and the borders of text inputs. */
  outline: string;
  /** Text of an outlined main button, where the main colour is too pale to read. */
  mainOutlineText?: string;

  /** The texts, from strong to faint. `muted` is readable on every surface. */
  ink: string;
  muted: string;
  /**
   * Second lines on cards and pages, and the titles of text inputs.
   */
  secondary: string;
  /**
   * Inactive tabs in a header use it as well, while inactive tabs in a page use `muted`.
   */
  disabled: string;
  /**
   * Also colours the planner's ordinary date dot; missed and validated days have fixed colours.
   */
  icon: string;
  /**
   * Doubles as the text colour of an unselected choice in the recommendation form.
   */
  separator: string;
  headerShadow: string;
};

/**
 * The pair `backgroundColor` and `textColor` belongs to the filled form. The outlined form has no
 * such surface of its own, so its text has to read on whatever lies behind the button.
 */
export type ButtonColorSet = {
  backgroundColor: string;
  textColor: string;
  /** Text of the outlined form; `backgroundColor` where absent. */
  outlineTextColor?: string;
  /**
   * A name to look up in `boxShadows`, so a misspelt one fails to compile. The body part button
   * has none.
   */
  shadow?: ShadowName;
};

/**
 * `createButtonsColors` returns a `Record` over these names, so a new one does not compile until
 * it has its colours there.
 */
export type ButtonVariant =
  'primary' | 'secondary' | 'tertiary' | 'destructive' | 'overMedia' | 'components_BodyEvolutionSelectedBodyPart';

/**
 * The first three variants follow the tones. The others use `shared` alone and look the same in
 * each theme, so their colours must work over light and dark surfaces alike. The tertiary button
 * takes `muted` for its outlined text, because `outline` is picked for borders and fills and can
 * be too pale to read.
 */
function createButtonsColors(tones: ThemeTones): Record<ButtonVariant, ButtonColorSet> {
  // The conditional spread in `primary` adds no key when a theme has no `mainOutlineText`, which
  // leaves readers to fall back on `backgroundColor`. The light theme's outlined text is thus its
  // `main`, '#1C1C1C', while the beige theme supplies '#6F5D4D' in place of its pale `main`.
  return {
    primary: {
      backgroundColor: tones.main,
      textColor: tones.overMain,
      shadow: 'buttonMain',
      ...(tones.mainOutlineText && { outlineTextColor: tones.mainOutlineText }),
    },
    secondary: {
      backgroundColor: tones.secondaryButton,
      textColor: tones.ink,
      outlineTextColor: tones.ink,
      shadow: 'default',
    },
    tertiary: {
      backgroundColor: tones.outline,
      textColor: shared.white100,
      outlineTextColor: tones.muted,
      shadow: 'default',
    },
    destructive: { backgroundColor: shared.red100Salmon, textColor: shared.white100, shadow: 'default' },
    overMedia: { backgroundColor: shared.white100, textColor: shared.grey10Nero, shadow: 'default' },
    components_BodyEvolutionSelectedBodyPart: {
      backgroundColor: shared.orange100Apricot,
      textColor: shared.white100,
    },
  };
}

/** On white cards they are darker shades of the same colours. */
const bodyPartNames = {
  light: {
    BodyEvolutionArm: '#8F6A00',
    BodyEvolutionButt: '#B03A9E',
    BodyEvolutionChest: '#22719F',
    BodyEvolutionHighHips: '#B4531F',
    BodyEvolutionThigh: '#7354B5',
    BodyEvolutionWaist: '#247A4B',
    BodyEvolutionWeight: '#1F7770',
  },
  dark: {
    BodyEvolutionArm: shared.yellow94Saffron,
    BodyEvolutionButt: shared.pink100Orchid,
    BodyEvolutionChest: shared.blue89Sky,
    BodyEvolutionHighHips: shared.orange100Apricot,
    BodyEvolutionThigh: shared.purple85Lavender,
    BodyEvolutionWaist: shared.green92Celadon,
    BodyEvolutionWeight: shared.cyan79Monte,
  },
};

/**
 * `background` holds surfaces and `text` holds what lies on them, often under the same name:
 * `TagOverPage` is `card` in the first and `ink` in the second. Change such a pair together, or
 * the text may fade into its surface. `appearance` matters only for the body part names, which
 * need darker shades on white cards.
 */
function createColors(tones: ThemeTones, appearance: 'light' | 'dark') {
  // `page` must be a six-digit hex colour, because the read-more gradient appends two alpha digits
  // to it: '#2C2C2C' becomes '#2C2C2C00', the same grey at zero opacity. An `rgba()` value would
  // turn into an invalid colour there.
  return {
    ...oldBaseColors,
    deprecated_actionColor: tones.ink,
    deprecated_mono01: tones.page,
    deprecated_mono04: tones.muted,
    deprecated_mono05: tones.separator,
    deprecated_mono06: tones.well,
    deprecated_mono08: tones.card,

    background: {
      buttonMain: tones.main,
      buttonTabListContainer: tones.card,
      buttonTabListItemSelected: tones.emphasis,
      card: tones.card,
      dimmer: shared.black0,
      error: shared.red100Salmon,
      header: tones.card,
      indicator: shared.orange100Apricot,
      info: shared.blue80Steel,
      modal: tones.card,
      nutrition: tones.feature,
      page: tones.page,
      separatorOverCard: tones.separator,
      separatorOverModal: tones.separator,
      separatorOverPage: tones.separator,
      splashscreen: tones.splashscreen,
      success: shared.green89Pastel,
      tabBarInHeader: tones.card,
      tabBarInPage: tones.page,
      tabBarIndicatorInHeader: tones.emphasis,
      tabBarIndicatorInPage: tones.emphasis,
      training: tones.feature,
      components: {
        BannerPlaceholder: tones.chip,
        BodyAreaDefault: tones.bodyArea,
        BodyAreaMain: shared.red100Salmon,
        BodyAreaSecondary: shared.orange100Apricot,
        BottomSheetBackdrop: shared.imageVeil,
        CalendarDatePickerElementActive: tones.selected,
        CalendarDayOverModal: tones.page,
        CalendarDayOverPage: tones.card,
        CalendarDaySelected: tones.selected,
        FilterSearchBarWhenButton: tones.card,
        FilterSearchBarWhenField: tones.well,
        HeaderBottomShadow: tones.headerShadow,
        IconButtonPrimary: tones.emphasis,
        IconButtonSecondary: tones.secondaryButton,
        NumberIconDone: shared.green89Pastel,
        NumberIconNotDone: tones.emphasis,
        NumberIconNotDoneDisabled: tones.well,
        PhotoPlaceholder: tones.well,
        PlannerInlineCalendarDateDot: tones.icon,
        PlannerInlineCalendarDateDotDayMissed: shared.red100Salmon,
        PlannerInlineCalendarDateDotDayValidated: shared.green89Pastel,
        PresentationSlidesPage: tones.page,
        ProgressionBar: tones.well,
        ProgressionBarFilling: shared.orange100Apricot,
        PushNotificationsPage: tones.page,
        /** Collapsed text fades into the page. */
        ReadMoreTransparentGradient: `${tones.page}00`,
        RecoFormChoiceSelected: tones.emphasis,
        RecoFormProgressionBarFilling: tones.emphasis,
        StreamActionButton: tones.chip,
        StreamActionButtonEnabled: shared.white100,
        TagOverCard: tones.chip,
        TagOverCardInverted: tones.card,
        TagOverImage: shared.imageVeil,
        TagOverImageInverted: shared.imageVeil,
        TagOverPage: tones.card,
        TagOverPageInverted: tones.page,
        ThumbnailInfoCardDimmer: shared.grey10Nero,
      },
    },

    text: {
      buttonTabListItemLabel: tones.muted,
      buttonTabListItemLabelSelected: tones.overMain,
      card: tones.ink,
      cardDisabled: tones.disabled,
      cardSecondary: tones.secondary,
      error: shared.red100Salmon,
      iconOverCard: tones.icon,
      iconOverModal: tones.icon,
      iconOverPage: tones.icon,
      modal: tones.ink,
      modalDisabled: tones.disabled,
      overButtonMain: tones.overMain,
      overError: shared.grey10Nero,
      overHeader: tones.ink,
      overInfo: shared.grey10Nero,
      overLightMedia: shared.grey10Nero,
      overMedia: shared.white100,
      overNutrition: tones.ink,
      overPage: tones.ink,
      overPageDisabled: tones.disabled,
      overPageSecondary: tones.secondary,
      overSplashscreen: tones.ink,
      overSuccess: shared.grey10Nero,
      overTraining: tones.ink,
      secondaryOverHeader: tones.muted,
      success: shared.green89Pastel,
      tabBarLabelInHeader: tones.ink,
      tabBarLabelInPage: tones.ink,
      tabBarLabelInactiveInHeader: tones.disabled,
      tabBarLabelInactiveInPage: tones.muted,
      warning: shared.orange100Apricot,
      components: {
        ...bodyPartNames[appearance],
        BottomTabIconFocused: tones.ink,
        BottomTabIconNotFocused: tones.muted,
        BottomTabLabelFocused: tones.ink,
        BottomTabLabelNotFocused: tones.muted,
        CustomIngredientInputBorder: tones.outline,
        FilterSearchBarWhenButton: tones.ink,
        FilterSearchBarWhenField: tones.ink,
        IconButtonPrimary: tones.overMain,
        IconButtonSecondary: tones.ink,
        MyProfileHelloText: tones.muted,
        NumberIconDone: shared.grey10Nero,
        NumberIconNotDone: tones.overMain,
        NumberIconNotDoneDisabled: tones.muted,
        RecipeCardAvailableSoon: shared.yellow94Saffron,
        RecoFormChoiceUnselected: tones.separator,
        ShoppingListRecipeCardIngredientCount: tones.muted,
        StoreSectionIconFocused: tones.ink,
        StoreSectionIconNotFocused: tones.muted,
        /** A highlighted call button swaps both pairs: this one lies on `StreamActionButtonEnabled`. */
        StreamActionButton: shared.grey10Nero,
        StreamActionButtonEnabled: shared.white100,
        TagOverCard: shared.white100,
        TagOverCardInverted: tones.muted,
        TagOverImage: shared.white100,
        TagOverImageInverted: shared.white100,
        TagOverPage: tones.ink,
        TagOverPageInverted: tones.ink,
        ThumbnailInfoCardDimmer: shared.white100,
      },
    },

    svg: {
      components: {
        RecoFormChoiceFillSelected: tones.overMain,
        RecoFormChoiceFillUnselected: tones.muted,
        RecoFormChoiceStrokeSelected: tones.emphasis,
        RecoFormChoiceStrokeUnselected: tones.page,
      },
    },

    textInput: {
      overPage: { border: tones.outline, borderFocused: tones.main, text: tones.ink, title: tones.secondary },
    },
  };
}

/** What the system draws itself (status bar, keyboard, pickers, scroll bars), in its own words. */
const appearances = {
  light: { bar: 'dark-content', system: 'light', indicator: 'black' },
  dark: { bar: 'light-content', system: 'dark', indicator: 'white' },
} as const;

/**
 * The appearance is not derived from the variant or checked against the tones, so the caller must
 * pass the one that suits its surfaces. For the dark blue theme, 'dark' gives a 'light-content'
 * status bar, a 'dark' keyboard and 'white' scroll bars; 'light' would put dark status bar text on
 * its dark header.
 */
export function createTheme(themeVariant: FixedThemeVariant, appearance: 'light' | 'dark', tones: ThemeTones) {
  const { bar, system, indicator } = appearances[appearance];
  // On a shared key `baseAppTheme` wins over `baseTheme`, and the keys below win over both. The
  // spreads are shallow, so all themes hold the same `boxShadows` object and a change made in it
  // shows in each of them. `overImage` stays light whatever the appearance, as it depends on the
  // picture and not on the theme; its `as const` keeps the type from widening to `string`.
  return {
    ...baseTheme,
    ...baseAppTheme,
    themeVariant,
    fontFamily: { impact: FONT_FAMILY, main: FONT_FAMILY },
    barStyle: bar,
    barStyleByColor: { overHeader: bar, overImage: 'light-content' as const, splashscreen: bar },
    datePickerIOSThemeVariant: system,
    keyboardColor: system,
    scrollViewIndicatorStyle: indicator,
    buttonsColors: createButtonsColors(tones),
    colors: createColors(tones, appearance),
  };
}

/**
 * Inferred from the result, so a key added to `createTheme` is typed wherever a theme is read,
 * with no second list to maintain.
 */
export type AppTheme = ReturnType<typeof createTheme>;
