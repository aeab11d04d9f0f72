export { ANIMATION_DURATION, Selector, type SelectorProps } from './Selector'
export { SelectorGroup } from './SelectorGroup'
