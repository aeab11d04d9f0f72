export { useNearScreen } from './nearScreen'
export { RowList, type RowListHandle, type RowListProps } from './RowList'
