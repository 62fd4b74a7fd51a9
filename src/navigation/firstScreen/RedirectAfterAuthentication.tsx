import { createContext, type ReactNode, useContext } from 'react';

type Redirect = () => void;

const RedirectAfterAuthenticationContext = createContext<Redirect | null>(null);

export function RedirectAfterAuthenticationProvider({
  redirect,
  children,
}: {
  redirect: Redirect;
  children: ReactNode;
}) {
  return (
    <RedirectAfterAuthenticationContext.Provider value={redirect}>
      {children}
    </RedirectAfterAuthenticationContext.Provider>
  );
}

/** To be called once a sign-in or sign-up has set the user: the app then chooses its first screen anew. */
export function useRedirectAfterAuthentication() {
  const redirect = useContext(RedirectAfterAuthenticationContext);
  if (!redirect) throw new Error('RedirectAfterAuthenticationContext not provided');
  return redirect;
}
