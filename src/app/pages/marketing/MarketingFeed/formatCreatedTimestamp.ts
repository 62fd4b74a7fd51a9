import { dateService } from '~/core/dates/dateService';

/** Cards count in seconds. */
export const formatCreatedTimestamp = (created: number) => dateService.formatTimestamp(created * 1000, 'dd MMMM yyyy');
