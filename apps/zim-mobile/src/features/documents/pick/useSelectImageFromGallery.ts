import { useTranslation } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { openAppSettings } from '@veltra/platform/appSettings'
import { showDialog } from '@veltra/platform/dialogs'
import { pickPhoto, requestPhotoPermission } from '@veltra/platform/pickers'
import { QUALITY } from './fitPicture'
import { pickWithRetry } from './pickWithRetry'
import { useAcceptPicture } from './useAcceptPicture'

const TEXTS = 'ONBOARDING.UPLOAD_DOCUMENT.IMAGES_PERMISSION_DENIED_ALERT'

/** Lets the user choose one of their photos. */
export const useSelectImageFromGallery = () => {
  const { t } = useTranslation()
  const acceptPicture = useAcceptPicture()

  const tellRefusal = () =>
    showDialog({
      title: t(`${TEXTS}.TITLE`),
      message: t(`${TEXTS}.BODY`),
      buttons: [
        { text: t('Shared.cancel'), style: 'cancel' },
        { text: t(`${TEXTS}.OPEN_SETTINGS`), onPress: () => void openAppSettings?.().catch(recordError) },
      ],
    })

  const pickAndFit = async () => {
    if (!(await requestPhotoPermission())) return void tellRefusal()
    const photo = await pickPhoto(QUALITY)
    return photo && acceptPicture(photo)
  }
  return { selectImage: () => pickWithRetry(pickAndFit) }
}
