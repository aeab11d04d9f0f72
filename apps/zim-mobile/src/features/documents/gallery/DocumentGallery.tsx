import { StyleSheet, View } from 'react-native'
import { SampleScreen } from '@veltra/common-components/gallery/SampleScreen'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { toGradientStyle } from '@veltra/design/gradient'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { NoCameraPermissionsView } from '../capture/NoCameraPermissionsView'
import {
  OnboardingCameraOverlay,
  type OnboardingCameraOverlayProps,
} from '../capture/OnboardingCameraOverlay'
import { DocumentCard } from '../card/DocumentCard'
import { DocumentItemView } from '../card/DocumentItemView'
import { PanelImages } from '../panels/PanelImages'

const { color, borderRadius, spacing } = Foundation
const SCENERY = toGradientStyle(`linear-gradient(${color.green[300]}, ${color.yellow[200]})`)

const press = () => undefined

const PICTURE: OnboardingCameraOverlayProps = {
  documentType: DocumentType.Identity,
  isScanningBack: false,
  isBackRequired: true,
  isLoading: false,
  isUploading: false,
  isGalleryUpload: false,
  flashMode: 'auto',
  takePhoto: press,
  retake: press,
  upload: press,
  close: press,
  onGoBack: press,
  switchCamera: press,
  toggleFlashMode: press,
}
const PIXEL = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7'

const PICTURES: Partial<OnboardingCameraOverlayProps>[] = [
  {},
  { photoUri: PIXEL, isScanningBack: true },
  { documentType: DocumentType.IDVerification, isLoading: true },
]

const CARDS = [
  { documentTypeKey: 1, documentTypeSubKey: 11, status: 'VERIFYING', errors: [] },
  { documentTypeKey: 2, documentTypeSubKey: 31, status: 'FAILED', errors: ['document:blurred'] },
  { documentTypeKey: 3, documentTypeSubKey: 89, status: 'VERIFIED', errors: [] },
] as const

export const DocumentGallery = () => (
  <>
    <Specimens title="under review, refused, accepted">
      {CARDS.map(card => (
        <View key={card.status} style={styles.card}>
          <DocumentItemView {...card} onResubmit={press} />
          <DocumentCard {...card} />
        </View>
      ))}
    </Specimens>
    <Specimens title="what isn’t accepted, what is">
      <View style={styles.card}>
        <PanelImages
          subject="page"
          flaws={['BLURRED', 'CROPPED', 'UNMATCHED_ADDRESS', 'OLDER']}
          labels="ONBOARDING.PROOF_OF_RESIDENCE_PICTURE_REQUIREMENTS_PANEL.IMAGE_LABELS"
        />
        <PanelImages
          subject="face"
          flaws={['BLURRED', 'APPROVED']}
          labels="ONBOARDING.PHOTO_FACE_REQUIREMENTS_PANEL.IMAGE_LABELS"
        />
      </View>
    </Specimens>
    <Specimens title="front of a document, picture of its back, face">
      {PICTURES.map((props, index) => (
        <View key={index} style={styles.phone}>
          <View style={[StyleSheet.absoluteFill, SCENERY]} />
          <OnboardingCameraOverlay {...PICTURE} {...props} />
        </View>
      ))}
    </Specimens>
    <Specimens title="without the camera">
      <SampleScreen component={NoCameraPermissionsView} height={560} />
    </Specimens>
  </>
)

const styles = StyleSheet.create({
  card: { width: 320, gap: spacing[4] },
  phone: {
    width: 320,
    height: 560,
    marginBottom: spacing[5],
    borderRadius: borderRadius[8],
    overflow: 'hidden',
  },
})
