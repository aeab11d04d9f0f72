import { useState } from 'react'
import { Eye } from '../icons/Eye'
import { EyeOff } from '../icons/EyeOff'
import { AddonButton } from './AddonButton'
import { TextInput, type TextInputProps } from './TextInput'

export type PasswordInputProps = TextInputProps & {
  showPasswordAccessibilityLabel?: string
  hidePasswordAccessibilityLabel?: string
}

/** Hides what is typed until the user asks to see it. */
export const PasswordInput = ({
  showPasswordAccessibilityLabel,
  hidePasswordAccessibilityLabel,
  ...props
}: PasswordInputProps) => {
  const [isRevealed, setIsRevealed] = useState(false)
  return (
    <TextInput
      {...props}
      secureTextEntry={!isRevealed}
      addon={
        <AddonButton
          icon={isRevealed ? EyeOff : Eye}
          accessibilityLabel={isRevealed ? hidePasswordAccessibilityLabel : showPasswordAccessibilityLabel}
          onPress={() => setIsRevealed(!isRevealed)}
        />
      }
    />
  )
}
