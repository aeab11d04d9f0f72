import { useEffect, useRef, useState } from 'react'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import { recordError } from '@veltra/app-shared/recordError'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { DocumentType } from '@veltra/onboarding/documents/documentTypes'
import { useLeaveVerification } from '@veltra/onboarding/useLeaveVerification'
import { onBrowserBack } from '@veltra/platform/browserBack'
import type { CameraHandle, Picture } from '@veltra/platform/camera'
import { deletePickedFiles } from '@veltra/platform/files'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import {
  getRetakePhotoMixpanelEventName,
  getTakePhotoMixpanelEventName,
  getUploadPhotoMixpanelEventName,
} from '../events'
import { fitPicture, QUALITY } from '../pick/fitPicture'
import { useSelectImageFromGallery } from '../pick/useSelectImageFromGallery'
import { deletePicture } from '../upload/pictures'
import { useDocumentUpload } from '../upload/useDocumentUpload'
import { isDocumentBackRequired } from './isDocumentBackRequired'
import type { FlashMode } from './OnboardingCameraOverlay'
import { showCaptureFailure } from './showCaptureFailure'
import { useAbsence, usePhotos } from './usePhotos'

const NEXT_FLASH: Readonly<Record<FlashMode, FlashMode>> = { off: 'on', on: 'auto', auto: 'off' }

/** A text can still be read at half the height that the exchange takes, and the picture arrives sooner. */
const shrink = (picture: Picture, { file_upload_restrictions: limits = {} }: DocumentsRecord) => {
  const { width_max = Infinity, height_max = Infinity } = limits
  return fitPicture(picture, { width: width_max, height: height_max / 2 })
}

/** Takes the pictures of a document, side by side, and hands them in. */
export const useCapture = (documents: DocumentsRecord) => {
  const { documentType, documentSubType, galleryPhotoUri } = useParams<'OnboardingUploadDocument'>()
  const camera = useRef<CameraHandle>(null)
  const { photos, photo, setPhoto, side, setSide } = usePhotos(galleryPhotoUri)
  const [isTaking, setIsTaking] = useState(false)
  const [facing, setFacing] = useState<'front' | 'back'>(
    documentType === DocumentType.IDVerification ? 'front' : 'back',
  )
  const [flashMode, setFlashMode] = useState<FlashMode>('off')
  const { uploadDocument, uploadProgress, isUploading } = useDocumentUpload({ documentType, documentSubType })
  const { selectImage } = useSelectImageFromGallery()
  const leaveVerification = useLeaveVerification()
  const whenInFront = useWhenInFront()
  const isOpen = useRef(true)
  useUnmount(() => (isOpen.current = false))

  const isGalleryUpload = !!galleryPhotoUri
  const isBackRequired = isDocumentBackRequired(documents, documentType, documentSubType)
  const isScanningBack = side === 'back'

  // Back leads from side to side first: what was taken of the front would be gone with the screen.
  const showFront = () => {
    if (!isScanningBack) return false
    if (!isUploading) setSide('front')
    return true
  }
  useAndroidBackButton(showFront)
  const handleBrowserBack = useEffectEvent(showFront)
  useEffect(() => (isScanningBack ? onBrowserBack(() => handleBrowserBack()) : undefined), [isScanningBack])

  // What was taken stands still, until the next is due.
  const isLive = !photo
  useEffect(() => (isLive ? camera.current?.resume() : camera.current?.pause()), [isLive])
  useAbsence(
    () => {
      // What was chosen lies on the device anyway.
      if (!isUploading && !isGalleryUpload) setPhoto()
    },
    async () => {
      if (isUploading) return
      await deletePickedFiles().catch(recordError)
      if (await whenInFront()) leaveVerification()
    },
  )

  const takePhoto = async () => {
    setIsTaking(true)
    try {
      const picture = await camera.current?.takePicture(QUALITY)
      if (!picture) throw new Error('The camera gives no picture')
      // Nobody has to hold still while the picture is made smaller.
      camera.current?.pause()
      trackEvent(getTakePhotoMixpanelEventName(documentType, isScanningBack))
      const { uri } = await shrink(picture, documents)
      if (isOpen.current) setPhoto(uri)
      else void deletePicture(uri)
    } catch (error) {
      recordError(error)
      camera.current?.resume()
      if (isOpen.current) showCaptureFailure()
    } finally {
      setIsTaking(false)
    }
  }
  const choosePhoto = async () => {
    const chosen = await selectImage()
    if (chosen) setPhoto(chosen.uri)
  }
  const retake = () => {
    if (!isGalleryUpload) {
      trackEvent(getRetakePhotoMixpanelEventName(documentType))
      return setPhoto()
    }
    trackEvent('Onboarding - Select Photo from Gallery: Choose different photo')
    void choosePhoto()
  }
  const upload = () => {
    if (isBackRequired && !isScanningBack) return setSide('back')
    trackEvent(
      isGalleryUpload
        ? 'Onboarding - Select Photo from Gallery: Upload Photo '
        : getUploadPhotoMixpanelEventName(documentType),
    )
    void uploadDocument({ documentUri: photos.front, documentBackUri: photos.back })
  }
  const close = () => {
    trackEvent('Onboarding - Abandon Verification: Exit Now', {
      currentScreen: 'OnboardingUploadDocumentView',
    })
    leaveVerification()
  }
  return {
    camera: isGalleryUpload ? undefined : { ref: camera, facing, flashMode },
    uploadProgress,
    overlay: {
      documentType,
      photoUri: photo,
      isScanningBack,
      isBackRequired,
      isLoading: isTaking,
      isUploading,
      isGalleryUpload,
      flashMode,
      // Whose front was chosen has no camera open for the back.
      takePhoto: () => void (isGalleryUpload ? choosePhoto() : takePhoto()),
      retake,
      upload,
      close,
      onGoBack: () => setSide('front'),
      switchCamera: () => setFacing(facing === 'front' ? 'back' : 'front'),
      toggleFlashMode: () => setFlashMode(NEXT_FLASH[flashMode]),
    },
  }
}
