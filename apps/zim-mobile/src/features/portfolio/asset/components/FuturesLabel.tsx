import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { futuresTradingEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { Text } from '@veltra/design/text'

const KEY = 'Portfolio.inFutures'

/** Names the futures wallet, and explains it to who can't trade futures in the app. */
export const FuturesLabel = () => {
  const { t } = useTranslation()
  if (useSelector(futuresTradingEnabledSelector)) {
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
