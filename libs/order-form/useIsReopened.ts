import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useNavigation } from '@veltra/navigation/useNavigation'

const closed = new Set<string>()

/**
 * Whether the browser's forward button has brought back a review that was closed. It goes again by itself, and shows nothing
 * that could be sent: its order was placed, or the user has decided against it.
 */
export const useIsReopened = () => {
  const { key } = useRoute()
  const { goBack } = useNavigation()
  const [isReopened] = useState(() => closed.has(key))
  useUnmount(() => closed.add(key))
  useEffect(() => {
    if (isReopened) goBack()
  }, [isReopened, goBack])
  return isReopened
}
