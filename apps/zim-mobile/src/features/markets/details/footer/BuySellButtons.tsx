import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { useMarketParams } from '../hooks/useMarketParams'
import { useBuySellButtons } from './useBuySellButtons'

export const BuySellButtons = () => {
  const { t } = useTranslation()
  const { isDisabled, onBuyPress, onSellPress } = useBuySellButtons(useMarketParams())
  const look = { disabled: isDisabled, zimHasBlurBackground: true }
  return (
    <ButtonRow gap={2}>
      <Button {...look} text={t('buy')} tone="positive" onPress={onBuyPress} />
      <Button {...look} text={t('sell')} tone="negative" onPress={onSellPress} />
    </ButtonRow>
  )
}
