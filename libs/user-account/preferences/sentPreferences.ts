/*
 * Wraps the reading and writing of preferences so that a read is corrected by what this device has
 * sent.
 */
import { pick } from 'es-toolkit/object'
import * as operations from '@veltra/api/operations/preferences'
import { createSentSettings } from '@veltra/api/sentSettings'

type Update = Parameters<typeof operations.updatePreferences>

const sent = createSentSettings<operations.AccountPreferences>(undefined, 'sentPreferences')

export const updatePreferences = async (...args: Update) => {
  const answer = await operations.updatePreferences(...args)
  // Reached only once the write has succeeded; a failed one throws above and is not kept.
  sent.keep(args[0].payload)
  return answer
}

/** What was just written stands, though the account may not tell of it yet. */
export const getAccountPreferencesTyped: typeof operations.getAccountPreferencesTyped = async keys => {
  const correct = sent.beginRead()
  return pick(correct(await operations.getAccountPreferencesTyped(keys)), [...keys])
}
