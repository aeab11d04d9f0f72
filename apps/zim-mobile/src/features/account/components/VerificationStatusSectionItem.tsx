import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { CircleIcon } from '@veltra/design/circle-icon'
import { BadgeTick } from '@veltra/design/icons/BadgeTick'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { tierSelector } from '@veltra/onboarding/tiers'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { isVerifiedWith, VerificationStatusBadge } from './VerificationStatusBadge'

/** The exchange may have decided while the user was elsewhere. */
const useRefresh = (isVerified: boolean, status?: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused || isVerified) return
    dispatch(loadAccountProfile())
    dispatch(getDocuments())
    dispatch(loadAccountSettings())
  }, [dispatch, isFocused, isVerified, status])
}

export const VerificationStatusSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const status = useSelector(verificationStatusSelector)
  const isVerified = isVerifiedWith(useSelector(tierSelector), status)
  const { onVerifyPress } = useVerifyButton()
  useRefresh(status === 'verified', status)

  return (
    <AccountSectionItem
      left={<CircleIcon icon={BadgeTick} />}
      title={t('Account.settings.accountDetails.items.verificationStatus')}
      right={<VerificationStatusBadge verificationStatus={status} />}
      onPress={isVerified ? () => navigate(Routes.AccountVerified) : onVerifyPress}
    />
  )
}
