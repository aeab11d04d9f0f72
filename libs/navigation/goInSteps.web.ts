import { CommonActions, StackActions } from '@react-navigation/native'
import type { Steps } from './goInSteps'
import { takeNextStep } from './nextStep'
import { isOffered, type NavigationStateLike } from './routeHelpers'

/** The screens that close because the one of this name lies further down. */
const findAbove = (
  state: NavigationStateLike | undefined,
  name: string,
): { count: number; target?: string } | undefined => {
  if (!state || state.routeNames?.includes(name)) return undefined
  const holder = state.routes.findLastIndex(route => isOffered(route.state, name))
  const count = holder < 0 || state.type !== 'stack' ? 0 : state.routes.length - 1 - holder
  return count > 0 ? { count, target: state.key } : findAbove(state.routes[holder]?.state, name)
}

/**
 * A browser hears of one change at a time. If screens closed in the same step as another opens below them, it would take
 * the place of the last page in the history, and back would leave the app.
 */
export const goInTurn = (navigator: Steps['navigator'], close: () => void, open: () => void) => {
  const state = navigator.getRootState()
  close()
  // A screen may refuse to close.
  if (navigator.getRootState() === state) return
  const stop = navigator.addListener('state', () => {
    stop()
    // The history reads the state of the screens only once all have heard of it.
    setTimeout(() => takeNextStep(open))
  })
}

/** The stack in which a screen of this name is open below at least two others. */
const findBuried = (
  state: NavigationStateLike | undefined,
  name: string,
): NavigationStateLike | undefined => {
  if (!state?.routeNames?.includes(name)) {
    return state && findBuried(state.routes.findLast(route => isOffered(route.state, name))?.state, name)
  }
  const place = state.routes.findLastIndex(route => route.name === name)
  return state.type === 'stack' && place >= 0 && state.routes.length - place > 2 ? state : undefined
}

/** The same stack without the screen below the one in front. */
const leaveOutBelow = ({ routes, ...stack }: NavigationStateLike) => ({
  ...CommonActions.reset({ ...stack, routes: routes.toSpliced(-2, 1), index: routes.length - 2 } as never),
  target: stack.key,
})

export const goInSteps = ({ navigator, name, go, goLater }: Steps): void => {
  const state = navigator.current?.getRootState()
  const above = findAbove(state, name)
  if (above) {
    const { count, target } = above
    return goInTurn(navigator, () => navigator.dispatch({ ...StackActions.pop(count), target }), goLater)
  }
  const stack = findBuried(state, name)
  if (!stack) return go()
  // The history goes back by one page, however many screens close at once. So those between go first, which nobody sees.
  const goOn = () => goInSteps({ navigator, name, go: goLater, goLater })
  goInTurn(navigator, () => navigator.dispatch(leaveOutBelow(stack)), goOn)
}
