import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadTfaChallenge } from '@veltra/user-account/actions'
import { loadingTfaChallengeSelector, tfaChallengeSelector } from '@veltra/user-account/tfaChallenge'
import { useOnTfaError } from './tfaEvents'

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

  const load = useConstCallback(() => {
    if (isWanted && tfaId) dispatch(loadTfaChallenge(tfaId, SEGMENTATION.Feature.Withdrawal))
  })
  useEffect(() => load(), [load, isWanted, tfaId])
  useOnTfaError(() => {
    // The passkey had nothing to sign, as after a lost connection. The next prompt has.
    if (!prepared) load()
  })

  return {
    isLoadingTfaChallenge,
    tfaChallenge: prepared?.type === 'webauthn' ? prepared.challenge : undefined,
  }
}
