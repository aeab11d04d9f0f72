import { useTranslation } from 'react-i18next'
import type { FieldRule } from '@veltra/api/operations/fundingRecords'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { getTyping } from '../fields/getTyping'
import { useFieldCheck } from '../fields/useFieldCheck'
import { useFieldTexts } from '../fields/useFieldTexts'

interface FiatAddressTextInputProps extends Pick<
  TextInputProps,
  'ref' | 'returnKeyType' | 'submitBehavior' | 'onSubmitEditing'
> {
  assetId: string
  /** The field's key. */
  step: string
  validation?: FieldRule
  value: string
  /** In place of the field's own. */
  labelOverride?: string
  disabled?: boolean
  /** Then the user is told what is wrong. */
  isSubmitted: boolean
  onChange: (text: string) => void
}

/** One field of the form for bank accounts. */
export const FiatAddressTextInput = ({
  ref,
  assetId,
  step,
  validation,
  value,
  labelOverride,
  disabled = false,
  isSubmitted,
  onChange,
  ...enterKey
}: FiatAddressTextInputProps) => {
  const { t } = useTranslation()
  const texts = useFieldTexts()
  const { refusal, fault, readChange } = useFieldCheck({ assetId, step, validation, text: value })
  const missing = value === '' ? t('Funding.newFiatAddress.fieldRequiredError') : undefined
  const isMultiline = validation?.type === 'multiline-string'
  return (
    <TextInput
      {...getTyping(validation)}
      {...(!isMultiline && enterKey)}
      ref={ref}
      label={labelOverride ?? texts.label(step)}
      value={value}
      error={isSubmitted ? (refusal ?? missing ?? fault) : undefined}
      multiline={isMultiline}
      disabled={disabled}
      onChange={text => onChange(readChange(text))}
    />
  )
}
