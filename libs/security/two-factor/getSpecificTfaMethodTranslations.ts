import i18next from 'i18next'
import type { TfaMethod } from '@veltra/api/enumerations'
import { getTfaTypeFromTfaMethod } from './tfaMethods'

/** The texts of these names that speak of the method's kind, in the same order; none for a method without a kind. */
export const getSpecificTfaMethodTranslations = (
  prefix: string,
  method: TfaMethod | undefined,
  names: readonly string[],
): (string | undefined)[] => {
  const type = method && getTfaTypeFromTfaMethod(method)
  if (!type) return []
  return names.map(name => {
    const key = `${prefix}.${type}.${name}`
    return i18next.exists(key) ? i18next.t(key) : undefined
  })
}
