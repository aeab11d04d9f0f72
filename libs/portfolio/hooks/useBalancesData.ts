import { useSelector } from 'react-redux'
import { isBalancesLoadingSelector } from '../balances/selectors'

interface Options {
  isActive?: boolean
  forceInitFetch?: boolean
}

const fetchNothing = (_isForced?: boolean) => undefined

/**
 * The balances in the form of all polled data. They come by themselves over the exchange's feed, so nothing is ever
 * fetched or polled, whatever the options say.
 */
export const useBalancesData = (_options?: Options) => ({
  isLoading: useSelector(isBalancesLoadingSelector),
  isLoadingInitially: false,
  fetch: fetchNothing,
})
