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
  const usedCodes = useParameterizedSelector(usedTFACodesByActionSelector, { action })
  // A code is used once it is sent, while the prompt still closes. Only who types it again has to hear of that.
  const [{ tfa, isUsed }, setEntry] = useState({ tfa: config.DEFAULT_TFA ?? '', isUsed: false })
  const setTfa = (tfa: string) => setEntry({ tfa, isUsed: usedCodes.includes(tfa) })
  const isComplete = isCodeMethod(method) ? isValidOTP(tfa) : tfa !== ''
  // The exchange takes no code twice for the same thing.
  const isSubmitDisabled = usedCodes.includes(tfa) || !isComplete
  return { tfa, setTfa, usedCodes, isUsed, isSubmitDisabled }
}
