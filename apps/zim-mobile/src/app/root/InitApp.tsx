import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { STORAGE_KEY_QUOTE_FILTER_ALREADY_SET } from '@veltra/app-shared/storageKeys'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useSession } from '@veltra/framework/hooks'
import { syncStorageService } from '@veltra/framework/storage'
import {
  setSpotMarginQuoteCurrencies,
  spotMarginQuoteCurrenciesSelector,
} from '@veltra/market-data/homeFilters'
import { GetQuoteCurrencies } from '@veltra/market-data/pairs/viewablePairs'
import { loadDocuments } from '@veltra/onboarding/state/verificationActions'
import { accountPreferencesLoadedSelector, hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import { isStakingAvailableSelector, mayHaveStakesSelector } from '@veltra/earn/availability'
import { getSelectorSnapshot } from '../store/store'

const UserLoads = () => {
  const dispatch = useDispatch()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const hasSettingsLock = useSelector(hasSettingsLockSelector)
  const arePreferencesLoaded = useSelector(accountPreferencesLoadedSelector)
  const areMarketsKnown = Object.keys(useSelector(GetQuoteCurrencies)).length > 0
  const mayHaveStakes = useSelector(mayHaveStakesSelector)
  const isStakingAvailable = useSelector(isStakingAvailableSelector)

  useEffect(() => {
    if (isAuthenticated && !hasSettingsLock) dispatch(loadDocuments())
  }, [dispatch, isAuthenticated, hasSettingsLock])

  useEffect(() => {
    // The currency is the account's, and comes with its preferences.
    if (!arePreferencesLoaded || !areMarketsKnown) return
    if (syncStorageService.getBoolean(STORAGE_KEY_QUOTE_FILTER_ALREADY_SET)) return
    const quote = getSelectorSnapshot(quoteSelector)
    const hasMarkets = quote in getSelectorSnapshot(GetQuoteCurrencies)
    // Once for each installation: who empties the filter later wants all markets.
    if (hasMarkets && getSelectorSnapshot(spotMarginQuoteCurrenciesSelector).length === 0) {
      dispatch(setSpotMarginQuoteCurrencies([quote]))
    }
    syncStorageService.set(STORAGE_KEY_QUOTE_FILTER_ALREADY_SET, true)
  }, [dispatch, arePreferencesLoaded, areMarketsKnown])

  useEffect(() => {
    if (mayHaveStakes) dispatch(earnListAllocations())
  }, [dispatch, mayHaveStakes])

  useEffect(() => {
    // What the exchange offers depends on how far the user is verified.
    if (mayHaveStakes) dispatch(earnListStrategies())
  }, [dispatch, mayHaveStakes, isStakingAvailable])

  return null
}

/** Loads what only a signed-in user needs, for each of them. */
export const InitApp = () => <UserLoads key={useSession()} />
