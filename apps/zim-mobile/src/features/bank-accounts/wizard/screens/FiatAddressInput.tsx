import { useRef } from 'react'
import { useAutofocusAfterNavigationFocused } from '@veltra/common-components/hooks/useAutofocusAfterNavigationFocused'
import { TextInput, type InputRef } from '@veltra/design/input'
import type { Typing } from '../../fields/getTyping'
import { useFieldTexts } from '../../fields/useFieldTexts'
import { NewFiatAddressViewScreenWrapper } from '../components/NewFiatAddressViewScreenWrapper'
import { useFiatAddressInput } from '../hooks/useFiatAddressInput'

interface FiatAddressInputViewProps {
  /** The key of the field. */
  step: string
  value: string
  validationError?: string
  isNextDisabled: boolean
  isMultiline: boolean
  typing: Typing
  handleOnChange: (text: string) => void
  handleOnSubmit: () => void
}

export const FiatAddressInputView = ({
  step,
  value,
  validationError,
  isNextDisabled,
  isMultiline,
  typing,
  handleOnChange,
  handleOnSubmit,
}: FiatAddressInputViewProps) => {
  const texts = useFieldTexts()
  const input = useRef<InputRef>(null)
  useAutofocusAfterNavigationFocused(input)
  return (
    <NewFiatAddressViewScreenWrapper
      step={step}
      isNextDisabled={isNextDisabled}
      handleOnSubmit={handleOnSubmit}
    >
      <TextInput
        ref={input}
        label={texts.label(step)}
        value={value}
        error={validationError}
        {...typing}
        multiline={isMultiline}
        returnKeyType={isMultiline ? undefined : 'next'}
        submitBehavior={isMultiline ? 'newline' : 'submit'}
        onChange={handleOnChange}
        onSubmitEditing={isMultiline ? undefined : handleOnSubmit}
      />
    </NewFiatAddressViewScreenWrapper>
  )
}

/** A step on the way to a bank account: one field, checked against the rule that the exchange has for it. */
export const FiatAddressInput = () => <FiatAddressInputView {...useFiatAddressInput()} />
