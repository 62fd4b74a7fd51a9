import { useLingui } from '@lingui/react';
import { isToday } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import type { LiveStatus } from '../live';
import { PlaceholderBanner } from './PlaceholderBanner';

type LiveStatusBannerProps = { liveStatus: LiveStatus; liveStartDate: string };

/** Says why a live video doesn't play. */
export function LiveStatusBanner({ liveStatus, liveStartDate }: LiveStatusBannerProps) {
  const { i18n } = useLingui();
  switch (liveStatus) {
    case 'running':
      return null;
    case 'ended':
      return <PlaceholderBanner>{i18n._('Live has ended, find the replay here soon')}</PlaceholderBanner>;
    case 'waiting':
      return (
        <PlaceholderBanner>
          {isToday(new Date(liveStartDate))
            ? i18n._('Live will start soon at {0} !', { 0: dateService.formatToTime(liveStartDate) })
            : i18n._('Live will start on {0}', { 0: dateService.format(liveStartDate, 'dd/MM/yyyy') })}
        </PlaceholderBanner>
      );
  }
}
