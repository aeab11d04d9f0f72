import { useConstCallback } from '@veltra/design/hooks'
import { useEffectOnce } from './useEffectOnce'

/** Calls the latest function given when the component goes. */
export const useUnmount = (callback: () => void) => {
  const run = useConstCallback(callback)
  useEffectOnce(() => run)
}
