import i18next from 'i18next'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { isVwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { ToastService } from '@veltra/common-components/toast'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { verificationDocumentsSelector } from '@veltra/onboarding/state/documentSelectors'
import { useLiveNumber } from '@veltra/platform/liveNumber'
import { getCancelRetryPhotoUploadMixpanelEventName, getRetryPhotoUploadMixpanelEventName } from '../events'
import { askForRetry } from './askForRetry'
import { keepPicturesFor } from './pictures'
import { uploadDocument, type NewDocument } from './uploadDocument'
import { useLeadOn } from './useLeadOn'

type Files = Pick<NewDocument, 'documentUri' | 'documentBackUri' | 'flowId'>

interface DocumentUploadOptions extends Pick<NewDocument, 'documentType' | 'documentSubType'> {
  /** Otherwise the screen tells of the error itself. */
  showErrorAlert?: boolean
}

const TEXTS = 'ONBOARDING.UPLOAD_DOCUMENT.ERROR'

/** Only chosen files can be: pictures are made smaller. No other try would help. */
const isTooLarge = (error: unknown) => isVwebRequestError(error) && error.response.status === 413

const explain = (error: unknown) => {
  if (isTooLarge(error)) return i18next.t(`${TEXTS}.TOO_LARGE`)
  return (isRefusal(error) && findReason(getApiErrorCode(error))) || i18next.t(`${TEXTS}.BODY`)
}

/** Hands in a document of the user who is signed in now, and of nobody who signs in meanwhile. */
export const useDocumentUpload = ({
  documentType,
  documentSubType,
  showErrorAlert = true,
}: DocumentUploadOptions) => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()
  const { goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const leadOn = useLeadOn(documentType)
  const uploadProgress = useLiveNumber()
  const isRunning = useRef(false)
  const [isUploading, setIsUploading] = useState(false)
  const [failure, setFailure] = useState<string>()
  // Who went back would be asked for the same document again.
  useBlockScreenWhileLoading(isUploading)

  /** Whether the user wants another try. */
  const tellFailure = async (error: unknown, checkSession: () => void) => {
    recordError(error)
    trackEvent('Onboarding - Document upload error', { errorText: t(`${TEXTS}.BODY`) })
    const reason = explain(error)
    setFailure(reason)
    if (!showErrorAlert || !(await whenInFront())) return false
    checkSession()
    const wantsRetry = await askForRetry(reason)
    checkSession()
    const getName = wantsRetry
      ? getRetryPhotoUploadMixpanelEventName
      : getCancelRetryPhotoUploadMixpanelEventName
    trackEvent(getName(documentType))
    if (!wantsRetry) goBack()
    return wantsRetry
  }

  const tellEarlier = () =>
    ToastService.show({
      title: t('ONBOARDING.UPLOAD_DOCUMENT.EARLIER.TITLE'),
      text: t('ONBOARDING.UPLOAD_DOCUMENT.EARLIER.BODY'),
      tone: 'neutral',
    })

  const run = async (files: Files, checkSession: () => void): Promise<void> => {
    uploadProgress.set(0)
    const known = verificationDocumentsSelector(getState())?.documents_uploaded ?? []
    const upload = uploadDocument(
      { documentType, documentSubType, ...files },
      { known, checkSession, onProgress: part => uploadProgress.set(part) },
    )
    const outcome = await upload.then(
      receipt => ({ receipt }),
      (error: unknown) => ({ error }),
    )
    checkSession()
    if ('receipt' in outcome) {
      if (outcome.receipt.isOfEarlierFile) tellEarlier()
      return leadOn(outcome.receipt.documents, checkSession)
    }
    if (await tellFailure(outcome.error, checkSession)) return run(files, checkSession)
  }

  return {
    /** Never fails: the user is told. */
    uploadDocument: async (files: Files) => {
      if (isRunning.current || !(files.documentUri || files.flowId)) return
      isRunning.current = true
      setIsUploading(true)
      setFailure(undefined)
      await keepPicturesFor(runInSession(checkSession => run(files, checkSession))).catch(
        (error: unknown) => error instanceof SessionEnded || recordError(error),
      )
      isRunning.current = false
      setIsUploading(false)
    },
    uploadProgress,
    isUploading,
    error: failure && !isUploading ? { title: t(`${TEXTS}.TITLE`), errorText: failure } : undefined,
  }
}
