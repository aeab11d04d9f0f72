import { groupBy } from 'es-toolkit/array'
import { mapValues } from 'es-toolkit/object'
import { API_FUNDING_NO_FUNDING_METHOD, getApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositAddress, DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { Action } from '@veltra/framework/createAction'
import { PLAID_US_METHOD_NAME } from '../methodNames'
import {
  setPayPalDepositMethod,
  setPlaidEUDepositMethod,
  setPlaidUSDepositMethod,
  type DepositMethods,
} from './actions'

/** Who has no way to deposit or withdraw at all gets told so by an error. */
export const isAnswerOfNone = (error: unknown) =>
  getApiErrorCode(error).value === API_FUNDING_NO_FUNDING_METHOD.value

type Weighed = { sort_weight?: number }

/** The heaviest first; those that weigh the same stay as the exchange has them. */
export const sortByWeight = <Method extends Weighed>(methods: readonly Method[]) =>
  methods.toSorted((one, other) => (other.sort_weight ?? 0) - (one.sort_weight ?? 0))

/** Zcash has a second kind of address, which the app can't show. */
const ONLY_METHOD_IDS: Readonly<Record<string, string | undefined>> = { ZEC: '1' }

export const keepUsable = (methods: readonly DepositMethod[], asset: string) => {
  const onlyId = ONLY_METHOD_IDS[asset]
  return onlyId === undefined ? methods : methods.filter(({ id }) => id === onlyId)
}

const sourceOf = ({ name }: DepositMethod) => {
  if (name.includes('Plaid')) return 'plaid'
  return name.includes('PayPal') ? 'payPal' : 'standard'
}

/** Takes the methods of services that keep them themselves out of the exchange's list. */
export const partitionDepositMethods = (methods: readonly DepositMethod[] = []) => {
  const {
    standard = [],
    plaid = [],
    payPal = [],
  } = groupBy(methods, sourceOf) as Record<string, DepositMethod[] | undefined>
  return { standard: sortByWeight(standard), plaid, payPal }
}

export const groupByAsset = (methods: readonly DepositMethod[]): DepositMethods =>
  mapValues(
    groupBy(methods, ({ asset }) => asset),
    (ofAsset, asset) => keepUsable(ofAsset, String(asset)),
  )

const getPlaidDepositMethodActions = (methods: readonly DepositMethod[]): readonly Action[] => {
  if (methods.length === 0) return []
  const isUS = ({ name }: DepositMethod) => name === PLAID_US_METHOD_NAME
  return [
    setPlaidUSDepositMethod(methods.find(isUS)),
    setPlaidEUDepositMethod(methods.find(method => !isUS(method))),
  ]
}

export type ProviderMethods = Pick<ReturnType<typeof partitionDepositMethods>, 'plaid' | 'payPal'>

/** Hands the services their methods. */
export const getProviderActions = ({ plaid, payPal }: ProviderMethods): readonly Action[] => [
  ...getPlaidDepositMethodActions(plaid),
  ...(payPal.length > 0 ? [setPayPalDepositMethod(payPal[0])] : []),
]

interface Created {
  asset: string
  method: string
  information: DepositAddress
}

/** The exchange may not list an address yet that it has just made. */
export const mergeCreatedAddress = (
  methods: DepositMethods,
  { asset, method, information }: Created,
): DepositMethods => {
  const lacksAddress = ({ name, information: known = [] }: DepositMethod) =>
    name === method && !known.some(({ address }) => address === information.address)
  const ofAsset = methods[asset]
  if (!ofAsset?.some(lacksAddress)) return methods
  const merged = ofAsset.map(record =>
    lacksAddress(record)
      ? { ...record, information: [...(record.information ?? []), { ...information, is_new: true }] }
      : record,
  )
  return { ...methods, [asset]: merged }
}
