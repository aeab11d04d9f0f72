import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { FloatingMenuItem } from '@veltra/common-components/filter-panel'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { Eye } from '@veltra/design/icons/Eye'
import { EyeOff } from '@veltra/design/icons/EyeOff'
import { LineChartUp } from '@veltra/design/icons/LineChartUp'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/futures/slice/selectors'
import { isFutureBookmarkedSelector } from '@veltra/market-data/assetsList/selectors'
import { isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useMarketActions } from '../hooks/useMarketActions'

/** What can be done with a futures market, after a long press on its row. */
export const FuturesMarketMenu = () => {
  const { t } = useTranslation()
  const { name } = useRoute()
  const params = useParams<Routes.FuturesMarketActionSheet>()
  const { base, quote, instrument } = params
  const carryOut = useMarketActions(params)
  const isFavorite = useParameterizedSelector(isFutureBookmarkedSelector, { instrument })
  const description = useParameterizedSelector(futureInstrumentSelector, {
    symbol: instrument,
  })?.marketDescription
  const isTradingOffered = useSelector(isFuturesTradingOfferedSelector)
  const canTransfer = useSelector(isAuthenticatedSelector) && isTradingOffered
  const market = [getCommonAssetName(base), description].filter(Boolean).join(' ')

  return (
    <BottomSheet isInsideModal={name === Routes.FuturesMarketActionSheetInModal} accessibilityLabel={market}>
      <Layout spacingBottom={5}>
        <MarketListItem base={base} quote={quote} instrument={instrument} period="24h" disabled />
      </Layout>
      {isFavorite ? (
        <FloatingMenuItem
          action="removeWatchlist"
          iconLeft={EyeOff}
          text={t('ActionSheet.RemoveWatchlist')}
          onPress={carryOut}
        />
      ) : (
        <FloatingMenuItem
          action="addWatchlist"
          iconLeft={Eye}
          text={t('ActionSheet.AddWatchlist')}
          onPress={carryOut}
        />
      )}
      <FloatingMenuItem
        action="goToMarket"
        iconLeft={LineChartUp}
        text={t('ActionSheet.GoToMarket', { market })}
        onPress={carryOut}
      />
      {canTransfer && (
        <FloatingMenuItem
          action="transfer"
          iconLeft={Transfer}
          text={t('ActionSheet.transfer')}
          onPress={carryOut}
        />
      )}
    </BottomSheet>
  )
}
