import '@apollo/client';

declare module '@apollo/client' {
  /** What a caller may say about its operation. */
  interface DefaultContext {
    /** No toast when no answer comes, or none of the API. */
    ignoreNetworkError?: boolean;
    /** Errors of the server are recorded but not shown. */
    silentErrorHandling?: boolean;
    /** The caller records a failure itself, or has recorded that of an earlier attempt. */
    isFailureRecorded?: boolean;
    /** An unauthorised answer doesn't end the session. */
    ignoreExpiredSession?: boolean;
    /** Codes or messages of errors that the caller reports itself. */
    alreadyHandledErrors?: string[];
    /** What is said and recorded when the server refuses, in place of the general words. */
    refusal?: { errorMessageKey: string; context: string };
    /** Milliseconds after which an answer is no longer waited for. */
    timeout?: number;
    /** Sent in place of a new one: what may have reached the server already is sent again with the key that it had. */
    idempotencyKey?: string;
    /** The variables hold a file. */
    hasUpload?: boolean;
    /** Sent alone, so that no other operation waits for it. */
    isExpensive?: boolean;
    /** Sent alone. */
    ignoreBatching?: boolean;
    /** Screens show nothing of what the change changes: what they are asking for needn't be asked again. */
    changesNothingShown?: boolean;
    /** No change that may end meanwhile touches what is asked for: an older answer is as good. */
    isNeverChanged?: boolean;
    /** Set by the error policy: this is the retry, with a fresh identity token. */
    refreshToken?: boolean;
    headers?: Record<string, string>;
  }
}
