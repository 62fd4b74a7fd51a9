/** What keeps an Android phone from showing scheduled notifications in time. No other system has such limits. */
export type AlarmLimits = {
  /** Without them notifications come when the system finds it convenient. */
  areExactAlarmsAllowed(): boolean;
  openExactAlarmSettings(): Promise<void>;

  /** Whether the system may put the app to sleep to save the battery. */
  isBatteryOptimized(): boolean;
  isInLowPowerMode(): boolean;
  openBatterySettings(): Promise<void>;
};
