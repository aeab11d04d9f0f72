import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { TradeBalancesActions } from '@veltra/api/apiSlice'
import { LoadNotice } from '@veltra/common-components/list-state/LoadNotice'
import type { RootState } from '@veltra/framework/state'
import { isAwaitingMarginSelector } from '@veltra/orders/form/margin'
import { marginAccountHasErrorSelector } from '@veltra/portfolio/balances/errorStates'

const isMarginMissingSelector = (state: RootState) =>
  isAwaitingMarginSelector(state) && marginAccountHasErrorSelector(state)

/** Says why an order with leverage can't go on: nobody knows how much margin it may use. */
export const MarginNotLoaded = ({ asset }: { asset: string }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  if (!useSelector(isMarginMissingSelector)) return null
  return (
    <LoadNotice
      texts={[t('CreateTrade.marginSummary.notLoaded')]}
      spacingVertical={3}
      onRetry={() => dispatch(TradeBalancesActions.fetch(asset))}
    />
  )
}
