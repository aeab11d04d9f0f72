import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { updateFirstTimeSignInFlow } from '@veltra/app-shared/appState/actions'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Screen } from '@veltra/design/screen'
import { watchSession } from '@veltra/framework/session'
import { recordView } from '@veltra/navigation/recordView'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import {
  FundWithCryptoButton,
  FundWithFiatButton,
  FundWithLocalCurrencyButton,
  useChooseCurrency,
} from './depositButtons'
import { useLocalCurrency } from './useLocalCurrency'

/** Offers a first deposit to who has just been verified. */
export const FundNewVerifiedAccount = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const choose = useChooseCurrency()
  const localCurrencyId = useLocalCurrency()
  const isStarter = useSelector(isStarterTierSelector)

  const [isOver] = useState(watchSession)

  useEffectOnce(() => {
    recordView('T3 Splash Screen')
    return () => {
      // A session that ends takes the offer along, and the next one begins with its own first step.
      if (!isOver()) dispatch(updateFirstTimeSignInFlow('end'))
    }
  })

  const dismiss = () => {
    trackEvent('Splash Screen - Closed')
    goBack()
  }
  const onAnotherCurrencyPress = () => {
    trackEvent('Splash Screen - Use Another Currency Clicked')
    choose(true)
  }
  return (
    <Screen
      scrollable
      header={
        // In English everywhere, as the offer is known.
        <Screen.NavBar title="Deposit funds" subtitle="Deposit" onClose={dismiss} />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <FundWithCryptoButton />
        <FundWithLocalCurrencyButton localCurrencyId={localCurrencyId} />
        {localCurrencyId ? (
          <Button
            emphasis="none"
            text={t('ONBOARDING.FundingVerified.useOther')}
            onPress={onAnotherCurrencyPress}
          />
        ) : (
          !isStarter && <FundWithFiatButton />
        )}
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[4] },
})
