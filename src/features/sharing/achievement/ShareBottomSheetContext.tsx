import { NavigationContext } from '@react-navigation/native';
import { createContext, type ReactNode, type RefObject, useCallback, useContext, useMemo, useState } from 'react';
import type { View } from 'react-native';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { ShareRedirectContent, ShareVideoContent } from './ShareBottomSheet';
import { type PreviewType, useAchievementPreviews } from './useAchievementPreviews';

type BottomSheetStep = 'video_content' | 'redirect_content';

type ShareBottomSheetContextValue = {
  /** Does nothing once the user has gone on to another page. */
  showShareBottomSheet: () => void;
  hideShareBottomSheet: () => void;
  isShareBottomSheetVisible: boolean;
  setBottomSheetStep: (step: BottomSheetStep) => void;
  /** The views to be captured. The page puts them in, and takes out those that go. */
  shotsRef: RefObject<(View | null)[]>;
  previewUrls: string[];
  /** Views may draw themselves for the picture meanwhile. */
  isPreviewLoading: boolean;
};

const ShareBottomSheetContext = createContext<ShareBottomSheetContextValue | null>(null);

type ShareBottomSheetContextProviderProps = {
  initialBottomSheetStep: BottomSheetStep;
  /** The content's name. */
  description?: string;
  previewType: PreviewType;
  /** Offered where the other app isn't installed. */
  shareDefaultLink?: (() => unknown) | null;
  isShareDefaultLinkLoading?: boolean;
  children: ReactNode;
};

/** Gives a page the sheet that shares what the user has achieved. */
export function ShareBottomSheetContextProvider({
  initialBottomSheetStep,
  description,
  previewType,
  shareDefaultLink,
  isShareDefaultLinkLoading,
  children,
}: ShareBottomSheetContextProviderProps) {
  const [step, setStep] = useState(initialBottomSheetStep);
  const [isVisible, setIsVisible] = useState(false);
  const { shotsRef, ...previews } = useAchievementPreviews(previewType);
  const { previewUrls, isPreviewLoading } = previews;
  const hide = () => setIsVisible(false);
  const navigation = useContext(NavigationContext);

  const value = useMemo(
    () => ({
      showShareBottomSheet: () => {
        if (navigation?.isFocused() !== false) setIsVisible(true);
      },
      hideShareBottomSheet: () => setIsVisible(false),
      isShareBottomSheetVisible: isVisible,
      setBottomSheetStep: setStep,
      shotsRef,
      previewUrls,
      isPreviewLoading,
    }),
    [navigation, isVisible, shotsRef, previewUrls, isPreviewLoading],
  );

  return (
    <ShareBottomSheetContext.Provider value={value}>
      {children}
      <BottomSheet
        animated
        isOpened={isVisible}
        onPressBackdrop={hide}
        onClosed={() => setStep(initialBottomSheetStep)}
      >
        {step === 'video_content' ? (
          <ShareVideoContent
            previewType={previewType}
            hide={hide}
            description={description}
            shareDefaultLink={shareDefaultLink}
            isShareDefaultLinkLoading={isShareDefaultLinkLoading}
            onPressInstagram={() => setStep('redirect_content')}
          />
        ) : (
          <ShareRedirectContent previewType={previewType} hide={hide} isVisible={isVisible} previews={previews} />
        )}
      </BottomSheet>
    </ShareBottomSheetContext.Provider>
  );
}

/** For elements that also stand on pages without the sheet. */
export const useNullableShareBottomSheetContext = () => useContext(ShareBottomSheetContext);

/** For a view that the pictures show. It needs `collapsable={false}`. */
export function useShotRef(index = 0) {
  const shotsRef = useNullableShareBottomSheetContext()?.shotsRef;
  return useCallback(
    (view: View | null) => {
      if (shotsRef) shotsRef.current[index] = view;
    },
    [shotsRef, index],
  );
}

export function useShareBottomSheetContext() {
  const value = useNullableShareBottomSheetContext();
  if (!value) throw new Error('ShareBottomSheetContextProvider not provided');
  return value;
}
