import { useEffect, useRef } from 'react'
import { useDispatch } from 'react-redux'
import type { Dispatch } from 'redux'
import type { Action } from '@veltra/framework/createAction'

interface Options<Input> {
  send: (input: Input) => Action
  /** Put the outcome of the last time out of the way. */
  clear: () => readonly Action[]
}

/** Sends what the user declares in a form, and can send it again. */
export const useSubmission = <Input>({ send, clear }: Options<Input>) => {
  const dispatch = useDispatch<Dispatch<Action>>()
  const sent = useRef<{ input: Input }>(undefined)
  const submit = (input: Input) => {
    sent.current = { input }
    dispatch(send(input))
  }
  // Also when the form opens: one that was left while it was being sent has an outcome that nobody has seen.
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
  }
}
