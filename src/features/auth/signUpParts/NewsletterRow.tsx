/*
 * Draws the newsletter consent of a sign-up page, and apart from it the footnote that the asterisk
 * in its sentence points to. The row keeps no state: a press on the box or on the text calls the
 * same handler, and the caller passes the new value back in.
 */
import { useLingui } from '@lingui/react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Checkbox } from '~/app/atoms/Checkbox/Checkbox';

type NewsletterRowProps = {
  isNewsletterActivated: boolean;
  /**
   * Declared without a value, so the caller has to flip the one it holds.
   */
  onNewsletterCheckboxValueChange: () => void;
  /**
   * Goes to the outer row together with style, so it measures box and text as one.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
};

export function NewsletterRow({
  isNewsletterActivated,
  onNewsletterCheckboxValueChange: onChange,
  ...props
}: NewsletterRowProps) {
  const { i18n } = useLingui();
  // The asterisk is explained by GroupNote, which the page has to place itself.
  const text = i18n._(
    'I would like to receive QRN Group* newsletters: our subscribers are 2x more active and pay on average 20% less!',
  );
  return (
    <Row {...props}>
      <SignUpCheckbox accessibilityLabel={text} value={isNewsletterActivated} onValueChange={onChange} />
      <CheckboxText suppressHighlighting onPress={onChange}>
        {text}
      </CheckboxText>
    </Row>
  );
}

export function GroupNote() {
  const { i18n } = useLingui();
  return <Note>{i18n._('* QRN Group refers to the companies VORNE and VORNE & CO')}</Note>;
}

const Row = styled.View`
  flex-direction: row;
  align-items: flex-start;
`;

const SignUpCheckbox = styled(Checkbox)`
  padding: 0;
`;

/** Screen readers have the box, which says the same. */
const CheckboxText = styled(AppText).attrs({ accessible: false, 'aria-hidden': true })`
  ${({ theme }) => theme.fonts.body_S.css}
  flex: 1;
  margin-left: ${({ theme }) => theme.margins.x4}px;
`;

const Note = styled(AppText)`
  ${({ theme }) => theme.fonts.body_XS.css}
  margin-top: ${({ theme }) => theme.margins.x4}px;
  padding: 0 ${({ theme }) => theme.margins.x8}px;
  text-align: center;
`;
