/*
 * Lays out the referral page: the rewards for both sides, the share button, the four steps to a
 * reward, the shops and the terms. Its data and the share action come from one hook, and the small
 * components below only arrange text and pictures.
 */
import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { NumberIcon } from '~/app/atoms/NumberIcon/NumberIcon';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { Separator } from '~/app/atoms/Separator/Separator';
import referralPlaceholder from '~/assets/images/referralPlaceholder.webp';
import { FooterInfoText } from './FooterInfoText';
import { ReferralColumn } from './ReferralColumn';
import { ShopsSection } from './ShopsSection';
import { useReferral } from './useReferral';

/** What an invitation brings to both friends, and the link to send. */
export function Referral() {
  const { i18n } = useLingui();
  // `refetch` and `error` serve the refreshable container, whereas `loading` and
  // `isSharingReferralLink` affect the share button alone. The texts are drawn in either case.
  const { onShareCode, loading, refetch, error, isSharingReferralLink } = useReferral();
  return (
    <RefreshView refetch={refetch} hasError={!!error}>
      <ReferralColumn>
        <Title accessibilityRole="header">{i18n._('Refer your Zestmate and earn rewards:')}</Title>
        <Offer
          label={i18n._('For you =')}
          text={i18n._('a {percentageOff}% discount coupon code at QRN Nutrition or QRN Training', {
            percentageOff: 20,
          })}
        />
        <Offer label={i18n._('For your referral =')} text={i18n._('1 additional month free on their subscription')} />
        <Picture source={referralPlaceholder} contentFit="cover" />
        <Centered>{i18n._('Share your referral link with your zestmate*')}</Centered>
        <AppButton title={i18n._('Share')} disabled={loading} loading={isSharingReferralLink} onPress={onShareCode} />
        <Separator />
        <Title accessibilityRole="header">{i18n._('Nothing could be simpler')}</Title>
        <Step number={1} text={i18n._('Share the link with your Zestmate')} />
        <Step number={2} text={i18n._('Your Zestmate signs up and becomes your referral')} />
        <Step number={3} text={i18n._('Your Zestmate buys a subscription')} />
        <Step number={4} text={i18n._('After the first withdrawal, you both get your rewards')} />
        <ShopsSection />
        <FooterInfoText />
      </ReferralColumn>
    </RefreshView>
  );
}

/**
 * The label is nested inside the text, so both flow as one paragraph and wrap together.
 */
function Offer({ label, text }: { label: string; text: string }) {
  // The leading space has to be in the string, as JSX would drop the line break between label and
  // text.
  const spacedText = ` ${text}`;
  return (
    <AppText>
      <OfferLabel>{label}</OfferLabel>
      {spacedText}
    </AppText>
  );
}

/**
 * The icon takes its text style as an object, so it comes from `useTheme` and not from the `css`
 * form used by the styled components below.
 */
function Step({ number, text }: { number: number; text: string }) {
  const { fonts, colors } = useTheme();
  return (
    <Row>
      <NumberIcon
        size={40}
        number={number}
        textStyle={fonts.title_XL.textStyle}
        style={{ borderWidth: 2, borderColor: colors.text.overPage }}
      />
      <StepText>{text}</StepText>
    </Row>
  );
}

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
`;

/**
 * Upper case is applied by the style, so the translations keep their normal spelling.
 */
const OfferLabel = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  text-transform: uppercase;
`;

/**
 * The height follows from the width: at 343 wide the picture is 240 high. With `cover`, an image
 * of another shape is cropped to fill that box.
 */
const Picture = styled(AppImage)`
  width: 100%;
  aspect-ratio: 1.4291666666666667;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Centered = styled(AppText)`
  text-align: center;
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

/**
 * Takes the width left beside the number, so that a long step wraps within the row instead of
 * running past its edge.
 */
const StepText = styled(AppText)`
  flex: 1;
`;
