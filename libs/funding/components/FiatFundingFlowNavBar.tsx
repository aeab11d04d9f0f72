/*
 * Builds a header with back, help and close for a currency flow. Help and close both report an
 * event with the name of the current route, so the bar has to be rendered inside a screen of the
 * navigator, where `useRoute` works.
 */
import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Screen } from '@veltra/design/screen'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { FundingMode } from '../fundingMode'
import { SupportButton } from './SupportButton'

interface FiatFundingFlowNavBarProps {
  title: string
  /** A deposit where it is left out. */
  fundingType?: FundingMode
  /** Hears that the flow has been closed. */
  onClose?: () => void
}

/** The header of the screens that deposit and withdraw currencies. */
export const FiatFundingFlowNavBar = ({ title, fundingType, onClose }: FiatFundingFlowNavBarProps) => {
  const { t } = useTranslation()
  const { name: pageName } = useRoute()
  const { navigate, goBack, closeFlow } = useNavigation()
  return (
    <Screen.NavBar
      title={title}
      subtitle={t(fundingType === FundingMode.Withdraw ? 'Funding.withdraw' : 'Funding.deposit')}
      onBack={goBack}
      headerRight={
        <SupportButton
          onPress={() => {
            // A keyboard left open by an amount field could otherwise stay up while the panel
            // opens.
            dismissKeyboard()
            trackEvent('Wire transfer help', { pageName })
            navigate(Routes.FundingSupportPanel)
          }}
        />
      }
      onClose={() => {
        // The caller's `onClose` runs last and comes on top of closing the flow; unlike in
        // `FundingNavBar`, it can't replace it.
        trackEvent('Wire transfer flow exited', { pageName })
        closeFlow()
        onClose?.()
      }}
    />
  )
}
