import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ToastService } from '@veltra/common-components/toast'
import type { RootState } from '@veltra/framework/state'
import { initializeAssetFunding } from '@veltra/funding/assetMethods'
import { useQulTransitionDate } from '@veltra/funding/start/qulTransition'
import { startFundingFlow } from '@veltra/funding/start/startFundingFlow'
import { useShowTfaWarning } from '@veltra/funding/start/useShowTfaWarning'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import {
  accountProfileLoadedSelector,
  accountSettingsLoadedSelector,
  hasAccountFailedSelector,
} from '@veltra/user-account/identity'
import { useMethodsLoad } from '../start/useMethodsLoad'
import { decideOnAsset } from './decideOnAsset'
import { readSituation } from './readSituation'
import { AssetType, type FundableAsset } from './useCurrencySearchBalances'

/** Who isn't known yet would be taken for not verified. */
const accountStatusSelector = (state: RootState) => {
  if (accountProfileLoadedSelector(state) && accountSettingsLoadedSelector(state)) return 'known'
  return hasAccountFailedSelector(state) ? 'failed' : 'loading'
}

/**
 * Gives what the press of an asset does: it opens the first step of its deposit or withdrawal, or says what has to come
 * before. The asset waits, and is named, while it isn't known which of them.
 */
export const useCurrencyItemPress = () => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const navigation = useNavigation()
  const { type } = useParams<Routes.CurrencySearch>()
  const isFocused = useIsFocused()
  const qulTransitionDate = useQulTransitionDate()
  const isTfaWarningDue = useShowTfaWarning()
  const accountStatus = useSelector(accountStatusSelector)
  const methods = useMethodsLoad(type)
  const [waiting, setWaiting] = useState<FundableAsset>()
  const haveMethodsFailed = (asset: FundableAsset) =>
    methods.status === 'failed' && asset.type === AssetType.Fiat
  const isReady = (asset: FundableAsset) =>
    accountStatus === 'known' && methods.status !== 'loading' && !haveMethodsFailed(asset)

  const goOn = ({ symbol: assetId, hasManyNetworks, type: kind }: FundableAsset) => {
    const isFiat = kind === AssetType.Fiat
    const { choice, start } = readSituation(store.getState(), { assetId, type })
    const { outcome, isCounted } = decideOnAsset({ ...choice, type, isFiat, isTfaWarningDue })
    if (isCounted) trackEvent('Asset Page: Select asset', { assetId, isFiat, type })
    switch (outcome) {
      case 'verify for withdrawals':
        return navigation.navigate(Routes.WithdrawalAdditionalVerificationPanel, { isFiat })
      case 'verify for deposits':
        return navigation.navigate(Routes.DepositAdditionalVerificationPanel, { assetId })
      case 'advise a second factor':
        return navigation.navigate(Routes.FundingTfaWarning, { assetId, mode: type })
      case 'start':
        return startFundingFlow({
          ...start,
          assetId,
          type,
          isFiat,
          navigation,
          qulTransitionDate,
          cryptoAssetHasManyNetworks: hasManyNetworks,
        })
    }
  }

  const settle = useEffectEvent((asset: FundableAsset) => {
    if (isFocused && isReady(asset)) goOn(asset)
    else if (isFocused) ToastService.show({ title: t('Components.listState.failed'), tone: 'negative' })
    setWaiting(undefined)
  })
  const hasEnded =
    !!waiting && (isReady(waiting) || haveMethodsFailed(waiting) || accountStatus === 'failed' || !isFocused)
  useEffect(() => {
    if (waiting && hasEnded) settle(waiting)
  }, [waiting, hasEnded])

  const press = (asset: FundableAsset) => {
    initializeAssetFunding({ asset: asset.symbol, mode: type }, asset.methods)
    if (isReady(asset)) return goOn(asset)
    if (haveMethodsFailed(asset)) methods.reload()
    const state = store.getState()
    if (!accountProfileLoadedSelector(state)) store.dispatch(loadAccountProfile())
    if (!accountSettingsLoadedSelector(state)) store.dispatch(loadAccountSettings())
    setWaiting(asset)
  }
  return { press, busyAssetId: waiting?.symbol }
}
