export { FilterButton } from './FilterButton'
export { FilterPanel, type FilterPanelProps } from './FilterPanel'
export { FloatingMenuItem, type FloatingMenuItemProps } from './FloatingMenuItem'
export { SortByOption, type SortByOptionProps } from './SortByOption'
