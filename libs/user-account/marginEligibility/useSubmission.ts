import { useEffect, useRef, useState } from 'react'
import { useDispatch } from 'react-redux'
import type { Dispatch } from 'redux'
import type { Action } from '@veltra/framework/createAction'
import type { Submission } from './cases'

interface Options<Input> {
  send: (input: Input) => Action
  /** Put the outcome of the last time out of the way. */
  clear: () => readonly Action[]
  outcome: Submission
}

/** Sends what the user declares in a form, and can send it again. */
export const useSubmission = <Input>({ send, clear, outcome }: Options<Input>) => {
  const dispatch = useDispatch<Dispatch<Action>>()
  const sent = useRef<{ input: Input }>(undefined)
  // One that was left while it was being sent has an outcome that nobody has seen. It is none of this form's.
  const [before] = useState(outcome)
  const { success, error }: Submission = outcome === before ? { success: false } : outcome
  const submit = (input: Input) => {
    sent.current = { input }
    dispatch(send(input))
  }
  useEffect(() => {
    const forget = () => clear().forEach(action => dispatch(action))
    forget()
    return forget
  }, [clear, dispatch])
  return {
    submit,
    retry: () => {
      if (sent.current) submit(sent.current.input)
    },
    success,
    error,
  }
}
