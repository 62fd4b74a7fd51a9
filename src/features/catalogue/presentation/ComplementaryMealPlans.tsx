import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { notEmpty } from '~/core/utils/notEmpty';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { ComplementaryContents, toComplementaryItem } from './ComplementaryContents';
import type { ComplementaryContent } from './documents';

type ComplementaryMealPlansProps = {
  complementaryContents: ComplementaryContent[];
  /** Where the user comes from, for analytics. */
  origin: string;
  style?: StyleProp<ViewStyle>;
};

/** The meal plans that go with a program or a file. */
export function ComplementaryMealPlans({ complementaryContents, origin, style }: ComplementaryMealPlansProps) {
  const { i18n } = useLingui();
  if (complementaryContents.length === 0) return null;
  const mealPlans = complementaryContents.map(({ mealPlan }) => mealPlan).filter(notEmpty);
  return (
    <ComplementaryContents
      headerTitle={i18n._('{0, plural, one {Associated meal plan:} other {Associated meal plans:}}', {
        0: complementaryContents.length,
      })}
      complementaryContents={mealPlans.map(toComplementaryItem)}
      onPress={({ subContentId: id }) =>
        navigate('MealPlan', { id, pageContext: NavigationTabRef.Nutrition, analyticsOrigin: origin })
      }
      style={style}
    />
  );
}
