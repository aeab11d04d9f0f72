import { View } from 'react-native'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import { PartialSSNMask } from './PartialSSNMask'

/** The last four digits are enough for a quick verification. */
export const PARTIAL_LENGTH = 4
export const FULL_LENGTH = 9

/** Who pastes the whole number means its end; a digit too many that is typed has no effect. */
const readEnd = (text: string) => {
  const digits = text.replace(/\D/g, '')
  return digits.length < FULL_LENGTH ? digits.slice(0, PARTIAL_LENGTH) : digits.slice(-PARTIAL_LENGTH)
}

const FULL = {
  maskType: 'custom',
  maskOptions: { mask: '999 - 99 - 9999' },
  placeholder: 'XXX - XX - XXXX',
} as const

interface SSNInputProps extends Omit<TextInputProps, 'value' | 'onChange'> {
  /** Never log or store it. */
  value: string
  /** Gets the text as it shows, with its separators. */
  onChangeText: (text: string) => void
  isPartial?: boolean
}

/** Asks for a social security number, or for the end of it. */
export const SSNInput = ({ isPartial = false, value, onChangeText, ...props }: SSNInputProps) => (
  <View>
    <TextInput
      keyboardType="number-pad"
      autoComplete="off"
      {...props}
      {...(isPartial ? undefined : FULL)}
      zimDirection="horizontal"
      value={value}
      onChange={text => onChangeText(isPartial ? readEnd(text) : text)}
    />
    {isPartial && <PartialSSNMask value={value} length={PARTIAL_LENGTH} />}
  </View>
)

export { SSNInput as OnboardingSSNInput }
