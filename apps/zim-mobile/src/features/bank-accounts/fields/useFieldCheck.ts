import { useEffect } from 'react'
import type { FieldRule } from '@veltra/api/operations/fundingRecords'
import { usePasteableText } from '@veltra/app-shared/hooks/usePasteableText'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useFieldError } from '@veltra/funding/addresses/useFieldError'
import { isValid, readField, sanitizeInput } from './checks'
import { useFieldTexts } from './useFieldTexts'

interface CheckedText {
  assetId: string
  /** The field's key. */
  step: string
  validation?: FieldRule
  text: string
}

/** What is wrong with the text of a field, as the exchange has said or as the field's rule says. */
export const useFieldCheck = ({ assetId, step, validation, text }: CheckedText) => {
  const texts = useFieldTexts()
  const isNumber = validation?.type === 'digits'
  const pasteable = usePasteableText(isNumber)
  const { fieldError, clearFieldError } = useFieldError(step)
  const refusal = fieldError?.msg
  const isWrong =
    !refusal && text !== '' && !isValid({ value: readField(text, validation), validation, step })

  useEffect(() => {
    if (isWrong) trackEvent('New Address Validation Error', { assetId, step })
  }, [isWrong, text, assetId, step])

  return {
    /** Of the exchange, until the user changes the field. */
    refusal,
    /** By the rule; an empty field is merely missing. */
    fault: isWrong ? texts.error(step) : undefined,
    /** Gives the text that a change leaves in the field. */
    readChange: (changed: string) => {
      if (fieldError) clearFieldError()
      return isNumber && changed === pasteable ? sanitizeInput(changed) : changed
    },
  }
}
