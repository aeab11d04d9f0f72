// Part of the package's interface; the app's own screens don't call it.

import { CommonActions, useNavigation } from '@react-navigation/native'
import { Routes } from '@veltra/navigation/Routes'

const name = Routes.CryptoDepositInitiated

/** Gives what ends a deposit of a coin: back does not lead into it again. */
export const useNavigateToDeposited = (assetId: string) => {
  const navigation = useNavigation()
  return () =>
    navigation.dispatch(state =>
      CommonActions.reset({ ...state, index: 0, routes: [{ key: name, name, params: { assetId } }] }),
    )
}
