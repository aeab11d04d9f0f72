/*
 * Stores which campaign, medium and source an attribution link named. A branchEvent carries the
 * link's raw parameters, from which the reducer picks three and keeps those that are text. The
 * slice is persisted, so readers should consult branchRehydratedSelector before they take an empty
 * slice to mean that no campaign is known.
 */
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import { isOptional, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'

/** The parameters of an attribution link, as the service delivers them. */
export type AttributionParams = Readonly<Record<string, string | boolean | undefined>>

export const branchEvent = createAction('BRANCH/EVENT', (params: AttributionParams) => params)

/**
 * The three fields are replaced together, so values from two links never mix.
 */
interface BranchState {
  readonly branchCampaign?: string
  readonly branchMedium?: string
  readonly branchSource?: string
}

declare module '@veltra/framework/state' {
  interface RootState {
    branch: BranchState & PersistRecord
  }
}

const INITIAL_STATE: BranchState = Object.freeze({})

/**
 * Parameters may be booleans; these become undefined, as the stored kinds admit only text or
 * nothing.
 */
const textOf = (value: string | boolean | undefined) => (typeof value === 'string' ? value : undefined)

/** Remembers the campaign that brought the user, until another link does. */
export const BranchReducer = persistReducer<BranchState>(
  {
    key: 'BranchReducer',
    whitelist: ['branchCampaign', 'branchMedium', 'branchSource'],
    kinds: {
      branchCampaign: isOptional(isText),
      branchMedium: isOptional(isText),
      branchSource: isOptional(isText),
    },
  },
  createReducer(INITIAL_STATE, on => [
    on(branchEvent, (_state, { payload }) => ({
      branchCampaign: textOf(payload['~campaign']),
      branchMedium: textOf(payload['~feature']),
      branchSource: textOf(payload['~channel']),
    })),
  ]),
)

/**
 * False also while the slice has no _persist record yet.
 */
export const branchRehydratedSelector = ({ branch }: RootState) => branch._persist?.rehydrated ?? false
