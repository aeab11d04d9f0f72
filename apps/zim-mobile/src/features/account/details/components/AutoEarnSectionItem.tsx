import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { STORAGE_KEY_SHOW_AUTO_EARN_FLOW_FIRST_TIME } from '@veltra/app-shared/storageKeys'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Percentage } from '@veltra/design/icons/Percentage'
import { Text } from '@veltra/design/text'
import { useAutoEarnPromotionState } from '@veltra/earn/autoEarn'
import { useAutoEarnMetadata } from '@veltra/earn/autoEarnQueries'
import { syncStorageService } from '@veltra/framework/storage'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

type Metadata = ReturnType<typeof useAutoEarnMetadata>

const getState = ({ isStakingAutoEarnActive, isOptInRewardsAutoEarnActive }: Metadata) => {
  if (isStakingAutoEarnActive) return isOptInRewardsAutoEarnActive ? 'stakingAndOptIn' : 'stakingOnly'
  return isOptInRewardsAutoEarnActive ? 'optInRewardsOnly' : 'paused'
}

const isNewToUser = () => syncStorageService.getBoolean(STORAGE_KEY_SHOW_AUTO_EARN_FLOW_FIRST_TIME) ?? true

/** Which assets earn by themselves. Who has never used it is shown what it is first. */
export const AutoEarnSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const isEnabled = useSelector(autoEarnEnabledSelector) && isSignedIn
  const metadata = useAutoEarnMetadata({ enabled: isEnabled })
  const flow = useAutoEarnPromotionState(metadata, false)
  if (!isEnabled || !metadata.isAutoEarnAvailableToUser) return null

  const open = () =>
    !metadata.isLoading && !metadata.isAutoEarnActive && isNewToUser()
      ? navigate(Routes.AutoEarnOnboarding, { flow })
      : navigate(Routes.AutoEarnSettings)
  return (
    <AccountSectionItem
      testID="autoEarnSectionItem"
      left={<CircleIcon icon={Percentage} />}
      title={t('Account.settings.accountDetails.items.autoEarn')}
      right={
        !metadata.isLoading && (
          <Text type="body2" tone="neutral" testID="status">
            {t(`Account.settings.accountDetails.autoEarn.${getState(metadata)}`)}
          </Text>
        )
      }
      onPress={open}
    />
  )
}
