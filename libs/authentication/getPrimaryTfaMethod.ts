import type { SignInTfaDescription } from './authActions'

/** The method that the sign-in asks for first. */
export const getPrimaryTfaMethod = ({ main, type }: Partial<SignInTfaDescription> = {}) => {
  const options = main?.options ?? []
  return (options.find(({ primary }) => primary) ?? options[0])?.type ?? type
}
