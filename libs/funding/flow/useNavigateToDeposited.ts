// Part of the package's interface; the app's own screens don't call it.

import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const name = Routes.CryptoDepositInitiated

/** Gives what ends a deposit of a coin: back does not lead into it again. */
export const useNavigateToDeposited = (assetId: string) => {
  const { setRoutes } = useNavigation()
  return () => setRoutes(() => [{ key: name, name, params: { assetId } }])
}
