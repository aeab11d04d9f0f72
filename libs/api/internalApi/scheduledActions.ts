import type { Query, QueryValue } from '../address'
import { Segmentation } from '../segmentation'

/** An order that is placed at a price or at a time. */
export interface ScheduledAction {
  id?: string
  trigger?: { type?: string }
  [field: string]: unknown
}

export interface HistoryQuery {
  includeExecutedActionDetails?: boolean
  includeStatistics?: boolean
  fromTime?: string | number
  untilTime?: string | number
  [parameter: string]: QueryValue | readonly QueryValue[]
}

export interface AllHistoryQuery extends HistoryQuery {
  includeScheduledActions?: boolean
  asset?: string
}

const { ScheduledSimpleOrder, RecurringSimpleOrder } = Segmentation.Feature

export const getFeatureOfTrigger = (triggerType?: string) =>
  triggerType === 'price' ? ScheduledSimpleOrder : RecurringSimpleOrder

export const toHistoryQuery = ({
  includeExecutedActionDetails,
  includeStatistics,
  fromTime,
  untilTime,
  ...others
}: HistoryQuery): Query => ({
  ...others,
  include_executed_action_details: includeExecutedActionDetails,
  include_statistics: includeStatistics,
  from_time: fromTime,
  until_time: untilTime,
})

export const toAllHistoryQuery = ({ includeScheduledActions, asset, ...others }: AllHistoryQuery): Query => ({
  ...toHistoryQuery(others),
  include_scheduled_actions: includeScheduledActions,
  asset: asset === undefined ? undefined : [asset],
})
