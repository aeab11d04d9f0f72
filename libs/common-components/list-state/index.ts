export type { LoadedRows } from './getListStatus'
export { ListState } from './ListState'
export { useLoadedRows } from './useLoadedRows'
