import { GraphQLError } from 'graphql';

type Details = {
  /** Told to the app as the error's status: 401 and 403 end the session. */
  status?: number;
  /** The code itself unless said otherwise. */
  message?: string;
  extensions?: Record<string, unknown>;
};

/** A failure that the app is meant to see. Any other error is masked. */
export class ApiError extends GraphQLError {
  constructor(code: string, { status, message = code, extensions }: Details = {}) {
    super(message, { extensions: { code, ...extensions, ...(status && { response: { statusCode: status } }) } });
  }
}

export function badInput(message: string) {
  return new ApiError('BAD_USER_INPUT', { message });
}
