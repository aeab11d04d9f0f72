import { createAction } from '@veltra/framework/createAction'

export const earnListStrategies = createAction('EARN/LIST_STRATEGIES')
export const earnListAllocations = createAction('EARN/LOAD_ALLOCATIONS')
