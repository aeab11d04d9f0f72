import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { ANIMATION_DURATION, Selector, SelectorGroup } from '@veltra/common-components/selector'
import { useNavigateToNextStep } from '@veltra/funding/flow/useNavigateToNextStep'
import { setNewWithdrawalAddressInfo } from '@veltra/funding/withdrawals/actions'
import { newWithdrawalAddressInfoSelector } from '@veltra/funding/withdrawals/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { toOptionText } from '../../fields/toOptionText'
import { NewFiatAddressViewScreenWrapper } from '../components/NewFiatAddressViewScreenWrapper'

interface FiatAddressSelectStepViewProps {
  step: string
  currentStepOptions: readonly string[]
  currentSelection?: string
  onOptionPress: (option: string) => void
}

export const FiatAddressSelectStepView = ({
  step,
  currentStepOptions,
  currentSelection,
  onOptionPress,
}: FiatAddressSelectStepViewProps) => {
  const { t } = useTranslation()
  return (
    <NewFiatAddressViewScreenWrapper step={step} showNextButton={false}>
      <SelectorGroup>
        {currentStepOptions.map(option => (
          <Selector
            key={option}
            label={t('Funding.newFiatAddress.account_type', { accountType: toOptionText(option) })}
            isSelected={option === currentSelection}
            onPress={() => onOptionPress(option)}
          />
        ))}
      </SelectorGroup>
    </NewFiatAddressViewScreenWrapper>
  )
}

/** A step on the way to a bank account that offers a few answers. */
export const FiatAddressSelectStep = () => {
  const params = useParams<Routes.FiatAddressSelectStep>()
  const { step, method, address } = params
  const dispatch = useDispatch()
  const { navigateToNextStep } = useNavigateToNextStep(params)
  const collected = useSelector(newWithdrawalAddressInfoSelector)?.[step]
  const stored = address?.info[step]
  const selection = collected ?? (stored === undefined ? undefined : String(stored))

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const choose = (option: string) => {
    clearTimeout(timer.current)
    // Also what was chosen before: on an edit only what is collected is sent.
    dispatch(setNewWithdrawalAddressInfo({ [step]: option }))
    if (option === selection) navigateToNextStep()
    // The user sees first what they have chosen.
    else timer.current = setTimeout(navigateToNextStep, ANIMATION_DURATION)
  }
  return (
    <FiatAddressSelectStepView
      step={step}
      currentStepOptions={method.validate?.[step]?.options ?? []}
      currentSelection={selection}
      onOptionPress={choose}
    />
  )
}
