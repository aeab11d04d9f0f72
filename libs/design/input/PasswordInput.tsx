/*
 * Adds an eye button to the text input that switches between hidden and readable text. The input,
 * the icon and the button's label all follow from `isRevealed`.
 */
import { useState } from 'react'
import { Eye } from '../icons/Eye'
import { EyeOff } from '../icons/EyeOff'
import { AddonButton } from './AddonButton'
import { AS_TYPED } from './asTyped'
import { TextInput, type TextInputProps } from './TextInput'

export type PasswordInputProps = TextInputProps & {
  /** Given, it decides whether the password shows; otherwise the field does. */
  visible?: boolean
  onVisibilityChange?: (isVisible: boolean) => void
  showPasswordAccessibilityLabel?: string
  hidePasswordAccessibilityLabel?: string
}

/** Hides what is typed until the user asks to see it. */
export const PasswordInput = ({
  visible,
  onVisibilityChange,
  showPasswordAccessibilityLabel,
  hidePasswordAccessibilityLabel,
  ...props
}: PasswordInputProps) => {
  const [isOpened, setIsOpened] = useState(false)
  // A given `false` counts too, since `??` falls back only on null and undefined.
  const isRevealed = visible ?? isOpened
  const toggle = () => {
    // Stored also when `visible` decides, but it shows only while `visible` is missing.
    setIsOpened(!isRevealed)
    onVisibilityChange?.(!isRevealed)
  }
  // A caller can override `AS_TYPED`, but not `secureTextEntry` and `addon`, which come after
  // `props`.
  return (
    <TextInput
      {...AS_TYPED}
      {...props}
      secureTextEntry={!isRevealed}
      addon={
        <AddonButton
          icon={isRevealed ? EyeOff : Eye}
          accessibilityLabel={isRevealed ? hidePasswordAccessibilityLabel : showPasswordAccessibilityLabel}
          onPress={toggle}
        />
      }
    />
  )
}
