import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

/** A view on a gradient that takes no touches. On Android, one with children takes them all, even with `box-none`. */
export const GradientBox = ({ colors, locations, children, ...props }: LinearGradientProps) => (
  <View {...props}>
    <LinearGradient colors={colors} locations={locations} style={StyleSheet.absoluteFill} pointerEvents="none" />
    {children}
  </View>
);
