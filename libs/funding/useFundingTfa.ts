import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { TfaMethod } from '@veltra/api/enumerations'
import { mapTfaErrorMessage } from '@veltra/security/two-factor/mapTfaErrorMessage'
import { emitTfaError, emitTfaLoading, type TfaAnswer } from '@veltra/security/two-factor/tfaEvents'
import { useTfaPrompt } from '@veltra/security/two-factor/useTfaPrompt'
import type { RootState } from '@veltra/framework/state'
import { navigationService } from '@veltra/navigation/navigationService'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import {
  hasFundingTfaForDepositsSelector,
  hasFundingTfaForWithdrawsSelector,
} from '@veltra/user-account/tradingProtection'
import { withdrawTfaMethodSelector } from './withdrawals/withdrawTfaMethodSelector'

/** Whether the account protects deposits or withdrawals. */
export const NEEDS = {
  deposit: hasFundingTfaForDepositsSelector,
  // Withdrawals may also ask for the second factor of the sign-in.
  withdraw: state =>
    hasFundingTfaForWithdrawsSelector(state) || withdrawTfaMethodSelector(state) !== undefined,
} satisfies Record<string, (state: RootState) => boolean>

interface UseFundingTfa {
  mode: keyof typeof NEEDS
  onComplete: (answer: TfaAnswer) => void
  onCancel?: () => void
  /** The request with the answer is on its way. */
  isLoading: boolean
  /** Either closes the prompt when it becomes true. */
  backOnApiSuccess?: boolean
  backOnApiError?: boolean
}

const createId = () => Math.random().toString(36).slice(2, 10)

/** Asks for the second factor of a deposit or a withdrawal, and tells the prompt what becomes of the answer. */
export const useFundingTfa = ({
  mode,
  onComplete,
  onCancel,
  isLoading,
  backOnApiSuccess = false,
  backOnApiError = false,
}: UseFundingTfa) => {
  const { t } = useTranslation()
  const [id] = useState(createId)
  const isNeeded = useSelector(NEEDS[mode])
  const { begin, isOpener } = useTfaPrompt({ onComplete, onCancel })

  const tellLoading = useEffectEvent(() => {
    if (isNeeded && isOpener()) emitTfaLoading(isLoading)
  })
  useEffect(() => tellLoading(), [isNeeded, isLoading])

  const close = useEffectEvent(() => {
    const isOpen = navigationService.getCurrentRoute()?.name === Routes.FundingTfaInput
    if (isNeeded && isOpen && isOpener()) navigationService.goBack()
  })
  useEffect(() => {
    if (backOnApiSuccess) close()
  }, [backOnApiSuccess])
  useEffect(() => {
    if (backOnApiError) close()
  }, [backOnApiError])

  return {
    /** Names the prompts of this screen. */
    id,
    openTfa: (prompt: Omit<ParamsOf<Routes.FundingTfaInput>, 'id'>) => {
      begin()
      dismissKeyboard()
      navigationService.navigate(Routes.FundingTfaInput, { ...prompt, id })
    },
    /** The prompt stays open for another answer. */
    setTfaError: (method?: TfaMethod) => {
      if (isOpener()) emitTfaError(t(mapTfaErrorMessage(method)))
    },
  }
}
