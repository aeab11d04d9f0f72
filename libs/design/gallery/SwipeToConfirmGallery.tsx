/*
 * Shows SwipeToConfirm in a working cycle and in fixed states. In the first specimen a completed
 * swipe starts the loading state, which a timer ends; the others complete into a handler that does
 * nothing, so their props never change.
 */
import { useState } from 'react'
import { SwipeToConfirm } from '../swipe-to-confirm'
import { Specimens } from './Specimens'

/** Stands for a request that takes a while and fails. */
const Sending = () => {
  const [isLoading, setIsLoading] = useState(false)
  const send = () => {
    setIsLoading(true)
    // After three seconds the flag falls and the control stays mounted, ready for another swipe.
    setTimeout(() => setIsLoading(false), 3000)
  }
  return <SwipeToConfirm text="Swipe to confirm" isLoading={isLoading} onComplete={send} />
}

const ignore = () => undefined

/**
 * The German sentence tests a label much longer than the English ones.
 */
export const SwipeToConfirmGallery = () => (
  <>
    <Specimens title="sends for three seconds">
      <Sending />
    </Specimens>
    <Specimens title="tone negative">
      <SwipeToConfirm text="Swipe to close all positions" tone="negative" onComplete={ignore} />
    </Specimens>
    <Specimens title="loading">
      <SwipeToConfirm text="Swipe to confirm" isLoading onComplete={ignore} />
    </Specimens>
    <Specimens title="disabled">
      <SwipeToConfirm text="Swipe to confirm" disabled onComplete={ignore} />
    </Specimens>
    <Specimens title="long text">
      <SwipeToConfirm
        text="Zum Bestätigen der Übertragung an das Futures-Wallet nach rechts wischen"
        onComplete={ignore}
      />
    </Specimens>
  </>
)
