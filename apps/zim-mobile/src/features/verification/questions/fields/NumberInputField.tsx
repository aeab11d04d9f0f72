import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import {
  hasMultiplier,
  readKeypad,
  tellRefusal,
  useDecimalSeparator,
} from '@veltra/app-shared/formatting/localeInput'
import { Percentage } from '@veltra/design/icons/Percentage'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { isAndroid } from '@veltra/platform/os'
import { FieldTitle } from './FieldTitle'
import { readWrittenAmount } from './readWrittenAmount'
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

/** The signs of an amount. Blanks, names of currencies and what else groups digits mean nothing. */
const clean = (text: string, separator: string) =>
  readKeypad(text, separator).replace(/[\s\p{L}\p{M}\p{Sc}\p{Cf}'’٬]/gu, '')

const DECIMAL = { isWhole: false, keyboardType: 'numeric' } as const
const WHOLE = { isWhole: true, keyboardType: isAndroid ? 'numeric' : 'number-pad' } as const

const FORMATS = {
  integer: WHOLE,
  percentage: { ...WHOLE, addon: <Percentage tone="neutral" /> },
  gbp: { ...DECIMAL, addon: <Text type="label1">{'GBP'}</Text> },
}

const getFormat = (format = ''): { addon?: React.ReactNode } & (typeof DECIMAL | typeof WHOLE) =>
  format in FORMATS ? FORMATS[format as keyof typeof FORMATS] : DECIMAL

const UNCLEAR = String(NaN)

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
  const { isWhole, addon, keyboardType } = getFormat(format)
  const store = useKycAnswer(place)
  const isUnclear = label === UNCLEAR
  const shown = useErrorAfterNext(isUnclear ? t('ONBOARDING.KYC_FLOW.WRONG_FORM') : error)
  // Stays as it is typed: only the whole text tells what its points and commas mean.
  const separator = useDecimalSeparator()
  const [typed, setTyped] = useState({ label: '', text: '' })
  // The answer may have been changed from the review since.
  const text = typed.label === label ? typed.text : isUnclear ? '' : label.replace('.', separator)

  const change = (input: string) => {
    const cleaned = clean(input, separator)
    const amount = readWrittenAmount(cleaned, separator)
    const isRefused = isWhole ? !/^\d*$/.test(amount ?? '.') : /[^\d.,]/.test(cleaned)
    if (isRefused || hasMultiplier(input) || (input && !cleaned)) {
      tellRefusal({ shown: text })
      return
    }
    const number = amount === undefined ? NaN : Number(`0${amount}`)
    setTyped({ label: String(number), text: (isWhole && amount) || cleaned })
    shown.hideError()
    store({ type: 'number-input', const: number, label: String(number) })
  }
  return (
    <Layout gap={5}>
      <FieldTitle {...heading} />
      <TextInput
        value={text}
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
