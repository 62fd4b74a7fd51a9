import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { ComplementaryContents, toComplementaryItem } from './ComplementaryContents';
import type { ComplementaryContent } from './documents';

type ComplementaryDownloadableFileAssetProps = {
  complementaryContent: ComplementaryContent;
  /** Where the user comes from, for analytics. */
  origin: string;
  style?: StyleProp<ViewStyle>;
};

/** The nutrition guide of a program or meal plan. */
export function ComplementaryDownloadableFileAsset({
  complementaryContent: { downloadableFileAsset },
  origin,
  style,
}: ComplementaryDownloadableFileAssetProps) {
  const { i18n } = useLingui();
  if (!downloadableFileAsset) return null;
  return (
    <ComplementaryContents
      headerTitle={i18n._('Associated nutrition guide:')}
      complementaryContents={[toComplementaryItem(downloadableFileAsset)]}
      onPress={({ subContentId: id }) =>
        navigate('DownloadableFileAsset', { id, pageContext: NavigationTabRef.Nutrition, analyticsOrigin: origin })
      }
      style={style}
    />
  );
}
