import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { createContext, use, useCallback, useEffect, useState, type ReactNode } from 'react'

type Options = { gestureEnabled?: boolean }

/** Whether the screen around can be left by a swipe when nothing speaks against it. */
const SwipeBack = createContext(true)

/** iPhones offer a swipe that a screen doesn't take to the flow around it, which would close as a whole. */
export const HeldFlow = ({ options, children }: { options: Options; children: ReactNode }) => {
  const flow = useNavigation().getParent()
  const isFlowFree = use(SwipeBack)
  const isHeld = options.gestureEnabled === false
  const [isFree] = useState(!isHeld)
  useFocusEffect(
    useCallback(() => {
      if (!isHeld || !isFlowFree) return undefined
      flow?.setOptions({ gestureEnabled: false } as object)
      return () => flow?.setOptions({ gestureEnabled: true } as object)
    }, [flow, isHeld, isFlowFree]),
  )
  return <SwipeBack value={isFree}>{children}</SwipeBack>
}

/** Keeps a swipe from leaving the screen around, and its flow. Where that is always so, the table of the stack says it. */
export const useNoSwipeBack = (isHeld: boolean) => {
  const navigation = useNavigation()
  const isFree = use(SwipeBack)
  useEffect(() => {
    if (isFree) navigation.setOptions({ gestureEnabled: !isHeld } as object)
  }, [navigation, isFree, isHeld])
}
