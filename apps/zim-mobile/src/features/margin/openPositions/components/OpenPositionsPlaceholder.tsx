import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states'
import { Container } from '@veltra/design/container'
import type { useOpenPositionsCount } from '@veltra/orders/hooks/useNumberOfOpenPositions'
import { MissingPart } from '@veltra/orders/lists/MissingPart'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'

interface OpenPositionsPlaceholderProps {
  count: ReturnType<typeof useOpenPositionsCount>
}

/** In place of the positions that a list lacks. It is empty only once all venues have said so. */
export const OpenPositionsPlaceholder = ({ count: { isLoading, lacks } }: OpenPositionsPlaceholderProps) => {
  const { t } = useTranslation()
  if (!isLoading && lacks.length === 0) {
    return <EmptyState.Container containerType="Bottom" copy={t('Trades.Positions.noOpenPositions')} />
  }
  return (
    <>
      {lacks.map(source => (
        <MissingPart key={source} list="positions" source={source} containerType="Mid" />
      ))}
      <Container.Bottom paddingSize="md">{isLoading && <TradingItemSkeletonLoader />}</Container.Bottom>
    </>
  )
}
