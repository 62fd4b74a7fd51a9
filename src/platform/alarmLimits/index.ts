import { requireOptionalNativeModule } from 'expo';
import { Linking } from 'react-native';
import type { AlarmLimits } from './types';

type NativeAlarmLimits = Pick<AlarmLimits, 'areExactAlarmsAllowed' | 'isBatteryOptimized' | 'isInLowPowerMode'>;

/** In `modules/alarm-limits`. Absent on iOS. */
const native = requireOptionalNativeModule<NativeAlarmLimits>('AlarmLimits');

export const alarmLimits: AlarmLimits = {
  areExactAlarmsAllowed: () => native?.areExactAlarmsAllowed() ?? true,
  openExactAlarmSettings: () => Linking.sendIntent('android.settings.REQUEST_SCHEDULE_EXACT_ALARM'),
  isBatteryOptimized: () => native?.isBatteryOptimized() ?? false,
  isInLowPowerMode: () => native?.isInLowPowerMode() ?? false,
  openBatterySettings: () => Linking.sendIntent('android.settings.IGNORE_BATTERY_OPTIMIZATION_SETTINGS'),
};
