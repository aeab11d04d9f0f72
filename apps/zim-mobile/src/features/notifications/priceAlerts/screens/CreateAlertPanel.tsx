import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { notificationCenterEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Notification } from '@veltra/design/notification'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { errorTranslationsMap } from '@veltra/notifications/priceAlerts/errorTranslationsMap'
import {
  panelSelectedAssetSelector,
  priceAlertFormInstrumentSelector,
} from '@veltra/notifications/priceAlerts/formSelectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { AssetPairGroup } from '../components/AssetPairGroup'
import { FormControlsGroup } from '../components/FormControlsGroup'
import { useFilledForm } from '../hooks/useFilledForm'
import { useSubmitAlert } from '../hooks/useSubmitAlert'

/** So long the user sees that it has worked. */
const CLOSES_AFTER_MS = 500

/** Creates an alert for a price, or changes one. */
export const CreateAlertPanel = () => {
  const params = useParams<Routes.CreateAlertPanel>()
  // A panel that is open already may be asked for another alert.
  return <FilledPanel key={JSON.stringify(params)} />
}

const FilledPanel = () => (useFilledForm() ? <AlertPanel /> : null)

const useClosing = (isSuccess: boolean) => {
  const { getState } = useStore<RootState>()
  const { navigateToNotificationCenterAlertsTab: leadsToAlerts } = useParams<Routes.CreateAlertPanel>()
  const sheet = useBottomSheetRef()
  const whenInFront = useWhenInFront()
  const close = useEffectEvent(async (isOver: () => boolean) => {
    // The user may be choosing the market of another alert.
    if (!(await whenInFront()) || isOver()) return
    if (leadsToAlerts && notificationCenterEnabledSelector(getState())) {
      sheet.current?.leadTo(Routes.NotificationCenterAlertsTab)
    } else void sheet.current?.dismiss()
  })
  useEffect(() => {
    if (!isSuccess) return
    let isOver = false
    const timer = setTimeout(() => void close(() => isOver), CLOSES_AFTER_MS)
    return () => {
      isOver = true
      clearTimeout(timer)
    }
  }, [isSuccess])
  return sheet
}

const AlertPanel = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { isEditting = false, initialPrice } = useParams<Routes.CreateAlertPanel>()
  const asset = useSelector(panelSelectedAssetSelector)
  const instrument = useSelector(priceAlertFormInstrumentSelector) ?? undefined
  const [base = '', quote = ''] = asset.split('/')
  const { submit, error, forgetError, isLoading, isSuccess } = useSubmitAlert()
  const sheet = useClosing(isSuccess)
  const mode = isEditting ? 'edit' : 'create'
  const errorKey = errorTranslationsMap(error)

  useEffectOnce(() => trackEvent('Create price alert panel opened'))

  const chooseMarket = () =>
    navigate(Routes.MarketsSearch, { isCreatingPriceAlert: true, forcePopularMarkets: false })
  return (
    <BottomSheet ref={sheet} title={t(`priceAlerts.${mode}.title`)}>
      {errorKey && (
        <Notification
          tone="negative"
          icon={WarningCircle}
          text={t(errorKey)}
          onDismiss={forgetError}
          spacingBottom={5}
        />
      )}
      <AssetPairGroup market={{ base, quote, instrument }} onPress={isEditting ? undefined : chooseMarket} />
      <FormControlsGroup
        market={{ base, quote, instrument }}
        mode={mode}
        startsAtMarket={!isEditting && !initialPrice}
        isLoading={isLoading}
        isSuccess={isSuccess}
        onSubmit={submit}
      />
    </BottomSheet>
  )
}
