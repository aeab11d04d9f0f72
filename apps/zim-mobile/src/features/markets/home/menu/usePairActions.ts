import { LayoutAnimation } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isStakingKnownUnavailableSelector } from '@veltra/earn/availability'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useInitializeAssetFundingSDKState } from '@veltra/funding/assetMethods'
import { FundingMode } from '@veltra/funding/fundingMode'
import { isDepositButtonDisabledSelector } from '@veltra/funding/start/isDepositButtonDisabledSelector'
import { addAssetPairBookmark, removeAssetPairBookmark } from '@veltra/market-data/assetsList/actions'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import type { TickerField } from '@veltra/market-data/tickers/streams'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { formatPriceAlertPrice } from '@veltra/notifications/priceAlerts/formatPriceAlertPrice'
import type { useActionSheetData } from './useActionSheetData'

export type PairAction =
  'AddWatchlist' | 'RemoveWatchlist' | 'GoToMarket' | 'PriceAlert' | 'Deposit' | 'Withdraw' | 'Stake'

const ASK: readonly TickerField[] = ['ask']

interface Pair {
  assetPairId: string
  base: string
  quote: string
}

type StakingData = ReturnType<typeof useActionSheetData>['stakingData']

/** Carries out what was chosen for a pair, once the sheet is closed. */
export const usePairActions = ({ assetPairId, base, quote }: Pair, stakingData: StakingData) => {
  const dispatch = useDispatch()
  const { navigate, leadOn } = useNavigation()
  const ask = useTicker(base, quote, { subscribeTo: ASK })?.ask
  const asset = getCommonAssetName(base)
  const beginDeposit = useInitializeAssetFundingSDKState({ asset, mode: FundingMode.Deposit })
  const beginWithdrawal = useInitializeAssetFundingSDKState({ asset, mode: FundingMode.Withdraw })
  const mustVerifyToDeposit = useSelector(isDepositButtonDisabledSelector)
  const mustVerifyToStake = useSelector(isStakingKnownUnavailableSelector)
  const favorite = { location: 'Asset pair action sheet', pair: assetPairId }
  const market = `${base}/${quote}`

  const actions: Record<PairAction, () => void> = {
    AddWatchlist: () => {
      trackEvent('Pair favorited', favorite)
      dispatch(addAssetPairBookmark({ assetPairId, eventContext: 'Panel' }))
    },
    RemoveWatchlist: () => {
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
      trackEvent('Pair unfavorited', favorite)
      dispatch(removeAssetPairBookmark(assetPairId, 'Panel'))
    },
    GoToMarket: () => {
      trackEvent('Panel Go To Market', { pair: assetPairId })
      navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote })
    },
    PriceAlert: () => {
      trackEvent('Panel Create Alert Pressed', { asset: market })
      navigate(Routes.CreateAlertPanel, {
        initialAsset: market,
        initialPredicate: 'ge',
        // Tiny prices have no exponent this way.
        ...(ask && { initialPrice: formatPriceAlertPrice(new NumberValue(ask).toString()) }),
      })
    },
    Deposit: () => {
      beginDeposit()
      trackEvent('Panel Deposit Asset Pressed', { asset: base })
      if (mustVerifyToDeposit) return navigate(Routes.DepositAdditionalVerificationPanel, { assetId: base })
      navigate(Routes.Funding, { assetId: base, type: 'deposit' })
    },
    Withdraw: () => {
      beginWithdrawal()
      trackEvent('Panel Withdraw Asset Pressed', { asset: base })
      navigate(Routes.Funding, { assetId: base, type: 'withdraw' })
    },
    Stake: () => {
      const { assetId = '', strategyId = '', hasMultipleTerms, onChain } = stakingData ?? {}
      trackEvent('Panel Stake Asset Pressed', { asset: assetId })
      if (mustVerifyToStake)
        return navigate(Routes.StakingAdditionalVerificationPanel, { isOffChain: !onChain })
      navigate(Routes.Staking, { assetId, strategyId, type: 'staking', hasMultipleTerms })
    },
  }
  return (action: PairAction) => leadOn(actions[action])
}
