import { useTranslation } from 'react-i18next'
import type { OrderSide } from '@veltra/api/enumerations'
import { SegmentedControl } from '@veltra/design/segmented-control'

interface TradeTypeButtonProps {
  selected: OrderSide
  onChange: (tradeType: OrderSide) => void
  disabled?: boolean
  /** Gives each side the width of its word, where there is little room. */
  isTight?: boolean
}

export const TradeTypeButton = ({ selected, onChange, disabled, isTight }: TradeTypeButtonProps) => {
  const { t } = useTranslation()
  return (
    <SegmentedControl<OrderSide>
      items={[
        { id: 'buy', label: t('buy'), accessibilityLabel: t('buy'), tone: 'positive' },
        { id: 'sell', label: t('sell'), accessibilityLabel: t('sell'), tone: 'negative' },
      ]}
      itemSizing={isTight ? 'flex' : 'even'}
      value={selected}
      disabled={disabled}
      // The press is answered before the form around is drawn anew.
      onChange={tradeType => void setTimeout(() => onChange(tradeType))}
    />
  )
}
