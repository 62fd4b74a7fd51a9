/*
 * Joins the sign-up form, set to the steps of the gender page, with the measurements that tell how
 * high the pictures may be. Three layout callbacks each store a position and cause a render; the
 * height stays undefined until all three have reported. An error in a field of the page before
 * leads back there.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { GENDER_PAGE_STEPS } from '~/features/auth/signUpSteps';
import { toProviderKind } from '~/features/auth/toProviderKind';
import { useAppSignUpForm } from '~/features/auth/useAppSignUpForm';
import type { ScreenProps } from '~/navigation/routes';

/** Px between the pictures and the block above them. */
const PICTURE_MARGIN = 16;

export function useSignUpGenderFormPage() {
  const navigation = useNavigation();
  const { authProviderKind, authCredential, firstName, gender } =
    useRoute<ScreenProps<'SignUpGenderForm'>['route']>().params;
  const form = useAppSignUpForm({
    steps: GENDER_PAGE_STEPS,
    authCredential,
    defaultFirstName: firstName,
    defaultGender: gender,
    onErrors({ FIRST_NAME, EMAIL, PASSWORD }) {
      // The page before has those fields, and shows their errors. The user may have gone back to it already.
      if ((FIRST_NAME || EMAIL || PASSWORD) && navigation.isFocused()) navigation.goBack();
    },
  });
  // undefined stands for "not laid out yet". A test for truth wouldn't do, since 0 is a valid
  // position.
  const [topBlockEnd, setTopBlockEnd] = useState<number>();
  const [bottomBlockStart, setBottomBlockStart] = useState<number>();
  const [newsletterContainerYPosition, setNewsletterStart] = useState<number>();
  const isMeasured =
    topBlockEnd !== undefined && bottomBlockStart !== undefined && newsletterContainerYPosition !== undefined;

  // The newsletter's y counts from the start of the bottom block, the other two from the page's
  // body, hence the sum. With the top block ending at 120, the bottom one starting at 300 and the
  // newsletter at 200 within it, the height is 300 - 120 + 200 - 16 = 364.
  return {
    ...form,
    providerKind: toProviderKind(authProviderKind),
    onTopContainerLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => setTopBlockEnd(layout.y + layout.height),
    onBottomContainerLayout: ({ nativeEvent }: LayoutChangeEvent) => setBottomBlockStart(nativeEvent.layout.y),
    onNewsletterContainerLayout: ({ nativeEvent }: LayoutChangeEvent) => setNewsletterStart(nativeEvent.layout.y),
    newsletterContainerYPosition,
    maxPictureHeight: isMeasured
      ? bottomBlockStart - topBlockEnd + newsletterContainerYPosition - PICTURE_MARGIN
      : undefined,
  };
}
