import * as earnings from '../../operations/earnings'
import * as rewards from '../../operations/rewards'
import { resourceOf, row } from '../resourceOf'

export class Earn extends resourceOf('earn', earnings, [
  'listAllocations',
  'listLedgers',
  'listLedgersAgg',
  'listStrategies',
  'listStrategiesNs',
]) {}

export class Staking extends resourceOf(
  'staking',
  {
    getStakingAssetInfo: row('GET /staking/assets'),
    getStakingAssetInfoPub: row('GET /staking/assets-pub'),
    getStakingBalances: row('GET /staking/balances'),
    getStakingLedger: row('GET /staking/transactions'),
    getStakingPendingDeposits: row('GET /staking/pending'),
  },
  ['getStakingAssetInfoPub', 'getStakingBalances'],
) {}

export class Parachain extends resourceOf('parachain', {
  getParachainAssets: row('GET /parachain/assets'),
  getParachainTransactions: row('GET /parachain/transactions'),
}) {}

export class Rewards extends resourceOf('rewards', rewards, [
  'getReferralEligibility',
  'listEligibleReferralPlans',
]) {}
