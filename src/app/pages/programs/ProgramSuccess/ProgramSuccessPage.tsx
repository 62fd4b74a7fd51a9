/*
 * Shows a card that celebrates a finished program, with buttons to share it and to move on. The
 * content sits inside the share context provider because both the card's ref and the sharing hook
 * draw on that context. The loaded program decides whether the card and share button appear, while
 * the nextStep parameter decides whether the other button opens the program or the intensity
 * dialog. Answering the dialog leads to the training tab, and closing it leaves the page.
 */
import { useLingui } from '@lingui/react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import { TrophyIcon } from '~/app/atoms/icons/contentIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { QRNLogo } from '~/app/atoms/QRNLogo/QRNLogo';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { ShareBottomSheetContextProvider, useShotRef } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { ShareInstagramButton } from '~/features/sharing/achievement/ShareInstagramButton';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate, openTab } from '~/navigation/navigate';
import type { ScreenProps } from '~/navigation/routes';
import { device } from '~/platform/device';
import type { FinishedProgram } from './documents';
import { ProgramFeelFeedbackModal } from './ProgramFeelFeedbackModal';
import { useProgramSuccess } from './useProgramSuccess';

/** Congratulates on a finished program, and leads on to the next one. */
export const ProgramSuccessPage = (props: ScreenProps<'ProgramSuccess'>) => (
  <ShareBottomSheetContextProvider initialBottomSheetStep="redirect_content" previewType="velkari">
    <ProgramSuccessContent {...props} />
  </ShareBottomSheetContextProvider>
);

function ProgramSuccessContent({ route: { params }, navigation }: ScreenProps<'ProgramSuccess'>) {
  const { i18n } = useLingui();
  const { programId, pageContext, nextStep } = params;
  // What remains in sharing is handed to the share button as it is.
  const { program, firstName, refetch, loading, hasFailed, ...sharing } = useProgramSuccess(programId);
  const { isModalVisible, showModal, hideModal } = useModal();
  const { bottom } = useSafeAreaInsets();
  useLogVisit({ logVisit: analytics.logVisitProgramSuccess, logLeave: analytics.logLeaveProgramSuccess });

  // Runs after a successful answer even if it brought no recommendations. Only this path hides the
  // dialog, since closing it by hand goes back instead.
  function goToSubsequentPrograms() {
    hideModal();
    // Closing the dialog has closed the page.
    if (navigation.isFocused()) openTab('Training', { focusOn: 'subsequentPrograms' });
  }

  // Any nextStep other than 'seeProgram', such as 'back', leads to the dialog. The button is kept
  // in a variable because it is placed in two spots below.
  const nextStepButton =
    nextStep === 'seeProgram' ? (
      <AppButton
        outline
        title={i18n._('See program')}
        onPress={() => navigate('Program', { id: programId, pageContext: NavigationTabRef.Training })}
      />
    ) : (
      <AppButton outline title={i18n._('I finished this program')} onPress={showModal} />
    );

  // After a failure the next-step button is also placed beneath RefreshView, so that there is a
  // way on when the program cannot be loaded. Its bottom margin keeps it clear of the safe area
  // inset.
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderLeftButtons />}
      customTitle={program?.title.localized}
      withoutTitle
      withHeaderBottomShadow
      loading={loading}
    >
      <RefreshView refetch={refetch} hasError={hasFailed} contentContainerStyle={{ flexGrow: 1 }}>
        {program && <Achievement program={program} firstName={firstName} />}
        <Buttons>
          {program && <ShareSuccessButton {...sharing} />}
          {nextStepButton}
        </Buttons>
      </RefreshView>
      {hasFailed && <Buttons style={{ marginBottom: bottom }}>{nextStepButton}</Buttons>}
      <ProgramFeelFeedbackModal
        programId={programId}
        isVisible={isModalVisible}
        onClose={navigation.goBack}
        onSubmitSuccess={goToSubsequentPrograms}
      />
    </PageWithHeader>
  );
}

/**
 * Taken from the hook's result, so a change of type there reaches this button.
 */
type ShareSuccessButtonProps = Pick<
  ReturnType<typeof useProgramSuccess>,
  'onShare' | 'isSharing' | 'isInstagramAppInstalled'
>;

