import { useState } from 'react';
import { alarmLimits } from '~/platform/alarmLimits';

/** Opens at once when the phone saves its battery at the cost of our notifications. */
export function useBatterySaverModal() {
  const [isModalOpened, setIsModalOpened] = useState(
    () => alarmLimits.isBatteryOptimized() && alarmLimits.isInLowPowerMode(),
  );
  const onCancel = () => setIsModalOpened(false);

  async function onSubmit() {
    await alarmLimits.openBatterySettings();
    onCancel();
  }

  return { isModalOpened, onCancel, onSubmit };
}
