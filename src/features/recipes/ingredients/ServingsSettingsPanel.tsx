import { useLingui } from '@lingui/react';
import { type ComponentProps, useState } from 'react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { Collapsible } from '~/app/atoms/Collapsible/Collapsible';
import { DetailedServingsSettings } from '../ServingsSettings';

type ServingsSettingsPanelProps = ComponentProps<typeof DetailedServingsSettings> & {
  defaultServingsNumber: number;
  needsCookingTime: boolean;
};

/** Sets the servings, and reminds of the cooking time until the user knows. */
export function ServingsSettingsPanel({
  defaultServingsNumber,
  needsCookingTime,
  ...settings
}: ServingsSettingsPanelProps) {
  const { i18n } = useLingui();
  const [isDismissed, setIsDismissed] = useState(false);
  const isWarning = needsCookingTime && settings.servingsNumber !== defaultServingsNumber && !isDismissed;
  return (
    <Card>
      <DetailedServingsSettings {...settings} />
      <Collapsible collapsed={!isWarning}>
        <Warning>
          <Title>{i18n._('Warning!')}</Title>
          <Text>
            {i18n._(
              "If you increase (or decrease) the number of servings, make sure to increase (or decrease) the cooking time, depending on the plate's size and the volume to cook",
            )}
          </Text>
          <AppButton title={i18n._('Got it')} onPress={() => setIsDismissed(true)} />
        </Warning>
      </Collapsible>
    </Card>
  );
}

const Warning = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
  padding-top: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Text = styled(AppText)`
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
  color: ${({ theme }) => theme.colors.text.card};
`;
