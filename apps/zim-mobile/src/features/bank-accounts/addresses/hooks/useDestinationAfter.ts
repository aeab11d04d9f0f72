import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/**
 * Gives where the withdrawal below goes once an address is saved: to a new one. Who changes another than its own only puts
 * their list in order.
 */
export const useDestinationAfter = (changed?: WithdrawalAddress) => {
  const { getState } = useNavigation()
  return (savedId: string) => {
    const list = getState().routes.find(({ name }) => name === Routes.ManageAddresses)
    if (!changed || !list) return savedId
    const { fromAddressId } = list.params as ParamsOf<Routes.ManageAddresses>
    return fromAddressId === changed.id ? savedId : fromAddressId
  }
}
