/*
 * Supplies the sheet's pieces for dates, times, tabs, pagers, carousels and confetti. Each small
 * component holds the state its control needs and passes it back in, so the piece can be used like
 * in the app instead of being a still picture. Dates are counted from today, which keeps past,
 * present and future days in view whenever the sheet is opened. The list at the end pairs a title
 * with each variant.
 */
import { addDays, format } from 'date-fns';
import { type ReactNode, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Calendar } from '~/app/atoms/Calendar/Calendar';
import { CalendarDay } from '~/app/atoms/Calendar/CalendarDay';
import { useMarkedDates } from '~/app/atoms/Calendar/useMarkedDates';
import { Carousel } from '~/app/atoms/Carousel/Carousel';
import { useConfetti } from '~/app/atoms/Confetti/ConfettiContextProvider';
import { InlineCalendarElement } from '~/app/atoms/InlineCalendar/InlineCalendarElement';
import { useInlineCalendar } from '~/app/atoms/InlineCalendar/useInlineCalendar';
import { WeeklyInlineCalendar } from '~/app/atoms/InlineCalendar/WeeklyInlineCalendar';
import { CheckIcon } from '~/app/atoms/icons/interfaceIcons';
import type { PagerHandle } from '~/app/atoms/Pager/Pager';
import { HeaderHeightProvider } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { ScrollableSimpleTabBar } from '~/app/atoms/ScrollableSimpleTabBar/ScrollableSimpleTabBar';
import { SimpleTabBar } from '~/app/atoms/SimpleTabBar/SimpleTabBar';
import { SingleDatePickerModal } from '~/app/atoms/SingleDatePickerModal/SingleDatePickerModal';
import { StepperPages } from '~/app/atoms/StepperPages/StepperPages';
import { type Tab, TabBar } from '~/app/atoms/TabBar/TabBar';
import { TabBarContent } from '~/app/atoms/TabBar/TabBarContent';
import { TabBarProvider } from '~/app/atoms/TabBar/TabBarProvider';
import { TabView } from '~/app/atoms/TabView/TabView';
import { TimeInput } from '~/app/atoms/TimeInput/TimeInput';
import type { PartialTimeValues } from '~/app/atoms/TimeInput/useTimeInput';
import { TimePickerModal } from '~/app/atoms/TimePickerModal/TimePickerModal';

/**
 * Gives the local calendar day as text, the form the calendars exchange. On 10 March, -9 gives the
 * 1st of March and 3 gives the 13th.
 */
const inDays = (days: number) => format(addDays(new Date(), days), 'yyyy-MM-dd');

/**
 * Holds runs of neighbouring days (-9 to -7 and 2 to 5) as well as lone ones (-4 and 8), and
 * leaves today out. map also passes an index, which inDays ignores; a second parameter there would
 * receive it.
 */
const eventDays = [-9, -8, -7, -4, 2, 3, 4, 5, 8].map(inDays);
/**
 * Done and missed days are taken from the event days. The one nine days ago is in neither list, so
 * a past event without a mark is shown too.
 */
const doneDays = [inDays(-8), inDays(-4)];
const missedDays = [inDays(-7)];

/**
 * A press goes round in a circle: it sets the selected day, useMarkedDates works out the marks
 * anew, and the calendar gets them back with the selection moved.
 */
function MonthCalendar({ isCompact }: { isCompact?: boolean }) {
  const [selectedCalendarDate, setSelected] = useState(inDays(0));
  const { markedDates } = useMarkedDates({
    eventsCalendarDates: eventDays,
    selectedCalendarDate,
    checkDates: doneDays,
    checkWarningDates: missedDays,
  });
  // Forty days back is longer than any month, so there is at least one earlier month to turn to.
  // The selected-content look goes to eventDays[5], the day three days ahead, whichever day is
  // pressed.
  return (
    <Calendar
      colorVariant="overPage"
      isCompact={isCompact}
      minCalendarDate={inDays(-40)}
      markedDates={markedDates}
      onDayPress={({ dateString }) => setSelected(dateString)}
      dayComponent={day => (
        <CalendarDay
          {...day}
          isResponsive
          colorVariant="overPage"
          hasContentSelected={day.date.dateString === eventDays[5]}
        />
      )}
    />
  );
}

function Strips() {
  const { colors } = useTheme();
  const { lastNDays, inlineCalendarSelectedDate, setInlineCalendarSelectedDate } = useInlineCalendar(inDays(0), 7);
  // Both strips below get this same object, so a day chosen in the first is also the selected one
  // in the disabled second.
  const week = {
    days: lastNDays,
    selectedCalendarDate: inlineCalendarSelectedDate,
    setSelectedCalendarDate: setInlineCalendarSelectedDate,
  };
  // The two single elements show the extremes side by side: selected with a dot, and neither.
  // Their key is made a string because React's types do not accept a boolean.
  return (
    <>
      <WeeklyInlineCalendar {...week} topLabelFormatPattern="iii" hasTodayIndicator />
      <WeeklyInlineCalendar {...week} topLabelFormatPattern="LLL" disabled />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        {[true, false].map(hasDot => (
          <InlineCalendarElement
            key={String(hasDot)}
            topLabel="Mon"
            bottomLabel="09"
            style={{ width: 45 }}
            isSelected={hasDot}
            hasDot={hasDot}
            dotColor={colors.background.indicator}
            onPress={() => {}}
          />
        ))}
      </View>
    </>
  );
}

