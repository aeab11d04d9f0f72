import { useEffect, useState } from 'react'
import { sessionChange$ } from '@veltra/framework/session'
import { forgetPastedText, watchPasteableText } from '@veltra/platform/pastedText'

sessionChange$.subscribe(forgetPastedText)

/**
 * The text that the user could paste now; nothing where there is none, or it may not be read. Who has no use for it doesn't
 * look: phones may ask the user first.
 */
export const usePasteableText = (isOfUse = true) => {
  const [text, setText] = useState('')
  useEffect(() => (isOfUse ? watchPasteableText(setText) : undefined), [isOfUse])
  return (isOfUse && text) || undefined
}
