import { useEffect } from 'react'
import type { AnyActorRef } from 'xstate'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'

export interface TrackingSession {
  /** Empty as long as the host's tracking isn't ready. */
  contextID: string
  sessionID: string
  component?: string
}

/** Tells analytics what moves a running machine on, together with what the machine holds as `tracking`. */
export const useTrackingMachine = (
  actor: AnyActorRef,
  eventName: string,
  session: TrackingSession,
  skipped: readonly string[],
) => {
  const { contextID, sessionID, component } = session
  useEffect(() => {
    if (!contextID || !sessionID) return undefined
    const subscription = actor.system.inspect(inspected => {
      if (inspected.type !== '@xstate.snapshot' || inspected.actorRef !== actor) return
      const { type } = inspected.event
      if (skipped.includes(type)) return
      const { context } = actor.getSnapshot() as { context: { tracking?: object } }
      trackEvent(eventName, {
        eventType: 'UserAction',
        contextID,
        sessionID,
        component,
        ...context.tracking,
        subEvent: type.split('.').at(-1),
      })
    })
    return () => subscription.unsubscribe()
  }, [actor, eventName, contextID, sessionID, component, skipped])
}
