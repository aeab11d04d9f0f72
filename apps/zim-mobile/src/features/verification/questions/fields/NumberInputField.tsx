import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting/localeInput'
import { Percentage } from '@veltra/design/icons/Percentage'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { isAndroid } from '@veltra/platform/os'
import { FieldTitle } from './FieldTitle'
import { useErrorAfterNext } from './useErrorAfterNext'
import { useFieldTexts } from './useFieldTexts'
import { useKycAnswer, type FieldPlace } from './useKycAnswer'

interface NumberInputFieldProps extends FieldPlace {
  title: string
  required: boolean
  format?: string
  /** The number that is stored. */
  label?: string
  error?: string
}

const DECIMAL = { decimals: 2, keyboardType: 'numeric' } as const
const WHOLE = { decimals: 0, keyboardType: isAndroid ? 'numeric' : 'number-pad' } as const

const FORMATS = {
  integer: WHOLE,
  percentage: { ...WHOLE, addon: <Percentage tone="neutral" /> },
  gbp: { ...DECIMAL, addon: <Text type="label1">{'GBP'}</Text> },
}

const getFormat = (format = ''): { addon?: React.ReactNode } & (typeof DECIMAL | typeof WHOLE) =>
  format in FORMATS ? FORMATS[format as keyof typeof FORMATS] : DECIMAL

export const NumberInputField = ({
  title,
  required,
  format,
  label = '',
  error,
  ...place
}: NumberInputFieldProps) => {
  const { t } = useTranslation()
  const { heading, placeholder } = useFieldTexts(place.fieldKey, title)
  const { decimals, addon, keyboardType } = getFormat(format)
  const store = useKycAnswer(place)
  const shown = useErrorAfterNext(error)
  const [typed, setTyped] = useState({ label: '', text: '' })
  const change = (text: string) => {
    const number = Number(text)
    setTyped({ label: String(number), text })
    shown.hideError()
    store({ type: 'number-input', const: number, label: String(number) })
  }
  // The answer may have been changed from the review since.
  const text = typed.label === label ? typed.text : label
  const [value, onChange] = useLocaleNumericInput(text, change, decimals)
  return (
    <Layout gap={5}>
      <FieldTitle {...heading} />
      <TextInput
        value={value}
        placeholder={placeholder}
        error={shown.error}
        helperText={required ? undefined : t('ONBOARDING.KYC_FLOW.OPTIONAL')}
        accessibilityLabel={heading.text}
        keyboardType={keyboardType}
        addon={addon}
        onChange={onChange}
      />
    </Layout>
  )
}
