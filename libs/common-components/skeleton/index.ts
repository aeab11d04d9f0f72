export type { SkeletonLoaderProps } from './Box'
export { SkeletonLoader } from './SkeletonLoader'
