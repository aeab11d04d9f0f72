/*
 * Reads the two-factor challenge stored under a given id, and whether one is being loaded.
 */
import type { TfaId } from '@veltra/api/enumerations'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadTfaChallenge } from './actions'
import './account'

/**
 * Without an id there is nothing to look up, so the result is undefined.
 */
export const tfaChallengeSelector = ({ userAccount }: RootState, { tfaId }: { tfaId?: TfaId }) =>
  tfaId && userAccount.tfaChallenge[tfaId]

export const loadingTfaChallengeSelector = createLoadingSelector(loadTfaChallenge)
