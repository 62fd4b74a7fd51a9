import { type AnimatedIconProps, createAnimatedIcon, line } from '~/app/atoms/icons/createIcon';

const QRN_LOGO_HEIGHT = 15;

/** HALVORA in even strokes, in the manner of the mark: the bars of H and A rise from left to right. */
const letters = [
  'M2 2v12M14 2v12M2 10.4c4.9 0 7.1-4.8 12-4.8',
  'M26 14l7-12 7 12M28 11c3 0 5.4-2.8 8.5-2.8',
  'M52 2v12h9',
  'M69 2l7 12 7-12',
  'M107 8a6.5 6 0 1 1-13 0a6.5 6 0 1 1 13 0z',
  'M119 14V2h5.6a3.7 3.7 0 0 1 0 7.4H119M124.6 9.4L129 14',
  'M139 14l7-12 7 12M141 11c3 0 5.4-2.8 8.5-2.8',
];

const Wordmark = createAnimatedIcon({ box: [155, 16], drawing: letters.map(letter => line(letter, 2.8)) });

type QRNLogoProps = Omit<AnimatedIconProps, 'size' | 'height'> & { height?: number };

/** The product's wordmark. */
export const QRNLogo = ({ height = QRN_LOGO_HEIGHT, ...props }: QRNLogoProps) => (
  <Wordmark size={height} accessibilityRole="image" accessibilityLabel="Halvora" {...props} />
);
