import { useTheme } from 'styled-components/native';

export const useScrollIndicatorStyle = () => ({ scrollIndicatorStyle: useTheme().scrollViewIndicatorStyle });
