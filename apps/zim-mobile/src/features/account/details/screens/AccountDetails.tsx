import type { ComponentProps } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { UsernameAndEmailSectionItem } from '../../components/UsernameAndEmailSectionItem'
import { VerificationStatusSectionItem } from '../../components/VerificationStatusSectionItem'
import { isAccountDetailsLoading } from '../../visibility'
import { AutoEarnSectionItem } from '../components/AutoEarnSectionItem'
import { ClientCertificationSectionItem } from '../components/ClientCertificationSectionItem'
import { CloseAccountButton } from '../components/CloseAccountButton'
import { CopyAccountIdSectionItem } from '../components/CopyAccountIdSectionItem'
import { FeeScheduleSectionItem } from '../components/FeeScheduleSectionItem'
import { MarginEligibilitySectionItem } from '../components/MarginEligibilitySectionItem'
import { MarginTradingStatus } from '../components/MarginTradingStatus'
import { MemberSinceSectionItem } from '../components/MemberSinceSectionItem'

const AccountRefreshControl = (props: Partial<ComponentProps<typeof RefreshControl>>) => {
  const dispatch = useDispatch()
  const refresh = () => {
    dispatch(loadAccountSettings())
    dispatch(loadAccountProfile())
    dispatch(getDocuments())
  }
  return <RefreshControl {...props} isLoading={useSelector(isAccountDetailsLoading)} onRefresh={refresh} />
}

/** Who the user is to the exchange, and what the account may do. */
export const AccountDetails = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const isLocked = useSelector(hasSettingsLockSelector)
  return (
    <Screen
      scrollable
      header={<Screen.NavBar title={t('Account.settings.accountDetails.title')} onBack={goBack} />}
    >
      <Screen.ScrollView refreshControl={isSignedIn ? <AccountRefreshControl /> : undefined}>
        <AccountContainer spacingBottom={3} spacingHorizontal={3}>
          <UsernameAndEmailSectionItem
            showVerificationStatus={false}
            obfuscateEmail={false}
            actionDisabled
            marginBotton={false}
          />
          <CopyAccountIdSectionItem />
          <MemberSinceSectionItem />
        </AccountContainer>
        <AccountContainer spacingBottom={3} spacingHorizontal={3}>
          <VerificationStatusSectionItem />
          <AutoEarnSectionItem />
          <MarginTradingStatus />
          <FeeScheduleSectionItem />
          <MarginEligibilitySectionItem />
          <ClientCertificationSectionItem />
        </AccountContainer>
        <AccountContainer spacingBottom={3} spacingHorizontal={3}>
          <CloseAccountButton hasSettingsLockEnabled={isLocked} />
        </AccountContainer>
      </Screen.ScrollView>
    </Screen>
  )
}
