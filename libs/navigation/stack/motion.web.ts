import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { whenDrawn } from '@veltra/platform/whenDrawn'

type Motion = { upper: Keyframe[]; lower?: Keyframe[]; duration: number; easing: string }

const PHONE_EASING = 'cubic-bezier(0.32, 0.72, 0, 1)'

/** How a screen comes in above another; it leaves the same way backwards. */
const MOTIONS = {
  slide: {
    upper: [{ transform: 'translateX(100%)' }, { transform: 'none' }],
    lower: [{ transform: 'none' }, { transform: 'translateX(-25%)' }],
    duration: 320,
    easing: PHONE_EASING,
  },
  rise: {
    upper: [{ transform: 'translateY(100%)' }, { transform: 'none' }],
    duration: 360,
    easing: PHONE_EASING,
  },
  fade: { upper: [{ opacity: 0 }, { opacity: 1 }], duration: 160, easing: 'ease-out' },
} satisfies Record<string, Motion>

const ANIMATIONS: Partial<Record<string, Motion | null>> = {
  none: null,
  fade: MOTIONS.fade,
  slide_from_bottom: MOTIONS.rise,
  slide_from_right: MOTIONS.slide,
}

export const getMotion = ({ animation, presentation = 'card' }: NativeStackNavigationOptions) => {
  const motion = animation && ANIMATIONS[animation]
  return motion === undefined ? MOTIONS[presentation === 'card' ? 'slide' : 'rise'] : motion
}

// A browser's own back gesture has moved the page already.
let hasBrowserMoved = false
window.addEventListener('popstate', event => {
  hasBrowserMoved = event.hasUAVisualTransition ?? false
  setTimeout(() => (hasBrowserMoved = false), 100)
})

const prefersStillness = window.matchMedia('(prefers-reduced-motion: reduce)')

const isStill = (element: Element) => hasBrowserMoved || prefersStillness.matches || !element.animate

/** Moves the upper of two screens in, or out when it goes back. Returns what stops it. */
export const play = (motion: Motion | null, { upper, lower, isBack, onEnd }: PlayOptions) => {
  if (!motion || !upper || isStill(upper)) {
    onEnd()
    return undefined
  }
  const { duration, easing } = motion
  const move = (element: Element, frames: Keyframe[]) =>
    // The last frame holds until the screen is out of the picture.
    element.animate(isBack ? frames.toReversed() : frames, { duration, easing, fill: 'forwards' })
  const animations = [move(upper, motion.upper)]
  if (lower && motion.lower) animations.push(move(lower, motion.lower))
  animations[0]?.addEventListener('finish', onEnd)
  return () => animations.forEach(animation => animation.cancel())
}

type PlayOptions = { upper?: Element; lower?: Element; isBack: boolean; onEnd: () => void }

/** Waits until nothing around the element moves any more. */
export const whenStill = async (element: Element | null) => {
  // Before that the browser would have to lay the whole page out to answer.
  await whenDrawn()
  const around = document.getAnimations?.().filter(({ effect }) => {
    const target = effect instanceof KeyframeEffect ? effect.target : null
    return target !== element && target?.contains(element)
  })
  await Promise.allSettled((around ?? []).map(animation => animation.finished))
}
