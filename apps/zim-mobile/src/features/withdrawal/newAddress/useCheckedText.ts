import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useConstCallback } from '@veltra/design/hooks'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'

interface CheckedText {
  initialText: string
  /** What is wrong with the text; nothing if it is right. Fails when nobody can tell. */
  check: (text: string) => Promise<string | undefined>
  onValid: (text: string) => void
}

/**
 * A text that is checked when the user goes on, here and by the exchange, without the blanks that come along when it is
 * copied. Who changes it meanwhile stays: the next step would go on with what was there before. So would the answer for a
 * screen that the user has left.
 */
export const useCheckedText = ({ initialText, check, onValid }: CheckedText) => {
  const { t } = useTranslation()
  const [text, setText] = useState(initialText)
  const [fault, setFault] = useState<string>()
  /** Nobody could tell whether the text is right. */
  const [hasFailed, setHasFailed] = useState(false)
  const [isChecking, setIsChecking] = useState(false)
  const latest = useRef(initialText)
  const goOn = useConstCallback(onValid)
  const whenInFront = useWhenInFront()

  const forget = () => {
    setFault(undefined)
    setHasFailed(false)
  }
  const ask = async () => {
    const pure = text.trim()
    const isMeant = async () => (await whenInFront()) && latest.current === text
    try {
      const found = await check(pure)
      if (!(await isMeant())) return
      setFault(found)
      if (!found) goOn(pure)
    } catch {
      if (await isMeant()) setHasFailed(true)
    }
  }
  return {
    text,
    change: (next: string) => {
      latest.current = next
      setText(next)
      forget()
    },
    errorText: hasFailed ? t('Funding.newAddressError.notChecked') : fault,
    /** The user has to change it first. */
    isWrong: fault !== undefined,
    isChecking,
    submit: () => {
      if (isChecking) return
      forget()
      setIsChecking(true)
      void ask().finally(() => setIsChecking(false))
    },
  }
}
