import { getKycFlows } from '@veltra/api/operations/kyc'
import { createSentSettings } from '@veltra/api/sentSettings'
import { generateFlowHash } from './convertKYCFlow'

/** By the hash of the version that was answered. "lost": nobody knows whether the answers have arrived. */
export const sentAnswers = createSentSettings<Readonly<Record<string, 'accepted' | 'lost'>>>(
  undefined,
  'sentKycAnswers',
)

/** What the exchange asks, without what it has the answers to. They may not show in its list yet: `isOutdated`. */
export const loadFlows = async (request = getKycFlows) => {
  const correct = sentAnswers.beginRead()
  const { data } = await request()
  const sent = correct({})
  const asked = (data.result ?? []).map(record => ({ record, answer: sent[generateFlowHash(record)] }))
  return {
    result: asked.filter(({ answer }) => answer !== 'accepted').map(({ record }) => record),
    isOutdated: asked.some(({ answer }) => answer),
  }
}
