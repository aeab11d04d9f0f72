import * as deposits from '../../operations/deposits'
import type { AssetClass } from '../../operations/marketRecords'
import { anyPayload } from '../../operations/operationsOf'
import * as p2P from '../../operations/p2P'
import * as wallets from '../../operations/wallets'
import * as withdrawals from '../../operations/withdrawals'
import type { ResourceRequestOptions } from '../createFetchParams'
import { CsrfContextId } from '../CsrfContextId'
import { methodOf, resourceOf, row } from '../resourceOf'

export class Deposits extends resourceOf('deposits', deposits, [
  'deletePlaidAccount',
  'getDepositAddresses',
  'getDepositMethods',
  'getDepositsLimits',
  'getPlaidInstitutionLogos',
  'listDepositStatus',
  'listStoredPwmb',
]) {}

const { decodeWithdrawalRequest, ...withdrawalOperations } = withdrawals

export class Withdrawals extends resourceOf('withdrawals', withdrawalOperations, [
  'cancelWithdrawal',
  'getPublicWithdrawalMethods',
  'getWithdrawalFee',
  'getWithdrawalMethods',
  'getWithdrawalStatus',
  'getWithdrawalsLimits',
  'listWithdrawalAddresses',
  'withdrawalMethodsInfo',
]) {
  /** The exchange finds the asset without its class. */
  readonly decodeWithdrawalRequest = (
    _assetClass: AssetClass,
    asset: string,
    method: string,
    encodedRequest: string,
    options?: ResourceRequestOptions,
  ) => methodOf(this.iApiHttpClient, decodeWithdrawalRequest)(asset, method, encodedRequest, options)
}

export class Wallets extends resourceOf('wallets', wallets, ['getBalancesByWallet']) {}

export class Transfers extends resourceOf(
  'transfers',
  {
    listCustodyTransfers: row('GET /transfers/custody'),
  },
  ['listCustodyTransfers'],
) {}

export class P2P extends resourceOf('p2p', p2P, ['getPeerToPeerLimit']) {}

export class Domains extends resourceOf(
  'domains',
  {
    accountTransfer: row('POST /domains/transfer', { csrf: CsrfContextId.Transfers, ...anyPayload }),
    createSubaccount: row('POST /domains/accounts', { csrf: CsrfContextId.Subaccounts, ...anyPayload }),
    listSubaccounts: row('GET /domains/accounts'),
  },
  ['listSubaccounts'],
) {}

export class Bridge extends resourceOf('bridge', {
  approveBridge: row('POST /bridge/approve', anyPayload),
}) {}
