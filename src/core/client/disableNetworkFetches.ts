/** While the user is being logged out nothing may reach the server, or it would be refused. */
export const DisableNetworkFetches = {
  whenLoggingOut: false,
  isDisabled: () => DisableNetworkFetches.whenLoggingOut,
};