function Pickers() {
  // One value for the three dialogs means that at most one is open; undefined closes whichever it
  // was.
  const [opened, setOpened] = useState<'date' | 'bounded' | 'time'>();
  const [picked, setPicked] = useState('Nothing picked');
  const close = () => setOpened(undefined);
  // Dates and times both arrive as text, so one handler serves the three dialogs. Cancelling goes
  // straight to close and leaves the earlier pick on display.
  const submit = (value: string) => {
    setPicked(value);
    close();
  };
  // The two date dialogs have opposite bounds. The first ends today and has no earliest day; the
  // second runs from today to 45 days ahead and starts on tomorrow.
  return (
    <>
      <AppText>{picked}</AppText>
      <AppButton title="Pick a date" onPress={() => setOpened('date')} />
      <AppButton title="Pick a date from today on" onPress={() => setOpened('bounded')} />
      <AppButton title="Pick a time" onPress={() => setOpened('time')} />
      <SingleDatePickerModal
        opened={opened === 'date'}
        title="Change the date"
        maxCalendarDate={inDays(0)}
        daysWithEvent={eventDays}
        onSubmit={submit}
        onCancel={close}
      />
      <SingleDatePickerModal
        opened={opened === 'bounded'}
        submitLabel="Reschedule"
        initialCalendarDate={inDays(1)}
        minCalendarDate={inDays(0)}
        maxCalendarDate={inDays(45)}
        onSubmit={submit}
        onCancel={close}
      />
      <TimePickerModal
        opened={opened === 'time'}
        iOSTitle="Weekdays"
        initialTime="18:00"
        onSubmit={submit}
        onCancel={close}
      />
    </>
  );
}

function Duration() {
  // Both inputs share the value, so what is typed in one appears in the other. It starts at 1 hour
  // 5 minutes without seconds, which shows how the longer format treats a part that is not there.
  const [timeValues, setTimeValues] = useState<PartialTimeValues | undefined>({ hours: 1, minutes: 5 });
  return (
    <>
      <TimeInput format="HH:mm" timeValues={timeValues} setTimeValues={setTimeValues} errorLabel="Too long" />
      <TimeInput format="HH:mm:ss" timeValues={timeValues} setTimeValues={setTimeValues} />
    </>
  );
}

/**
 * The button carries the page's name, so it is plain which page a press has reached. Callers set
 * the height where they want pages of unequal length.
 */
const Page = ({ height = 120, name }: { height?: number; name: string }) => (
  <View style={{ height, padding: 16 }}>
    <AppText>{name}</AppText>
    <AppButton title={`Button of ${name}`} onPress={() => {}} />
  </View>
);

/**
 * The title doubles as the key, so titles must differ within one list.
 */
const createTabs = (titles: readonly string[]) => titles.map(title => ({ key: title, title }));

// As long as titles get: the French ones.
const listTabs = createTabs(['Recettes', 'Liste de courses']);
/**
 * Seven tabs, more than the four up to which HeaderTabs uses the plain bar, so these get the
 * scrolling one.
 */
const yearTabs = createTabs(['Total', '2026', '2025', '2024', '2023', '2022', '2021']);
const recipeTabs = createTabs(['À propos', 'Ingrédients', 'Préparation']);
/**
 * A component, because the colour comes from a hook. The elements for the weeks are made when the
 * module loads, but the hook runs when they are drawn under the theme.
 */
const DoneMark = () => <CheckIcon size={15} color={useTheme().colors.text.success} />;
/**
 * Weeks 0 to 2, titled S1 to S3, get the mark. For the others icon is false, which React draws as
 * nothing.
 */
const weekTabs = createTabs(Array.from({ length: 12 }, (_, week) => `S${week + 1}`)).map((tab, week) => ({
  ...tab,
  icon: week < 3 && <DoneMark />,
}));

function HeaderTabs({ routes }: { routes: typeof listTabs }) {
  // Starts on the second tab, so the bar has to show a selection other than its first.
  const [index, setIndex] = useState(1);
  // The fixed height gives the pages room inside a scrolling sheet. The negative margin lets the
  // tabs reach out over the side padding that the sheet puts round each piece.
  return (
    <View style={{ height: 200, marginHorizontal: -16 }}>
      <TabView
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        renderScene={({ route }) => <Page name={route.title} />}
        renderTabBar={props =>
          routes.length > 4 ? (
            <ScrollableSimpleTabBar {...props} totalTabBarItem={routes.length} />
          ) : (
            <SimpleTabBar {...props} />
          )
        }
      />
    </View>
  );
}

