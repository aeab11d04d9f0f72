import { useMemo, useState } from 'react'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { orderBookSelectedAggregationIntervalSelector } from '@veltra/market-data/assetPairDetails/orderBookSteps'
import type { OrderBook, OrderBookLevel } from '@veltra/market-data/orderBook/OrderBook'
import { useOrderBookListener } from '@veltra/market-data/orderBook/useOrderBookListener'
import { prepareOrderBookSide, type SideName } from './orderBookSide'

interface Snapshot {
  /** The market that it belongs to. */
  readonly bookKey: string
  readonly levels: readonly OrderBookLevel[]
  readonly ask?: number
}

const NOTHING: Snapshot = { bookKey: '', levels: EMPTY_ARRAY }

/** The rows of one side of a market's book, the best price first, gathered as the user has chosen. */
export const useOrderBookOrders = (
  base: string,
  quote: string,
  instrument: string | undefined,
  side: SideName,
  count: number,
) => {
  const bookKey = instrument ?? base + quote
  const [latest, setLatest] = useState(NOTHING)
  const listener = useConstCallback((book: OrderBook) =>
    setLatest({
      bookKey,
      // The book changes in place.
      levels: [...(side === 'bids' ? book.getBids() : book.getAsks())],
      ask: book.getBestAsk(),
    }),
  )
  useOrderBookListener({ market: { base, quote, instrument }, listener })

  const { levels, ask } = latest.bookKey === bookKey ? latest : NOTHING
  const interval = useParameterizedSelector(orderBookSelectedAggregationIntervalSelector, {
    assetPairId: base + quote,
    ask,
    instrument,
  })
  return useMemo(() => prepareOrderBookSide(levels, interval, side, count), [levels, interval, side, count])
}
