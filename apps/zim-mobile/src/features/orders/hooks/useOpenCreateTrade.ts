import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Opens the order form; until it is here, the place where orders will be. */
export const useOpenCreateTrade = () => {
  const { navigate } = useNavigation()
  return { onOpenCreateTrade: () => navigate(Routes.Trades) }
}
