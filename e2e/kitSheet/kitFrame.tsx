/*
 * Collects the parts that frame a page or call on the system: headers, error page, choices,
 * alerts, snackbars, action sheets, photo and time pickers. Pages are drawn inside a bordered box
 * of fixed height, so that several fit on one sheet. Several entries hand over a component
 * function itself as render, so if render is called as a plain function, the hooks inside it
 * belong to the calling component. Each piece therefore needs a component of its own around it, or
 * a constant order of calls.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { ANDROID_ACTION_SHEET_REGULAR_COLOR, useActionSheet } from '~/app/atoms/ActionSheet/useActionSheet';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { Checkbox } from '~/app/atoms/Checkbox/Checkbox';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { ExclamationMark } from '~/app/atoms/ExclamationMark/ExclamationMark';
import { FakeHeaderBottomShadow } from '~/app/atoms/FakeHeaderBottomShadow/FakeHeaderBottomShadow';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { CameraIcon } from '~/app/atoms/icons/interfaceIcons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { AddPhotoButton } from '~/app/atoms/PhotoPicker/AddPhotoButton';
import { useImagePicker } from '~/app/atoms/PhotoPicker/useImagePicker';
import { usePhotoActionSheet } from '~/app/atoms/PhotoPicker/usePhotoActionSheet';
import { QRNLogo } from '~/app/atoms/QRNLogo/QRNLogo';
import { RadioList } from '~/app/atoms/RadioList/RadioList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { SeparatorWithLabel } from '~/app/atoms/SeparatorWithLabel/SeparatorWithLabel';
import { SkipButton } from '~/app/atoms/SkipButton/SkipButton';
import { AndroidTimePicker } from '~/app/atoms/TimePicker/AndroidTimePicker';
import { IOSTimePicker } from '~/app/atoms/TimePicker/IOSTimePicker';
import { ios_setSnackBarReady, toast } from '~/core/errors/toast';
import { showAlert } from '~/platform/alert';

/**
 * Declared before the element below, which reads it as soon as the module loads; swapping the two
 * would throw at import.
 */
const nothing = () => undefined;
/**
 * One element, created once and reused by several pages. This is fine in React, because elements
 * are immutable descriptions and each place mounts its own instance.
 */
const back = <HeaderNavigationButton overriddenGoBack={nothing} />;

/**
 * Links the header to the list: RefreshView reports its scrolling to onScroll, and the header
 * animation reads the matching scrollAnimatedValue. Both must come from the same useAnimatedScroll
 * call, or the header would not follow the list. The three pictures add up to 720 px before
 * margins, against a Screen of 380 px, so there is always something to scroll.
 */
function ScrolledPage({ isHeaderAnimatedBanner = false }) {
  const { onScroll, scrollAnimatedValue } = useAnimatedScroll();
  const headerAnimation = useHeaderAnimation({
    isHeaderScrollAnimated: true,
    scrollAnimatedValue,
    isHeaderAnimatedBanner,
  });
  return (
    <PageWithHeader
      customTitle="Scroll me"
      headerAnimation={headerAnimation}
      headerLeftNode={back}
      headerRightNode={<SkipButton onPress={nothing} />}
    >
      <RefreshView refetch={nothing} hasError={false} onScroll={onScroll}>
        <Picture />
        <Picture />
        <Picture />
      </RefreshView>
    </PageWithHeader>
  );
}

/**
 * Each button asks for something that is drawn outside this row, apart from the time picker, which
 * is mounted here. The sheet choices and alert buttons carry no handlers of their own, so choosing
 * "Log out" or "Delete the picture" runs no code from this component.
 */
function Requests() {
  const { onOpenActionSheet } = useActionSheet({
    choices: [
      { label: 'Take photo', icon: <CameraIcon size={18} color={ANDROID_ACTION_SHEET_REGULAR_COLOR} /> },
      { label: 'Delete the picture', isDestructive: true },
      { label: 'Cancel', isCancellation: true },
    ],
  });
  // The picker exists only while this is true, so each opening mounts a new one that starts at the
  // current time. Submitting and cancelling share the same close function, which ignores the
  // chosen time.
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const close = () => setIsPickerOpen(false);
  return (
    <Row>
      <AppButton buttonSize="SMALL" title="Action sheet" onPress={onOpenActionSheet} />
      <AppButton
        buttonSize="SMALL"
        title="Alert"
        onPress={() =>
          showAlert({
            title: 'Log out?',
            message: 'Your sessions stay on this phone.',
            cancelable: true,
            buttons: [
              { text: 'Cancel', style: 'cancel' },
              { text: 'Log out', style: 'destructive' },
            ],
          })
        }
      />
      <AppButton
        buttonSize="SMALL"
        title="Snackbars"
        onPress={() => {
          // Readiness is declared before the first message is requested, on each press; keep this
          // call ahead of both toasts.
          ios_setSnackBarReady();
          toast.showError('No connection', { action: { text: 'Retry', onPress: nothing } });
          // Requested right after the error, without waiting for it, so the sheet also shows what
          // happens when two messages arrive together. The text is long enough to wrap.
          toast.showSuccess('Your programme was saved, and you will find it in the planner from tomorrow on');
        }}
      />
      <AppButton buttonSize="SMALL" title="Android time" onPress={() => setIsPickerOpen(true)} />
      {isPickerOpen && <AndroidTimePicker initialValue={new Date()} onSubmit={close} onCancel={close} />}
    </Row>
  );
}

