import { useReducer } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { NavigationService } from '~/navigation/NavigationService';
import { deviceEvents } from '~/platform/deviceEvents';
import { type Environment, env, type RemoteConfig } from '~/platform/env';
import { SwitchRow } from './SwitchRow';

const NOTE = 'Edition des feature flags (dure le temps de la session)';

type FlagOf<Values> = {
  [Name in keyof Values]: Values[Name] extends boolean ? Name : never;
}[keyof Values] &
  `FEATURE_FLAG_${string}`;

const isFlag = (key: string) => key.startsWith('FEATURE_FLAG_');
const isRemoteFlag = (key: string): key is FlagOf<RemoteConfig> => isFlag(key);
const isLocalFlag = (key: string): key is FlagOf<Environment> =>
  isFlag(key) && !/WEB|CODE_PUSH|CHEAT_CODES/.test(key) && !(key in env.remoteConfig);

const getLabel = (key: string) => key.replace('FEATURE_FLAG_', '');

/** Switches features for this run; remote ones until the next refresh of the remote configuration. */
export function FeatureFlagEdition({ style }: { style?: StyleProp<ViewStyle> }) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);

  function toggleLocal(key: FlagOf<Environment>) {
    env[key] = !env[key];
    rerender();
  }

  function toggleRemote(key: FlagOf<RemoteConfig>) {
    env.remoteConfig[key] = !env.remoteConfig[key];
    rerender();
  }

  function apply() {
    deviceEvents.emit('FEATURE_FLAGS_CHANGED');
    NavigationService.reset('BottomTabNavigator', { initialRouteName: 'MySpace' });
  }

  return (
    <Sections style={style}>
      <AppText>{NOTE}</AppText>
      <View>
        {Object.keys(env)
          .filter(isLocalFlag)
          .map(key => (
            <SwitchRow key={key} label={getLabel(key)} isOn={env[key]} onToggle={() => toggleLocal(key)} />
          ))}
        {Object.keys(env.remoteConfig)
          .filter(isRemoteFlag)
          .map(key => (
            <SwitchRow
              key={key}
              label={`${getLabel(key)} (remote)`}
              isOn={env.remoteConfig[key]}
              onToggle={() => toggleRemote(key)}
            />
          ))}
      </View>
      <AppButton title="Appliquer" onPress={apply} />
    </Sections>
  );
}

const Sections = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;
