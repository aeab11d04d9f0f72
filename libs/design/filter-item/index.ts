export { FilterItem, type FilterItemProps } from './FilterItem'
