import { color } from '../tokens/colors'

/** The same in both themes. */
export const useProgressBarColors = () => ({ backgroundColor: color.grey[600], barColor: color.grey[600] })
