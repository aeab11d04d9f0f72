/** Bitcoin over the Lightning network, for deposits and withdrawals. */
export const BITCOIN_LIGHTNING_METHOD = 'Bitcoin Lightning'
export const BITCOIN_LIGHTNING_NETWORK = BITCOIN_LIGHTNING_METHOD

export const INTERAC_E_TRANSFER_METHOD_NAME = 'Interac E-Transfer'
export const PLAID_US_METHOD_NAME = 'Plaid US'

/** The kind of method that takes tokens on Ethereum. */
export const ERC20_TYPE_ID = '2'
