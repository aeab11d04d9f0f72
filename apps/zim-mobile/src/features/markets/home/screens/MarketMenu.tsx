import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { priceAlertsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { FloatingMenuItem } from '@veltra/common-components/filter-panel'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { Bell } from '@veltra/design/icons/Bell'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Deposit } from '@veltra/design/icons/Deposit'
import { Eye } from '@veltra/design/icons/Eye'
import { EyeOff } from '@veltra/design/icons/EyeOff'
import { LineChartUp } from '@veltra/design/icons/LineChartUp'
import { Stake } from '@veltra/design/icons/Stake'
import { Withdraw } from '@veltra/design/icons/Withdraw'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isAssetPairBookmarkedSelector } from '@veltra/market-data/assetsList/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useActionSheetData } from '../menu/useActionSheetData'
import { usePairActions, type PairAction } from '../menu/usePairActions'

interface Entry {
  action: PairAction
  icon: IconComponent
  text: string
  isShown?: boolean
  disabled?: boolean
}

/** What can be done with a pair, after a long press on its row. */
export const MarketMenu = () => {
  const { t } = useTranslation()
  const { name } = useRoute()
  const pair = useParams<Routes.AssetPairActionSheet>()
  const { assetPairId, base, quote, period } = pair
  const { stakingData, ...data } = useActionSheetData(base)
  const carryOut = usePairActions(pair, stakingData)
  const isFavorite = useParameterizedSelector(isAssetPairBookmarkedSelector, { assetPairId })
  const hasPriceAlerts = useSelector(priceAlertsEnabledSelector)
  const canHaveAlerts = useSelector(isAuthenticatedSelector) && hasPriceAlerts
  const market = `${getCommonAssetName(base)}/${getCommonAssetName(quote)}`

  const entries: Entry[] = [
    isFavorite
      ? { action: 'RemoveWatchlist', icon: EyeOff, text: t('ActionSheet.RemoveWatchlist') }
      : { action: 'AddWatchlist', icon: Eye, text: t('ActionSheet.AddWatchlist') },
    { action: 'GoToMarket', icon: LineChartUp, text: t('ActionSheet.GoToMarket', { market }) },
    { action: 'PriceAlert', icon: Bell, text: t('priceAlerts.create.button'), isShown: canHaveAlerts },
    {
      action: 'Deposit',
      icon: Deposit,
      text: t('ActionSheet.Deposit'),
      isShown: data.fundingAvailable,
      disabled: data.depositDisabled,
    },
    {
      action: 'Withdraw',
      icon: Withdraw,
      text: t('ActionSheet.Withdraw'),
      isShown: data.fundingAvailable,
      disabled: data.withdrawalDisabled,
    },
    {
      action: 'Stake',
      icon: Stake,
      text: t(stakingData?.onChain ? 'Staking.stake' : 'Staking.optIn'),
      isShown: !!stakingData,
      disabled: data.stakingDisabled,
    },
  ]

  return (
    <BottomSheet
      isInsideModal={name === Routes.AssetPairActionSheetInModal || undefined}
      accessibilityLabel={market}
    >
      <MarketListItem base={base} quote={quote} period={period} disabled spacingVertical={4} />
      <View>
        {entries
          .filter(({ isShown = true }) => isShown)
          .map(({ action, icon, text, disabled }) => (
            <FloatingMenuItem
              key={action}
              action={action}
              iconLeft={icon}
              text={text}
              disabled={disabled}
              onPress={carryOut}
            />
          ))}
      </View>
    </BottomSheet>
  )
}
