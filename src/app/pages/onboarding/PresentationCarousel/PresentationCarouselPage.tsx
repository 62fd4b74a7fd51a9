import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { Carousel } from '~/app/atoms/Carousel/Carousel';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { PresentationSlide } from '~/features/onboarding/PresentationSlide/PresentationSlide';
import { usePresentationCarousel } from './usePresentationCarousel';

/** Presents the app to whoever has just installed it. */
export function PresentationCarouselPage() {
  const { i18n } = useLingui();
  const { bottom } = useSafeAreaInsets();
  const backgroundColor = useTheme().colors.background.components.PresentationSlidesPage;
  const { slides, isLoading, finish } = usePresentationCarousel();
  const [height, setHeight] = useState(0);

  return (
    <PageWithHeader withQRNLOGO loading={isLoading} headerStyle={{ backgroundColor }} style={{ backgroundColor }}>
      <Content $bottomInset={bottom}>
        <Carousel
          data={slides}
          // The configuration may repeat a slide.
          keyExtractor={(_, index) => String(index)}
          // A list is only as high as its items, unless they know its height.
          onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
          renderItem={({ item, isFocused }) => (
            <View style={{ height }}>
              <PresentationSlide presentationSlide={item} isFocused={isFocused} />
            </View>
          )}
          contentContainerStyle={{ paddingLeft: 0 }}
          withDots
          onFocusedItemIndexChange={slideIndex => analytics.logPresentationCarouselGoToSlide({ slideIndex })}
        />
        <Button>
          <AppButton
            testID="presentation_slides.go_to_next_page_button"
            title={i18n._('Join the QRN team')}
            onPress={finish}
          />
        </Button>
      </Content>
    </PageWithHeader>
  );
}

const Content = styled.View<{ $bottomInset: number }>`
  flex: 1;
  padding-bottom: ${({ $bottomInset }) => $bottomInset}px;
`;

const Button = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px;
`;
