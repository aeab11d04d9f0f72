// Part of the package's interface; the app's own screens don't call it.

import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { TfaId, TfaMethod } from '@veltra/api/enumerations'
import type { WebauthnChallenge } from '@veltra/api/operations/secondFactorRecords'
import { useConstCallback } from '@veltra/design/hooks'
import type { Selector } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import type { TfaPanel } from './routes'
import { emitTfaErrorTextChange, emitTfaIsLoadingChange, type TfaAnswer } from './tfaEvents'
import { useTfaPrompt } from './useTfaPrompt'

interface TfaInputFlow {
  onComplete: (answer: TfaAnswer) => void
  isLoadingSelector?: Selector<boolean>
  /** Gives the key of a text. */
  errorSelector?: Selector<string | undefined>
  username?: string
  noBack?: boolean
  fullScreen?: boolean
  dismissOnComplete?: boolean
  /** Called once the prompt's panel has closed. */
  onDismiss?: () => void
  navigation?: Pick<ReturnType<typeof useNavigation>, 'navigate'>
}

const isNotLoading = () => false
const hasNoError = () => undefined

/** Asks for a second factor, and keeps the prompt told of what becomes of the answer. */
export const useTfaInputFlow = ({
  onComplete,
  isLoadingSelector = isNotLoading,
  errorSelector = hasNoError,
  fullScreen = false,
  onDismiss,
  navigation,
  ...passedOn
}: TfaInputFlow) => {
  const ownNavigation = useNavigation()
  const { t, i18n } = useTranslation()
  const { begin } = useTfaPrompt({ onComplete })
  const isLoading = useSelector(isLoadingSelector)
  const errorKey = useSelector(errorSelector)
  const errorText = errorKey && i18n.exists(errorKey) ? t(errorKey) : undefined
  const panel = useRef<TfaPanel>(null)
  const tellClosed = useRef<() => void>(undefined)

  useEffect(() => emitTfaIsLoadingChange(isLoading), [isLoading])
  useEffect(() => emitTfaErrorTextChange(errorText), [errorText])

  const onPanelDismiss = useConstCallback(() => {
    panel.current = null
    setTimeout(() => {
      tellClosed.current?.()
      onDismiss?.()
    })
  })

  return {
    open: (method: TfaMethod, action: TfaId, challenge?: WebauthnChallenge) => {
      begin()
      dismissKeyboard()
      const { navigate } = navigation ?? ownNavigation
      navigate(Routes.TfaInput, {
        ...passedOn,
        method,
        action,
        challenge,
        defaultIsLoading: isLoading,
        fullScreen,
        refCallback: fullScreen ? undefined : handle => void (panel.current = handle),
        onPanelDismiss,
      })
    },
    /** Resolves once the prompt is gone. */
    dismiss: () =>
      new Promise<void>(resolve => {
        if (!panel.current) return resolve()
        tellClosed.current = resolve
        panel.current.dismiss()
      }),
  }
}
