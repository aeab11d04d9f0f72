import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { emailObfuscation } from '@veltra/app-shared/utils/email'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { CircleIcon } from '@veltra/design/circle-icon'
import { User } from '@veltra/design/icons/User'
import { Text } from '@veltra/design/text'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { tierSelector } from '@veltra/onboarding/tiers'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { loadAccountSettings } from '@veltra/user-account/actions'
import { accountSettingsLoadedSelector, accountSettingsSelector } from '@veltra/user-account/identity'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import { isVerifiedWith, VerificationStatusBadge } from './VerificationStatusBadge'

const HIDDEN_EMAIL = '·'.repeat(8)

/** Names and addresses are never stored on the device, so they are missing for a moment after each start. */
const IdentityToCome = ({ isLastItem }: { isLastItem: boolean }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const hasFailed = useSelector((state: RootState) => getLoading(state, loadAccountSettings).hasFailed)
  if (hasFailed) {
    return (
      <AccountSectionItem
        isLastItem={isLastItem}
        left={<CircleIcon icon={User} />}
        title={t('Account.notLoaded')}
        subtitle={
          <Text type="body2" tone="brand">
            {t('Components.listState.retry')}
          </Text>
        }
        onPress={() => dispatch(loadAccountSettings())}
      />
    )
  }
  return (
    <View role="progressbar" aria-label={t('Shared.loading')}>
      <AccountSectionItem
        isLastItem={isLastItem}
        left={<SkeletonLoader.CircleIcon />}
        badgeTitle={<SkeletonLoader.Text type="label1" width={96} />}
        subtitle={<SkeletonLoader.Text type="body2" width={144} />}
      />
    </View>
  )
}

interface UsernameAndEmailSectionItemProps {
  showVerificationStatus?: boolean
  obfuscateEmail?: boolean
  actionDisabled?: boolean
  marginBotton?: boolean
}

export const UsernameAndEmailSectionItem = ({
  showVerificationStatus = true,
  obfuscateEmail = true,
  actionDisabled = false,
  marginBotton = true,
}: UsernameAndEmailSectionItemProps) => {
  const { navigate } = useNavigation()
  const username = useSelector((state: RootState) => accountSettingsSelector(state)?.username)
  const email = useSelector((state: RootState) => accountSettingsSelector(state)?.email)
  const isLoaded = useSelector(accountSettingsLoadedSelector)
  const isLocked = useSelector(hasSettingsLockSelector)
  const status = useSelector(verificationStatusSelector)
  const isVerified = isVerifiedWith(useSelector(tierSelector), status)

  if (!username) return isLoaded ? null : <IdentityToCome isLastItem={marginBotton} />

  const openEmail = email && obfuscateEmail ? emailObfuscation(email) : email
  const shownEmail = email && isLocked ? HIDDEN_EMAIL : openEmail
  // Who has made up no name goes by the address, which is then hidden in the same way.
  const isNamedByEmail = username.toLowerCase() === email?.toLowerCase()
  return (
    <AccountSectionItem
      isLastItem={marginBotton}
      left={<CircleIcon icon={User} />}
      title={isNamedByEmail ? shownEmail : username}
      titleType="label1"
      subtitle={
        !isNamedByEmail &&
        shownEmail && (
          <Text type="body2" tone="neutral" numberOfLines={obfuscateEmail ? 1 : undefined}>
            {shownEmail}
          </Text>
        )
      }
      right={
        showVerificationStatus &&
        !isVerified && <VerificationStatusBadge verificationStatus={status} fullText />
      }
      onPress={actionDisabled ? undefined : () => navigate(Routes.AccountDetails)}
    />
  )
}
