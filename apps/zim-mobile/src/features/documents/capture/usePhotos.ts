import { useEffect, useState } from 'react'
import { filter, skip, switchMap } from 'rxjs'
import { appState$ } from '@veltra/platform/appState'
import { netInfoStatus$ } from '@veltra/platform/connectivity'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useDeletedAfterUse } from '../upload/useDeletedAfterUse'

type Side = 'front' | 'back'

/** The pictures of a document's sides. None outlasts its screen, and the one on the screen goes when the app is left. */
export const usePhotos = (first?: string) => {
  const [photos, setPhotos] = useState<Partial<Record<Side, string>>>({ front: first })
  const [side, setSide] = useState<Side>('front')
  useDeletedAfterUse(photos.front)
  useDeletedAfterUse(photos.back)
  return {
    photos,
    side,
    setSide,
    photo: photos[side],
    setPhoto: (uri?: string) => setPhotos(previous => ({ ...previous, [side]: uri })),
  }
}

/** Tells when the user leaves the app, and when it loses its connection after they have come back. */
export const useAbsence = (onLeave: () => void, onConnectionLost: () => unknown) => {
  const leave = useEffectEvent(onLeave)
  const loseConnection = useEffectEvent(onConnectionLost)
  useEffect(() => {
    const subscription = appState$.subscribe(state => {
      if (state === 'background') leave()
    })
    subscription.add(
      appState$
        .pipe(
          filter(state => state === 'active'),
          // The first says how it is already.
          switchMap(() => netInfoStatus$.pipe(skip(1))),
          filter(status => status === 'OFFLINE'),
        )
        .subscribe(loseConnection),
    )
    return () => subscription.unsubscribe()
  }, [])
}
