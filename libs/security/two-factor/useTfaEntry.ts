import { useState } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import { config } from '@veltra/app-shared/config'
import { usedTFACodesByActionSelector } from '@veltra/authentication/zimAuth'
import { isValidOTP } from './oneTimeCode'
import { isCodeMethod } from './tfaMethods'

interface Prompt {
  method?: TfaMethod
  action: TfaId
}

/** What the user types as second factor, and whether it may be sent. */
export const useTfaEntry = ({ method, action }: Prompt) => {
  const [tfa, setTfa] = useState(config.DEFAULT_TFA ?? '')
  const usedCodes = useParameterizedSelector(usedTFACodesByActionSelector, { action })
  // The exchange takes no code twice for the same thing.
  const isUsed = usedCodes.includes(tfa)
  const isComplete = isCodeMethod(method) ? isValidOTP(tfa) : tfa !== ''
  return { tfa, setTfa, usedCodes, isUsed, isSubmitDisabled: isUsed || !isComplete }
}
