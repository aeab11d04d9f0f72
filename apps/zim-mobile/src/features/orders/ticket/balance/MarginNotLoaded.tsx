import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { TradeBalancesActions } from '@veltra/api/apiSlice'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import type { RootState } from '@veltra/framework/state'
import { marginGetUserFlags } from '@veltra/margin/account/actions'
import { areMarginRulesMissingSelector } from '@veltra/margin/account/selectors'
import { pollBundledPositions } from '@veltra/margin/positions/actions'
import { areMarginPositionsMissingSelector } from '@veltra/margin/positions/selectors'
import { isAwaitingMarginSelector } from '@veltra/orders/form/margin'
import { marginAccountHasErrorSelector } from '@veltra/portfolio/balances/errorStates'

const missingSelector = (state: RootState) => {
  if (!isAwaitingMarginSelector(state)) return undefined
  if (areMarginPositionsMissingSelector(state)) return 'positions'
  return marginAccountHasErrorSelector(state) || areMarginRulesMissingSelector(state) ? 'margin' : undefined
}

/** Says why an order with leverage can't go on: nobody knows which position it closes, or how much margin it may use. */
export const MarginNotLoaded = ({ asset }: { asset: string }) => {
  const { t } = useTranslation()
  const { dispatch, getState } = useStore<RootState>()
  const missing = useSelector(missingSelector)
  if (!missing) return null
  const text = missing === 'positions' ? 'positionsNotLoaded' : 'notLoaded'
  return (
    <LoadNotice
      texts={[t(`CreateTrade.marginSummary.${text}`)]}
      spacingVertical={3}
      onRetry={() => {
        dispatch(TradeBalancesActions.fetch(asset))
        if (missing === 'positions') dispatch(pollBundledPositions())
        if (areMarginRulesMissingSelector(getState())) dispatch(marginGetUserFlags())
      }}
    />
  )
}
