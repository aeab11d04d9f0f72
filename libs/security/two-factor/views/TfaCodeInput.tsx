import { useRef } from 'react'
import { readKeypad } from '@veltra/app-shared/formatting/localeInput'
import { getClipboardText } from '@veltra/platform/clipboard'
import { isAndroid } from '@veltra/platform/os'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { Button } from '@veltra/design/button'
import { TextInput, type InputRef, type TextInputProps } from '@veltra/design/input'
import { isValidOTP, withoutBlanks } from '../oneTimeCode'

const LENGTH = 6

interface TfaCodeInputProps extends Pick<
  TextInputProps,
  'label' | 'placeholder' | 'error' | 'readOnly' | 'testID'
> {
  value: string
  /** Without it nothing can be pasted by button. */
  pasteText?: string
  /** Whoever has copied something else than a code sees it in the field. Otherwise it changes nothing. */
  showsAnyPaste?: boolean
  onChange: (code: string) => void
  /** Gets a complete code that was pasted by button, or confirmed with Enter. */
  onComplete: (code: string) => void
}

/** Phones open the keyboard at different times; this focuses a field when it may. */
export const useFirstFocus = () => {
  const ref = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(ref)
  return { ref, autoFocus: !isAndroid }
}

/** Six digits, which may be typed and pasted in groups as authenticator apps show them. */
export const TfaCodeInput = ({
  placeholder = '•   •   •   •   •   •',
  pasteText,
  showsAnyPaste = false,
  onChange,
  onComplete,
  ...props
}: TfaCodeInputProps) => {
  const focus = useFirstFocus()
  const complete = (code: string) => {
    if (isValidOTP(code)) onComplete(code)
  }
  const change = (text: string) => {
    const typed = withoutBlanks(readKeypad(text))
    // Who types on after a code that was refused begins the next one.
    const isNext = !!props.error && typed.length > LENGTH && typed.startsWith(props.value)
    onChange(typed.slice(isNext ? props.value.length : 0).slice(0, LENGTH))
  }
  const paste = async () => {
    const code = withoutBlanks(await getClipboardText())
    if (showsAnyPaste ? !code : !isValidOTP(code)) return
    onChange(code.slice(0, LENGTH))
    complete(code)
  }
  return (
    <TextInput
      {...props}
      {...focus}
      onChange={change}
      onSubmitEditing={() => complete(props.value)}
      placeholder={placeholder}
      keyboardType="numeric"
      autoComplete="off"
      autoCorrect={false}
      textContentType="none"
      selectTextOnFocus
      // Blanks count here.
      maxLength={LENGTH + 2}
      addon={
        pasteText && <Button size="xs" emphasis="medium" text={pasteText} onPress={() => void paste()} />
      }
    />
  )
}
