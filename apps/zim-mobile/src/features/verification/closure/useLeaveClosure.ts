import { useNavigation } from '@react-navigation/native'
import { showStart } from '@veltra/navigation/useHandleCloseFlow'

/** Leaves the closure from either of its screens, with the stack of the verification that holds it. */
export const useLeaveClosure = () => {
  const holder = useNavigation().getParent()?.getParent()
  return () => (holder?.canGoBack() ? holder.goBack() : showStart())
}
