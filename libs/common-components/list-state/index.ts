export type { LoadedRows } from './getListStatus'
export { ListState } from './ListState'
export { LoadNotice } from './LoadNotice'
export { useLoadedRows } from './useLoadedRows'
