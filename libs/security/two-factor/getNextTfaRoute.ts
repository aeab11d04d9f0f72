import type { TfaMethod } from '@veltra/api/enumerations'
import { Routes } from '@veltra/navigation/Routes'
import { getTfaTypeFromTfaMethod } from './tfaMethods'

/** Where the user sets up a new method: of the kind that they have now, or of the other one. */
export const getNextTfaRoute = (method: TfaMethod, mode: 'replace' | 'opposite') => {
  const type = getTfaTypeFromTfaMethod(method)
  if (!type) return undefined
  return (type === 'authenticatorApp') === (mode === 'replace') ? Routes.AppTfa : Routes.SecurityKeyTfa
}
