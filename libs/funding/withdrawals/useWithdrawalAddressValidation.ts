import { useMutation, type UseMutationOptions } from '@tanstack/react-query'
import { validateWithdrawalAddress } from '@veltra/api/operations/withdrawals'

type Payload = NonNullable<Parameters<typeof validateWithdrawalAddress>[0]>['payload']

/** Asks the exchange what is wrong with an address; nothing, if it is right. */
export const useWithdrawalAddressValidation = (options?: UseMutationOptions<unknown, Error, Payload>) =>
  useMutation({
    mutationFn: async (payload: Payload) => {
      const { data } = await validateWithdrawalAddress({ payload })
      return data.result?.invalid
    },
    retry: false,
    ...options,
  })
