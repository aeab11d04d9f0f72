import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('thirdParty')

export interface AddressComponents {
  address_1?: string
  city?: string
  postal_code?: string
  province?: { long?: string }
}

/** One search for an address, from the first letter typed to the address chosen. */
interface Search {
  session_id: string
}

export const getAddressPredictions = operation(
  'getAddressPredictions',
  'GET /third-party/address-predictions',
  {
    query: shape<Search & { country: string; input: string }>,
    result: shape<{ id: string; address: string }[]>,
    lists: { '': ['id', 'address'] },
  },
)
export const getAddressDetails = operation('getAddressDetails', 'GET /third-party/address-details', {
  query: shape<Search & { id: string }>,
  result: shape<{ address_components?: AddressComponents }>,
})
export const getPlaidToken = operation('getPlaidToken', 'GET /third-party/plaid-token')