/**
 * Kept outside the component so that the picker hook receives the same object on each render.
 */
const inFull = { hasCircularOverlay: false };

function Photo() {
  const { colors } = useTheme();
  // Undefined means that there is no picture. Picking one stores its path, which shows the preview
  // and allows deletion in the action sheet; deleting sets it back to undefined, and both
  // disappear again.
  const [path, setPath] = useState<string>();
  const { takePicture, chooseFromLibrary } = useImagePicker(image => setPath(image.path), 0.75, inFull);
  const { onOpenActionSheet } = usePhotoActionSheet(takePicture, chooseFromLibrary, () => setPath(undefined), {
    canDeletePicture: !!path,
  });
  // Shared by both photo buttons, so that the pressable one and the loading one differ only in the
  // props written beside the spread.
  const button = { size: 56, iconSize: 20, color: colors.background.buttonMain, iconColor: colors.text.overButtonMain };
  return (
    <Row>
      <AddPhotoButton {...button} withShadow onPress={onOpenActionSheet} />
      <AddPhotoButton {...button} isLoading />
      {path && <AppImage source={path} style={{ width: 90, height: 120 }} />}
    </Row>
  );
}

function Choices() {
  // Two checkboxes mirror this flag. The second shows the opposite and stores the opposite of what
  // it reports: ticking it reports true, which sets the flag to false and unticks the first.
  const [isTicked, setIsTicked] = useState(true);
  const [quality, setQuality] = useState('high');
  const radioList = [
    { key: 'high', title: 'High quality' },
    { key: 'low', title: 'Low quality' },
  ];
  return (
    <Row>
      <Checkbox value={isTicked} onValueChange={setIsTicked} accessibilityLabel="Ticked" />
      <Checkbox value={!isTicked} onValueChange={value => setIsTicked(!value)} accessibilityLabel="Not ticked" />
      <Checkbox value disabled onValueChange={nothing} accessibilityLabel="Disabled" />
      <RadioList radioList={radioList} selectedButtonKey={quality} onChange={setQuality} />
    </Row>
  );
}

function Marks() {
  const { colors } = useTheme();
  return (
    <Row>
      <QRNLogo />
      <QRNLogo height={30} />
      <ExclamationMark size={56} />
      <ExclamationMark size={24} filled color={colors.text.error} />
    </Row>
  );
}

/**
 * Marks, Choices, Requests and Photo are passed without a wrapper. They are function declarations
 * and thus hoisted, while Screen, Row and Picture are constants defined below and may only be used
 * inside a render function.
 */
export const pieces: { title: string; render: () => ReactNode }[] = [
  { title: 'Marks', render: Marks },
  {
    title: 'Page with a tab’s title',
    render: () => (
      <Screen>
        <PageWithHeader navigationTabRef="TRAINING" headerLeftNode={back} withHeaderBottomShadow>
          <FakeHeaderBottomShadow />
        </PageWithHeader>
      </Screen>
    ),
  },
  {
    title: 'Page with a long title, loading',
    render: () => (
      <Screen>
        <PageWithHeader customTitle="Strength and mobility for the whole family" headerLeftNode={back} loading />
      </Screen>
    ),
  },
  {
    title: 'Page with the wordmark',
    render: () => (
      <Screen>
        <PageWithHeader withQRNLOGO headerRightNode={<SkipButton onPress={nothing} />} />
      </Screen>
    ),
  },
  { title: 'Header over a picture', render: () => <Screen>{<ScrolledPage />}</Screen> },
  { title: 'Header over a banner', render: () => <Screen>{<ScrolledPage isHeaderAnimatedBanner />}</Screen> },
  {
    title: 'Error',
    render: () => (
      <Screen>
        <ErrorPage refetch={nothing} />
      </Screen>
    ),
  },
  { title: 'Choices', render: Choices },
  { title: 'Asked of the hosts', render: Requests },
  { title: 'Photo picker', render: Photo },
  { title: 'iOS time', render: () => <IOSTimePicker width={300} initialValue={new Date()} onTimeChange={nothing} /> },
  {
    title: 'Separator',
    // The coloured block serves as a backdrop here, so the separator is seen over something other
    // than the page.
    render: () => (
      <Picture>
        <SeparatorWithLabel label="Or" />
      </Picture>
    ),
  },
];

/**
 * Page components fill the space they are given, so the fixed height keeps each one to a sample,
 * and the border shows where it ends.
 */
const Screen = styled(View)`
  height: 380px;
  border-width: 1px;
  border-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

const Row = styled(View)`
  flex-flow: row wrap;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

/**
 * A plain block of theme colour takes the place of an image, so the pages need no file or network
 * to have something to scroll.
 */
const Picture = styled(View)`
  height: 240px;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme }) => theme.colors.background.components.TagOverCard};
`;
