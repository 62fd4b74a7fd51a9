import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { env } from '~/platform/env';
import { CodePushButton } from './CodePushButton';
import { CrashTestButton } from './CrashTestButton';
import { FeatureFlagEdition } from './FeatureFlagEdition';
import { LocaleEdition } from './LocaleEdition';
import { ThemeEdition } from './ThemeEdition';

/** The developer panel. What it changes lasts until the app restarts. */
export const CheatCodes = () => (
  <Panel>
    <CrashTestButton />
    {env.FEATURE_FLAG_CODE_PUSH && <CodePushButton />}
    <AppText>{env.API_BASE_URL}</AppText>
    <AppText>{env.WEBSOCKETS_API_BASE_URL}</AppText>
    <FeatureFlagEdition />
    <ThemeEdition />
    <LocaleEdition />
  </Panel>
);

const Panel = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;
