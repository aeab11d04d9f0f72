import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { fetchPositionsHistory, loadMorePositionsHistory } from '@veltra/margin/history/actions'
import { hasMorePositionsHistorySelector, positionsHistorySelector } from '@veltra/margin/history/selectors'
import { openBundledPositionsCountSelector } from '@veltra/margin/positions/selectors'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { PositionHistoryItem } from '@veltra/orders/rows/PositionHistoryItem'
import { LoadMore } from '../../history/components/LoadMore'
import { createTradingSection } from '../components/createTradingSection'

const LOAD_MORE = loadMorePositionsHistory()

/** The closed margin positions: the last ones, or all that have loaded. */
export const useClosedPositionsSection = (showAll = false) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const hasMore = useSelector(hasMorePositionsHistorySelector)
  // One that is no longer open has come to the closed ones.
  const openCount = useSelector(openBundledPositionsCountSelector)
  useEffect(() => void dispatch(fetchPositionsHistory()), [dispatch, openCount])

  return createTradingSection({
    title: t('Portfolio.closedPositions'),
    rows: useSelector(positionsHistorySelector) ?? EMPTY_ARRAY,
    getKey: ({ transaction_id }) => `closed-position-${transaction_id}`,
    draw: ({ base, quote, price, time, type, volume, close, transaction_id }) => (
      <PositionHistoryItem
        base={base}
        quote={quote}
        price={price}
        time={time}
        side={type}
        volume={volume}
        net={close?.net}
        cost={close?.cost}
        transactionId={transaction_id}
      />
    ),
    isWhole: showAll,
    footer: hasMore && <LoadMore load={LOAD_MORE} />,
    onShowMore: () => navigate(Routes.PortfolioClosedPositions),
  })
}
