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
    const limits = verificationDocumentsSelector(getState())?.file_upload_restrictions ?? {}
    const { width_min = 1, height_min = 1, width_max = Infinity, height_max = Infinity } = limits
    if (picture.width >= width_min && picture.height >= height_min)
      return fitPicture(picture, { width: width_max, height: height_max })
    void deletePicture(picture.uri)
    void showDialog({
      title: t(`${TEXTS}.TITLE`),
      message: t(`${TEXTS}.BODY`, { width: width_min, height: height_min }),
      buttons: [{ text: t('Shared.ok') }],
    })
    return undefined
  }
}
