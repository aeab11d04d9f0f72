import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { OnboardingError } from '@veltra/onboarding/frame/OnboardingError'
import { DocumentItem } from '../card/DocumentItem'
import { usePickDocument } from '../pick/usePickDocument'
import { useDeletedAfterUse } from '../upload/useDeletedAfterUse'
import { useDocumentUpload } from '../upload/useDocumentUpload'
import { PanelWrapper } from './PanelWrapper'

const TEXTS = 'ONBOARDING.CONFIRM_FILE_UPLOAD_PANEL'

/** Shows the file that was chosen before it is sent. */
export const OnboardingConfirmFileUploadPanel = () => {
  const { replace } = useNavigation()
  const whenInFront = useWhenInFront()
  const params = useParams<'OnboardingConfirmFileUploadPanel'>()
  const { documentTypeKey, documentSubTypeKey, fileName, fileUri } = params
  const { pickDocument } = usePickDocument()
  const { uploadDocument, isUploading, error } = useDocumentUpload({
    documentType: documentTypeKey,
    documentSubType: documentSubTypeKey,
    showErrorAlert: false,
  })
  useDeletedAfterUse(fileUri)

  const upload = () => {
    trackEvent(
      error
        ? 'Onboarding - Select File to Upload Error: Retry upload file'
        : 'Onboarding - Select File to Upload: Upload File',
    )
    void uploadDocument({ documentUri: fileUri })
  }
  const chooseAnother = async () => {
    trackEvent('Onboarding - Select File to Upload: Choose different File')
    const file = await pickDocument()
    if (file && (await whenInFront()))
      replace('OnboardingConfirmFileUploadPanel', { ...params, fileName: file.name, fileUri: file.uri })
  }
  return (
    <PanelWrapper
      route="OnboardingConfirmFileUploadPanel"
      dismissOnPress={false}
      isLoading={isUploading}
      primaryButtonText={error && `${TEXTS}.PRIMARY_BUTTON_ERROR`}
      onPrimaryButtonPress={upload}
      secondaryButtonText={`${TEXTS}.SECONDARY_BUTTON`}
      onSecondaryButtonPress={() => void chooseAnother()}
    >
      <DocumentItem
        documentTypeKey={documentTypeKey}
        documentTypeSubKey={documentSubTypeKey}
        status="VERIFYING"
        errors={[]}
        statusText={fileName}
        showRightIcon={false}
      />
      <OnboardingError {...error} />
    </PanelWrapper>
  )
}
