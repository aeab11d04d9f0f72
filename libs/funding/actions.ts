import { createAction } from '@veltra/framework/createAction'

/** Skipped when they are loaded already, unless forced. */
export const loadAllDepositMethods = createAction('DEPOSIT/LOAD_ALL_DEPOSIT_METHODS', (force?: boolean) => ({
  force,
}))
