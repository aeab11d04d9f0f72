import { useEffect, useState } from 'react'
import { Subject } from 'rxjs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

type Handler<Value> = (value: Value) => void

/** What is said between a prompt for a second factor and whoever has opened it. Nothing said is kept. */
const createEvent = <Value = void>() => {
  const said = new Subject<Value>()
  const subscribe = (handler: Handler<Value>) => {
    const subscription = said.subscribe(handler)
    return () => subscription.unsubscribe()
  }
  const useEvent = (handler: Handler<Value>) => {
    const handle = useEffectEvent(handler)
    useEffect(() => subscribe(value => handle(value)), [])
  }
  return { emit: (value: Value) => said.next(value), subscribe, useEvent }
}

/** A code, a password, or as JSON what a security key has signed. Never log, store or report it. */
export type TfaAnswer = string

const completion = createEvent<TfaAnswer>()
const cancellation = createEvent()
const failure = createEvent<string>()
const loading = createEvent<boolean>()
const loadingChange = createEvent<boolean>()
const errorTextChange = createEvent<string | undefined>()

export const emitTfaComplete = completion.emit
/** For prompts, which close. Who opens one listens with `useTfaPrompt`: the answer may be meant for somebody else. */
export const useOnTfaComplete = completion.useEvent

export const emitTfaCancel = cancellation.emit
export const useOnTfaCancel = cancellation.useEvent

export const emitTfaError = failure.emit
export const useOnTfaError = failure.useEvent

export const emitTfaLoading = loading.emit
export const onTfaLoading = loading.subscribe
export const useOnTfaLoading = loading.useEvent

export const emitTfaIsLoadingChange = loadingChange.emit
export const onTfaIsLoadingChange = loadingChange.subscribe
export const useTfaIsLoading = (defaultIsLoading: boolean) => {
  const [isLoading, setIsLoading] = useState(defaultIsLoading)
  loadingChange.useEvent(setIsLoading)
  return isLoading
}

export const emitTfaErrorTextChange = errorTextChange.emit
export const onTfaErrorTextChange = errorTextChange.subscribe
export const useTfaErrorText = () => {
  const [errorText, setErrorText] = useState<string>()
  errorTextChange.useEvent(setErrorText)
  return errorText
}
