import { useLingui } from '@lingui/react';
import type { ComponentProps } from 'react';
import { ButtonTabList } from '~/app/atoms/ButtonTabList/ButtonTabList';
import { SideBySideIcon, SingleIcon, SliderIcon } from '~/app/atoms/icons/bodyIcons';
import type { ViewingMode } from './transformationPhotosViewerSlice';

const ICON_SIZE = 22;

type ViewingModeRadioButtonsProps = Pick<ComponentProps<typeof ButtonTabList<ViewingMode>>, 'onChange' | 'style'> & {
  currentViewingMode: ViewingMode;
};

export function ViewingModeRadioButtons({ currentViewingMode, ...props }: ViewingModeRadioButtonsProps) {
  const { i18n } = useLingui();
  const modes = [
    { key: 'sideBySide', Icon: SideBySideIcon, name: i18n._('Two photos side by side') },
    { key: 'slider', Icon: SliderIcon, name: i18n._('Two photos with a slider') },
    { key: 'single', Icon: SingleIcon, name: i18n._('One photo') },
  ] as const;
  return (
    <ButtonTabList
      {...props}
      selectedTabKey={currentViewingMode}
      tabList={modes.map(({ key, Icon, name }) => ({
        key,
        accessibilityLabel: name,
        title: ({ color, selected }) => <Icon type={selected ? 'filled' : 'default'} size={ICON_SIZE} color={color} />,
      }))}
    />
  );
}
