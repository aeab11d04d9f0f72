import { TfaMethod } from '@veltra/api/enumerations'
import type { SignInTfaDescription } from './authActions'

const METHODS: ReadonlySet<string | undefined> = new Set(Object.values(TfaMethod))

/** Whether this app can ask for the method. The exchange may know more. */
export const isKnownMethod = (method?: string) => METHODS.has(method)

/** The method that is asked for first. */
export const getPrimaryTfaMethod = ({ main, type }: Partial<SignInTfaDescription> = {}) => {
  const options = main?.options ?? []
  return (options.find(({ primary }) => primary) ?? options[0])?.type ?? type
}
