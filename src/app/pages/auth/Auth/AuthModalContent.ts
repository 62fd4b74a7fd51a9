export type AuthModalContent = 'SignIn' | 'SignUp';

export const isAuthModalContent = (value: unknown): value is AuthModalContent =>
  value === 'SignIn' || value === 'SignUp';
