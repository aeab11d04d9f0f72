import { useTranslation } from 'react-i18next'
import { CameraOverlay } from '@veltra/common-components/camera-overlay'
import { Icon } from '@veltra/common-components/legacy'
import { useThemeContext } from '@veltra/design/palette'
import { Touchable } from '@veltra/design/touchable'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { hasFlash } from '@veltra/platform/camera'
import { CaptureFooter } from './CaptureFooter'
import { SwitchCameraIcon } from './SwitchCameraIcon'
import { UploadPhotoNavigation } from './UploadPhotoNavigation'

export type FlashMode = 'off' | 'on' | 'auto'

export interface OnboardingCameraOverlayProps {
  documentType: DocumentType
  /** The picture that was taken of the side that is due. */
  photoUri?: string
  isScanningBack: boolean
  isBackRequired: boolean
  /** A picture is being taken. */
  isLoading: boolean
  isUploading: boolean
  isGalleryUpload: boolean
  flashMode: FlashMode
  takePhoto: () => void
  retake: () => void
  upload: () => void
  close: () => void
  /** Back to the front of the document. */
  onGoBack: () => void
  switchCamera: () => void
  toggleFlashMode: () => void
}

const TEXTS = {
  [DocumentType.Identity]: 'PHOTO_ID',
  [DocumentType.Residence]: 'PROOF_OF_RESIDENCE',
  [DocumentType.IDVerification]: 'ID_CONFIRMATION',
}

const FLASH_ICONS = { off: 'CameraFlashOff', on: 'CameraFlashOn', auto: 'CameraFlashAuto' } as const

const Flash = ({ mode, onPress }: { mode: FlashMode; onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={t(`ONBOARDING.UPLOAD_DOCUMENT.FLASH.${mode}`)}
      onPress={onPress}
    >
      <Icon name={FLASH_ICONS[mode]} color="cameraButton" size={44} />
    </Touchable>
  )
}

/** Lies over the camera's picture: into its window the user holds a side of a document, or the face. */
export const OnboardingCameraOverlay = (props: OnboardingCameraOverlayProps) => {
  const { documentType, photoUri, isScanningBack, isBackRequired, flashMode } = props
  const { t } = useTranslation()
  const { theme } = useThemeContext()
  const isFace = documentType === DocumentType.IDVerification
  const side = isScanningBack ? 'BACK' : 'FRONT'

  return (
    <CameraOverlay
      imageUri={photoUri}
      isWholeImage={props.isGalleryUpload}
      overlayColor={theme.cameraOverlayBackground}
      cameraOverlayBorderColor={theme.cameraOverlayFrame}
      cameraOverlayBorderActiveColor={theme.cameraOverlayFrame}
      borderWidth={1}
      scanAreaMargin={24}
      scanAreaTestID="scanArea"
      hasTopInset={false}
      showFooterButton={false}
      header={
        <UploadPhotoNavigation
          titleKey={`ONBOARDING.UPLOAD_DOCUMENT.${TEXTS[documentType]}.${photoUri ? 'REVIEW' : `TITLE_${side}`}`}
          onBack={isScanningBack ? props.onGoBack : undefined}
          onClose={props.close}
        />
      }
      footer={
        <CaptureFooter
          hasPhoto={!!photoUri}
          isLoading={props.isLoading || props.isUploading}
          hasMoreSides={isBackRequired && !isScanningBack}
          isGalleryUpload={props.isGalleryUpload}
          onUpload={props.upload}
          onRetake={props.retake}
          onTakePhoto={props.takePhoto}
          leftItem={
            isFace && (
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={t('ONBOARDING.UPLOAD_DOCUMENT.SWITCH_CAMERA')}
                onPress={props.switchCamera}
              >
                <SwitchCameraIcon />
              </Touchable>
            )
          }
          rightItem={!isFace && hasFlash && <Flash mode={flashMode} onPress={props.toggleFlashMode} />}
        />
      }
    />
  )
}
