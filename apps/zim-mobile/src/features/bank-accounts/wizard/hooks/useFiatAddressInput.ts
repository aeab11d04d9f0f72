import { useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { useNavigateToNextStep } from '@veltra/funding/flow/useNavigateToNextStep'
import { setNewWithdrawalAddressInfo } from '@veltra/funding/withdrawals/actions'
import { newWithdrawalAddressInfoSelector } from '@veltra/funding/withdrawals/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { isLengthValid, isValid, readField } from '../../fields/checks'
import { getTyping } from '../../fields/getTyping'
import { useFieldCheck } from '../../fields/useFieldCheck'

/** One field of a bank account: what is in it, and whether it leads on. */
export const useFiatAddressInput = () => {
  const params = useParams<Routes.FiatAddressInput>()
  const { assetId, method, index, address } = params
  const [step = params.step, rule] = Object.entries(method.validate ?? {})[index] ?? []
  const dispatch = useDispatch()
  const { navigateToNextStep } = useNavigateToNextStep({ ...params, step })
  const collected = useSelector(newWithdrawalAddressInfoSelector)
  const [text, setText] = useState(() => String(collected?.[step] ?? address?.info[step] ?? ''))
  const [isSubmitted, setIsSubmitted] = useState(false)
  const value = readField(text, rule)
  const { refusal, fault, readChange } = useFieldCheck({ assetId, step, validation: rule, text: value })
  const error = refusal ?? fault

  const isMultiline = rule?.type === 'multiline-string'
  // A single line can be passed over with the return key, which adds a line here.
  const mayStayEmpty = isMultiline && rule?.optional === true
  const isNextDisabled = isSubmitted ? !!error || !isLengthValid(value, rule) : text === '' && !mayStayEmpty

  return {
    step,
    /** As it is typed; without its dashes and blanks it goes on. */
    value: text,
    validationError: isSubmitted ? error : undefined,
    isNextDisabled,
    isMultiline,
    typing: getTyping(rule),
    handleOnChange: (changed: string) => {
      const next = readChange(changed)
      setText(next)
      // Also who goes back from here finds it again.
      dispatch(setNewWithdrawalAddressInfo({ [step]: readField(next, rule) }))
    },
    handleOnSubmit: () => {
      setIsSubmitted(true)
      setText(value)
      if (!isValid({ value, validation: rule, step })) return
      dispatch(setNewWithdrawalAddressInfo({ [step]: value }))
      navigateToNextStep()
    },
  }
}
