import type { SignInTfaDescription } from './authActions'

/** The method that the sign-in asks for first. */
export const getPrimaryTfaMethod = (description?: SignInTfaDescription) =>
  description?.main?.options.find(({ primary }) => primary)?.type ?? description?.type
