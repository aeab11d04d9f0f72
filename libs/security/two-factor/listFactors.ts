import { mapValues } from 'es-toolkit/object'
import { listTwoFactorConfigurations } from '@veltra/api/operations/secondFactors'
import { createSentSettings } from '@veltra/api/sentSettings'
import { isKnownMethod } from '@veltra/authentication/getPrimaryTfaMethod'

/** By id. */
export const removedFactors = createSentSettings<Readonly<Record<string, true>>>(undefined, 'removedFactors')

/** What the app can ask for, without what was just removed: the exchange still lists it for a while. */
export const listFactors = async (...args: Parameters<typeof listTwoFactorConfigurations>) => {
  const correct = removedFactors.beginRead()
  const answer = await listTwoFactorConfigurations(...args)
  const removed = correct({})
  const result = mapValues(answer.data.result, factors =>
    factors.filter(({ id, type }) => isKnownMethod(type) && !removed[id]),
  )
  return { ...answer, data: { ...answer.data, result } }
}
