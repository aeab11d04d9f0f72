/*
 * Times a span between two places in the app that share nothing but a label. Starts are kept for
 * the whole module, so a new start for the same label replaces the older one.
 */
import { useCallback, useEffect } from 'react'
import { segmentService } from '../tracking/SegmentService'

export const PerformanceLabel = { AppStart: 'App Start', MarketDetails: 'Market Details' } as const
type Label = (typeof PerformanceLabel)[keyof typeof PerformanceLabel]

const startTimes = new Map<Label, number>()

export const startPerformanceTracking = (label: Label) => void startTimes.set(label, Date.now())

/** Sends the time since the start. Without a start nothing is sent, so a second stop does nothing. */
const stopPerformanceTracking = async (label: Label) => {
  const start = startTimes.get(label)
  if (start === undefined) return
  // Removing the start and taking the duration come before the waiting: a second stop finds
  // nothing to send, and the service's own start-up isn't counted.
  startTimes.delete(label)
  const duration = Date.now() - start
  await segmentService.awaitInit()
  await segmentService.trackEvent(`Performance - ${label}`, { duration })
}

export const useStartPerformanceTracking = (label: Label) =>
  useEffect(() => startPerformanceTracking(label), [label])

export const useStopPerformanceTracking = (label: Label) =>
  useCallback(() => stopPerformanceTracking(label), [label])
