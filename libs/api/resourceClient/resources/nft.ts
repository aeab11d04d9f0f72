import * as auction from '../../operations/auction'
import { anyPayload } from '../../operations/operationsOf'
import * as wallet from '../../operations/wallet'
import { CsrfContextId } from '../CsrfContextId'
import { resourceOf, row } from '../resourceOf'

const change = { csrf: CsrfContextId.Nft, ...anyPayload }

export class Nft extends resourceOf(
  'nft',
  {
    ...auction,
    ...wallet,
    addWeb3Asset: row('POST /nft/token/{nftId}/add-web3-asset', { csrf: CsrfContextId.Nft }),
    getCollection: row('GET /nft/collection/{collectionId}'),
    getCollectionTrades: row('GET /nft/auction/collection/trades'),
    getCreator: row('GET /nft/creator/{id}'),
    getNft: row('GET /nft/token/{nftId}'),
    getNftProvenance: row('GET /nft/token/{nftId}/provenance'),
    getNftSocialId: row('GET /nft/user/socialid'),
    linkAccount: row('POST /nft/linked-account', change),
    listBlockchains: row('GET /nft/blockchain'),
    listCollections: row('GET /nft/collection'),
    listCreators: row('GET /nft/creator'),
    listLinkedAccounts: row('GET /nft/linked-account'),
    listNftTransactions: row('GET /nft/transaction'),
    listNfts: row('GET /nft/token'),
    unlinkAccount: row('DELETE /nft/linked-account', change),
    verifyLinkingCode: row('POST /nft/verify-link-code', anyPayload),
  },
  [
    'getAuctionTrades',
    'getAuctions',
    'getBids',
    'getCollection',
    'getCollectionTrades',
    'getNft',
    'getNftProvenance',
    'getNftQuotes',
    'getNftWallet',
    'getOffers',
    'getPrivateOffers',
    'getUserAuctionTrades',
    'getUserAuctions',
    'getUserBids',
    'getUserClaims',
    'getUserOffers',
    'listCollections',
    'listCreators',
    'listLinkedAccounts',
    'listNftTransactions',
    'listNfts',
    'vendorToken',
  ],
) {}

export class Web3 extends resourceOf('web3', wallet, ['getWeb3SignatureRequest']) {}
