export { FoundationLoadingBrick, LoadingBrick, LoadingCircle, type LoadingBrickProps } from './bricks'
export { COLOR_SETS, type ColorSet } from './colorSets'
export { LoadingBackground, type LoadingBackgroundProps } from './LoadingBackground'
export { LoadingChart } from './LoadingChart'
