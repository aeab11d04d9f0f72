/*
 * Assembles the swipe control: the provider holds the shared state, and the text, the gradient and
 * the handle read it inside the container. Their order is the order of painting, so the trail
 * covers the text and the handle covers both. In E2E mode a tiny extra target calls `onComplete`
 * directly, without moving the handle.
 */
import type { Ref } from 'react'
import { StyleSheet } from 'react-native'
import { buildConfig } from '@veltra/framework/buildConfig'
import { Touchable } from '../touchable'
import type { SwipeTone } from './constants'
import { SwipeContainer, type SwipeContainerProps } from './SwipeContainer'
import { SwipeGradient } from './SwipeGradient'
import { SwipeHandle } from './SwipeHandle'
import { SwipeProvider, type SwipeButtonRef } from './SwipeProvider'
import { SwipeText } from './SwipeText'

export type SwipeToConfirmProps = Omit<SwipeContainerProps, 'children'> & {
  text: string
  /** Runs once for each full swipe. */
  onComplete: () => void
  /**
   * Reaches the parts as `isComplete`. Going back to false also sets `progress` to 0.
   */
  isLoading?: boolean
  /**
   * Needed where a full swipe leads to no loading: the handle stays at the right end until `reset`
   * is called.
   */
  swipeRef?: Ref<SwipeButtonRef>
  tone?: SwipeTone
  disabled?: boolean
}

/** Confirms what can't be undone, such as an order: nobody drags a handle across the screen by accident. */
export const SwipeToConfirm = ({
  text,
  onComplete,
  isLoading = false,
  swipeRef,
  tone = 'primary',
  disabled = false,
  ...containerProps
}: SwipeToConfirmProps) => (
  <SwipeProvider
    isComplete={isLoading}
    onComplete={onComplete}
    swipeRef={swipeRef}
    tone={tone}
    disabled={disabled}
  >
    <SwipeContainer {...containerProps}>
      <SwipeText text={text} />
      <SwipeGradient />
      <SwipeHandle label={text} />
    </SwipeContainer>
    {buildConfig.E2E_MODE && (
      <Touchable
        testID={text}
        onPress={onComplete}
        disabled={disabled || isLoading}
        style={styles.testTarget}
      />
    )}
  </SwipeProvider>
)

const styles = StyleSheet.create({ testTarget: { width: 1, height: 1 } })
