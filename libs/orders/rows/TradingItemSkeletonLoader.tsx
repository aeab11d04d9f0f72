import { TransactionListItemPlaceholder } from '@veltra/common-components/skeleton/TransactionListItemPlaceholder'
import { toCome } from '@veltra/framework/toCome'

/** A row of orders, positions or trades while they load. */
export const TradingItemSkeletonLoader = toCome(
  'The skeleton of a trading row',
  TransactionListItemPlaceholder,
)
