import { useEffect, useState, type ReactNode } from 'react'
import type { Persistor } from 'redux-persist'

interface Props {
  persistor: Pick<Persistor, 'getState' | 'subscribe'>
  /** Storage keys of the slices that the children don't need. */
  omitReducers: readonly string[]
  children: ReactNode
}

const hasPendingSlices = ({ persistor, omitReducers }: Omit<Props, 'children'>) =>
  persistor.getState().registry.some(key => !omitReducers.includes(key))

/** Holds its children back until the stored slices are read. */
export const PartialPersistGate = ({ persistor, omitReducers, children }: Props) => {
  const [isWaiting, setWaiting] = useState(() => hasPendingSlices({ persistor, omitReducers }))

  useEffect(() => {
    if (!isWaiting) return
    const check = () => setWaiting(hasPendingSlices({ persistor, omitReducers }))
    check()
    return persistor.subscribe(check)
  }, [isWaiting, persistor, omitReducers])

  return isWaiting ? null : children
}
