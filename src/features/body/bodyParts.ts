import type { AppTheme } from '~/core/theme/createTheme';
import { i18n } from '~/core/translations/i18n';

export const METRICS_MAPPER = {
  weight: 'kg',
  waist: 'cm',
  thigh: 'cm',
  butt: 'cm',
  chest: 'cm',
  arm: 'cm',
  highHips: 'cm',
} as const;

export type BodyPartKey = keyof typeof METRICS_MAPPER;

export const bodyPartKeys: BodyPartKey[] = ['weight', 'waist', 'thigh', 'butt', 'chest', 'arm', 'highHips'];

/** What belongs to each body part. */
export type BodyValues = Partial<Record<BodyPartKey, number | null>>;

/** The names that fields have. */
export const getBodyPartLabel = (bodyPart: BodyPartKey) =>
  ({
    weight: i18n._('Weight'),
    waist: i18n._('Waist'),
    thigh: i18n._('Thigh'),
    butt: i18n._('Butt'),
    chest: i18n._('Chest'),
    arm: i18n._('Arm'),
    highHips: i18n._('High Hips'),
  })[bodyPart];

export const getOrderedBodyPartsButtons = (): { key: BodyPartKey; title: string }[] => [
  { key: 'weight', title: i18n._('Weight') },
  { key: 'waist', title: i18n._('Waist size') },
  { key: 'thigh', title: i18n._('Thigh') },
  { key: 'butt', title: i18n._('Butt') },
  { key: 'chest', title: i18n._('Chest') },
  { key: 'arm', title: i18n._('Arm') },
  { key: 'highHips', title: i18n._('High Hips') },
];

export const getBodyPartTextColor = (bodyPart: BodyPartKey, { colors: { text } }: AppTheme) =>
  ({
    weight: text.components.BodyEvolutionWeight,
    waist: text.components.BodyEvolutionWaist,
    thigh: text.components.BodyEvolutionThigh,
    butt: text.components.BodyEvolutionButt,
    chest: text.components.BodyEvolutionChest,
    arm: text.components.BodyEvolutionArm,
    highHips: text.components.BodyEvolutionHighHips,
  })[bodyPart];
