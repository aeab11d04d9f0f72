import { useTranslation } from 'react-i18next'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { flowOptionTranslationKey } from '../model/translationKeys'
import { FieldTitle } from './FieldTitle'
import { useErrorAfterNext } from './useErrorAfterNext'
import { useFieldTexts } from './useFieldTexts'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface TextInputFieldProps extends FieldPlace {
  title: string
  required: boolean
  maxLength?: number
  /** What has been typed so far. */
  label?: string
  error?: string
  pattern?: string
  /** The text completes another answer: whoever asks for it stores it. */
  onTextChange?: (text: string) => void
  disableTitle?: boolean
}

export const TextInputField = ({
  title,
  required,
  maxLength,
  label = '',
  error,
  pattern,
  onTextChange,
  disableTitle = false,
  ...place
}: TextInputFieldProps) => {
  const { t } = useTranslation()
  const { heading } = useFieldTexts(place.fieldKey, title)
  const store = useKycAnswer(place)
  const shown = useErrorAfterNext(
    // Nobody reads regular expressions.
    error && error === pattern ? t('ONBOARDING.KYC_FLOW.WRONG_FORM') : error,
  )

  const change = (text: string) => {
    shown.hideError()
    if (onTextChange) onTextChange(text)
    else store({ type: 'text-input', const: text, label: text })
  }
  return (
    <Layout gap={5}>
      {!disableTitle && <FieldTitle {...heading} />}
      <TextInput
        value={label}
        maxLength={maxLength}
        error={shown.error}
        helperText={required ? undefined : t('ONBOARDING.KYC_FLOW.OPTIONAL')}
        accessibilityLabel={disableTitle ? t(flowOptionTranslationKey(title)) : heading.text}
        autoCorrect={false}
        onChange={change}
      />
    </Layout>
  )
}
