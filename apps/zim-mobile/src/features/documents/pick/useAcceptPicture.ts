import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { verificationDocumentsSelector } from '@veltra/onboarding/state/documentSelectors'
import type { Picture } from '@veltra/platform/camera'
import { showDialog } from '@veltra/platform/dialogs'
import { deletePicture } from '../upload/pictures'
import { fitPicture } from './fitPicture'

const TEXTS = 'ONBOARDING.UPLOAD_DOCUMENT.TOO_SMALL_ALERT'

/** Makes a chosen picture as the exchange takes it. Nothing, and a word about it, when nobody could read it. */
export const useAcceptPicture = () => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()

  return async (picture: Picture): Promise<Picture | undefined> => {
    const limits = verificationDocumentsSelector(getState())?.file_upload_restrictions
    if (!limits) return picture
    if (picture.width >= limits.width_min && picture.height >= limits.height_min)
      return fitPicture(picture, { width: limits.width_max, height: limits.height_max })
    void deletePicture(picture.uri)
    void showDialog({
      title: t(`${TEXTS}.TITLE`),
      message: t(`${TEXTS}.BODY`),
      buttons: [{ text: t('Shared.ok') }],
    })
    return undefined
  }
}
