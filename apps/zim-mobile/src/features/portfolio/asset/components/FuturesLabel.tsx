import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { Text } from '@veltra/design/text'
import { isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'

const KEY = 'Portfolio.inFutures'

/** Names the futures wallet, and explains it to who can't trade futures in the app. */
export const FuturesLabel = () => {
  const { t } = useTranslation()
  if (useSelector(isFuturesTradingOfferedSelector)) {
    return (
      <Text type="body2" tone="neutral">
        {t(KEY)}
      </Text>
    )
  }
  return (
    <LabelWithTooltip
      labelText={KEY}
      labelType="body2"
      labelTone="neutral"
      tooltipText="Portfolio.breakdown.futuresTooltip"
      openTooltipEvent="Portfolio Asset screen - Futures pressed"
    />
  )
}
