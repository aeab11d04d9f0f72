import { ListState } from '@veltra/common-components/list-state'
import { useLoadedRows } from '@veltra/common-components/list-state/useLoadedRows'
import { Screen } from '@veltra/design/screen'
import { useBack } from '@veltra/navigation/useBack'
import { useParams } from '@veltra/navigation/useParams'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { useCameraAccess } from '@veltra/platform/useCameraAccess'
import { useDocuments } from '../choice/useDocuments'
import { CaptureView } from './CaptureView'
import { NoCameraPermissionsView } from './NoCameraPermissionsView'

/** Nobody knows how many sides to photograph before the exchange has told. */
const Waiting = () => (
  <Screen header={<Screen.NavBar onClose={useBack()} />}>
    <ListState of={useLoadedRows([], getDocuments())} empty="">
      {() => null}
    </ListState>
  </Screen>
)

/** Photographs a document, or the user. */
export const OnboardingUploadDocumentView = () => {
  const documents = useDocuments()
  const needsCamera = !useParams<'OnboardingUploadDocument'>().galleryPhotoUri
  const { permission } = useCameraAccess(needsCamera)
  if (needsCamera && (!permission || permission.status === 'undetermined')) return null
  if (needsCamera && !permission?.granted) return <NoCameraPermissionsView />
  return documents ? <CaptureView documents={documents} /> : <Waiting />
}
