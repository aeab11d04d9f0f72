import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import type { KycFieldOf } from '@veltra/onboarding/kyc/fields'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { useCheckedField } from '../../personalData/hooks/useCheckedField'
import { flowFieldTranslationKey } from '../model/translationKeys'
import { getTextValidationError } from '../model/validation'

interface AddressLineInputProps extends Omit<TextInputProps, 'value'> {
  line: KycFieldOf<'text-input'>
  value: string
}

const AUTO_FILL: Record<string, Partial<TextInputProps>> = {
  address1: { autoComplete: 'address-line1', textContentType: 'streetAddressLine1' },
  city: { textContentType: 'addressCity' },
  postal_code: {
    autoComplete: 'postal-code',
    textContentType: 'postalCode',
    autoCorrect: false,
    spellCheck: false,
  },
}

const useTexts = ({ key, title }: KycFieldOf<'text-input'>) => {
  const { t } = useTranslation()
  const postCode = useSelector(accountProfileCountrySelector) === 'US' ? 'ZIP' : 'POST_CODE'
  return {
    label: t(title === 'postcode' ? `ONBOARDING.ADDRESS.${postCode}` : flowFieldTranslationKey(title || key)),
    helperText: key === 'address1' ? t(flowFieldTranslationKey(key, 'HELPER')) : undefined,
    wrongPostCode: t(`ONBOARDING.ADDRESS.ERROR.INVALID_${postCode}`),
  }
}

/** The page can't be left as long as a line is wrong, so each says it by itself. */
export const AddressLineInput = ({ line, value, ...props }: AddressLineInputProps) => {
  const { key, minLength, maxLength, pattern } = line
  const { wrongPostCode, ...texts } = useTexts(line)
  const error = getTextValidationError(value.trim(), minLength, key === 'postal_code' ? pattern : undefined)
  const field = useCheckedField(value, error && error === pattern ? wrongPostCode : error)
  return <TextInput {...texts} {...field} {...props} maxLength={maxLength} {...AUTO_FILL[key]} />
}
