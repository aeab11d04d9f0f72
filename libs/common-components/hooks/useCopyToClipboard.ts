import { useEffect, useState } from 'react'
import { recordError } from '@veltra/app-shared/recordError'
import { setClipboardText } from '@veltra/platform/clipboard'

interface Options {
  value: string | number | undefined
  /** How long the copy is confirmed, in milliseconds. */
  timeout?: number
}

export const useCopyToClipboard = ({ value, timeout = 2000 }: Options) => {
  // Each copy is a new record, so that another press starts the time anew.
  const [copy, setCopy] = useState<object>()

  useEffect(() => {
    if (!copy) return
    const timer = setTimeout(() => setCopy(undefined), timeout)
    return () => clearTimeout(timer)
  }, [copy, timeout])

  const onPress = async () => {
    const text = String(value ?? '')
    if (!text) return
    try {
      await setClipboardText(text)
      setCopy({})
    } catch (error) {
      recordError(error)
    }
  }
  return { onPress, isCopied: copy !== undefined }
}
