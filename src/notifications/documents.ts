/*
 * Holds the GraphQL mutation that saves a push token along with its device platform.
 */
import { graphql } from '~/core/graphql';

export const SAVE_PUSH_NOTIFICATION_TOKEN = graphql(`
  mutation savePushNotificationToken($token: String!, $platform: DevicePlatform!) {
    savePushNotificationToken(token: $token, devicePlatform: $platform)
  }
`);
