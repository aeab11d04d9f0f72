import { CsrfContextId } from '../CsrfContextId'
import { anyPayload, anyQuery, operationsOf, shape } from './operationsOf'

const operation = operationsOf('auction')

const trade = { csrf: CsrfContextId.TRADE, ...anyPayload }

interface OffersQuery {
  scope: 'placed'
  status: 'open'
  count: number
  pos: number
  sort: 'asc' | 'desc'
}

// Auctions

export const getAuctions = operation('getAuctions', 'GET /nft/auction', anyQuery)
export const getUserAuctions = operation('getUserAuctions', 'GET /nft/auction/user', anyQuery)
export const createAuction = operation('createAuction', 'POST /nft/auction', trade)
export const modifyAuction = operation('modifyAuction', 'PUT /nft/auction', trade)
export const cancelAuction = operation('cancelAuction', 'DELETE /nft/auction', trade)

// Bids

export const getBids = operation('getBids', 'GET /nft/auction/bids')
export const getUserBids = operation('getUserBids', 'GET /nft/auction/bids/user', anyQuery)
export const placeBid = operation('placeBid', 'POST /nft/auction/bid', anyPayload)
export const cancelBid = operation('cancelBid', 'DELETE /nft/auction/bid', trade)

// Offers

export const getOffers = operation('getOffers', 'GET /nft/auction/offers', anyQuery)
export const getPrivateOffers = operation('getPrivateOffers', 'GET /nft/private/offers', anyQuery)
export const getUserOffers = operation('getUserOffers', 'GET /nft/auction/offers/user', {
  query: shape<OffersQuery>,
  result: shape<{ offers?: { amount: { amount: number | string; asset_name: string } }[] }>,
  lists: { offers: ['amount.asset_name', 'amount.amount'] },
})
export const getUserOffersCacheKeys = getUserOffers.cacheKeys
export const getUserBidsOffersTotal = operation('getUserBidsOffersTotal', 'GET /nft/getUserBidsOffersTotal')
export const placeOffer = operation('placeOffer', 'POST /nft/auction/offer', trade)
export const cancelOffer = operation('cancelOffer', 'DELETE /nft/auction/offer', trade)
export const acceptNftOffer = operation('acceptNftOffer', 'POST /nft/auction/offer/accept', trade)
export const counterNftOffer = operation('counterNftOffer', 'POST /nft/auction/offer/counter', trade)

// Quotes

export const getNftQuotes = operation('getNftQuotes', 'GET /nft/quotes', anyQuery)
export const placeNftQuote = operation('placeNftQuote', 'POST /nft/quote', trade)
export const cancelNftQuote = operation('cancelNftQuote', 'DELETE /nft/quote', trade)

// Trades and claims

export const getAuctionTrades = operation('getAuctionTrades', 'GET /nft/auction/trades')
export const getUserAuctionTrades = operation(
  'getUserAuctionTrades',
  'GET /nft/auction/trades/user',
  anyQuery,
)
export const placeClaim = operation('placeClaim', 'POST /nft/auction/claim', trade)
export const getUserClaims = operation('getUserClaims', 'GET /nft/auction/claims/user', anyQuery)
