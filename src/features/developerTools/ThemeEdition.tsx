import { useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppTextInput } from '~/app/atoms/AppTextInput/AppTextInput';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import type { ThemeShadow } from '~/core/theme/baseAppTheme';
import { Frame } from '~/features/account/Frame';
import { deviceEvents } from '~/platform/deviceEvents';
import { os } from '~/platform/os';

const shadows = [
  { key: 'default', title: 'Par défaut' },
  { key: 'buttonMain', title: 'Bouton principal' },
  { key: 'delimiter', title: 'Délimiteur' },
] as const;

type ShadowKey = (typeof shadows)[number]['key'];

const toTexts = ({ android_elevation, ...texts }: ThemeShadow) => ({ elevation: String(android_elevation), ...texts });

/** Tries other shadows. All themes share them, so a change shows in every one. */
export function ThemeEdition() {
  const { boxShadows } = useTheme();
  const [name, setName] = useState<ShadowKey>('default');
  const [texts, setTexts] = useState(() => toTexts(boxShadows.default));
  const edit = (change: Partial<typeof texts>) => setTexts(current => ({ ...current, ...change }));

  function select(key: ShadowKey) {
    setName(key);
    setTexts(toTexts(boxShadows[key]));
  }

  function apply() {
    const { elevation, android_shadowColor, shadow } = texts;
    Object.assign(
      boxShadows[name],
      os === 'android' ? { android_shadowColor, android_elevation: Number.parseInt(elevation, 10) || 0 } : { shadow },
    );
    select(name);
    deviceEvents.emit('FEATURE_FLAGS_CHANGED');
  }

  return (
    <Frame title="Shadow edition">
      <Fields>
        <ShadowNames {...horizontalScroll}>
          <ButtonList buttonList={shadows} selectedButtonKey={name} onChange={select} />
        </ShadowNames>
        {os === 'android' ? (
          <>
            <AppTextInput
              placeholder="Elevation"
              value={texts.elevation}
              onChangeText={elevation => edit({ elevation })}
            />
            <AppTextInput
              placeholder="Shadow color (Android 9+)"
              value={texts.android_shadowColor}
              onChangeText={android_shadowColor => edit({ android_shadowColor })}
            />
          </>
        ) : (
          <AppTextInput placeholder="Shadow" value={texts.shadow} onChangeText={shadow => edit({ shadow })} />
        )}
        <AppButton title="Appliquer" onPress={apply} />
      </Fields>
    </Frame>
  );
}

const Fields = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;

const ShadowNames = styled.ScrollView`
  flex-grow: 0;
`;
