import { omitBy } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { useCallback } from 'react'
import type { FundingChoice } from '../methods/types'
import {
  INITIAL_SDK_PRIVATE_STORE_LOADING,
  sdkPrivateStore$,
  sdkPublicStore$,
  setPrivateStore,
} from './stores'

type Field = keyof FundingChoice

/** What no longer holds once a choice changes. */
const DEPENDENT_FIELDS: Partial<Record<Field, readonly Field[]>> = {
  mode: ['network', 'inputAmount', 'plaidSchema'],
  asset: ['network', 'method', 'inputAmount', 'plaidSchema'],
  network: ['method', 'inputAmount', 'plaidSchema'],
  method: ['inputAmount', 'plaidSchema'],
}

/** What belongs to the last choice is gone at once: nobody must see its addresses under the name of another asset. */
const forgetDerived = (last: FundingChoice, next: FundingChoice) => {
  if (last.mode !== next.mode || last.asset !== next.asset) setPrivateStore(INITIAL_SDK_PRIVATE_STORE_LOADING)
  else if (last.method !== next.method) {
    setPrivateStore({ ...sdkPrivateStore$.value, selectedSDKMethod: undefined, sdkAddresses: undefined })
  }
}

/** Fields that are given with the others keep their value, even if another of them would clear it. */
export const setFundingSDKState = (changes: FundingChoice) => {
  const current = sdkPublicStore$.value
  const cleared = (Object.keys(changes) as Field[])
    .filter(field => changes[field] !== current[field])
    .flatMap(field => DEPENDENT_FIELDS[field] ?? [])
  const kept = omitBy(current, (_, field) => cleared.includes(field))
  const next = omitBy({ ...kept, ...changes }, value => value === undefined)
  if (isEqual(next, current)) return
  forgetDerived(current, next)
  sdkPublicStore$.next(next)
}

/**
 * The way to say what the user chooses:
 *
 *   const setState = useFundingSDKStateSetter()
 *   setState({ mode: FundingMode.Deposit, asset: 'BTC' })
 *
 *   const setAmount = useFundingSDKStateSetter('inputAmount')
 *   setAmount('0.5')
 */
export function useFundingSDKStateSetter(): (changes: FundingChoice) => void
export function useFundingSDKStateSetter<Name extends Field>(
  field: Name,
): (value: FundingChoice[Name]) => void
export function useFundingSDKStateSetter(field?: Field) {
  return useCallback(
    (change: unknown) => setFundingSDKState(field ? { [field]: change } : (change as FundingChoice)),
    [field],
  )
}
