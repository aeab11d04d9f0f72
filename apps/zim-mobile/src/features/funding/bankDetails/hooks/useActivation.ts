import { useEffect, useState } from 'react'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import type { FundingSDKMethod } from '@veltra/funding/methods/types'
import { useVwebMutation } from '@veltra/funding/sdk/useVwebMutation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/**
 * Some accounts at banks are opened only when somebody wants to use them. That is asked for once for each method; after a
 * failure the user can ask again.
 */
export const useActivation = (assetId: string, method?: FundingSDKMethod) => {
  const { mutate, isPending } = useVwebMutation('activateDepositRequest')
  const [asked, setAsked] = useState<readonly string[]>([])
  const [isUnlisted, setIsUnlisted] = useState(false)

  const { needs_activation = false, information } = (method?.models.method ?? {}) as Partial<DepositMethod>
  const name = needs_activation && !information?.length ? method?.name : undefined
  const isDue = name !== undefined && !asked.includes(name)

  const activate = () => {
    if (!name || isPending) return
    setAsked([...asked, name])
    const onSuccess = () => {
      setIsUnlisted(true)
      setTimeout(() => setIsUnlisted(false), SETTLED_AFTER_MS)
    }
    mutate({ payload: { asset: assetId, method: name } }, { onSuccess })
  }
  const activateFirst = useEffectEvent(activate)
  useEffect(() => {
    if (isDue) activateFirst()
  }, [isDue, isPending])
  return {
    isActivating: isPending || isDue,
    /** The account has just been opened, and the exchange may not list it yet. */
    isUnlisted,
    activate,
  }
}
