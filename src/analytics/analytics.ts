import { activityEvents } from './events/activityEvents';
import { appEvents } from './events/appEvents';
import { nutritionEvents } from './events/nutritionEvents';
import { onboardingEvents } from './events/onboardingEvents';
import { pageEvents } from './events/pageEvents';
import { searchEvents } from './events/searchEvents';
import { socialEvents } from './events/socialEvents';
import { trainingEvents } from './events/trainingEvents';
import { analyticsService } from './service';

/** The single analytics service with a typed logger for every event of the app. Imports no screen and no feature. */
export const analytics = Object.assign(analyticsService, {
  ...appEvents,
  ...pageEvents,
  ...onboardingEvents,
  ...trainingEvents,
  ...nutritionEvents,
  ...searchEvents,
  ...activityEvents,
  ...socialEvents,
});
