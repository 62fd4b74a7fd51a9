import type { AlarmLimits } from './types';

export const alarmLimits: AlarmLimits = {
  areExactAlarmsAllowed: () => true,
  openExactAlarmSettings: async () => {},
  isBatteryOptimized: () => false,
  isInLowPowerMode: () => false,
  openBatterySettings: async () => {},
};
