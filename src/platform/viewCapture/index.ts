import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Draws a view into a picture. Gives the address of the PNG file. Android needs views that are not collapsable. */
export const captureView = (view: View | RefObject<View | null>) => captureRef(view, { format: 'png' });
