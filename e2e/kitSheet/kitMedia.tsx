/*
 * Shows the parts that present content: banners, loaders, empty states, foldable text, a tooltip,
 * cards, tags and labels. Images come from one bundled picture constant and texts are fixed, so
 * the examples ask for no data of their own. Components that change keep a small local state,
 * driven by a button or by the component's own toggle. Several are passed directly as render, so
 * their hooks must run while a React component renders.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppTag } from '~/app/atoms/AppTag/AppTag';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Banner } from '~/app/atoms/Banner/Banner';
import { Card } from '~/app/atoms/Card/Card';
import { CardContentWithSmallThumbnail } from '~/app/atoms/CardContentWithSmallThumbnail/CardContentWithSmallThumbnail';
import { CollapsibleCard } from '~/app/atoms/CollapsibleCard/CollapsibleCard';
import { ComponentPresentationTooltip } from '~/app/atoms/ComponentPresentationTooltip/ComponentPresentationTooltip';
import { DoneLabel } from '~/app/atoms/DoneLabel/DoneLabel';
import { ExclamationMark } from '~/app/atoms/ExclamationMark/ExclamationMark';
import { ExpandingCard } from '~/app/atoms/ExpandingCard/ExpandingCard';
import { HourglassLoader } from '~/app/atoms/HourglassLoader/HourglassLoader';
import { PlusIcon } from '~/app/atoms/icons/interfaceIcons';
import { LabelPresentation } from '~/app/atoms/LabelPresentation/LabelPresentation';
import { Loader } from '~/app/atoms/Loader/Loader';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';
import { NO_LIST_CONTENT_FOUND_ICON_SIZE, NoListContentFound } from '~/app/atoms/NoListContentFound/NoListContentFound';
import { NumberIcon } from '~/app/atoms/NumberIcon/NumberIcon';
import { AnimatedHeaderProvider } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';
import { ProgressionBar } from '~/app/atoms/ProgressionBar/ProgressionBar';
import { ReadMore } from '~/app/atoms/ReadMore/ReadMore';
import { AsyncStorageKey } from '~/core/persistence/AsyncStorageKey';
import { picture } from './picture';

const nothing = () => undefined;

/**
 * The space at the end matters: Folded repeats this text, and without it the sentences would run
 * into each other at each seam.
 */
const text =
  'Three sessions a week build strength without equipment. Each begins with a warm-up of the joints that it needs. ';

/**
 * An omitted imageHeight is passed on as undefined, which leaves the height for Banner to decide.
 */
const TitledBanner = ({ title, imageHeight }: { title: string; imageHeight?: number }) => (
  <Banner thumbnailUrl={picture} imageHeight={imageHeight}>
    <BannerTitle>{title}</BannerTitle>
  </Banner>
);

function Banners() {
  // Nothing updates this value, so it freezes the banner in a state otherwise seen only while a
  // finger pulls the page down. The padding of 80 in the second example matches it and leaves room
  // above the banner, while overflow hidden cuts off what reaches beyond.
  const pulledDown = useSharedValue(-80);
  return (
    <>
      <AnimatedHeaderProvider>
        <TitledBanner title="Summer strength" imageHeight={260} />
      </AnimatedHeaderProvider>
      <AnimatedHeaderProvider scrollAnimatedValue={pulledDown} isHeaderAnimatedBanner>
        <View style={{ paddingTop: 80, overflow: 'hidden' }}>
          <TitledBanner title="Pulled down by 80 px" />
        </View>
      </AnimatedHeaderProvider>
    </>
  );
}

function Loaders() {
  const { colors, fonts } = useTheme();
  // The remainder by 101 keeps the value between 0 and 100, both included. From 42 the button
  // leads to 71, then 100, then 28, since 129 minus 101 is 28; the bar is thus seen moving
  // backwards as well as forwards.
  const [progress, setProgress] = useState(42);
  return (
    <>
      <Row>
        <Loader />
        <Loader size="large" color={colors.text.success} />
        <HourglassLoader height={100} color={colors.text.overPage} description="We look for your programs" />
      </Row>
      {[0, 42, 100].map(value => (
        <ProgressionBar key={value} progressionValue={value} withText textStyle={fonts.body_S.textStyle} />
      ))}
      <ProgressionBar progressionValue={progress} animated fillColor={colors.text.success} />
      <AppButton buttonSize="SMALL" title="Move on" onPress={() => setProgress((progress + 29) % 101)} />
    </>
  );
}

/**
 * The long text repeats the sentences five times and the short one has them once, so ReadMore is
 * seen with and without much to hide.
 */
function Folded() {
  // One flag opens and closes both cards together. Their props have opposite meanings:
  // CollapsibleCard asks whether it is collapsed and so gets the negated flag, while ExpandingCard
  // asks whether it is open.
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen(!isOpen);
  return (
    <>
      <ReadMore>
        <AppText>{text.repeat(5)}</AppText>
      </ReadMore>
      <ReadMore>
        <AppText>{text}</AppText>
      </ReadMore>
      <CollapsibleCard title="Body areas" collapsed={!isOpen} toggleCollapse={toggle}>
        <AppText>{text}</AppText>
      </CollapsibleCard>
      <ExpandingCard title="My note" isCollapsibleOpen={isOpen} toggleCollapsing={toggle}>
        <AppText>{text}</AppText>
      </ExpandingCard>
    </>
  );
}

