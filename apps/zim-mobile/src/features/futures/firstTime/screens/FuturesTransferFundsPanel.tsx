import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { PromptPanel } from '../components/PromptPanel'
import { openFunding } from '../openFunding'

/** Leads who has money on the spot side to a transfer of it. */
export const FuturesTransferFundsPanel = () => {
  const { t } = useTranslation()
  const { leadOn } = useNavigation()
  const { replaceCurrentScreen } = useParams<Routes.FuturesTransferFundsPanel>()
  useUnmount(() => trackEvent('Futures Transfer banner - closed'))

  const transfer = () => {
    trackEvent('Futures Transfer banner - continue selected')
    leadOn(() => openFunding(replaceCurrentScreen, Routes.Transfer))
  }
  return (
    <PromptPanel
      title={t('futuresGetStarted.transferFundsTitle')}
      description={t('futuresGetStarted.transferFundsDescription')}
      button={{ text: t('futuresGetStarted.transferFundsButton'), onPress: transfer }}
    />
  )
}
