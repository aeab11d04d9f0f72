import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states'
import { Container } from '@veltra/design/container'
import type { Sum } from '@veltra/framework/sum'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'

/** In place of the positions of a list that has none. It is empty only once all venues have said so. */
export const OpenPositionsPlaceholder = ({ count: { isLoading, lacks } }: { count: Sum<string> }) => {
  const { t } = useTranslation()
  if (!isLoading && lacks.length === 0) {
    return <EmptyState.Container containerType="Bottom" copy={t('Trades.Positions.noOpenPositions')} />
  }
  return <Container.Bottom paddingSize="md">{isLoading && <TradingItemSkeletonLoader />}</Container.Bottom>
}
