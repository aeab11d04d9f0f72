/*
 * Reads two things from the user's account settings: which method serves as second factor for a
 * purpose, and whether an action demands one. Each kind has a small factory that binds a key and
 * returns the selector. Settings that are absent give undefined for a method and false for a
 * demand.
 */
import type { TfaId } from '@veltra/api/enumerations'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { RootState } from '@veltra/framework/state'
import { accountSettingsSelector } from './identity'

const createMethodSelector = (tfaId: TfaId) => (state: RootState) =>
  accountSettingsSelector(state)?.tfa?.[tfaId]?.type

/** The second factors by which the account protects itself, by what they are for; absent without one. */
export const mainTfaMethodSelector = createMethodSelector('main')
export const tradeTfaMethodSelector = createMethodSelector('trade')
export const fundingTfaMethodSelector = createMethodSelector('funds')

type Flag = keyof NonNullable<AccountSettings['access_flags']>

/**
 * False therefore has two meanings: the flag is off, or the settings have not been read yet.
 */
const createNeedSelector = (flag: Flag) => (state: RootState) =>
  accountSettingsSelector(state)?.access_flags?.[flag] ?? false

export const hasTradingTfaForOrderCreationSelector = createNeedSelector('tfa_trades_new')
export const hasTradingTfaForOrderCancellationSelector = createNeedSelector('tfa_trades_cancel')
export const hasFundingTfaForDepositsSelector = createNeedSelector('tfa_funds_add')
export const hasFundingTfaForWithdrawsSelector = createNeedSelector('tfa_funds_withdraw')
