import { CsrfContextId } from '../CsrfContextId'
import { anyPayload, anyQuery, operationsOf, shape } from './operationsOf'

const operation = operationsOf('wallet')
const { NFT } = CsrfContextId

export const getNftWallet = operation('getNftWallet', 'GET /nft/wallet', {
  query: shape<{ custody?: string; currency?: string; price_currency?: string }>,
  result: shape<{ total_value?: { amount?: number | string }; items?: unknown[] }>,
})
export const getNftWalletCacheKeys = getNftWallet.cacheKeys
export const vendorToken = operation('vendorToken', 'GET /nft/vendor_token', anyQuery)

// Wallets of the user's own

export const listWeb3Wallets = operation('listWeb3Wallets', 'GET /nft/web3wallet')
export const addWeb3Wallet = operation('addWeb3Wallet', 'POST /nft/web3wallet', {
  csrf: NFT,
  ...anyPayload,
})
export const updateWeb3Wallet = operation('updateWeb3Wallet', 'PUT /nft/web3wallet', {
  csrf: NFT,
  ...anyPayload,
})
export const deleteWeb3Wallet = operation('deleteWeb3Wallet', 'DELETE /nft/web3wallet/{id}', { csrf: NFT })
export const getWeb3SignatureRequest = operation(
  'getWeb3SignatureRequest',
  'GET /web3/signature-request',
  anyQuery,
)
