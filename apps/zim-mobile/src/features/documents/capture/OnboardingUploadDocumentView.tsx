import { useSelector } from 'react-redux'
import { ListState } from '@veltra/common-components/list-state'
import { useLoadedRows } from '@veltra/common-components/list-state/useLoadedRows'
import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { config } from '@veltra/onboarding/configuration'
import { shouldUseSmartDocumentCaptureSelector } from '@veltra/onboarding/state/documentSelectors'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { useCameraAccess } from '@veltra/platform/useCameraAccess'
import { useDocuments } from '../choice/useDocuments'
import { CaptureView } from './CaptureView'
import { NoCameraPermissionsView } from './NoCameraPermissionsView'
import { VendorCapture } from './VendorCapture'

/** Nobody knows how many sides to photograph before the exchange has told. */
const Waiting = () => (
  <Screen header={<Screen.NavBar onClose={useNavigation().goBack} />}>
    <ListState of={useLoadedRows([], getDocuments())} empty="">
      {() => null}
    </ListState>
  </Screen>
)

/** Photographs a document, or the user. */
export const OnboardingUploadDocumentView = () => {
  const documents = useDocuments()
  const isLeftToVendor = useSelector(shouldUseSmartDocumentCaptureSelector)
  const needsCamera = !useParams<'OnboardingUploadDocument'>().galleryPhotoUri
  const { permission } = useCameraAccess(needsCamera)
  if (needsCamera && (!permission || permission.status === 'undetermined')) return null
  if (needsCamera && !permission?.granted)
    return <NoCameraPermissionsView isMissing={permission?.isMissing} />
  if (!documents) return <Waiting />
  const camera = <CaptureView documents={documents} />
  const { smartDocumentCapture } = config
  if (!isLeftToVendor || !smartDocumentCapture) return camera
  return <VendorCapture capture={smartDocumentCapture}>{camera}</VendorCapture>
}
