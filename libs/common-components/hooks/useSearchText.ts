import { debounce } from 'es-toolkit/function'
import { useState } from 'react'
import { useConst } from '@veltra/design/hooks'
import { useUnmount } from './useUnmount'

const REST_IN_MS = 250

/**
 * What the user types into a search, and the text to look for once they pause. `onFirstUse` hears the first one while the
 * screen is open.
 */
export const useSearchText = (onFirstUse: (text: string) => void) => {
  const [typed, setTyped] = useState('')
  const [text, setText] = useState('')

  const searchFor = useConst(() => {
    let isCounted = false
    return debounce((query: string) => {
      setText(query)
      if (query && !isCounted) onFirstUse(query)
      isCounted ||= query !== ''
    }, REST_IN_MS)
  })
  useUnmount(searchFor.cancel)

  const change = (query: string) => {
    setTyped(query)
    searchFor(query)
  }
  const reset = () => {
    change('')
    searchFor.flush()
  }
  return { typed, text, change, reset }
}
