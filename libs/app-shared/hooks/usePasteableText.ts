import { useEffect, useState } from 'react'
import { sessionChange$ } from '@veltra/framework/session'
import { forgetPastedText, watchPasteableText } from '@veltra/platform/pastedText'

sessionChange$.subscribe(forgetPastedText)

/** The text that the user could paste now; nothing where there is none, or it may not be read. */
export const usePasteableText = () => {
  const [text, setText] = useState('')
  useEffect(() => watchPasteableText(setText), [])
  return text || undefined
}
