/*
 * Draws a stack's screens above each other and animates the way from one top screen to the next.
 * New descriptors turn into scenes during render, and findChange compares them with the scenes
 * shown before. While a change lasts, getPicture keeps a leaving screen drawn, and the layout
 * effect plays the motion on the two topmost elements. Its end is reported to the navigator and
 * clears the change, which takes the leaving screen out and hides what an opaque one covers.
 */
import { useTheme, type ParamListBase, type StackNavigationState } from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { memo, useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getMotion, play, whenStill } from './motion.web'
import { Sight } from '../sight'
import { findChange, getPicture, type ScreenChange } from './screenChange'
import { sceneStyle, stackStyle } from './styles.web'
import { useSceneFocus } from './useSceneFocus.web'

type Descriptor = { options: NativeStackNavigationOptions; render: () => ReactNode }
type Scene = { key: string; descriptor: Descriptor }
/**
 * The descriptors are kept only to be compared by identity; what is drawn comes from the scenes
 * and the change.
 */
type Shown = { descriptors: unknown; scenes: Scene[]; change?: ScreenChange<Scene> }

type StackViewProps = {
  state: StackNavigationState<ParamListBase>
  descriptors: Record<string, Descriptor>
  onTransitionEnd: (routeKey: string, isClosing: boolean) => void
}

/**
 * Matches both "transparentModal" and "containedTransparentModal"; a screen without a presentation
 * counts as opaque.
 */
const isSeeThrough = ({ descriptor }: Scene) =>
  /transparentmodal$/i.test(descriptor.options.presentation ?? '')

/** Where the picture begins: an opaque screen hides all below it, but not while it is still moving. */
const findLowestVisible = (picture: readonly Scene[], isMoving: boolean) =>
  Math.max(
    picture.slice(0, isMoving ? -1 : undefined).findLastIndex(scene => !isSeeThrough(scene)),
    0,
  )

/**
 * A hidden screen stays mounted with its state, only without display. Whatever isn't on top is
 * inert, so a screen still in sight below a panel takes neither clicks nor focus.
 */
const SceneView = memo(({ descriptor, isHidden, isTop, background }: SceneViewProps) => (
  <div {...useSceneFocus(isTop)} inert={!isTop} style={sceneStyle({ isHidden, background })}>
    <Sight isHidden={isHidden}>{descriptor.render()}</Sight>
  </div>
))

type SceneViewProps = { descriptor: Descriptor; isHidden: boolean; isTop: boolean; background: string }

export const StackView = ({ state, descriptors, onTransitionEnd }: StackViewProps) => {
  const { background } = useTheme().colors
  const stack = useRef<HTMLDivElement>(null)
  const [shown, setShown] = useState<Shown>({ descriptors: undefined, scenes: [] })

  // Setting state while rendering makes React render again before anything is committed, and the
  // comparison ends that loop. The first time there are no scenes to come from, so a stack opens
  // without a motion.
  if (shown.descriptors !== descriptors) {
    const scenes = state.routes.flatMap(({ key }) => {
      const descriptor = descriptors[key]
      return descriptor ? [{ key, descriptor }] : []
    })
    setShown({ descriptors, scenes, change: findChange(shown, scenes) })
  }

  const { scenes, change } = shown
  const top = scenes.at(-1)
  const picture = getPicture(shown)
  // With two opaque screens at rest this is 1 and the lower one is hidden. While they move the
  // upper one doesn't count, so it is 0 and both are drawn.
  const lowestVisible = findLowestVisible(picture, change !== undefined)

  const reportEnd = useEffectEvent(onTransitionEnd)
  useEffect(() => {
    // A stack that has just opened may lie in a screen that is still on its way.
    void whenStill(stack.current).then(() => top && reportEnd(top.key, false))
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [])

  useLayoutEffect(() => {
    if (!change) return undefined
    const { from, to, isBack, isFromGone } = change
    // Going back from B to A draws A, B, so B is the upper one that moves out; opening B draws the
    // same order and moves it in.
    const [lower, upper] = [...(stack.current?.children ?? [])].slice(-2)
    const onEnd = () => {
      // Below a panel the screen stays in sight.
      if (isFromGone || !isSeeThrough(to)) reportEnd(from.key, true)
      reportEnd(to.key, false)
      // A newer change that has begun meanwhile must not be cleared by the end of an older one.
      setShown(now => (now.change === change ? { ...now, change: undefined } : now))
    }
    // The screen that comes or goes on top decides the motion, not the one it uncovers.
    const motion = getMotion((isBack ? from : to).descriptor.options)
    // The cleanup also runs once the change is cleared, and cancelling then releases the last
    // frame that the animations hold.
    return play(motion, { upper, lower, isBack, onEnd })
  }, [change])

  return (
    <div ref={stack} style={stackStyle}>
      {picture.map((scene, index) => (
        <SceneView
          key={scene.key}
          descriptor={scene.descriptor}
          isHidden={index < lowestVisible}
          isTop={scene.key === top?.key}
          background={isSeeThrough(scene) ? 'transparent' : background}
        />
      ))}
    </div>
  )
}
