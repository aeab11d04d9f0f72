import { createAction } from '@veltra/framework/createAction'

export const initialiseApp = createAction('AUTH/INITIALISE_APP')
export const throwAssetLoadErrorAlert = createAction('AUTH/THROW_ASSET_LOAD_ERROR')
