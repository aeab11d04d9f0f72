import { useMemo } from 'react'
import type { AddressInfo, WithdrawalAddress, WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isWithdrawalOrchestrationMethod } from '../methods/methodRecord'
import { useFundingSDKFeatureFlagTyped } from '../sdk/flags'
import { withdrawalMethodsSelector } from './selectors'

// With orchestration one bank account serves several methods, and the exchange chooses among them.

type Methods = readonly WithdrawalMethod[]

export { isWithdrawalOrchestrationMethod as isWithdrawalsOrchestrationMethod }

export const hasWithdrawalsOrchestrationMethod = (methods: Methods) =>
  methods.some(isWithdrawalOrchestrationMethod)

const findMethodsOf = ({ methods: names = [] }: WithdrawalAddress, methods: Methods) =>
  methods.filter(method => isWithdrawalOrchestrationMethod(method) && names.includes(method.name))

export const findWOAddressesAvailableForMethods = (
  methods: Methods,
  addresses: readonly WithdrawalAddress[],
) => addresses.filter(address => findMethodsOf(address, methods).length > 0)

/** Whether the method needs details that the address doesn't have. */
export const hasAddressMissingInfoForMethod = (info: AddressInfo, { validate = {} }: WithdrawalMethod) =>
  Object.entries(validate).some(([field, { optional }]) => optional !== true && !(field in info))

/** The method by which money gets to the address; for one that serves several, the first. */
export const getMethodFromAddress = (address: WithdrawalAddress, methods: Methods) =>
  methods.find(({ name }) => name === address.method) ?? findMethodsOf(address, methods)[0]

/** There is orchestration for banks alone. */
export const useIsWithdrawalsOrchestrationEnabled = (isFiat: boolean) =>
  useFundingSDKFeatureFlagTyped('enableWithdrawalOrchestration') === true && isFiat

/** Gives the methods among which an address leaves the choice. */
export const useGetWOMethodsForAddress = (assetName: string) => {
  const methods = useParameterizedSelector(withdrawalMethodsSelector, { assetName })
  return useMemo(
    () => ({
      getWOMethodsForAddress: (address?: WithdrawalAddress) =>
        address ? findMethodsOf(address, methods) : [],
    }),
    [methods],
  )
}
