/*
 * Hands its children a function that stores the current route's name and hides them at once.
 */
import { useRoute } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { getRoutesFromSyncStorage, saveRouteToSyncStorage } from './dismissedRoutes'

/** Once closed, a notice stays away from the screen for good. */
export const DismissableBanner = ({
  children,
}: {
  children: (controls: { onDismiss: () => void }) => ReactNode
}) => {
  const { name } = useRoute()
  // Storage is read only on mount; after that the state decides, so a copy mounted elsewhere
  // doesn't react.
  const [isDismissed, setIsDismissed] = useState(() => getRoutesFromSyncStorage().includes(name))
  const onDismiss = () => {
    saveRouteToSyncStorage(name)
    setIsDismissed(true)
  }
  return isDismissed ? null : children({ onDismiss })
}
