import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { RadioIcon } from '~/app/atoms/icons/interfaceIcons';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { ToggleButton } from '~/app/atoms/ToggleButton/ToggleButton';
import { translateThemeVariant } from '~/core/localSettings/translateThemeVariant';
import { ThemeVariant } from '~/core/theme/ThemeVariant';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { getImageFromVariant } from './getImageFromVariant';
import { useMyThemePage } from './useMyThemePage';

const fixedVariants = [ThemeVariant.LIGHT, ThemeVariant.LIGHT_BEIGE, ThemeVariant.DARK, ThemeVariant.DARK_BLUE];

export function MyThemePage() {
  const { i18n } = useLingui();
  const { actualThemeVariant, isAutomatic, toggleAutomatic, changeThemeVariant } = useMyThemePage();

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('Change my theme')}
      headerLeftNode={<HeaderNavigationButton />}
      withHeaderBottomShadow
    >
      <PageScrollView>
        <Content>
          <Card>
            <AutomaticRow>
              <AutomaticTexts>
                <AutomaticTitle>{i18n._('Depends on system settings')}</AutomaticTitle>
                <CardText>
                  {i18n._("Theme will change depending on your system's dark/light appearance setting")}
                </CardText>
              </AutomaticTexts>
              <ToggleButton
                accessibilityLabel={i18n._('Depends on system settings')}
                isToggled={isAutomatic}
                onPress={toggleAutomatic}
              />
            </AutomaticRow>
            <Line />
            <Tiles role="radiogroup" $isDimmed={isAutomatic}>
              {fixedVariants.map(variant => (
                <Tile
                  key={variant}
                  variant={variant}
                  isSelected={variant === actualThemeVariant}
                  disabled={isAutomatic}
                  onPress={() => changeThemeVariant(variant)}
                />
              ))}
            </Tiles>
          </Card>
        </Content>
      </PageScrollView>
    </PageWithHeader>
  );
}

type TileProps = { variant: ThemeVariant; isSelected: boolean; disabled: boolean; onPress: () => void };

function Tile({ variant, isSelected, ...pressable }: TileProps) {
  const { colors } = useTheme();
  const label = translateThemeVariant(variant);
  return (
    <TileColumn accessibilityRole="radio" accessibilityLabel={label} aria-checked={isSelected} {...pressable}>
      <PictureFrame>{getImageFromVariant(variant)}</PictureFrame>
      <CardText>{label}</CardText>
      <RadioIcon isDone={isSelected} color={colors.text.iconOverCard} />
    </TileColumn>
  );
}

const Content = styled.View`
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;

const AutomaticRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const AutomaticTexts = styled.View`
  flex: 1;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const CardText = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
`;

const AutomaticTitle = styled(CardText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;

const Line = styled.View`
  height: 1px;
  margin: ${({ theme }) => theme.margins.x4}px 0;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;

const Tiles = styled.View<{ $isDimmed: boolean }>`
  flex-direction: row;
  flex-wrap: wrap;
  justify-content: center;
  row-gap: ${({ theme }) => theme.margins.x6}px;
  column-gap: ${({ theme }) => theme.margins.x4}px;
  opacity: ${({ $isDimmed }) => ($isDimmed ? 0.3 : 1)};
`;

const TileColumn = styled(AppPressable)`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

/** The line keeps a page in the card's own colour apart from it. */
const PictureFrame = styled.View`
  overflow: hidden;
  border: 1px solid ${({ theme }) => theme.colors.background.separatorOverCard};
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;
