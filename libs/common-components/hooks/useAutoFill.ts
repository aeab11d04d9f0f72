import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'

/** Whether fields may be drawn that the system fills in: it offers that to those alone that appear on the front screen. */
export const useAutoFill = () => {
  const isFocused = useIsFocused()
  const [isReady, setIsReady] = useState(isFocused)
  if (isFocused && !isReady) setIsReady(true)
  return isReady
}
