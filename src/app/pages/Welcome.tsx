import type { ComponentType } from 'react';
import { DEFAULT_NO_CONTENT_FOUND_ICON_SIZE, NoContentFound } from '~/app/atoms/NoContentFound/NoContentFound';

type WelcomeProps = { Icon: ComponentType<{ size: number }>; text: string };

/** What a tab says as long as it has nothing to show. */
export const Welcome = ({ Icon, text }: WelcomeProps) => (
  <NoContentFound style={{ flex: 1 }} icon={<Icon size={DEFAULT_NO_CONTENT_FOUND_ICON_SIZE} />} subtitle={text} />
);
