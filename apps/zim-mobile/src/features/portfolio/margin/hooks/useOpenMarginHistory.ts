import { useEffect } from 'react'
import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { clearAllLedgerEntries, setLedgerTypeFilter } from '@veltra/portfolio/ledger/actions'
import { isLedgerHeldSelector } from '@veltra/portfolio/ledger/selectors'

const TYPE = 'margin'

/** Leads to what has happened on margin. Other pages find the history without that filter. */
export const useOpenMarginHistory = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate } = useNavigation()
  useEffect(() => () => void dispatch(clearAllLedgerEntries()), [dispatch])
  return () => {
    // What the last visit has loaded is there at once.
    if (!isLedgerHeldSelector(getState(), { type: TYPE })) {
      dispatch(clearAllLedgerEntries())
      dispatch(setLedgerTypeFilter(TYPE))
    }
    navigate(Routes.PortfolioHistory, {})
  }
}
