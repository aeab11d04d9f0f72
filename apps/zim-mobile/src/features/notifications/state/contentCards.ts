import { createAction } from '@veltra/framework/createAction'

export const loadContentCards = createAction('CONTENT_CARDS/LOAD')
