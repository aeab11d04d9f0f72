import { mapValues } from 'es-toolkit/object'
import { listTwoFactorConfigurations } from '@veltra/api/operations/secondFactors'
import { createSentSettings } from '@veltra/api/sentSettings'
import { isKnownMethod } from '@veltra/authentication/getPrimaryTfaMethod'

/** By id. */
export const removedFactors = createSentSettings<Readonly<Record<string, true>>>(undefined, 'removedFactors')

/** The names that the user has just given, by id. */
export const renamedFactors = createSentSettings<Readonly<Record<string, string>>>(
  undefined,
  'renamedFactors',
)

/** What the app can ask for, without what was just removed and by its new name: the exchange lists the old for a while. */
export const listFactors = async (...args: Parameters<typeof listTwoFactorConfigurations>) => {
  const correct = removedFactors.beginRead()
  const correctNames = renamedFactors.beginRead()
  const answer = await listTwoFactorConfigurations(...args)
  const removed = correct({})
  const names = correctNames({})
  const result = mapValues(answer.data.result, factors =>
    factors
      .filter(({ id, type }) => isKnownMethod(type) && !removed[id])
      .map(factor => ({ ...factor, description: names[factor.id] ?? factor.description })),
  )
  return { ...answer, data: { ...answer.data, result } }
}