/**
 * Bar and content are separate components that meet in the state kept here. Either may set the
 * index, and both work on one shared scrolling value. The bar's height is 0 until its first
 * layout, then goes to the content.
 */
function PageTabs({ tabs }: { tabs: readonly Tab[] }) {
  const [index, setIndex] = useState(0);
  const [height, setHeight] = useState(0);
  const horizontalScrolling = useSharedValue(0);
  const shared = { tabs, horizontalScrolling, setRouteKeyIndex: setIndex };
  // The second tab's page is 600 high and the others 120, so changing tabs also changes the length
  // of the page.
  return (
    <View style={{ marginHorizontal: -16 }}>
      <HeaderHeightProvider headerHeight={500}>
        <TabBarProvider>
          <TabBar
            {...shared}
            marginHorizontal={16}
            isScrollable
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          />
          <TabBarContent
            {...shared}
            currentRouteIndex={index}
            tabBarHeight={height}
            renderScene={({ route }) => <Page name={route.title} height={route === tabs[1] ? 600 : 120} />}
          />
        </TabBarProvider>
      </HeaderHeightProvider>
    </View>
  );
}

/**
 * Swiping is off, so the button moves the pager through its ref. The step is set when the pager
 * reports a page, not on the press, so the button's title follows what the pager has done.
 */
function Steps() {
  const pager = useRef<PagerHandle>(null);
  const [step, setStep] = useState(1);
  // Steps count from 0 and titles from 1. It opens on index 1 as "Leave step 2"; from there (1 +
  // 1) % 3 leads to 2, then 3 % 3 leads back to 0.
  return (
    <View style={{ height: 180 }}>
      <StepperPages ref={pager} currentStepIndex={1} onPageSelected={setStep} scrollEnabled={false}>
        {['Step 1', 'Step 2', 'Step 3'].map(name => (
          <Page key={name} name={name} />
        ))}
      </StepperPages>
      <AppButton title={`Leave step ${step + 1}`} onPress={() => pager.current?.setPage((step + 1) % 3)} />
    </View>
  );
}

/**
 * Shows the carousel in its two layouts. Without dots, slides of 300 with a margin of 16 follow
 * each other every 316, so a neighbour can be seen; with dots each slide fills the window's width
 * and has no margin.
 */
function Slides({ withDots }: { withDots?: boolean }) {
  const { colors, borderRadius } = useTheme();
  const { width } = useWindowDimensions();
  // Serves just the line of text under the carousel. The slide's colour comes from the isFocused
  // that the carousel hands to renderItem, so the two can be compared.
  const [focused, setFocused] = useState(0);
  const focusedText = `Focused: ${focused}`;
  return (
    <View style={{ marginHorizontal: -16 }}>
      <Carousel
        data={['A', 'B', 'C', 'D', 'E']}
        keyExtractor={item => item}
        withDots={withDots}
        {...(withDots ? { contentContainerStyle: {} } : { slideWidth: 300, offsetForSnap: 4 })}
        onFocusedItemIndexChange={setFocused}
        renderItem={({ item, isFocused }) => (
          <View
            style={{
              width: withDots ? width : 300,
              marginRight: withDots ? 0 : 16,
              height: 120,
              padding: 16,
              borderRadius: borderRadius.medium,
              backgroundColor: isFocused ? colors.background.indicator : colors.background.card,
            }}
          >
            <AppText>{item}</AppText>
          </View>
        )}
      />
      <AppText style={{ marginLeft: 16 }}>{focusedText}</AppText>
    </View>
  );
}

function Confetti() {
  // launch comes from the context, so the piece needs ConfettiContextProvider above it, which
  // KitSheet supplies.
  const { launch } = useConfetti();
  return <AppButton title="Celebrate" onPress={launch} />;
}

/**
 * Each render is a function made once, when the module loads. Since the sheet mounts it as a
 * component, a new function on every render would mount the piece afresh and lose its state. The
 * wrapping also lets one component appear twice with different props, as the calendar does.
 */
export const pieces: { title: string; render: () => ReactNode }[] = [
  { title: 'Calendar', render: () => <MonthCalendar /> },
  { title: 'Calendar, compact', render: () => <MonthCalendar isCompact /> },
  { title: 'Day strips', render: () => <Strips /> },
  { title: 'Date and time pickers', render: () => <Pickers /> },
  { title: 'Time input', render: () => <Duration /> },
  { title: 'Header tabs', render: () => <HeaderTabs routes={listTabs} /> },
  { title: 'Scrolling header tabs', render: () => <HeaderTabs routes={yearTabs} /> },
  { title: 'Tabs in a page', render: () => <PageTabs tabs={recipeTabs} /> },
  { title: 'Many tabs in a page', render: () => <PageTabs tabs={weekTabs} /> },
  { title: 'Steps', render: () => <Steps /> },
  { title: 'Carousel', render: () => <Slides /> },
  { title: 'Carousel with dots', render: () => <Slides withDots /> },
  { title: 'Confetti', render: () => <Confetti /> },
];
