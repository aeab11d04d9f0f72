export { Trendline, type TrendlineProps } from './Trendline'