function Presented() {
  // Keeps the tooltip disabled until the button is pressed, so it does not cover the sheet from
  // the start. Nothing sets this back to false; a second press changes nothing until the component
  // is mounted anew. The persisted key is one of the app's own, not one made for this example.
  const [isPresented, setIsPresented] = useState(false);
  return (
    <>
      <AppButton buttonSize="SMALL" title="Present it" onPress={() => setIsPresented(true)} />
      <ComponentPresentationTooltip
        disabled={!isPresented}
        persistedToolTipKey={AsyncStorageKey.hasAlreadySeenStartSessionTooltip}
        tipMessage="Start session"
        tipDescription="To calculate your training time"
      >
        <AppButton title="Start session" onPress={nothing} />
      </ComponentPresentationTooltip>
    </>
  );
}

function Tags() {
  const { fonts } = useTheme();
  // The "as const" keeps context as the literal "overCard"; as a plain string it would not fit a
  // prop that accepts only certain names. These props serve the tags inside the card, while the
  // tags below name their own context, page or picture.
  const tag = { textStyle: fonts.body_S.textStyle, context: 'overCard' } as const;
  return (
    <>
      <Card onPress={nothing}>
        <CardContentWithSmallThumbnail thumbnail={picture} title="Lentil salad with roasted carrots and feta">
          <TagRow>
            <AppTag {...tag} name="VEGETARIAN" />
            <AppTag {...tag} name="quick and easy" />
            <AppTag {...tag} name="+2" inverted />
          </TagRow>
          <DoneLabel />
        </CardContentWithSmallThumbnail>
      </Card>
      <TagRow>
        <AppTag name="over a page" context="overPage" />
        <AppTag name="pressable" context="overPage" onPress={nothing} />
        <AppTag name="inverted" context="overPage" inverted />
      </TagRow>
      <AnimatedHeaderProvider>
        <Banner thumbnailUrl={picture} imageHeight={100}>
          <TagRow>
            <AppTag name="over a picture" context="overImage" />
            <AppTag name="inverted" context="overImage" inverted />
          </TagRow>
        </Banner>
      </AnimatedHeaderProvider>
    </>
  );
}

/**
 * The numbers cover one and two digits, to show that both fit in the same circle size. In the
 * textStyle array the later entry wins, so the colour replaces any that the font style may bring.
 */
function Labels() {
  const { colors, fonts } = useTheme();
  return (
    <>
      <LabelPresentation
        label="My referrals"
        actionNode={<AppButton buttonSize="SMALL" title="Share" onPress={nothing} />}
      />
      <LabelPresentation label="Halvora" welcome />
      <Row>
        {[1, 2, 13].map(number => (
          <NumberIcon
            key={number}
            size={32}
            number={number}
            style={{ backgroundColor: colors.background.components.NumberIconNotDone }}
            textStyle={[fonts.title_M.textStyle, { color: colors.text.components.NumberIconNotDone }]}
          />
        ))}
      </Row>
    </>
  );
}

/**
 * Takes the colour from whoever renders it but fixes the size to the constant exported beside
 * NoListContentFound. Defined at module level, it keeps the same identity between renders, so
 * React does not remount the icon.
 */
const AddIcon = ({ color }: { color: string }) => <PlusIcon color={color} size={NO_LIST_CONTENT_FOUND_ICON_SIZE} />;

export const pieces: { title: string; render: () => ReactNode }[] = [
  { title: 'Banners', render: Banners },
  { title: 'Loaders and progress', render: Loaders },
  {
    title: 'Nothing in a list',
    // The call to action takes a component for its icon, so the colour can be supplied when it is
    // drawn.
    render: () => (
      <NoListContentFound
        title="Start with joining a Program"
        subtitle="You will find your program here"
        imageUrl={picture}
        cta={{ title: 'Join', onPress: nothing, IconComponent: AddIcon }}
      />
    ),
  },
  {
    title: 'Nothing on a page',
    // Here the icon is a finished element, so its size must be given on the spot; the exported
    // default keeps it in step with the component.
    render: () => (
      <NoContentFound
        icon={<ExclamationMark size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} />}
        title="No results"
        subtitle="We haven't found any results for this search"
        buttonProps={{ title: 'Search again', onPress: nothing }}
      />
    ),
  },
  { title: 'Folded content', render: Folded },
  { title: 'Tooltip', render: Presented },
  { title: 'Cards and tags', render: Tags },
  { title: 'Labels and numbers', render: Labels },
];

const Row = styled(View)`
  flex-flow: row wrap;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

/** Tags bring their own margins. */
const TagRow = styled(View)`
  flex-flow: row wrap;
`;

/**
 * The colour comes after the font styles, so it wins over one they might set. It is the theme's
 * colour for text over media, because the title lies on the banner's picture.
 */
const BannerTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  margin-bottom: ${({ theme }) => theme.margins.x6}px;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
