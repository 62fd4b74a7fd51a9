import { useSetting } from '~/core/hooks/useSetting';
import { SettingName } from '~/core/schemaEnums';
import { LandingPicture } from '../Landing/LandingPicture';

export function AuthBackground() {
  const { setting, loading } = useSetting(SettingName.LANDINGPAGE_IMAGE, { context: { ignoreNetworkError: true } });
  return loading && !setting ? null : <LandingPicture setting={setting} />;
}
