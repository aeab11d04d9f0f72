import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { Edit2FADescription } from '@veltra/security/two-factor/screens/Edit2FADescription'
import { useSheet } from '../../hooks/useSheet'
import { useTextsOf } from '../hooks/useTextsOf'
import { showFailure, showSuccess } from '../showResult'

const createEditPanel = (name: 'editAuthenticatorApp' | 'editPasskey' | 'editYubiKey') => () => {
  const { t } = useTranslation()
  const { id, description } = useParams<Routes.EditPasskeyPanel>()
  const { sheet, close } = useSheet()
  const texts = useTextsOf(name)
  const getDescriptionLengthError = (length: number, maxLength: number) =>
    t(`Security.${name}.descriptionLengthError`, { length, maxLength })
  return (
    <BottomSheet ref={sheet} title={texts.title}>
      <Edit2FADescription
        id={id}
        description={description}
        translations={{ ...texts, getDescriptionLengthError }}
        onPressSaveSuccess={() => close(() => showSuccess(texts))}
        onPressSaveError={error => close(() => showFailure(texts, error))}
      />
    </BottomSheet>
  )
}

export const EditAuthenticatorAppPanel = createEditPanel('editAuthenticatorApp')
export const EditPasskeyPanel = createEditPanel('editPasskey')
export const EditYubiKeyPanel = createEditPanel('editYubiKey')
