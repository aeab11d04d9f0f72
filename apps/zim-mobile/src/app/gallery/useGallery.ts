import { useEffect, useState } from 'react'
import { DevSettings } from 'react-native'

/** Development builds open and close the gallery from their menu. */
export const useGallery = (): { isOpen: boolean; section?: string } => {
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    if (__DEV__) DevSettings.addMenuItem('Component gallery', () => setIsOpen(isShown => !isShown))
  }, [])
  return { isOpen }
}
