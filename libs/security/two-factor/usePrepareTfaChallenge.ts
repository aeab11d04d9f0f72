import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadTfaChallenge } from '@veltra/user-account/actions'
import { loadingTfaChallengeSelector, tfaChallengeSelector } from '@veltra/user-account/tfaChallenge'

/** Fetches what a passkey has to sign, before the prompt opens. Other methods need nothing. */
export const usePrepareTfaChallenge = (
  method?: TfaMethod,
  tfaId?: TfaId,
  { fetchOnMount = false }: { fetchOnMount?: boolean } = { fetchOnMount: true },
) => {
  const dispatch = useDispatch()
  const isLoadingTfaChallenge = useSelector(loadingTfaChallengeSelector)
  const prepared = useParameterizedSelector(tfaChallengeSelector, { tfaId })
  const isWanted = method === 'webauthn' && fetchOnMount

  useEffect(() => {
    if (isWanted && tfaId) dispatch(loadTfaChallenge(tfaId, SEGMENTATION.Feature.Withdrawal))
  }, [dispatch, isWanted, tfaId])

  return {
    isLoadingTfaChallenge,
    tfaChallenge: prepared?.type === 'webauthn' ? prepared.challenge : undefined,
  }
}
