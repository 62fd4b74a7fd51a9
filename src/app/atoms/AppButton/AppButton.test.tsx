import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { darkTheme } from '~/core/theme/darkTheme';
import { lightBeigeTheme } from '~/core/theme/lightBeigeTheme';
import { lightTheme } from '~/core/theme/lightTheme';
import { renderInKit } from '~/test/renderInKit';
import { AppButton } from './AppButton';
import { getColors, getDefaultDisabledColor } from './buttonColors';

const { primary, secondary } = lightTheme.buttonsColors;
const faded = (color: string) => `${color.toLowerCase()}66`;

it.each([
  { state: {}, background: primary.backgroundColor, text: primary.textColor, hasShadow: true },
  { state: { outline: true }, background: 'transparent', text: primary.backgroundColor, hasShadow: false },
  { state: { disabled: true }, background: faded(primary.backgroundColor), text: faded(primary.textColor) },
  { state: { disabled: true, outline: true }, background: 'transparent', text: faded(primary.backgroundColor) },
  { state: { loading: true }, background: primary.backgroundColor, text: primary.textColor, hasShadow: true },
  { state: { disabled: true, loading: true }, background: primary.backgroundColor, text: primary.textColor },
  { state: { isSelectable: true }, background: primary.backgroundColor, text: primary.textColor },
  {
    state: { variant: 'secondary', outline: true } as const,
    background: 'transparent',
    text: secondary.outlineTextColor,
  },
])('has the colours of $state', async ({ state, background, text, hasShadow = false }) => {
  const onPress = jest.fn();
  renderInKit(<AppButton title="Start" onPress={onPress} {...state} />);
  const button = screen.getByRole('button', { name: 'Start' });
  const isLoading = 'loading' in state;

  expect(StyleSheet.flatten(button.props.style).backgroundColor).toBe(background);
  expect('shadowColor' in StyleSheet.flatten(button.props.style)).toBe(hasShadow);
  expect(
    isLoading
      ? screen.UNSAFE_getByType(ActivityIndicator).props.color
      : StyleSheet.flatten(screen.getByText('Start').props.style).color,
  ).toBe(text);

  await userEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(isLoading || 'disabled' in state ? 0 : 1);
});

it('draws an outlined title in the background colour where the theme has no other', () => {
  const look = { variant: 'primary', outline: true } as const;
  expect(getColors({ ...look, theme: darkTheme }).textColor).toBe(darkTheme.buttonsColors.primary.backgroundColor);
  expect(getColors({ ...look, theme: lightBeigeTheme }).textColor).toBe(
    lightBeigeTheme.buttonsColors.primary.outlineTextColor,
  );
});

it('leaves what is no colour as it is', () => {
  expect(getDefaultDisabledColor('of the sea')).toBe('of the sea');
  expect(getDefaultDisabledColor('rgba(255, 0, 0, 0.9)')).toBe('#ff000066');
});

it('keeps the width of a small button that loads', () => {
  renderInKit(<AppButton title="Start" buttonSize="SMALL" loading={false} />);
  const button = screen.getByRole('button');
  const layOut = (width: number) => fireEvent(button, 'layout', { nativeEvent: { layout: { width } } });

  layOut(120);
  layOut(56);
  expect(StyleSheet.flatten(button.props.style).minWidth).toBe(120);
});
