import { useTranslation } from 'react-i18next'
import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import type { WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { mapTfaErrorMessage } from './mapTfaErrorMessage'
import './routes'
import type { TfaAnswer } from './tfaEvents'
import { useTfaPrompt } from './useTfaPrompt'

interface Request {
  method: TfaMethod
  /** Of the configuration that the user has chosen. */
  id?: string
  action: TfaId
  challenge?: WebauthnChallenge
  /** The last answer was refused. */
  isRefused?: boolean
}

interface Handlers {
  onComplete: (answer: TfaAnswer) => void
  onCancel: () => void
}

const isInFront = (name: string) => navigationService.getCurrentRoute()?.name === name
const isOpen = () => isInFront(Routes.TfaInput)

export const closeTfa = () => {
  // The choice of another method lies above the prompt, and goes with it.
  if (isInFront('TFAMethods')) navigationService.goBack()
  if (isOpen()) navigationService.goBack()
}

/** Asks for the second factor of a sign-in. */
export const useTfa = (handlers: Handlers) => {
  const { t } = useTranslation()
  const { begin } = useTfaPrompt(handlers)
  return {
    /** A prompt that is open already goes on with the new request. */
    openTfa: ({ isRefused = false, ...request }: Request) => {
      begin()
      if (!isOpen()) dismissKeyboard()
      const error = isRefused ? t(mapTfaErrorMessage(request.method)) : undefined
      navigationService.navigate(Routes.TfaInput, { ...request, error })
    },
  }
}
