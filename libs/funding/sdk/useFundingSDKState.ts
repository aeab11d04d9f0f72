import type { FundingSDKListItemGroupingMode } from '../methods/kinds'
import type { FundingChoice } from '../methods/types'
import { sdkPrivateStore$ } from './stores'
import { useFundingSDKStateSetter } from './useFundingSDKStateSetter'
import { useSyncBehaviorSubject } from './useSyncBehaviorSubject'

type Field = keyof FundingChoice

/**
 * What the user has chosen, and the way to change it. A method or a network that the asset doesn't have reads as none.
 *
 *   const [network, setNetwork] = useFundingSDKState('network')
 */
export function useFundingSDKState(): [FundingChoice, (changes: FundingChoice) => void]
export function useFundingSDKState<Name extends Field>(
  field: Name,
): [FundingChoice[Name], (value: FundingChoice[Name]) => void]
export function useFundingSDKState(field?: Field): [unknown, (value: never) => void] {
  const value = useSyncBehaviorSubject(sdkPrivateStore$, ({ basePublicStore }) =>
    field ? basePublicStore[field] : basePublicStore,
  )
  return [value, useFundingSDKStateSetter(field as Field)]
}

/** The methods or networks of the chosen asset, as a list shows them; absent until they are known. */
export const useFundingSDKGroupedListItems = (mode: FundingSDKListItemGroupingMode) =>
  useSyncBehaviorSubject(sdkPrivateStore$, it => it.sdkGroupedListItemsPerGroupingMode?.[mode])

/** Those of the chosen method; absent until they are known. */
export const useFundingSDKAddresses = () => useSyncBehaviorSubject(sdkPrivateStore$, it => it.sdkAddresses)
