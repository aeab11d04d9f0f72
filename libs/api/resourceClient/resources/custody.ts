import * as deposits from '../../operations/deposits'
import { anyPayload } from '../../operations/operationsOf'
import * as withdrawals from '../../operations/withdrawals'
import { CsrfContextId } from '../CsrfContextId'
import { resourceOf, row } from '../resourceOf'

const change = { csrf: CsrfContextId.Custody, ...anyPayload }

export class Custody extends resourceOf(
  'custody',
  {
    ...deposits,
    ...withdrawals,
    createCustodyGroup: row('POST /custody/groups', change),
    createCustodyUsers: row('POST /custody/users', change),
    createCustodyVault: row('POST /custody/vaults', change),
    getCustodyBalance: row('GET /custody/vaults/balance'),
    getCustodyGroupInfo: row('GET /custody/groups/{id}'),
    getCustodyTask: row('GET /custody/tasks/{id}'),
    getCustodyTasksActivity: row('GET /custody/tasks/activities/{id}'),
    getCustodyTransaction: row('GET /custody/transactions/{id}'),
    getCustodyUserInfo: row('GET /custody/user'),
    getCustodyVaultInfo: row('GET /custody/vaults/{id}'),
    listCustodyAssets: row('GET /custody/vaults/assets'),
    listCustodyAssetsBalances: row('GET /custody/vaults/{id}/assets/balances'),
    listCustodyDomainPolicies: row('PUT /custody/policies', anyPayload),
    listCustodyTasks: row('PUT /custody/tasks', anyPayload),
    listCustodyTasksActivities: row('PUT /custody/tasks/activities', anyPayload),
    listCustodyTransactions: row('PUT /custody/transactions', anyPayload),
    listCustodyTransferAddresses: row('PUT /custody/transfers/addresses', anyPayload),
    listCustodyUsers: row('PUT /custody/users', anyPayload),
    listCustodyVaultPolicies: row('PUT /custody/vaults/{id}/policies', anyPayload),
    listCustodyVaultUsers: row('PUT /custody/vaults/{id}/users', anyPayload),
    listCustodyVaults: row('PUT /custody/vaults', anyPayload),
    requestCustodyTransferToSpot: row('POST /custody/vaults/{id}/transfers', change),
    requestCustodyTransferToVault: row('POST /custody/transfers', change),
    reviewCustodyTask: row('POST /custody/tasks/{id}', change),
    updateCustodyDomainPolicies: row('POST /custody/policies', change),
    updateCustodyGroupUsers: row('POST /custody/users/groups', change),
    updateCustodyRoleUsers: row('POST /custody/users/roles', change),
    updateCustodyStatusUsers: row('POST /custody/users/status', change),
    updateCustodyVault: row('POST /custody/vaults/{id}', change),
    updateCustodyVaultPolicies: row('POST /custody/vaults/{id}/policies', change),
    updateCustodyVaultUsers: row('POST /custody/vaults/{id}/users', change),
  },
  ['listCustodyAssetsBalances'],
) {}
