import { useTranslation } from 'react-i18next'
import type { OrderSide } from '@veltra/api/enumerations'
import { SegmentedControl } from '@veltra/design/segmented-control'

interface TradeTypeButtonProps {
  selected: OrderSide
  onChange: (tradeType: OrderSide) => void
  disabled?: boolean
}

export const TradeTypeButton = ({ selected, onChange, disabled }: TradeTypeButtonProps) => {
  const { t } = useTranslation()
  return (
    <SegmentedControl<OrderSide>
      items={[
        { id: 'buy', label: t('buy'), accessibilityLabel: t('buy'), tone: 'positive' },
        { id: 'sell', label: t('sell'), accessibilityLabel: t('sell'), tone: 'negative' },
      ]}
      value={selected}
      disabled={disabled}
      // The press is answered before the form around is drawn anew.
      onChange={tradeType => void setTimeout(() => onChange(tradeType))}
    />
  )
}