/**
 * With Instagram installed, onShare only opens the bottom sheet, so that button shows no loading
 * state. The plain button does, as capturing the card or creating a link can take a while.
 */
function ShareSuccessButton({ onShare, isSharing, isInstagramAppInstalled }: ShareSuccessButtonProps) {
  const { i18n } = useLingui();
  const share = () => void onShare();
  if (isInstagramAppInstalled) return <ShareInstagramButton shareType="velkari" onPress={share} />;
  return <AppButton title={i18n._('Share')} loading={isSharing} onPress={share} />;
}

/**
 * The part of the page that ends up in the shared picture; the buttons stay outside it.
 */
function Achievement({ program, firstName }: { program: FinishedProgram; firstName?: string | null }) {
  const { i18n } = useLingui();
  const { width, height } = useWindowDimensions();
  // A phone keeps the column even when turned. A tablet of 1024 by 768 gets a row, and the size
  // hook renders anew on rotation.
  const isLandscape = device.isTablet && width > height;
  const { title, image, finisherImage, finisherText } = program;
  // The finisher image wins over the general one, and appDetailUrl over url within each. Using ||
  // lets an empty address fall through too. If none is left, the picture area is omitted.
  const imageUrl = finisherImage?.appDetailUrl || finisherImage?.url || image?.appDetailUrl || image?.url;
  // Setting collapsable to false keeps Android from flattening the view away, which would leave
  // nothing to capture. Filtering the greeting drops a missing first name, so "Bravo" is not
  // followed by a stray space.
  return (
    <Card ref={useShotRef()} collapsable={false}>
      <QRNLogo height={18} />
      <Content $isLandscape={isLandscape}>
        {imageUrl && (
          <PictureArea $isLandscape={isLandscape}>
            <Picture source={imageUrl} contentFit="cover" />
          </PictureArea>
        )}
        <Texts $isLandscape={isLandscape}>
          <TrophyIcon type="filled" size={36} />
          <Bravo accessibilityRole="header">{[i18n._('Bravo'), firstName].filter(Boolean).join(' ')}</Bravo>
          {!!title.localized && (
            <>
              <Words>{i18n._('You are one of the velkaris of the program')}</Words>
              <ProgramName>{title.localized}</ProgramName>
            </>
          )}
          {finisherText?.localized ? (
            <HTMLText baseStyle={{ textAlign: 'center' }}>{finisherText.localized}</HTMLText>
          ) : (
            <>
              <Words>{i18n._('We sweated it out!')}</Words>
              <Words>{i18n._('You can be proud of yourself 💪')}</Words>
            </>
          )}
        </Texts>
      </Content>
    </Card>
  );
}

/**
 * The $ prefix makes styled-components keep the prop for styling instead of passing it to the
 * view.
 */
type LayoutProps = { $isLandscape: boolean };

/**
 * Has its own background because a capture of this view does not include the page behind it.
 */
const Card = styled.View`
  flex-grow: 1;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme }) => theme.colors.background.page};
`;

const Content = styled.View<LayoutProps>`
  flex-direction: ${({ $isLandscape }) => ($isLandscape ? 'row' : 'column')};
  flex-grow: 1;
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
`;

/**
 * In a row the picture takes the width that the texts leave; in a column its height follows from
 * the content.
 */
const PictureArea = styled.View<LayoutProps>`
  ${({ $isLandscape }) => ($isLandscape ? 'flex: 1;' : '')}
  justify-content: center;
`;

/**
 * The height follows from the width: 343 wide gives 240 high, so the space is known before the
 * image has loaded.
 */
const Picture = styled(AppImage)`
  width: 100%;
  aspect-ratio: ${343 / 240};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

/**
 * The cap of 400 keeps lines short in a row and leaves the rest to the picture.
 */
const Texts = styled.View<LayoutProps>`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  ${({ $isLandscape }) => ($isLandscape ? 'justify-content: center; max-width: 400px;' : '')}
`;

/**
 * Bravo and ProgramName extend this, so it has to be defined before them.
 */
const Words = styled(AppText)`
  text-align: center;
`;

const Bravo = styled(Words)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  text-transform: uppercase;
`;

const ProgramName = styled(Words)`
  ${({ theme }) => theme.fonts.title_XL.css}
  text-transform: uppercase;
`;

const Buttons = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;
