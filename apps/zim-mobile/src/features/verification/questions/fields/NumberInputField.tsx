import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { hasThousands, readKeypad, useDecimalSeparator } from '@veltra/app-shared/formatting/localeInput'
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

const keepDigits = (text: string) => readKeypad(text).replace(/\D/g, '')

/** Keypads may lack the separator of the app's language, but no other sign that stands alone begins a fraction. */
const putOwnSeparator = (text: string, separator: string) =>
  /^[^.,]*[.,][^.,]*$/.test(text) && !hasThousands(text, separator) ? text.replace(/[.,]/, separator) : text

/** Only the first separator counts: a second would leave no number. What groups the digits in the user's locale goes. */
const keepDecimal = (text: string, separator: string) => {
  const typed = putOwnSeparator(readKeypad(text, separator), separator)
  const [whole = '', ...parts] = typed.split(separator).map(keepDigits)
  return parts.length > 0 ? whole + separator + parts.join('') : whole
}

const DECIMAL = { clean: keepDecimal, keyboardType: 'numeric' } as const
const WHOLE = { clean: keepDigits, keyboardType: isAndroid ? 'numeric' : 'number-pad' } as const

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
  const { clean, addon, keyboardType } = getFormat(format)
  const store = useKycAnswer(place)
  const shown = useErrorAfterNext(error)
  // What is typed may be a number on its way, such as "1."
  const separator = useDecimalSeparator()
  const [text, setText] = useState(label.replace('.', separator))

  const change = (typed: string) => {
    const cleaned = clean(typed, separator)
    const number = Number(`0${cleaned.replace(separator, '.')}`)
    setText(cleaned)
    shown.hideError()
    store({ type: 'number-input', const: number, label: String(number) })
  }
  return (
    <Layout gap={5}>
      <FieldTitle {...heading} />
      <TextInput
        // The answer goes when the choice around it changes.
        value={label && text}
        placeholder={placeholder}
        error={shown.error}
        helperText={required ? undefined : t('ONBOARDING.KYC_FLOW.OPTIONAL')}
        accessibilityLabel={heading.text}
        keyboardType={keyboardType}
        addon={addon}
        onChange={change}
      />
    </Layout>
  )
}
