import type { ReactElement } from 'react'
import { Container } from '@veltra/design/container'
import { TradingItemSkeletonLoader } from '../rows/TradingItemSkeletonLoader'
import type { TransactionsSection } from './TransactionsSectionList'

/** Draws a row as a piece of the container around the list, which the last one closes. */
export const drawInSlice = (row: ReactElement, isLast: boolean) => {
  const Slice = isLast ? Container.Bottom : Container.Mid
  return <Slice paddingSize="md">{row}</Slice>
}

const SKELETONS = Array.from({ length: 30 }, (_, index) => `loader-${index}`)

/** Stands in for a list until its first page is there. */
export const LOADING_SECTION: TransactionsSection<unknown> = {
  data: SKELETONS,
  keyExtractor: String,
  renderItem: ({ index }) => drawInSlice(<TradingItemSkeletonLoader />, index === SKELETONS.length - 1),
}
