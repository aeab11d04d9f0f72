import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useFuturesPosition } from '@veltra/futures/hooks'
import { activeFuturesCreateOrderTradeSideSelector } from '@veltra/futures/orderForm/selectors'
import { ReadOnlyPosition } from '@veltra/orders/rows/ReadOnlyPosition'

/** The position that the order would make smaller, or turn around. */
export const ExistingPosition = ({ instrument }: { instrument: string }) => {
  const { t } = useTranslation()
  const side = useSelector(activeFuturesCreateOrderTradeSideSelector)
  const position = useFuturesPosition(instrument)
  if (!position || position.type === side) return null
  return (
    <Layout spacingVertical={3} gap={3}>
      <Text type="caption1" tone="neutral">
        {t('CreateFuturesTrade.existingPosition')}
      </Text>
      <ReadOnlyPosition
        base={position.base}
        quote={position.quote}
        instrument={instrument}
        leverage={position.leverage}
        side={position.type}
        volume={position.volume_open}
        net={position.net}
        percentageText={position.profitAndLoss}
      />
    </Layout>
  )
}
