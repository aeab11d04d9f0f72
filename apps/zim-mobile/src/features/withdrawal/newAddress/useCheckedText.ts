import { useRef, useState } from 'react'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useConstCallback } from '@veltra/design/hooks'

interface CheckedText {
  initialText: string
  /** What is wrong with the text; nothing if it is right. Fails when nobody can tell. */
  check: (text: string) => Promise<string | undefined>
  onValid: (text: string) => void
}

/**
 * A text that is checked when the user goes on, here and by the exchange. Who changes it meanwhile stays: the next step would
 * go on with what was there before. So would the answer for a screen that the user has left.
 */
export const useCheckedText = ({ initialText, check, onValid }: CheckedText) => {
  const [text, setText] = useState(initialText)
  const [isSubmitted, setIsSubmitted] = useState(false)
  const [error, setError] = useState<string>()
  const [isChecking, setIsChecking] = useState(false)
  const latest = useRef(initialText)
  const goOn = useConstCallback(onValid)
  const whenInFront = useWhenInFront()

  const change = (next: string) => {
    latest.current = next
    setText(next)
    setIsSubmitted(false)
  }
  const ask = async () => {
    const found = await check(text)
    if (!(await whenInFront()) || latest.current !== text) return
    setError(found)
    if (found) return
    goOn(text)
    setIsSubmitted(false)
  }
  return {
    text,
    change,
    errorText: isSubmitted ? error : undefined,
    isChecking,
    submit: () => {
      if (isChecking || isSubmitted) return
      setIsSubmitted(true)
      setError(undefined)
      setIsChecking(true)
      // Without an answer there is nothing to say of the text; a change of it asks again.
      ask()
        .catch(() => undefined)
        .finally(() => setIsChecking(false))
    },
  }
}
