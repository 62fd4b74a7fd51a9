/*
 * Queries the ICE servers and wraps them as a configuration, which is undefined until they are
 * there; loading, error and refetch let the caller wait or retry.
 */
import { useQuery } from '@apollo/client/react';
import { graphql } from '~/core/graphql';

export const GET_RTC_ICE_SERVERS = graphql(`
  query RTCIceServers { RTCIceServers { urls username credential } }
`);

/** The servers that help devices to find each other. */
export function useWebRTCConfig() {
  const { data, loading, error, refetch } = useQuery(GET_RTC_ICE_SERVERS);
  const iceServers = data?.RTCIceServers;
  return { webRTCConfig: iceServers ? { iceServers } : undefined, loading, error, refetch };
}
