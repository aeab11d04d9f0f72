import { useIsFocused } from '@react-navigation/native'
import { formatDistanceToNow, isFuture } from 'date-fns'
import { memo, useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { getDateFnsLocale } from '@veltra/app-shared/intl/getDateFnsLocale'
import { useAutoEarnAssets, useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import type { RootState } from '@veltra/framework/state'
import { QuoteFormatter } from '@veltra/market-data/formatting/selectors'
import { AutoEarnCard, AutoEarnRow } from '../../components/AutoEarnCard'

const formatterSelector = (state: RootState) =>
  QuoteFormatter(state, { decimalPrecision: 'display_decimals' })

/** Calls back whenever the user comes back to the page, and not when it first shows. */
const useReturn = (onReturn: () => void, isWanted: boolean) => {
  const isFocused = useIsFocused()
  const hasShown = useRef(false)
  useEffect(() => {
    if (!isFocused) return
    if (hasShown.current && isWanted) onReturn()
    hasShown.current = true
  }, [isFocused, isWanted, onReturn])
}

/** What all that earns by itself has brought. */
export const PortfolioAutoEarn = memo(() => {
  const { t } = useTranslation()
  const isEnabled = useSelector(autoEarnEnabledSelector)
  const { isAutoEarnActive } = useAutoEarnMetadata({ enabled: false })
  const { isKnown, isLoading, refetchAllocations, ...earned } = useAutoEarnAssets({ enabled: isEnabled })
  const { totalEarningOn, totalRewarded, nextPayoutDate } = earned
  const formatter = useSelector(formatterSelector)
  const unit = getCommonAssetName(useSelector(quoteSelector))
  const isShown = isEnabled && isAutoEarnActive
  useReturn(refetchAllocations, isShown)
  if (!isShown) return null

  const amounts = { earningOn: totalEarningOn, rewardsEarned: totalRewarded }
  return (
    <AutoEarnCard>
      {Object.entries(amounts).map(([key, amount]) => (
        <AutoEarnRow
          key={key}
          label={`Portfolio.autoEarn.${key}`}
          value={isKnown ? formatter.format(amount) : undefined}
          unit={unit}
          loading={isLoading}
        />
      ))}
      <AutoEarnRow
        label="Portfolio.autoEarn.nextRewardPayout"
        value={
          nextPayoutDate && isFuture(nextPayoutDate)
            ? t('Portfolio.autoEarn.nextRewardPayoutDuration', {
                duration: formatDistanceToNow(nextPayoutDate, { locale: getDateFnsLocale() }),
              })
            : undefined
        }
        loading={isLoading}
      />
    </AutoEarnCard>
  )
})
