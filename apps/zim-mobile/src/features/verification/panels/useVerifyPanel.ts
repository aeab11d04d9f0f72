import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import {
  isVerificationStatusLoadingSelector,
  verificationStatusSelector,
} from '@veltra/onboarding/verification'

/** What a panel needs that leads to the verification. */
export const useVerifyPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const status = useSelector(verificationStatusSelector)
  const isLoading = useSelector(isVerificationStatusLoadingSelector)
  const { onVerifyPress, reload, buttonTitle } = useVerifyButton()
  const [statusAtFirst] = useState(status)
  // What the user was waiting for has come, so nothing is in the way any more.
  const hasBeenVerified = statusAtFirst === 'pending' && status === 'verified'
  useEffect(() => {
    if (hasBeenVerified) void sheet.current?.dismiss()
  }, [hasBeenVerified, sheet])
  return {
    sheet,
    status,
    /** Nobody can tell the status before another try. */
    hasFailed: status === 'notLoaded' && !isLoading,
    reload,
    buttonTitle: t(buttonTitle),
    close: () => void sheet.current?.dismiss(),
    verify: () => sheet.current?.leadOn(onVerifyPress),
  }
}
