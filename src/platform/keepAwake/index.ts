import { useKeepAwake as useKeepScreenAwake } from 'expo-keep-awake';

const options = { suppressDeactivateWarnings: true };

/** The screen stays on while the component is there. */
export const useKeepAwake = () => useKeepScreenAwake(undefined, options);
