export { Slider, type SliderProps } from './Slider'
export { mapValueToX, mapXToValue } from './mapping'
export type { SliderRef } from './SliderProvider'
