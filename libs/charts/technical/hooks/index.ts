export { useChartHistoricTrades } from './useChartHistoricTrades'
export { useOpenOrdersChart } from './useOpenOrdersChart'
export { useTACharts } from './useTACharts'
