import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { PromptPanel } from '../components/PromptPanel'
import { openFunding } from '../openFunding'

/** Leads who has nothing to trade with to a deposit. */
export const FuturesDepositFundsPanel = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const { replaceCurrentScreen } = useParams<Routes.FuturesDepositFundsPanel>()
  const sheet = useBottomSheetRef()

  const dismiss = () => {
    trackEvent('Futures Transfer banner - closed')
    goBack()
  }
  const deposit = () => {
    trackEvent('Futures Deposit banner - continue selected')
    sheet.current?.leadOn(() => openFunding(replaceCurrentScreen, Routes.Funding, { type: 'deposit' }))
  }
  return (
    <PromptPanel
      ref={sheet}
      title={t('futuresGetStarted.depositFundsTitle')}
      description={t('futuresGetStarted.depositFundsDescription')}
      button={{ text: t('futuresGetStarted.depositFundsButton'), onPress: deposit }}
      onDismiss={dismiss}
    />
  )
}
