import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { toCome } from '@veltra/framework/toCome'

/** Opens the order form. */
export const useOpenCreateTrade = () => {
  const { navigate } = useNavigation()
  return { onOpenCreateTrade: toCome('The order form', () => navigate(Routes.Trades)) }
}
