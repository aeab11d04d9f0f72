import { useSelector } from 'react-redux'
import { createLoadingSelector } from '@veltra/framework/loading'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import { acceptFuturesTermsAndConditions } from '@veltra/futures/slice/actions'

const isAcceptingSelector = createLoadingSelector(acceptFuturesTermsAndConditions)

/** Who has accepted the terms has an account. */
export const useTermsAcceptance = () => ({
  isAccepting: useSelector(isAcceptingSelector),
  hasAccount: !!useSelector(hasFuturesAccountSelector),
})
