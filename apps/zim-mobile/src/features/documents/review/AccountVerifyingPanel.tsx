import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, BOTTOM_SHEET_SPACING, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getDocumentStatus } from '@veltra/onboarding/documents/documentStatus'
import type { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { useVerificationNavigation } from '@veltra/onboarding/useVerificationNavigation'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { DocumentCard } from '../card/DocumentCard'
import { newestDocumentsSelector } from './newestDocumentsSelector'
import { useDocumentsFailure } from './useDocumentsFailure'

const TEXTS = 'ONBOARDING.VERIFYING_DOCUMENTS'

const DESCRIPTIONS: Readonly<Record<string, string | undefined>> = {
  pending: `${TEXTS}.PENDING_DESCRIPTION`,
  failed: `${TEXTS}.FAILED_DESCRIPTION`,
}

/** Nobody has to wait for the next look at the review to learn how it stands. */
const useReload = () => {
  const dispatch = useDispatch()
  useFocusEffect(
    useCallback(() => {
      dispatch(loadAccountProfile())
      dispatch(loadAccountSettings())
      dispatch(getDocuments())
    }, [dispatch]),
  )
}

/**
 * Who has been verified meanwhile has nothing left to wait for, and hears what they can do. Who was verified before comes for
 * documents that were asked for again.
 */
const useEndOfReview = (isVerified: boolean) => {
  const { replace } = useNavigation()
  const [wasVerified] = useState(isVerified)
  const isOver = useIsFocused() && isVerified && !wasVerified
  const showLevel = useEffectEvent(() => replace(Routes.AccountVerified))
  useEffect(() => {
    if (isOver) showLevel()
  }, [isOver])
}

/** Tells how the review of each document stands, and what the user can do about it. */
export const AccountVerifyingPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const documents = useSelector(newestDocumentsSelector)
  const status = useSelector(verificationStatusSelector)
  const { navigateToTheNextScreen } = useVerificationNavigation()
  const { handlePress: contactSupport } = useOpenSupportPressHandler()
  useReload()
  useEndOfReview(status === 'verified')
  useDocumentsFailure(!documents)
  if (!documents) return null

  const description = DESCRIPTIONS[status]
  const resubmit = () => {
    trackEvent('Onboarding - Document Review: Explore the app')
    sheet.current?.leadOn(navigateToTheNextScreen)
  }
  const ask = () => {
    trackEvent('Onboarding - Document Review: Contact support')
    void contactSupport()
  }
  return (
    <BottomSheet
      ref={sheet}
      title={t('Account.settings.accountDetails.items.verificationStatus')}
      footer={
        <Layout gap={3}>
          {status === 'failed' && (
            <Button text={t(`${TEXTS}.PRIMARY_BUTTON_RESUBMIT_DOCUMENTS`)} onPress={resubmit} />
          )}
          <Button emphasis="medium" text={t(`${TEXTS}.SECONDARY_BUTTON`)} onPress={ask} />
        </Layout>
      }
    >
      <Layout gap={BOTTOM_SHEET_SPACING}>
        {description && (
          <Text type="body2" tone="neutral" textAlign="center">
            {t(description)}
          </Text>
        )}
        <Layout gap={5}>
          {documents.map(document => (
            <DocumentCard
              key={document.id}
              documentTypeKey={document.type_key as DocumentType}
              documentTypeSubKey={document.sub_type_key}
              status={getDocumentStatus(document.status)}
              errors={document.error_reasons ?? []}
            />
          ))}
        </Layout>
      </Layout>
    </BottomSheet>
  )
}
