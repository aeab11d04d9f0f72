import { useIsFocused } from '@react-navigation/native'
import { isEmptyObject } from 'es-toolkit/predicate'
import { useEffect, useRef } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  clearAllLedgerEntries,
  fetchLedgerEntries,
  type LedgerFilters,
} from '@veltra/portfolio/ledger/actions'
import {
  hasLedgersEntriesSelector,
  isLedgerHeldSelector,
  ledgerEntriesSelector,
} from '@veltra/portfolio/ledger/selectors'

export const isLedgerLoadingSelector = createLoadingSelector(fetchLedgerEntries)
/** Until an answer says so, a list without entries isn't empty, and what is under way not all that has happened. */
export const areFirstEntriesAwaitedSelector = (state: RootState) =>
  isEmptyObject(ledgerEntriesSelector(state)) && (!state.ledger.isAskedFor || isLedgerLoadingSelector(state))
/** The first load of all entries tells whether the user is new. Another load would end it. */
const isFirstLoadSelector = (state: RootState) =>
  hasLedgersEntriesSelector(state) === null &&
  isLedgerHeldSelector(state, {}) &&
  isLedgerLoadingSelector(state)

/**
 * Has the ledger hold these entries, with what has come since whenever their page comes to the front. Other pages ask
 * for others. Filters that can be chosen in front of the page show at once.
 */
export const useLoadLedger = (filters: LedgerFilters, isLoadedBehind = false) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isHeld = useParameterizedSelector(isLedgerHeldSelector, filters)
  const isAskedFor = useSelector(({ ledger }: RootState) => ledger.isAskedFor)
  const isFirstLoad = useSelector(isFirstLoadSelector)
  const load = useConstCallback(
    () => void dispatch(fetchLedgerEntries({ isPullToRefresh: true, params: filters })),
  )
  const wasFocused = useRef(false)
  useEffect(() => {
    if (isFirstLoad) return
    const hasCome = isFocused && !wasFocused.current
    wasFocused.current = isFocused
    // What the page in front has asked for must not be taken from it.
    const isDue = isFocused ? !isHeld : isLoadedBehind && !isAskedFor
    if (hasCome || isDue) load()
  }, [isFocused, isHeld, isAskedFor, isFirstLoad, isLoadedBehind, load])
  return load
}

/** For a page that always shows the same entries. The next one begins without its filters. */
export const useLedgerOf = (filters: LedgerFilters) => {
  const load = useLoadLedger(filters)
  const { dispatch, getState } = useStore<RootState>()
  useUnmount(() => {
    if (isLedgerHeldSelector(getState(), filters)) dispatch(clearAllLedgerEntries())
  })
  return load
}
